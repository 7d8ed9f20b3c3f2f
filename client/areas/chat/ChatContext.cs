using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Features.Config;
using Solvane.Rpc;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>What the player hears of the chat on other screens: messages, requests, invitations and how much is unread. The rooms aren't there yet.</summary>
public sealed class ChatContext : DisposableLogicBase
{
    private static readonly Logger logger = new(nameof(ChatContext));
    private static readonly OncePerRun<ChatContext> shared = new(static () => new());

    private readonly SerialDisposable connection = new();
    private readonly SerialDisposable streams = new();
    private readonly Subject<UserInfoListItemResponse> onFriendRequestReceived = new();
    private readonly Subject<UserInfoListItemResponse> onTalkGroupInvitationReceived = new();
    private readonly Subject<StartedBattleNotificationResponse> onStartedBattleReceived = new();
    private readonly Subject<ChatMessageEntry> onMessageReceived = new();
    private readonly ReactiveProperty<int?> unreadCount = new();
    private ChatInfoResponse info = new() { Friends = [], HiddenRoomIds = [], FaroviteRoomIds = [], Rooms = [], InvitedGroupRooms = [] };

    private ChatContext() => new CompositeDisposable(connection, streams).AddTo(LifetimeDisposables);

    public static ChatContext Instance => shared.Value;

    /// <summary>None before the server has told it.</summary>
    public IReadOnlyReactiveProperty<int?> UnreadCount => unreadCount;

    /// <summary>The room that the player looks at. What comes there counts as read and needs no notice.</summary>
    public ReactiveProperty<ChatRoomId?> FocusedChatRoomId { get; } = new();

    public IObservable<UserInfoListItemResponse> ObserveFriendRequestReceived() => onFriendRequestReceived;

    public IObservable<UserInfoListItemResponse> ObserveTalkGroupInvitationReceived() => onTalkGroupInvitationReceived;

    public IObservable<StartedBattleNotificationResponse> ObserveStartedBattleReceived() => onStartedBattleReceived;

    public IObservable<ChatMessageEntry> ObserveMessageReceived() => onMessageReceived;

    public bool IsFriend(uint uid) => Array.Exists(info.Friends, friend => friend.FriendUid == uid);

    public bool IsFavorite(ChatRoomId id) => info.FaroviteRoomIds.Contains(id);

    /// <summary>None for a room that the player isn't in.</summary>
    public ChatRoomStatusResponse? FindRoom(ChatRoomId id) => Array.Find(info.Rooms, room => room.ChatRoomId() == id);

    /// <summary>Whether the player wants to see a room at all.</summary>
    public bool IsHidden(ChatRoomStatusResponse room) => room.Flags.HasFlag(ChatRoomFlags.HiddenInLists) || info.HiddenRoomIds.Contains(room.ChatRoomId());

    /// <summary>
    /// Asks anew for the player's friends and rooms and listens from now on, again after each lost connection. Yields once it listens,
    /// even if the server didn't tell them.
    /// </summary>
    public IObservable<Unit> WaitInitializeAsync()
    {
        var listens = new AsyncSubject<Unit>();
        unreadCount.Value = null;
        connection.Disposable = ConnectAsync().Subscribe(listens);
        return listens;
    }

    public IObservable<Unit> RefreshChatInfo() =>
        Service2Channel.GetClient<IChat>().GetChatContextAsync().Reply.ObserveOnMainThread().Do(RefreshChatInfo).ToUnit();

    public void RefreshChatInfo(ChatInfoResponse response)
    {
        info = response;
        CountUnread();
    }

    internal void TakeMessage(ChatMessageResponse message)
    {
        var entry = new ChatMessageEntry(message);
        if (!entry.IsOwnSide && entry.RoomId != FocusedChatRoomId.Value && FindRoom(entry.RoomId) is { } room)
        {
            room.MessageCount++;
            CountUnread();
        }

        onMessageReceived.OnNext(entry);
    }

    internal void TakeFriendRequest(UserInfoListItemResponse request)
    {
        if (!BlackList.IsBlackList(request.User.Uid))
        {
            onFriendRequestReceived.OnNext(request);
            Footer.Instance.IncrementTalkNotificationCount();
        }
    }

    internal void TakeStartedBattle(StartedBattleNotificationResponse battle)
    {
        if (!BlackList.IsBlackList(battle.Uid))
        {
            onStartedBattleReceived.OnNext(battle);
        }
    }

    private static IDisposable Follow<T>(StreamingResult<T> stream, Action<T> take) =>
        stream.AsObservable(observeOnMainThread: true).Subscribe(take, static error => logger.Warning(error));

    private static IObservable<Unit> GoOnWithout(Exception error)
    {
        logger.Warning(error);
        return Observable.ReturnUnit();
    }

    /// <summary>Shows on the footer how much is unread.</summary>
    private void CountUnread()
    {
        unreadCount.Value = info.Rooms.Where(IsCounted).Sum(static room => Math.Max(0, room.MessageCount - room.AlreadyReadMessageCount));
        Footer.Instance.ChatUnreadCount = unreadCount.Value;
        Footer.Instance.UpdateBadges(null);
    }

    private bool IsCounted(ChatRoomStatusResponse room) => !IsHidden(room) && room.ChatRoomId().RoomType switch
    {
        ChatRoomType.GuildBattle => false,
        ChatRoomType.Peer => MayWrite(room.Members.Keys.FirstOrDefault(static uid => uid != ApplicationContext.Current.Uid)),
        _ => true,
    };

    private bool MayWrite(uint uid) => IsFriend(uid) || (!SystemSettings.TalkFriendOnlyEnable && !BlackList.IsBlackList(uid));

    private IObservable<Unit> ConnectAsync() => Service2Channel.WaitConnectComplete()
        .SelectMany(_ => UnreadCount.Value is null ? RefreshChatInfo().Catch<Unit, Exception>(GoOnWithout) : Observable.ReturnUnit())
        .Do(_ => Listen());

    private void Listen()
    {
        var hub = Service2Channel.GetClient<IChatHubClient>();
        var open = new CompositeDisposable(info.Rooms.Select(room => Follow(hub.OnMessageReceived2Async(room.ChatRoomId()), TakeMessage)))
        {
            Follow(hub.OnFriendRequestReceivedAsync(), TakeFriendRequest),
            Follow(hub.OnTalkGroupInvitationReceivedAsync(), onTalkGroupInvitationReceived.OnNext),
            Follow(hub.OnStartedBattleReceivedAsync(), TakeStartedBattle),
            Service2Channel.RegisterDisconnectedAction(() => connection.Disposable = ConnectAsync().Subscribe()),
        };
        streams.Disposable = open;
        Service2Channel.RegisterStreaming(open);
    }
}
