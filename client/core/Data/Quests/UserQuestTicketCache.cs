using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>The player's quest tickets.</summary>
public sealed class UserQuestTicketCache(IEnumerable<UserQuestTicketResponse>? initialData) : SolvaneObjectUserDataCacheBase<UserQuestTicketResponse, int>(initialData)
{
    public void RegisterCache(UserQuestTicketResponse[] sources) => ReplaceAll(sources);

    public int GetHasNum(int ticketId) => ByKey.GetValueOrDefault(ticketId)?.Num ?? 0;
}
