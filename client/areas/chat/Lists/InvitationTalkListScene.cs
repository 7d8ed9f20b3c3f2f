namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Posts an invitation into the room that the player picks.</summary>
public sealed class InvitationTalkListScene : ChatRoomListSceneBase
{
    public override bool UseDefaultTransitionAnimation => true;

    private InvitationTalkListSceneArgs Args => RawArg as InvitationTalkListSceneArgs ?? throw new ArgumentNullException("args");

    protected override void InitializeCore()
    {
        FilterTabGroup.ChatRoomList.Choose = room => Args.Invite(room.RoomId).SelectMany(_ => Confirm());
        FilterTabGroup.ChatRoomList.ShowsMembers = false;
        FilterTabGroup.Header = "選擇邀請的聊天室";
        base.InitializeCore();
    }

    /// <summary>A seat in a quest room is offered once; a duel may be offered in further rooms.</summary>
    private IObservable<Unit> Confirm()
    {
        var title = Term.Quest.LobbyInvitationCompleteTitle.GetTerm();
        return Args.InvitationTalkListType == InvitationTalkListType.QuestLobby
            ? Navigation.ShowMessagePopUpAsync(title, Term.Quest.LobbyInvitationCompleteText.GetTerm()).SelectMany(_ => Back())
            : Navigation.ShowMessagePopUpAsync(title, "到聊天室招募朋友戰鬥\n已執行").ToUnit();
    }
}
