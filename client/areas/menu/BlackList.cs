/*
 * Keeps the player's block list in step between the server and the local state. Adding and
 * removing ask the server first, then change the local uids and the hidden chat rooms, and refresh
 * the badges last. Uids are read from the local list, while the user data for them is requested
 * from the server.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>Whom the player doesn't want to hear from.</summary>
public static class BlackList
{
    /// <summary>
    /// Answers from the local list without a request, unlike IsBlackListedByUidAndBlackListUid,
    /// which asks the server about any pair of players.
    /// </summary>
    public static bool IsBlackList(uint uid) => GetBlackListUids().Contains(uid);

    public static List<uint> GetBlackListUids() => ApplicationContext.Current.User.UserBlackList.All;

    public static IObservable<UserInfoListItemResponse[]> GetBlackListUsers() =>
        new SolvaneClient().User.GetUserDataListByUidsAsync([.. GetBlackListUids()], false);

    /// <summary>False if the server refuses.</summary>
    public static IObservable<bool> AddToBlackList(uint targetUid) => new SolvaneClient().User.AddBlackListAsync(targetUid).SelectMany(reply =>
    {
        // A refusal ends here, before the local list, the hidden rooms or the badges have been
        // touched.
        if (!reply.Value)
        {
            return Observable.Return(false);
        }

        ApplicationContext.Current.User.UserBlackList.Add(targetUid);
        ChatContext.Instance.ChatRooms.HiddenRoomIds.Add(ChatContext.GetPeerRoomId(targetUid));
        return UpdateBadgesAsync().Select(static _ => true);
    });

    /// <summary>False if the player wasn't blocked.</summary>
    public static IObservable<bool> DeleteFromBlackList(uint targetUid) => new SolvaneClient().User.DeleteBlackListAsync(targetUid).SelectMany(_ =>
    {
        // The answer comes from this local removal and not from the server's reply. The room is
        // shown again and the badges are renewed whichever way it turns out.
        var wasListed = ApplicationContext.Current.User.UserBlackList.Remove(targetUid);
        ChatContext.Instance.ChatRooms.HiddenRoomIds.Remove(ChatContext.GetPeerRoomId(targetUid));
        return UpdateBadgesAsync().Select(_ => wasListed);
    });

    /// <param name="isAutoNavigateBackOnEnd">The screen below the popup closes with it.</param>
    public static IObservable<Unit> NavigateAddBlackListPopup(UserInfoListItemResponse userInfo, bool isAutoNavigateBackOnEnd) => NavigationService.Current.NavigateAsync(
        new BlackListPopupSceneArgs(userInfo, BlackListPopupCategory.AddConfirm) { IsAutoNavigateBackOnEnd = isAutoNavigateBackOnEnd }, keepCurrentScene: true);

    /// <summary>Whether a player has blocked another one.</summary>
    public static IObservable<bool> IsBlackListedByUidAndBlackListUid(uint uid, uint blackListUid) =>
        new SolvaneClient().User.IsBlackListedAsync(uid, blackListUid).Select(static reply => reply.Value);

    private static IObservable<Unit> UpdateBadgesAsync()
    {
        // Runs after the list and the hidden rooms have changed, so that listeners count with the
        // new state. The caller's answer waits for the footer.
        ChatContext.Instance.OnUpdateUnreadCount.OnNext(Unit.Default);
        return Footer.Instance.RenewBadgesAsync();
    }
}
