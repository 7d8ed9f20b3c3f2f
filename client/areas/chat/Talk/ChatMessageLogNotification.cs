/*
 * Weighs the room's latest message against how far down the log has been seen. The constructor
 * follows the client's room and keeps its newest message, the log's side reports through
 * UpdateLastVisibleMessageId, and IsVisible is worked out anew from both.
 */
namespace Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;

/// <summary>Whether somebody has said something below what the log shows.</summary>
public sealed class ChatMessageLogNotification : DisposableLogicBase
{
    private readonly IReadOnlyReactiveProperty<ChatRoomClient> client;
    private readonly ReactiveProperty<long> visibleLastMessageId = new();
    private readonly ReactiveProperty<ChatMessageEntry?> latestChatMessage = new();
    private readonly ReactiveProperty<bool> seen = new();

    public ChatMessageLogNotification(IReadOnlyReactiveProperty<ChatRoomClient> chatRoomClient)
    {
        client = chatRoomClient;
        // The reset runs before the new room's messages are subscribed. With long.MaxValue as the
        // visible id, no message counts as newer until the log has reported its own.
        client.Select(static client => client.Room).Switch()
            .OfType<ChatRoom>()
            .Do(_ => (latestChatMessage.Value, visibleLastMessageId.Value) = (null, long.MaxValue))
            .Select(static room => room.LatestMessage.DistinctUntilChanged().Where(latest => !(latest is { IsSystemMessage: true } && room.IsSystemMessagesHidden.Value))).Switch()
            .Subscribe(latest => (latestChatMessage.Value, seen.Value) = (latest, false))
            .AddTo(LifetimeDisposables);
        // With 40 visible, a message 41 from somebody else gives true, and one from the player's
        // own side false. A visible id of 0 gives false too.
        IsVisible = visibleLastMessageId
            .CombineLatest(latestChatMessage, seen, static (visible, latest, isSeen) => visible != 0 && !isSeen && latest is { IsOwnSide: false } && latest.MessageId > visible)
            .ToReadOnlyReactiveProperty()
            .AddTo(LifetimeDisposables);
    }

    public IReadOnlyReactiveProperty<ChatMessageEntry?> LatestChatMessage => latestChatMessage;

    public IReadOnlyReactiveProperty<long> VisibleLastMessageId => visibleLastMessageId;

    public IReadOnlyReactiveProperty<bool> IsVisible { get; }

    public void UpdateLastVisibleMessageId(long messageId)
    {
        visibleLastMessageId.Value = messageId;
        // Once set, this holds until the next latest message, so scrolling back up doesn't bring
        // the notice back. Without a latest message the comparison is false.
        seen.Value |= messageId >= latestChatMessage.Value?.MessageId;
    }

    /// <summary>Opens the room anew at its end. In the few frames that this takes as a rule, the player goes on seeing what they read.</summary>
    public IObservable<Unit> ShowLatestMessagesAsync()
    {
        Rendering.KeepPicture(frames: 3);
        return client.Value.SwitchRoomAsync(client.Value.RoomId.Value, withMember: false, forceLatest: true).ToUnit();
    }
}
