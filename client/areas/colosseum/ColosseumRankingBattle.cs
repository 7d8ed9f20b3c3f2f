using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

public enum ColosseumRankingBattleEventStatus
{
    NotHeld,
    Held,

    /// <summary>A season is over, its results are still shown.</summary>
    PastInfo,
}

/// <summary>The season of ranking battles: when it runs, and what is left for the player today.</summary>
public sealed class ColosseumRankingBattle(ColosseumRankingBattleResponse response) : DisposableLogicBase
{
    /// <summary>Today's counters; none for who doesn't take part.</summary>
    public ColosseumRankingBattleUserResponse? User => response.User;

    /// <summary>The present season, or the last one.</summary>
    public ColosseumRankingBattleEventResponse? Event => response.Event;

    public bool CanJoinRankingBattle => response.CanJoinRankingBattle;

    public string JoinConditionDesc => response.JoinConditionDesc;

    public bool IsRankingBattleTutorialEnd => response.IsRankingBattleTutorialEnd;

    public ColosseumRankingBattleMatchingScheduleTimeReponse[] MatchingScheduleTimes => response.MatchingScheduleTimes;

    public ColosseumRankUpRewardMasterResponse[] RankUpRewards => response.RankUpRewards;

    public ColosseumRankingRewardMasterResponse[] RankingRewards => response.RankingRewards;

    public ColosseumRankRewardMasterResponse[] RankRewards => response.RankRewards;

    public ColosseumWinningRewardMasterResponse WinningReward => response.WinningReward;

    public ColosseumLoseRewardMasterResponse[] LoseRewards => response.LoseRewards;

    public ColosseumBattleRewardMasterResponse[] BattleRewards => response.BattleRewards;

    public ColosseumBattleRewardBoxIconMasterResponse[] BattleRewardBoxIcons => response.BattleRewardBoxIcons;

    public ColosseumRankingBattleRemainBattleNumShopInfoReponse[] RemainBattleNumShopInfos => response.RemainBattleNumShopInfos;

    public ColosseumDailyBattleResponse? DailyBattleInfo => response.DailyBattleInfo;

    public int RequireTutorialBattleNum => response.RequireTutorialBattleNum;

    public int RequireRewardConditionBattleNum => response.RequireRewardConditionBattleNum;

    public int FreeCostBattleMaxNum => response.FreeCostBattleMaxNum;

    public int DailyBattleMaxNum => response.DailyBattleMaxNum;

    /// <summary>Whether opponents are sought now.</summary>
    public bool IsMatchingOpen => EventStatus == ColosseumRankingBattleEventStatus.Held && CanMatchingTime(SystemClock.Now) is not null;

    /// <summary>Why they are not.</summary>
    public string ClosedText => EventStatus == ColosseumRankingBattleEventStatus.Held ? "配對時間外" : "季賽活動期間外";

    public ColosseumRankingBattleEventStatus EventStatus => Event switch
    {
        null => ColosseumRankingBattleEventStatus.NotHeld,
        var season when SystemClock.Now.InBetween(season.FromDate, season.ToDate) => ColosseumRankingBattleEventStatus.Held,
        _ => ColosseumRankingBattleEventStatus.PastInfo,
    };

    private ColosseumRankingBattleUserResponse? Participant => EventStatus == ColosseumRankingBattleEventStatus.Held ? User : null;

    /// <summary>The hours in which opponents are sought now; none outside them.</summary>
    public ColosseumRankingBattleMatchingScheduleTimeReponse? CanMatchingTime(DateTime now)
    {
        var time = new TimeSpan(now.Hour, now.Minute, now.Second);
        return Array.Find(response.MatchingScheduleTimes, window => time.InBetween(window.FromTime, window.ToTime));
    }

    /// <summary>What the next win of the day brings. The last of the rewards comes again with each further win, as often as there are battles in a day.</summary>
    public ColosseumDailyBattleRewardMasterResponse? NextDailyReward(int wins)
    {
        var steps = (DailyBattleInfo?.Rewards ?? []).OrderBy(static step => step.RequireWinNum);
        return wins >= DailyBattleMaxNum ? null : steps.FirstOrDefault(step => step.RequireWinNum > wins) ?? steps.LastOrDefault();
    }

    public int GetRemainFreeCostBattleNum() =>
        Participant is null ? 0 : response.FreeCostBattleMaxNum - ApplicationContext.Current.ColosseumInfo!.ColosseumUser.FreeCostRankingBattleNum;

    public int GetRemainBattleNum() => Participant?.RemainDailyBattleNum ?? 0;

    public int GetRemainDailyShopBuyNum() => Participant?.RemainDailyShopBuyNum ?? 0;

    /// <summary>With no battle left today, the way leads through the offer of an extra one.</summary>
    public IObservable<Unit> NavigateToMainBattle() =>
        (GetRemainBattleNum() > 0 ? Observable.Return(true) : NavigationService.Current.PopupAsync<bool>(new ColosseumBattleRemainNumShopBuyPopupSceneArgs()))
        .SelectMany(static goesOn => goesOn ? SelectDeck(ColosseumPlayerBattleFieldType.RankingBattle) : Observable.ReturnUnit());

    public static IObservable<Unit> NavigateToPracticeBattle() => SelectDeck(ColosseumPlayerBattleFieldType.RankingPracticeBattle);

    public static IObservable<Unit> NavigateToDailyRewardBattle() => SelectDeck(ColosseumPlayerBattleFieldType.RankingDailyRewardBattle);

    public static IObservable<Unit> NavigateToTutorialBattle() => new SolvaneClient().Colosseum.GetTutorialCpuPlayerResponseAsync()
        .SelectMany(static reply => new ColosseumPlayer(reply).ConfirmAsync(ColosseumPlayerBattleFieldType.TutorialBattle, ColosseumPowerLimit.None));

    public static IObservable<Unit> ExecuteBattleRemainNumBuyAndNavigateMainBattle() =>
        new SolvaneClient().Colosseum.SetBattleRemainNumShopBuyReservedDateAsync().SelectMany(static _ => NavigationService.Current.NavigateBackAsync(true)).ToUnit();

    public static IObservable<ColosseumRankingUserStatusInfo[]> GetRankingUsers() =>
        new SolvaneClient().Colosseum.GetRankingUsersAsync().Select(static reply => Array.ConvertAll(reply, static row => new ColosseumRankingUserStatusInfo(row)));

    private static IObservable<Unit> SelectDeck(ColosseumPlayerBattleFieldType type) => NavigationService.Current.NavigateAsync(new ColosseumDeckSelectSceneArgs(type));
}
