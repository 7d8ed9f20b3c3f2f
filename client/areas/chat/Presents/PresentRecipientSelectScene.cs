/*
 * Lists the other members of a room who can receive a present. FetchUsers supplies the inherited
 * list, and each panel's button calls Choose, which stores the recipient and moves on to the
 * materials.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Those of a room to whom the player can give something.</summary>
public sealed class PresentRecipientSelectScene : UserListSceneBase
{
    private PresentSendInfo Info => ((PresentRecipientSelectSceneArgs)RawArg!).Info;

    public IObservable<Unit> Choose(uint uid)
    {
        // Set before leaving, since the material list puts the recipient's name in its title.
        Info.Recipient.Value = Chat.Members[uid];
        return Info.NavigateToObjectSelect();
    }

    protected override IObservable<UserInfoListItemResponse[]> FetchUsers()
    {
        ChatMember[] members = [.. Info.Room.MembersWithoutSelf.Select(static uid => Chat.Members[uid])];
        // UserInfoResponse is read only after all the requests are done, and just for members who
        // pass CanReceive.
        return Observable.WhenAll(members.Select(static member => member.GetUserInfoAsync(noCache: false).ToUnit()))
            .Select(_ => members.Where(PresentSendInfo.CanReceive).Select(static member => member.UserInfoResponse!).ToArray());
    }
}

public sealed class PresentRecipientUserPanelPresenter : UserInfoPanelPresenter
{
    protected override void SetBaseButtonEvent(UserInfoListItemResponse model)
    {
        base.SetBaseButtonEvent(model);
        // The scene is looked up among the parents at the tap, so the panel must sit inside it.
        Bind(BaseButton!, () => GetComponentInParent<PresentRecipientSelectScene>()!.Choose(model.User.Uid));
    }
}
