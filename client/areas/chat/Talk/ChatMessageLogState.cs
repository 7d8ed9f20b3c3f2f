using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;

/// <summary>Whether the log of a conversation is ready to be looked at. While it is, its room is the one in view, and whatever comes is marked as read.</summary>
public sealed class ChatMessageLogState : DisposableLogicBase
{
    private readonly ReactiveProperty<ChatRoomClient> client;
    private readonly ReactiveProperty<bool> isReady = new();
    private readonly Subject<Unit> onWillReady = new();
    private bool isPrepared;
    private bool isInView = true;

    /// <param name="manualReadyState">The owner calls <see cref="Prepare"/> and <see cref="Ready"/>; otherwise they follow the client's switches.</param>
    public ChatMessageLogState(ChatRoomClient chatRoomClient, bool manualReadyState)
    {
        (client, ManualReadyState) = (new(chatRoomClient), manualReadyState);
        ChatMessageNotification = new ChatMessageLogNotification(client).AddTo(LifetimeDisposables);
        OnMessageSentFromClient = client
            .Select(static client => Observable.Merge(client.OnSendMessageAsObservable, client.OnSendStampAsObservable, client.OnSendEmphaticMessageAsObservable))
            .Switch().Publish().RefCount();
        if (!manualReadyState)
        {
            client.Select(static client => client.OnRoomSwitching).Switch().Subscribe(_ => Prepare()).AddTo(LifetimeDisposables);
            client.Select(static client => client.OnRoomSwitched).Switch().Subscribe(_ => Ready()).AddTo(LifetimeDisposables);
            if (!chatRoomClient.IsRoomSwitching)
            {
                Ready();
            }
        }

        client.Select(static client => client.Room).Switch()
            .Select(static room => room?.LatestMessage ?? Observable.Empty<ChatMessageEntry?>()).Switch()
            .Where(_ => isReady.Value)
            .Subscribe(_ => MarkAsRead())
            .AddTo(LifetimeDisposables);
        Disposable.Create(LookAway).AddTo(LifetimeDisposables);
    }

    public IReadOnlyReactiveProperty<bool> IsReady => isReady;

    public bool ManualReadyState { get; }

    /// <summary>How many unread messages show when the log opens.</summary>
    public int NewMessageCountOnScroll { get; set; } = 3;

    public ChatMessageLogNotification ChatMessageNotification { get; }

    public IObservable<Unit> OnMessageSentFromClient { get; }

    public ReactiveProperty<bool> EnableVariableFrameRateUntilScrolling { get; } = new();

    public ReactiveProperty<bool> EnableAutoScrollToUnreadOnReady { get; } = new(true);

    private static ReactiveProperty<ChatRoomId?> FocusedRoomId => ChatContext.Instance.FocusedChatRoomId;

    private ChatRoom? Room => client.Value.Room.Value;

    public void Prepare()
    {
        isPrepared = false;
        Update();
    }

    public void Ready()
    {
        isPrepared = true;
        Update();
    }

    /// <summary>The log comes into view or is left. What is said while it is out of view stays unread.</summary>
    public void Watch(bool isInView)
    {
        this.isInView = isInView;
        Update();
    }

    public void UpdateClient(ChatRoomClient chatRoomClient) => client.Value = chatRoomClient;

    /// <summary>Gives the message that the player saw last, each time the log gets ready, and marks the room as read.</summary>
    public IObservable<long?> OnWillReady() => onWillReady.Select(_ =>
    {
        var latest = Room?.LatestMessage.Value;
        var lastSeen = latest is not null && EnableAutoScrollToUnreadOnReady.Value ? Room!.LastSeenMessageId : null;
        if ((lastSeen ?? latest?.MessageId) is { } visible)
        {
            ChatMessageNotification.UpdateLastVisibleMessageId(visible);
        }

        MarkAsRead();
        return lastSeen;
    });

    /// <param name="force">Counts even while the log isn't ready.</param>
    public void NotifyAppearedMessage(ChatMessageEntry? entry, bool force)
    {
        if ((isReady.Value || force) && entry?.MessageId is { } id and not 0)
        {
            ChatMessageNotification.UpdateLastVisibleMessageId(id);
        }
    }

    private void Update()
    {
        if (!isPrepared || !isInView)
        {
            isReady.Value = false;
            LookAway();
        }
        else if (!isReady.Value)
        {
            if (Room is { } room)
            {
                FocusedRoomId.Value = room.RoomId;
            }

            onWillReady.OnNext(Unit.Default);
            isReady.Value = true;
        }
    }

    private void LookAway()
    {
        if (FocusedRoomId.Value == client.Value.RoomId.Value)
        {
            FocusedRoomId.Value = null;
        }
    }

    private void MarkAsRead()
    {
        if (Room?.LatestMessage.Value is { MessageId: { } id } latest)
        {
            Room.MarkAsRead(id, latest.SequenceId);
        }
    }
}
