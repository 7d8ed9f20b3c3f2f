using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>One open conversation: its messages, what the player types, and the sending of it. Whoever shows it owns it.</summary>
public sealed partial class ChatRoomClient : DisposableLogicBase
{
    private const int FirstPageSize = 25;

    private static readonly Logger logger = new(nameof(ChatRoomClient));

    private readonly ChatContext context = ChatContext.Instance;
    private readonly ReactiveProperty<ChatRoomId> roomId = new();
    private readonly ReactiveProperty<ChatRoom?> room = new();
    private readonly ReactiveProperty<bool> canSend = new();
    private readonly ReactiveProperty<bool> isSending = new();
    private readonly ReactiveProperty<string?> infoMessage = new();
    private readonly Subject<ChatRoom?> onRoomSwitched = new();
    private readonly Subject<ChatRoomId> onRoomSwitching = new();
    private readonly Subject<Unit> onSendStamp = new();
    private readonly Subject<Unit> onSendMessage = new();
    private readonly Subject<Unit> onSendEmphaticMessage = new();

    /// <summary>Counts the switches, so that what was asked for in an earlier room is told from what belongs to this one.</summary>
    private int visit;

    public ChatRoomClient(StampEffectType stampEffectType)
    {
        StampEffectType = stampEffectType;
        CanSendMessageSource = canSend.CombineLatest(MessageInput, (isOpen, text) => isOpen && IsValidInput(text));
        CanSendMessage = CanSendMessageSource.ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
        CanSendStamp = canSend.CombineLatest(room, static (isOpen, room) => isOpen && room is not null).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
    }

    /// <summary>None while a room is being opened.</summary>
    public IReadOnlyReactiveProperty<ChatRoom?> Room => room;

    /// <summary>Tells of every switch, even one to the same room.</summary>
    public IReadOnlyReactiveProperty<ChatRoomId> RoomId => roomId;

    /// <summary>What the player is typing.</summary>
    public ReactiveProperty<string> MessageInput { get; } = new("");

    public IReadOnlyReactiveProperty<bool> IsSending => isSending;

    public IObservable<bool> CanSendMessageSource { get; }

    public IReadOnlyReactiveProperty<bool> CanSendMessage { get; }

    public IReadOnlyReactiveProperty<bool> CanSendStamp { get; }

    /// <summary>Who else is typing.</summary>
    public IReadOnlyReactiveProperty<string?> InfoMessage => infoMessage;

    public IObservable<Unit> OnSendMessageAsObservable => onSendMessage;

    public IObservable<Unit> OnSendStampAsObservable => onSendStamp;

    public IObservable<Unit> OnSendEmphaticMessageAsObservable => onSendEmphaticMessage;

    public IObservable<ChatRoomId> OnRoomSwitching => onRoomSwitching;

    public IObservable<ChatRoom?> OnRoomSwitched => onRoomSwitched;

    public bool IsRoomSwitching { get; private set; }

    /// <summary>The longest text that may be sent; none for any length.</summary>
    public int? MaxLength { get; set; }

    public StampEffectType StampEffectType { get; set; }

    /// <summary>Opens a room where the player last read, or closes the present one for the empty id.</summary>
    /// <param name="withMember">Also fetches what the other members look like.</param>
    /// <param name="forceLatest">Opens at the newest message.</param>
    public IObservable<ChatRoom?> SwitchRoomAsync(ChatRoomId roomId, bool withMember, bool forceLatest)
    {
        var thisVisit = ++visit;
        IsRoomSwitching = true;
        onRoomSwitching.OnNext(roomId);
        this.roomId.SetValueAndForceNotify(roomId);
        Take(null);
        messages.Clear();
        var opening = Observable.ReturnUnit();
        if (roomId != default)
        {
            context.FocusedChatRoomId.Value = roomId;
            opening = Observable.Defer(() => context.GetRoom(roomId))
                .Where(found => found is not null && visit == thisVisit)
                .SelectMany(found => Open(found!, withMember, forceLatest))
                .LastOrDefaultAsync();
        }

        return opening.Select(_ => room.Value).Do(_ => EndSwitch(), _ => EndSwitch()).DoOnCancel(() => IsRoomSwitching &= visit != thisVisit);

        void EndSwitch()
        {
            if (visit == thisVisit)
            {
                IsRoomSwitching = false;
                onRoomSwitched.OnNext(room.Value);
            }
        }
    }

    public bool IsValidInput(string? text) => !string.IsNullOrEmpty(text) && !(text.Length > MaxLength);

