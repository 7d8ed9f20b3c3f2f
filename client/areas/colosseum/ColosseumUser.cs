using Solvane.Quorin.Data.Colosseum;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Scripts;

/// <summary>How far a player has come in the colosseum.</summary>
public sealed class ColosseumUser(ColosseumUserResponse response) : DisposableLogicBase
{
    public int Rank => response.Rank;

    public int Point => response.Point;

    public int BestRecordRank => response.BestRecordRank;

    public int TotalRankingBattleWinNum => response.TotalRankingBattleWinNum;

    public int TotalRankingBattleLoseNum => response.TotalRankingBattleLoseNum;

    public int TotalFriendBattleWinNum => response.TotalFriendBattleWinNum;

    public int TotalFriendBattleLoseNum => response.TotalFriendBattleLoseNum;

    public int TutorialBattleClearNum => response.TutorialBattleClearNum;

    /// <summary>How many of the battles that cost nothing are over.</summary>
    public int FreeCostRankingBattleNum => response.FreeCostRankingBattleNum;

    public string GuildName => response.GuildName;

    public int LoseRewardRequireCount => response.LoseRewardRequireCount;

    public ColosseumRankMasterResponse CurrentRank => ColosseumRankMasterCache.ByRank[Rank];

    /// <summary>None at the top.</summary>
    public ColosseumRankMasterResponse? NextRank => ColosseumRankMasterCache.GetNext(Rank);

    public string NextRankNeedPointString => NextRank is { } next ? $"{next.RequirePoint - Point:#,0}" : "-";

    /// <summary>The first reward of the next rank, or of this one at the top.</summary>
    public ISolvaneObject? NextRankRewardItem =>
        ColosseumContextInfo.Current.ColosseumRankingBattle.RankUpRewards.Where(row => row.Rank == (NextRank?.Rank ?? Rank)).MinBy(static row => row.DispOrder) is { } first
            ? SolvaneObjectBase.Create(first.Reward)
            : null;

    /// <summary>Closes the last season, if it is over. Gives its outcome once.</summary>
    public static IObservable<ColosseumRankingBattlePointResetAndRewardGetResultResponse?> GetRankingBattleRewardAndResetPoint() =>
        new SolvaneClient().Colosseum.GetRewardAndResetPointAsync();
}
