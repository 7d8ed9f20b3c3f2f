using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>The gifts that the player has opened. The list stays the same object.</summary>
public sealed class UserGiftHistoryCache
{
    public UserGiftHistoryCache(GiftResponse[] responses) => ReplaceAll(responses);

    public List<GiftResponse> All { get; } = [];

    public void ReplaceAll(GiftResponse[] responses)
    {
        All.Clear();
        All.AddRange(responses);
    }
}
