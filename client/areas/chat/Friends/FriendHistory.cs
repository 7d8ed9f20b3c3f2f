using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>A page of those who were the player's friends once.</summary>
public sealed class FriendHistory(FriendHistoryResponse response)
{
    public int CurrentPage { get; } = response.CurrentPage;

    public int TotalPageCount { get; } = response.TotalPageCount;

    public UserInfoListItemResponse[] OldFriends { get; } = response.OldFriends;

    /// <summary>Those of them whom the player has asked again.</summary>
    public uint[] ApplicatedUids { get; } = response.ApplicatedUids;

    public static IObservable<FriendHistory> GetFriendHistory(int targetPage) =>
        new SolvaneClient().Chat.GetFriendHistoryAsync(targetPage).Select(static reply => new FriendHistory(reply));

    /// <summary>Ends all friendships at once.</summary>
    public static IObservable<BreakupFriendsResponse> BreakupFriends(bool doesDeleteFavorites) => new SolvaneClient().Chat.BreakUpFriendsAsync(doesDeleteFavorites);
}
