using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <remarks>The list of messages. Pages, pushes and replies come in any order; each message stands once, in the order of the ids.</remarks>
public sealed partial class ChatRoomClient
{
    /// <summary>As many as the server keeps.</summary>
    private const int MostMissed = 200;

    /// <summary>How long streams take to open. What is said until then has to be asked for.</summary>
    private const double ReopeningSeconds = 0.5;

    private readonly ReactiveCollection<ChatMessageEntry> messages = [];
    private readonly Subject<ChatMessageEntry> onReplaceMessage = new();
    private IObservable<Unit>? tracking;

    /// <summary>The last that was said in the open room before its first page was asked for.</summary>
    private long? saidBefore;

    /// <summary>The last message above the line that marks the unread ones.</summary>
    private long lastRead;

    /// <summary>The newest first.</summary>
    public IReadOnlyReactiveCollection<ChatMessageEntry> Messages => messages;

    /// <summary>Tells of a message that the server has sent again, changed.</summary>
    public IObservable<ChatMessageEntry> OnReplaceMessageAsObservable => onReplaceMessage;

    /// <summary>Whether the room is open and nobody has said anything in it.</summary>
    public IObservable<bool> IsSilent => Observable.Merge(messages.ObserveCountChanged(notifyCurrentCount: true).ToUnit(), onRoomSwitched.ToUnit())
        .Select(_ => !IsRoomSwitching && room.Value is not null && messages.Count == 0);

    private IEnumerable<ChatMessageEntry> RoomMessages => messages.Where(static entry => entry is { MessageId: > 0, IsEmphaticButOtherField: false });

    /// <summary>While somebody subscribes, what the server pushes for the open room comes into the list. Yields for each such message.</summary>
    public IObservable<Unit> TrackNewMessages() => tracking ??= Observable.Merge(
            context.ObserveMessageReceived().Where(IsTrackingMessage).Do(PlacePushed).ToUnit(),
            Observable.Defer(FetchUnheard),
            context.ObserveStreamsRestarted().Select(_ => RoomMessages.FirstOrDefault()?.MessageId ?? 0).Delay(ReopeningSeconds, ignoreTimeScale: true)
                .Do(CatchUp).ToUnit().IgnoreElements(),
            room.Select(static open => open?.MembersWritingMessage.ObserveCountChanged(true).Select(_ => open) ?? Observable.Empty<ChatRoom>()).Switch()
                .Do(ShowWriters).ToUnit().IgnoreElements())
        .Publish().RefCount();

    /// <summary>The messages around one, oldest first.</summary>
    public IObservable<ChatMessageResponse[]> FetchLatestMessagesAsync(int count, long originId) =>
        Fetch((api, id) => api.GetLatestMessagesAsync(id.X, id.Y, id.ChatRoomIdType, originId, count));

    /// <param name="count">Negative for older messages.</param>
    /// <param name="origin">Where the page begins; without it, at that end of the list.</param>
    public IObservable<ChatMessageResponse[]> FetchMessagesAsync(int count, StampEffectType stampEffectType, long? origin = null)
    {
        var originId = origin ?? (count < 0 ? RoomMessages.LastOrDefault()?.MessageId ?? long.MaxValue : RoomMessages.FirstOrDefault()?.MessageId ?? 0);
        return Fetch((api, id) => api.GetChatMessagesAsync(id.X, id.Y, id.ChatRoomIdType, originId, count));
    }

    /// <summary>A page that comes after the next switch is dropped.</summary>
    /// <inheritdoc cref="FetchMessagesAsync"/>
    public IObservable<ChatMessageResponse[]> FetchAndAddMessagesAsync(int count, StampEffectType stampEffectType, long? origin = null)
    {
        var thisVisit = visit;
        return FetchMessagesAsync(count, stampEffectType, origin).Select(page =>
        {
            if (visit != thisVisit)
            {
                return [];
            }

            AddMessages(count < 0, page);
            return page;
        });
    }

    /// <param name="isBacklog">The page is older than the list, and has its newest message first.</param>
    public void AddMessages(bool isBacklog, ChatMessageResponse[] messages)
    {
        foreach (var message in isBacklog && this.messages.Count == 0 ? messages.Reverse() : messages)
        {
            if (new ChatMessageEntry(message, StampEffectType) is var entry && !this.messages.Contains(entry))
            {
                Place(entry);
            }
        }

        if (room.Value is { IsNotFriendChat: true } && !this.messages.Any(IsNotFriendNotice))
        {
            this.messages.Add(new(0, roomId.Value, ApplicationContext.Current.Uid, ChatMessageType.NotFriend, "", SystemClock.Now));
        }
    }

    public void RemoveNotFriendMessage()
    {
        for (var index = messages.Count - 1; index >= 0; index--)
        {
            if (IsNotFriendNotice(messages[index]))
            {
                messages.RemoveAt(index);
            }
        }
    }

    private static bool IsNotFriendNotice(ChatMessageEntry entry) => entry.Type == ChatMessageType.NotFriend;

