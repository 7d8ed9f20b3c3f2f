/*
 * Takes the gacha ticket rows out of the master data and hands them out through a read-only
 * dictionary keyed by TicketId.
 */
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Data.Gacha;

public static class GachaTicketMasterCache
{
    internal static readonly MasterTable<int, GachaTicketMasterResponse> Table =
        new(nameof(GachaTicketMasterCache), data => data.GachaTicketMasterResponses, ticket => ticket.TicketId);

    public static IReadOnlyDictionary<int, GachaTicketMasterResponse> ByTicketId => Table.Unique;
}
