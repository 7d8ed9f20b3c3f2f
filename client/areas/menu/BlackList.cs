using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>Whom the player doesn't want to hear from.</summary>
public static class BlackList
{
    public static bool IsBlackList(uint uid) => GetBlackListUids().Contains(uid);

    public static List<uint> GetBlackListUids() => ApplicationContext.Current.User.UserBlackList.All;

    public static IObservable<UserInfoListItemResponse[]> GetBlackListUsers() =>
        new SolvaneClient().User.GetUserDataListByUidsAsync([.. GetBlackListUids()], false);

    /// <param name="isAutoNavigateBackOnEnd">The screen below the popup closes with it.</param>
    public static IObservable<Unit> NavigateAddBlackListPopup(UserInfoListItemResponse userInfo, bool isAutoNavigateBackOnEnd) => NavigationService.Current.NavigateAsync(
        new BlackListPopupSceneArgs(userInfo, BlackListPopupCategory.AddConfirm) { IsAutoNavigateBackOnEnd = isAutoNavigateBackOnEnd }, keepCurrentScene: true);

    /// <summary>Whether a player has blocked another one.</summary>
    public static IObservable<bool> IsBlackListedByUidAndBlackListUid(uint uid, uint blackListUid) =>
        new SolvaneClient().User.IsBlackListedAsync(uid, blackListUid).Select(static reply => reply.Value);
}
