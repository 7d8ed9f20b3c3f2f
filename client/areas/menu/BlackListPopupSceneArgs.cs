/*
 * Tells the block popup which player it is about and which step of the dialogue to show.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public enum BlackListPopupCategory
{
    AddConfirm = 1,
    AddCompleted = 2,
    AddFailed = 3,
    RemoveConfirm = 11,
    AlreadyRemoved = 19,
    FriendTarget = 21,
    /// <summary>
    /// Has no arm of its own in the popup: its text and its OK action come from the default arms.
    /// </summary>
    FriendRequestPending = 22,
}

public sealed class BlackListPopupSceneArgs(UserInfoListItemResponse target, BlackListPopupCategory category) : PopupSceneArgsBase(SceneNames.BlackListPopup)
{
    public UserInfoListItemResponse TargetUser => target;

    public BlackListPopupCategory PopupCategory => category;

    /// <summary>The screen below the popup closes with it.</summary>
    public bool IsAutoNavigateBackOnEnd { get; set; }
}
