/*
 * Keeps the player's count of each ticket under its id: RegisterCache exchanges the whole stock,
 * while Add reads the count with GetHasNum and stores a new row with the sum.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>The player's quest tickets.</summary>
public sealed class UserQuestTicketCache(IEnumerable<UserQuestTicketResponse>? initialData) : SolvaneObjectUserDataCacheBase<UserQuestTicketResponse, int>(initialData)
{
    public void RegisterCache(UserQuestTicketResponse[] sources) => ReplaceAll(sources);

    /// <summary>A negative number takes tickets away.</summary>
    public void Add(int ticketId, int num) => ReplaceOrAdd(new UserQuestTicketResponse { TicketId = ticketId, Num = GetHasNum(ticketId) + num });

    /// <summary>
    /// A ticket without a row counts as 0.
    /// </summary>
    public int GetHasNum(int ticketId) => ByKey.GetValueOrDefault(ticketId)?.Num ?? 0;
}