    /// <summary>Sends what is typed.</summary>
    public IObservable<SendMessageErrorType> SendText() => room.Value is { } open && CanSendMessage.Value
        ? Send(context.SendText(open.RoomId, MessageInput.Value), onSendMessage)
        : Observable.Return(SendMessageErrorType.Other);

    public IObservable<Unit> SendEmphaticText() => InRoom(open => !CanSendMessage.Value
        ? Observable.Throw<Unit>(new InvalidOperationException())
        : Send(context.SendEmphaticText(open.RoomId, MessageInput.Value), onSendMessage, onSendEmphaticMessage)
            .Select(static error => error == SendMessageErrorType.None ? Unit.Default : throw new InvalidOperationException("訊息發送失敗")));

    public IObservable<SendMessageErrorType> SendStamp(int stampId, bool withShoutIfEnabled) => room.Value is { } open
        ? Send(context.SendStamp(open.RoomId, stampId, withShoutIfEnabled), onSendStamp)
        : Observable.Return(SendMessageErrorType.Other);

    public IObservable<Unit> Ping(ChatPingType pingType) => InRoom(open => context.Ping(open.RoomId, pingType).ToUnit());

    public IObservable<Unit> LeaveRoomAsync() => InRoom(open => context.LeaveRoom(open.RoomId));

    /// <summary>Fetches what the other members look like.</summary>
    /// <param name="noCache">Also of those who are known.</param>
    public IObservable<Unit> UpdateMembersAsync(bool noCache) => InRoom(open =>
        FetchMembers([.. open.MembersWithoutSelf.Where(uid => noCache || context.Members[uid].UserInfoResponse is null)]));

    internal IObservable<Unit> FetchMembers(uint[] uids) => uids.Length == 0
        ? Observable.ReturnUnit()
        : new SolvaneClient().User.GetUserDataListByUidsAsync(uids, true).Do(infos =>
        {
            foreach (var info in infos)
            {
                context.Members[info.User.Uid].UserInfoResponse = info;
            }

            context.Members.OnUpdateMemberUserInfos.OnNext(infos);
        }).ToUnit();

    /// <summary>A passing room goes with the last client that has it open, which may be that of the next screen; the others stay in the player's lists.</summary>
    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        visit++;
        var left = room.Value;
        Take(null);
        if (left is { IsPassing: true, Clients: 0 })
        {
            left.Dispose();
        }

        messages.Clear();
        new CompositeDisposable(room, canSend, infoMessage, roomId, MessageInput).Dispose();
    }

    private void Take(ChatRoom? next)
    {
        room.Value?.Clients -= 1;
        next?.Clients += 1;
        room.Value = next;
    }

    private IObservable<T> InRoom<T>(Func<ChatRoom, IObservable<T>> act) =>
        room.Value is { } open ? act(open) : Observable.Throw<T>(new InvalidOperationException("於房間尚未準備完成的狀態下被叫出。"));

    private IObservable<Unit> Open(ChatRoom found, bool withMember, bool forceLatest)
    {
        var (thisVisit, lastSeen) = (visit, (forceLatest ? null : found.LastSeenMessageId) ?? long.MaxValue);
        saidBefore = found.LatestMessage.Value?.MessageId;
        Take(found);
        canSend.Value = true;
        return FetchLatestMessagesAsync(FirstPageSize, lastSeen).Where(_ => visit == thisVisit).SelectMany(page =>
        {
            AddFirstPage(page, lastSeen);
            return withMember ? UpdateMembersAsync(noCache: false) : Observable.ReturnUnit();
        });
    }

    /// <summary>However it ends, the player can send again. Without a connection it counts as refused.</summary>
    private IObservable<SendMessageErrorType> Send(IObservable<ChatMessageEntry> call, params Subject<Unit>[] signals)
    {
        var thisVisit = visit;
        (isSending.Value, canSend.Value) = (true, false);
        return call
            .Do(entry =>
            {
                if (entry.SendMessageErrorType == SendMessageErrorType.None && visit == thisVisit && !messages.Contains(entry))
                {
                    PlaceNews(entry);
                }
            })
            .Select(static entry => entry.SendMessageErrorType)
            .DefaultIfEmpty(SendMessageErrorType.Other)
            .Ensure(() =>
            {
                Array.ForEach(signals, static signal => signal.OnNext(Unit.Default));
                (canSend.Value, isSending.Value) = (true, false);
            });
    }
}
