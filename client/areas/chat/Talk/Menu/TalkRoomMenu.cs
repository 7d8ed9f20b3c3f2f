using Solvane.Quorin.Areas.Chat.Scripts.MenuButton;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>What the player can do in the open room besides talking.</summary>
public sealed class TalkRoomMenu(ChatRoomClient client) : DisposableLogicBase
{
    public ChatRoomClient Client => client;

    public ReactiveProperty<bool> IsShown { get; } = new();

    public ReactiveCollection<TalkRoomMenuCommand> Commands { get; } = [];

    /// <summary>Somebody in the room is looking for company on a quest.</summary>
    public ReactiveProperty<bool> HasQuestId { get; } = new();

    /// <summary>Follows the client's room from now on.</summary>
    public void Initialize()
    {
        var rooms = client.Room.OfType<ChatRoom>();
        rooms.Select(static room => room.LobbyRoomIds).Switch().Subscribe(ids => HasQuestId.SetValueAndForceNotify(ids is { Length: > 0 })).AddTo(LifetimeDisposables);
        rooms.Subscribe(room =>
        {
            ClearCommands();
            Array.ForEach(CommandsFor(room.RoomId.RoomType), Commands.Add);
        }).AddTo(LifetimeDisposables);
        Disposable.Create(ClearCommands).AddTo(LifetimeDisposables);
    }

    private void ClearCommands()
    {
        new CompositeDisposable(Commands.AsEnumerable()).Dispose();
        Commands.Clear();
    }

    private TalkRoomMenuCommand[] CommandsFor(ChatRoomType type) => type switch
    {
        ChatRoomType.Group =>
        [
            new JoinQuestCommand(this), new EditGroupCommand(this), new AddMemberCommand(this), new NoteCommand(this), new GoToQuestCommand(this),
            new ToggleSystemMessageCommand(this), new LeaveGroupCommand(this), new GuildAssociationMissionCommand(this), new StampSettingCommand(this),
        ],
        ChatRoomType.Guild or ChatRoomType.GuildUnion =>
        [
            new JoinQuestCommand(this), new NoteCommand(this), new GoToQuestCommand(this), new ToggleSystemMessageCommand(this),
            new GuildAssociationMissionCommand(this), new StampSettingCommand(this),
        ],
        ChatRoomType.Peer =>
        [
            new JoinQuestCommand(this), new CreateNewRoomFromCurrentPeerCommand(this), new NoteCommand(this), new GoToQuestCommand(this),
            new GuildAssociationMissionCommand(this), new StampSettingCommand(this),
        ],
        _ => [],
    };
}
