/*
 * Carries what the friend pages and popups need to open and, through the type argument of the
 * popup base, what kind of answer a popup gives back. A search by id runs through three of these
 * classes: FriendSearchIdPopupSceneArgs answers with the args of the popup to open next. Those are
 * FriendConfirmPopupSceneArgs, or FriendConfirmResultPopupSceneArgs at once if the found player is
 * on the black list. The answer of the confirm popup is again a FriendConfirmResultPopupSceneArgs.
 */
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class FriendListSceneArgs() : SceneArgsBase(SceneNames.FriendList);

public sealed class FriendRequestListSceneArgs() : SceneArgsBase(SceneNames.FriendRequestList);

public sealed class FriendHistorySceneArgs() : SceneArgsBase(SceneNames.FriendHistory);

public sealed class AddFriendSceneArgs() : SceneArgsBase(SceneNames.AddFriend);

/// <summary>Its result is whether favourites go too.</summary>
public sealed class BreakupFriendsPopupSceneArgs() : PopupSceneArgsBase<bool>(SceneNames.BreakupFriendsPopup);

/// <summary>
/// The flag goes in and is of the same kind as the answer of BreakupFriendsPopupSceneArgs; the bool
/// that this popup gives back is a separate answer.
/// </summary>
public sealed class BreakupFriendsConfirmationPopupSceneArgs(bool doesDeleteFavorites) : PopupSceneArgsBase<bool>(SceneNames.BreakupFriendsConfirmationPopup)
{
    public bool DoesDeleteFavorites => doesDeleteFavorites;
}

public sealed class FriendMeterBonusPopupSceneArgs(uint friendUid) : PopupSceneArgsBase(SceneNames.FriendMeterBonusPopup)
{
    public uint FriendUid => friendUid;
}

/// <summary>Its result is the popup that comes next.</summary>
public sealed class FriendSearchIdPopupSceneArgs() : PopupSceneArgsBase<IPopupSceneArgs>(SceneNames.FriendSearchIdPopup);

public sealed class FriendConfirmPopupSceneArgs : PopupSceneArgsBase<FriendConfirmResultPopupSceneArgs>
{
    public FriendConfirmPopupSceneArgs()
        : base(SceneNames.FriendConfirmPopup) => FeedbackType = PopupFeedbackType.Warning;

    /// <summary>Without it, the popup asks the server for <see cref="TargetUserId"/>.</summary>
    public FriendSearchResponse? FriendSearchResponse { get; set; }

    /// <summary>
    /// Matters when FriendSearchResponse is null. The search by id hands over the response instead
    /// and leaves this at 0.
    /// </summary>
    public uint TargetUserId { get; set; }

    public FriendSearchType SearchType { get; set; }

    public bool FromIdSearch { get; set; }

    public bool IsHistory { get; set; }
}

public sealed class FriendConfirmResultPopupSceneArgs : PopupSceneArgsBase
{
    /// <summary>
    /// Success is the starting value whatever the response says, also for the Blacklisted one that
    /// ForBlocked builds.
    /// </summary>
    public FriendConfirmResultPopupSceneArgs()
        : base(SceneNames.FriendConfirmResultPopup) => FeedbackType = PopupFeedbackType.Success;

    /// <summary>The other player, and how it went.</summary>
    public FriendSearchResponse FriendSearchResponse { get; set; } = null!;

    public bool FromIdSearch { get; set; }

    /// <summary>No question came before.</summary>
    public bool IsDirect { get; set; }

    /// <summary>What the player has tried.</summary>
    public FriendSearchType LastSceneType { get; set; } = FriendSearchType.Request;

    public bool IsHistory { get; set; }

    /// <summary>Says that the player has blocked this one.</summary>
    public static FriendConfirmResultPopupSceneArgs ForBlocked(UserInfoListItemResponse user) =>
        new() { FriendSearchResponse = new() { RequestStatus = FriendRequestResultType.Blacklisted, UserInfo = user }, IsDirect = true };
}
