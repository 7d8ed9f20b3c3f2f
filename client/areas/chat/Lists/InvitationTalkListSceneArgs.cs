using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public enum InvitationTalkListType
{
    QuestLobby,
    ColosseumFriendBattle,
}

/// <param name="invite">Posts the invitation into a room and yields; ends empty if the player thinks better of it.</param>
public sealed class InvitationTalkListSceneArgs(InvitationTalkListType type, Func<ChatRoomId, IObservable<Unit>> invite) : SolvaneSceneArgsBase(SceneNames.InvitationTalkList)
{
    public InvitationTalkListType InvitationTalkListType => type;

    public Func<ChatRoomId, IObservable<Unit>> Invite => invite;
}
