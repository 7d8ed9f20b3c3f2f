using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

public sealed class Friend : ChatMember
{
    private Friend(FriendResponse response)
    {
        (Uid, UserInfoResponse) = (response.FriendUid, response.UserInfoListItem);
        FriendMeter = response.FriendMeter is { } meter ? new(meter) : null;
        Name = response.FriendName;
    }

    /// <summary>How many friends the player has, and how many there is room for.</summary>
    public static string CountText => Term.Chat.FriendCount.GetTermFormat(
        ChatContext.Instance.Members.FriendCount, GameRules.FriendPlaces + ApplicationContext.Current.User.UserStatusInfo.AdditionalFriendNum.Value);

    public override bool IsFriend => true;

    /// <summary>Makes the friend known to the chat.</summary>
    public static Friend Create(FriendResponse response)
    {
        var friend = new Friend(response);
        ChatContext.Instance.Members.AddOrUpdate(friend);
        return friend;
    }

    /// <summary>Makes an ordinary member of one who is no friend any more.</summary>
    public static void BreakUpAndUpdateInfo(UserInfoListItemResponse userResponse)
    {
        var members = ChatContext.Instance.Members;
        if (members.IsFriend(userResponse.User.Uid))
        {
            members.Remove(userResponse.User.Uid);
        }

        AddUpdateUserInfo(userResponse);
    }

    /// <summary>Offers the next step in the friendship with a player. Gives true if anything may have changed.</summary>
    public static IObservable<bool> NavigateFriendRequestPopup(UserInfoListItemResponse userInfoListItemResponse, FriendApproveType friendApproveType)
    {
        var uid = userInfoListItemResponse.User.Uid;
        if (BlackList.IsBlackList(uid))
        {
            return NavigationService.Current.PopupExAsync(FriendConfirmResultPopupSceneArgs.ForBlocked(userInfoListItemResponse)).Select(static _ => false);
        }

        FriendSearchType? step = friendApproveType switch
        {
            FriendApproveType.NoRequest => FriendSearchType.Request,
            FriendApproveType.AwaitingApproval => FriendSearchType.Approve,
            FriendApproveType.Requesting => FriendSearchType.Withdraw,
            FriendApproveType.AlreadyFriends => FriendSearchType.BreakUp,
            _ => null,
        };
        return step is { } type
            ? NavigationService.Current.PopupExAsync(new FriendConfirmPopupSceneArgs { TargetUserId = uid, SearchType = type }).Select(static _ => true)
            : Observable.Return(false);
    }
}
