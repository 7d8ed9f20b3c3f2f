/*
 * Holds the player's ticket records by ticket id: RegisterCache hands a new set to ReplaceAll, and
 * counts are read through ByKey.
 */
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Data.Gacha;

/// <summary>The player's gacha tickets.</summary>
public sealed class UserGachaTicketCache(IEnumerable<UserGachaTicketResponse>? initialData) : SolvaneObjectUserDataCacheBase<UserGachaTicketResponse, int>(initialData)
{
    public void RegisterCache(UserGachaTicketResponse[] sources) => ReplaceAll(sources);

    /// <summary>
    /// A ticket without a record counts as 0, so callers needn't check whether the player has one.
    /// </summary>
    public int GetGachaTicketNum(int ticketId) => ByKey.GetValueOrDefault(ticketId)?.Num ?? 0;
}