    private IObservable<ChatMessageResponse[]> Fetch(Func<IChat, ChatRoomId, IObservable<ChatMessageResponse[]>> call) =>
        InRoom(open => context.WhenConnected().SelectMany(_ => call(ChatContext.Api, open.RoomId)));

    private void AddFirstPage(ChatMessageResponse[] page, long lastSeen)
    {
        // What the player has sent from another screen isn't news to them.
        var own = page.Where(message => message.ChatMessageId > lastSeen).TakeWhile(static message => message.Uid == ApplicationContext.Current.Uid);
        lastRead = lastSeen = own.LastOrDefault()?.ChatMessageId ?? lastSeen;
        AddMessages(isBacklog: true, [.. page.Where(message => message.ChatMessageId <= lastSeen).OrderByDescending(static message => message.ChatMessageId)]);
        if (Array.FindAll(page, message => message.ChatMessageId > lastSeen) is { Length: > 0 } unread)
        {
            var line = messages.TakeWhile(entry => entry.MessageId > lastSeen).Count();
            messages.Insert(line, new(0, roomId.Value, 0, ChatMessageType.InformationWithoutTimestamp, "以下為未讀訊息", SystemClock.Now));
            AddMessages(isBacklog: false, unread);
        }
    }

    /// <summary>The fields of a guild battle hear each other's shouts.</summary>
    private bool IsTrackingMessage(ChatMessageEntry message) => room.Value is not null && (message.RoomId == roomId.Value || IsShoutOfOtherField(message));

    private bool IsShoutOfOtherField(ChatMessageEntry message) =>
        message is { Type: ChatMessageType.EmphaticText, RoomId: { RoomType: ChatRoomType.GuildBattle } other }
        && roomId.Value is { RoomType: ChatRoomType.GuildBattle } own
        && (own.X, own.Y) == (other.X, other.Y) && own != other;

    private void PlacePushed(ChatMessageEntry message)
    {
        (message.IsEmphaticButOtherField, message.StampEffectType) = (IsShoutOfOtherField(message), StampEffectType);
        var index = messages.IndexOf(message);
        if (index < 0)
        {
            PlaceNews(message);
            return;
        }

        message.ChatRoomClient = this;
        messages[index] = message;
        onReplaceMessage.OnNext(message);
        if (message.Body is QuestSetMessageBodyResponse { IsClosed: false, IsFilled: false } open)
        {
            room.Value!.SetLobbyRoomId(open.LobbyRoomId);
        }
        else if (message.Body is QuestSetMessageBodyResponse over)
        {
            room.Value!.RemoveLobbyRoomId(over.LobbyRoomId);
        }
    }

    /// <summary>Adds a message that was just said, and asks for those between it and the list.</summary>
    private void PlaceNews(ChatMessageEntry entry)
    {
        var newest = RoomMessages.FirstOrDefault();
        if (entry.MessageId < RoomMessages.LastOrDefault()?.MessageId && !entry.IsEmphaticButOtherField)
        {
            // A changed message of a page that isn't loaded yet.
            return;
        }

        Place(entry);
        if (!entry.IsEmphaticButOtherField && newest is { MessageId: { } newestId } && entry.SequenceId > newest.SequenceId + 1)
        {
            CatchUp(newestId);
        }
    }

    /// <summary>The line above the unread messages stays beside the first of them, and the warning of a stranger at the very top.</summary>
    private void Place(ChatMessageEntry entry)
    {
        entry.ChatRoomClient = this;
        var index = 0;
        for (var other = 0; other < messages.Count && !(messages[other].MessageId is > 0 and var id && id < entry.MessageId); other++)
        {
            if (messages[other].MessageId > 0)
            {
                index = other + 1;
            }
        }

        var isRead = entry.MessageId <= lastRead;
        messages.Insert(isRead && index < messages.Count && messages[index].Type == ChatMessageType.InformationWithoutTimestamp ? index + 1 : index, entry);
    }

    /// <summary>A screen may take a while from opening the room to following it.</summary>
    private IObservable<Unit> FetchUnheard()
    {
        if (room.Value is { LatestMessage.Value.MessageId: { } said } && said > (saidBefore ?? 0))
        {
            CatchUp(RoomMessages.FirstOrDefault()?.MessageId ?? 0);
        }

        return Observable.Empty<Unit>();
    }

    private void CatchUp(long origin)
    {
        if (room.Value is not { } open || IsRoomSwitching)
        {
            return;
        }

        FetchAndAddMessagesAsync(MostMissed, StampEffectType, origin)
            .Where(static page => page.Length > 0)
            .Subscribe(page => open.UpdateLatestMessage(new(page[^1])), static error => logger.Warning(error))
            .AddTo(LifetimeDisposables);
    }

    private void ShowWriters(ChatRoom open) => infoMessage.Value =
        open.MembersWritingMessage.Intersect(open.MembersWithoutSelf).Select(uid => context.Members[uid].Name).ToArray() is { Length: > 0 } names
            ? $"輸入中: {string.Join(", ", names)}"
            : null;
}
