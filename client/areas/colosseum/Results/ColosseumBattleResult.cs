using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Colosseum.Scenes;
using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>What a duel has brought, and the popups that tell of it.</summary>
public sealed class ColosseumBattleResult
{
    private const string GiftNote = "※道具送入禮物箱";

    private readonly ColosseumRankingBattleResultResponse response;

    public ColosseumBattleResult(ColosseumRankingBattleResultResponse response)
    {
        this.response = response;
        GoisuResults = QuestResultGoisu.GetListByResponse(response.GoisuResultResponses);
        SetOkButtonActionState();
    }

    /// <summary>The steps through which the result screen's button leads.</summary>
    public enum OkButtonActionState
    {
        ShowNextDailyReward,
        ShowGoisuResult,
        NavigateNext,
    }

    public ColosseumPlayerBattleFieldType BattleFieldType => response.BattleFieldType;

    public ColosseumBattleResultType BattleResult => response.BattleResult;

    public int BeforePoint => response.BeforePoint;

    public int AfterPoint => response.AfterPoint;

    public int BeforeRank => response.BeforeRank;

    public int AfterRank => response.AfterRank;

    public int WinningStreakNum => response.WinningStreakNum;

    public ColosseumBoxRewardResultResponse? BoxReward => response.BoxReward;

    public ColosseumDailyBattleResultResponse? DailyBattleResult => response.DailyBattleResult;

    /// <summary>The last preliminary battle is won.</summary>
    public bool IsTutorialEnd => response.User.TutorialBattleClearNum >= ColosseumContextInfo.Current.ColosseumRankingBattle.RequireTutorialBattleNum;

    public bool IsShowNextDailyReward => BattleFieldType.IsRankingBattle();

    public QuestResultGoisu[] GoisuResults { get; }

    /// <summary>Those that are still to come.</summary>
    public Queue<OkButtonActionState> OkButtonActions { get; } = [];

    public string NextRankNeedPointString => ColosseumRankMasterCache.GetNext(AfterRank)?.RequirePoint - AfterPoint is > 0 and var missing ? $"{missing:#,0}" : "-";

    /// <summary>Fetches the result and takes over the player's new record. Gives none if there is no result.</summary>
    public static IObservable<ColosseumBattleResult?> CreateAsync(ColosseumPlayerBattleFieldType battleFieldType)
    {
        var colosseum = new SolvaneClient().Colosseum;
        var replies = battleFieldType.IsRankingBattle() ? colosseum.GetColosseumRankingBattleResultAsync().Select(static ColosseumRankingBattleResultResponse? (reply) => reply)
            : battleFieldType == ColosseumPlayerBattleFieldType.TutorialBattle ? colosseum.GetColosseumTutorialBattleResultAsync().Select(Widen)
            : Observable.Return<ColosseumRankingBattleResultResponse?>(null);
        return replies.Select(static reply =>
        {
            if (reply is null)
            {
                return null;
            }

            ColosseumContextInfo.Current.UpdateByBattleResult(reply.User, reply.ResultReward);
            return new ColosseumBattleResult(reply);
        });
    }

    /// <summary>Shows notices, changes of rank and rewards, one after the other.</summary>
    public IEnumerator RewardResultNavigation()
    {
        foreach (var notice in response.SpecialPopupInfos ?? [])
        {
            yield return ColosseumDialogs.TellAsync(notice.Title, notice.Body).ToWait();
        }

        foreach (var popup in RankPopups().Concat<PopupSceneArgsBase>(RewardPopups()))
        {
            yield return NavigationService.Current.ShowPopupAsync(popup).ToWait();
        }

        yield return Character.Scripts.Character.GetCharacterResultAsync(response.ResultReward).ToWait();
        yield return ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(response.ResultReward.ReleasedRecipeIds, hasWait: true).ToWait();
    }

    private static ColosseumRankingBattleResultResponse? Widen(ColosseumTutorialBattleResultResponse? reply) => reply is null ? null : new()
    {
        BattleFieldType = ColosseumPlayerBattleFieldType.TutorialBattle,
        User = reply.User,
        BattleResult = reply.BattleResult,
        BeforePoint = reply.BeforePoint,
        AfterPoint = reply.AfterPoint,
        BeforeRank = reply.BeforeRank,
        AfterRank = reply.AfterRank,
        ResultReward = reply.ResultReward,
        RankUpRewardTargetRanks = reply.RankUpRewardTargetRanks,
        GoisuResultResponses = reply.GoisuResultResponses,
    };

    private void SetOkButtonActionState()
    {
        if (IsShowNextDailyReward && BoxReward is not null)
        {
            OkButtonActions.Enqueue(OkButtonActionState.ShowNextDailyReward);
        }

        if (GoisuResults.Length > 0)
        {
            OkButtonActions.Enqueue(OkButtonActionState.ShowGoisuResult);
        }

        OkButtonActions.Enqueue(OkButtonActionState.NavigateNext);
    }

    /// <summary>One for a fall, however deep, and one for each rank of a rise.</summary>
    private IEnumerable<ColosseumBattleResultRankUpPopupSceneArgs> RankPopups()
    {
        if (BeforeRank == AfterRank)
        {
            return [];
        }

        if (AfterPoint < BeforePoint)
        {
            return [new(BeforeRank, AfterRank, isReward: false)];
        }

        var passed = ColosseumRankMasterCache.All.Where(rank => rank.RequirePoint > BeforePoint && rank.RequirePoint <= AfterPoint)
            .OrderBy(static rank => rank.RequirePoint).Select(static rank => rank.Rank).ToArray();
        return passed.Prepend(BeforeRank).Zip(passed, (from, to) => new ColosseumBattleResultRankUpPopupSceneArgs(from, to, response.RankUpRewardTargetRanks?.Contains(to) == true));
    }

    private IEnumerable<ColosseumBattleResultRewardPopupSceneArgs> RewardPopups()
    {
        if (response.WinningStreakNumReward is { } run)
        {
            yield return new("連勝報酬獲得!!", SolvaneObjectBase.Create(run), GiftNote);
        }

        if (response.LoseReward is { } comfort && Array.Find(ColosseumContextInfo.Current.ColosseumRankingBattle.LoseRewards, row => row.Rank == BeforeRank) is { } rule)
        {
            yield return new("敗北報酬獲得!!", SolvaneObjectBase.Create(comfort), $"{GiftNote}\n※每敗北{rule.RequireCount}次就能獲得敗北報酬");
        }

        if (DailyBattleResult?.RewardItem is { } daily)
        {
            yield return new(Term.Colosseum.DailyRewardPopupTitle.GetTerm(), SolvaneObjectBase.Create(daily), GiftNote);
        }
    }
}
