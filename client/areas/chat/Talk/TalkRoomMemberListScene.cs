/*
 * Lists the members of one room: the scene's arguments carry the room, and FetchUsers asks the
 * server for the users in its Members, which the base class then displays.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class TalkRoomMemberListSceneArgs(ChatRoom room) : SceneArgsBase(SceneNames.TalkRoomMemberList)
{
    public ChatRoom ChatRoom => room;
}

public sealed class TalkRoomMemberListScene : UserListSceneBase
{
    public override bool UseDefaultTransitionAnimation => true;

    protected override IObservable<UserInfoListItemResponse[]> FetchUsers() =>
        new SolvaneClient().User.GetUserDataListByUidsAsync([.. ((TalkRoomMemberListSceneArgs)RawArg!).ChatRoom.Members], true);
}
