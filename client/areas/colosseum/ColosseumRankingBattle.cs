using Solvane.Share.Responses.Colosseum;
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

    public int GetRemainFreeCostBattleNum() =>
        Participant is null ? 0 : response.FreeCostBattleMaxNum - ApplicationContext.Current.ColosseumInfo!.ColosseumUser.FreeCostRankingBattleNum;

    public int GetRemainBattleNum() => Participant?.RemainDailyBattleNum ?? 0;

    public int GetRemainDailyShopBuyNum() => Participant?.RemainDailyShopBuyNum ?? 0;
}
