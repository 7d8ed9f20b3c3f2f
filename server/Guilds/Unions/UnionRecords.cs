/*
 * Builds the clients' view of a union from its points, its guilds and the table of ranks.
 */
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Server;

/// <summary>Unions as clients see them.</summary>
internal sealed class UnionRecords(Unions unions, GuildRecords guilds, GameTables tables)
{
    /// <summary>
    /// The rows have to be sorted by RequirePoint: with 0, 100 and 300, 150 points give the second.
    /// Last throws if no row fits.
    /// </summary>
    public GuildUnionRankMasterResponse RankOf(Union union) => tables.Master.GuildUnionRankMasterResponse.Last(rank => rank.RequirePoint <= union.Points);

    public GuildUnionResponse Of(Union union)
    {
        var (allies, rank) = (unions.GuildsOf(union), RankOf(union));
        // At the highest rank no row has the next number, so NextRankMaster is null.
        return new()
        {
            Id = union.Id,
            Guilds = [.. allies.Select(guilds.WithMembers)],
            MaxGuildNum = Union.MostGuilds,
            Point = union.Points,
            UnionRank = rank.Rank,
            CurrentRankMaster = rank,
            NextRankMaster = Array.Find(tables.Master.GuildUnionRankMasterResponse, next => next.Rank == rank.Rank + 1)!,
            RemoveTargettableGuilds = [.. allies.Where(unions.IsIdle).Select(static ally => ally.Id)],
        };
    }
}
