using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class ChatButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Chat;

    /// <summary>Back into the room that the player was in last, if it is still there.</summary>
    public override IObservable<Unit> Navigation() => Service.NavigateAsync(
        ApplicationContext.Current.User.LastOpenChatRoomId is { } id && ChatContext.Instance.ChatRooms.RecentAndInvitedRooms.Any(room => room.RoomId == id && room.IsListed)
            ? new TalkRoomSceneArgs { RoomId = id, NavigateFromFooter = true }
            : new FriendTopSceneArgs());

    protected override bool GetLockedState() => !ApplicationContext.Current.Tutorial!.IsMainTutorialEnd;
}
