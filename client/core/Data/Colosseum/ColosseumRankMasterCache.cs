using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Data.Colosseum;

public static class ColosseumRankMasterCache
{
    internal static readonly MasterTable<int, ColosseumRankMasterResponse> Table =
        new(nameof(ColosseumRankMasterCache), data => data.ColosseumRankMasterResponses, rank => rank.Rank);

    public static IReadOnlyList<ColosseumRankMasterResponse> All => Table.All;

    public static IReadOnlyDictionary<int, ColosseumRankMasterResponse> ByRank => Table.Unique;

    /// <summary>The next rank up by the points that it takes.</summary>
    public static ColosseumRankMasterResponse? GetNext(int rank) =>
        All.Where(other => other.RequirePoint > ByRank[rank].RequirePoint).MinBy(other => other.RequirePoint);

    /// <summary>The next rank down by the points that it takes.</summary>
    public static ColosseumRankMasterResponse? GetPrev(int rank) =>
        All.Where(other => other.RequirePoint < ByRank[rank].RequirePoint).MaxBy(other => other.RequirePoint);
}
