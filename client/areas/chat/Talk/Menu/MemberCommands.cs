using Solvane.Quorin.Areas.Chat.Scenes;

namespace Solvane.Quorin.Areas.Chat.Scripts.MenuButton;

/// <summary>Lets the player choose among those who aren't in the room yet.</summary>
public abstract class ChooseMembersCommand(TalkRoomMenu menu) : TalkRoomMenuCommand(menu, Term.Chat.CommandInviteMember.GetTerm())
{
    private static readonly Logger logger = new(nameof(ChooseMembersCommand));

    /// <summary>Coming back from the choice opens the room anew and replaces this command, so the choice doesn't depend on its life.</summary>
    public override IObservable<Unit> OnClicked()
    {
        var (room, result) = (Room, new ReactiveProperty<ChatMember[]?>());
        result.OfType<ChatMember[]>().Take(1).Where(static chosen => chosen.Length > 0)
            .SelectMany(chosen => Take(room, chosen))
            .Subscribe(static _ => { }, static error => logger.Warning(error));
        return Navigation.NavigateAsync(new AddRoomMemberSceneArgs(result)
        {
            Members = [.. AddRoomMemberSceneArgs.Acquaintances.Where(member => !room.Members.Contains(member.Uid))],
        });
    }

    protected abstract IObservable<Unit> Take(ChatRoom room, ChatMember[] chosen);

    protected override Sprite? IconOf(TalkRoomMenuSettings settings) => settings.AddMemberSprite;
}

public sealed class AddMemberCommand(TalkRoomMenu menu) : ChooseMembersCommand(menu)
{
    protected override IObservable<Unit> Take(ChatRoom room, ChatMember[] chosen) =>
        ChatContext.Instance.InviteRoomMembers(room.RoomId, [.. chosen.Select(static member => member.Uid)]);
}

/// <summary>Makes a group of the two in the room and those chosen, and goes there.</summary>
public sealed class CreateNewRoomFromCurrentPeerCommand(TalkRoomMenu menu) : ChooseMembersCommand(menu)
{
    protected override IObservable<Unit> Take(ChatRoom room, ChatMember[] chosen)
    {
        var peer = room.GetPeerMember();
        var name = ChatContext.JoinNames([peer.Name, MyChatInfo.Instance.Name, .. chosen.Select(static member => member.Name)]);
        var icon = ApplicationContext.Current.User.UserStamps.AllUserStampsOrderByStampId.Value.SampleOne()?.Master.StampId ?? 0;
        return ChatContext.Instance.CreateGroup(name, icon, ChatRoomFlags.None, [peer.Uid, .. chosen.Select(static member => member.Uid)])
            .SelectMany(static id => Navigation.NavigateBackAsync(Unit.Default).SelectMany(_ => ChatContext.Instance.NavigateToTalkRoom(id)));
    }
}
