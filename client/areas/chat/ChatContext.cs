using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Features.Config;
using Solvane.Rpc;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.GuildUnion;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

public sealed class ConnectionStats
{
    public int DisconnectedNum { get; set; }
}

/// <summary>The chat of the whole game: who and which rooms are known, what is unread, and what the server pushes.</summary>
public sealed partial class ChatContext : DisposableLogicBase
{
    /// <summary>Many changes in a row are counted once, this long after the last.</summary>
    private const double QuietSeconds = 1;

    private static readonly Logger logger = new(nameof(ChatContext));
    private static readonly OncePerRun<ChatContext> shared = new(static () => new());

    private readonly SerialDisposable connection = new();
    private readonly SerialDisposable streams = new();
    private readonly Subject<ChatMessageEntry> onMessageReceived = new();
    private readonly Subject<UserInfoListItemResponse> onFriendRequestReceived = new();
    private readonly Subject<UserInfoListItemResponse> onTalkGroupInvitationReceived = new();
    private readonly Subject<StartedBattleNotificationResponse> onStartedBattleReceived = new();
    private readonly Subject<Unit> onStreamsRestarted = new();
    private readonly ReactiveProperty<int?> unreadCount = new();
    private AsyncSubject<Unit> firstConnection = new();
    private bool isListening;
    private bool isDisconnected;

    private ChatContext()
    {
        new CompositeDisposable(connection, streams).AddTo(LifetimeDisposables);
        UserNames = new UserNameRepository(this).AddTo(LifetimeDisposables);
        Members = new ChatMemberRepository(this).AddTo(LifetimeDisposables);
        ChatRooms = new ChatRoomRepository(this).AddTo(LifetimeDisposables);
        ChatRooms.ObserveCountChanged().ToUnit().Merge(ChatRooms.ObserveReplace().ToUnit()).Subscribe(OnUpdateUnreadCount.OnNext).AddTo(LifetimeDisposables);
        OnUpdateUnreadCount.Throttle(QuietSeconds, ignoreTimeScale: true).Subscribe(_ => CountUnread()).AddTo(LifetimeDisposables);
        ChatNotices.ShowFor(this).AddTo(LifetimeDisposables);
    }

    public static ChatContext Instance => shared.Value;

    public ChatMemberRepository Members { get; }

    public UserNameRepository UserNames { get; }

    public ChatRoomRepository ChatRooms { get; }

    public ReactiveCollection<ChatRoomId> FavoriteRoomIdList { get; } = [];

    /// <summary>None before the first count.</summary>
    public IReadOnlyReactiveProperty<int?> UnreadCount => unreadCount;

    /// <summary>Whoever changes what counts as unread asks here for a new count.</summary>
    public Subject<Unit> OnUpdateUnreadCount { get; } = new();

    /// <summary>The room that the player looks at. What comes there counts as read and needs no notice.</summary>
    public ReactiveProperty<ChatRoomId?> FocusedChatRoomId { get; } = new();

    public ChatRoom? FocusedChatRoom => ChatRooms.RecentAndInvitedRooms.FirstOrDefault(room => room.RoomId == FocusedChatRoomId.Value);

    /// <summary>The room from which the player has set out on a quest.</summary>
    public ReactiveProperty<ChatRoomId?> QuestJoiningRoomId { get; } = new();

    /// <summary>Always the same object, so that rooms and members can follow it.</summary>
    public GuildStatus MyGuild => GuildModel.Instance().LastStatus;

    public ReactiveProperty<GuildUnionResponse?> MyUnion => GuildModel.Instance().Union;

    public ConnectionStats ConnectionStats { get; } = new();

    /// <summary>For conversations, which deal with refusals themselves. Screens take a <see cref="SolvaneClient"/>, which shows them.</summary>
    internal static IChat Api => Service2Channel.GetClient<IChat>();

    private static IChatHubClient Hub => Service2Channel.GetClient<IChatHubClient>();

    public static ChatRoomId GetPeerRoomId(uint uid) => ChatRoomId.Peer(ApplicationContext.Current.Uid, uid);

    public IObservable<ChatMessageEntry> ObserveMessageReceived() => onMessageReceived;

    public IObservable<UserInfoListItemResponse> ObserveFriendRequestReceived() => onFriendRequestReceived;

    public IObservable<UserInfoListItemResponse> ObserveTalkGroupInvitationReceived() => onTalkGroupInvitationReceived;

    public IObservable<StartedBattleNotificationResponse> ObserveStartedBattleReceived() => onStartedBattleReceived;

    /// <summary>The server doesn't tell who is typing, so this stays silent.</summary>
    public IObservable<ChatPingResponse> ObservePing() => Observable.Never<ChatPingResponse>();

    /// <summary>Tells that the streams were closed for a while, so that pushes may have been missed.</summary>
    public IObservable<Unit> ObserveStreamsRestarted() => onStreamsRestarted;

    /// <summary>
    /// Begins the chat of the player who has just come in: asks for friends and rooms, and listens from now on, again after each lost
    /// connection. Yields once it listens, even if the server didn't tell them.
    /// </summary>
    public IObservable<Unit> WaitInitializeAsync()
    {
        firstConnection = new();
        unreadCount.Value = null;
        UserNames.FollowOwnName();
        ChatRooms.HiddenRoomIds.Clear();
        Connect(isForceRefresh: true);
        return firstConnection;
    }

    /// <summary>Opens all streams anew, and asks what was said before they were open. The guild is asked for too, unless that isn't forced and the connection was lost before.</summary>
    public IObservable<Unit> Refresh(bool isForceRefresh)
    {
        RestartStreams();
        return isForceRefresh || ConnectionStats.DisconnectedNum == 0 ? Observable.WhenAll(RefreshChatInfo(), RefreshGuildStatus()) : RefreshChatInfo();
    }

    public IObservable<Unit> RefreshChatInfo() => isDisconnected ? Observable.ReturnUnit() : new SolvaneClient().Chat.GetChatContextAsync().Do(RefreshChatInfo).ToUnit();

    public void RefreshChatInfo(ChatInfoResponse response)
    {
        Members.Refresh(response);
        UserNames.Refresh(response);
        ChatRooms.Refresh(response);
        FavoriteRoomIdList.ReplaceAll(response.FaroviteRoomIds ?? []);
        OnUpdateUnreadCount.OnNext(Unit.Default);
    }

    /// <summary>Asks for the guild and its union anew. A room that the player has lost with them goes.</summary>
    public IObservable<Unit> RefreshGuildStatus() => GuildModel.Instance().Initialize(withUnion: true).Do(_ =>
    {
        if (MyGuild.IsIndependent.Value)
        {
            RemoveRoom(ChatRoomType.Guild);
        }

        if (MyUnion.Value is null)
        {
            RemoveRoom(ChatRoomType.GuildUnion);
        }
    });

    /// <summary>Listens to the messages of a room. Without a connection it does nothing: the rooms ask again when there is one.</summary>
    public IDisposable MessageReceived(ChatRoomId roomId) => isListening ? Follow(Hub.OnMessageReceived2Async(roomId), TakeMessage) : Disposable.Empty;

    /// <summary>Listens to the changes of a room, like <see cref="MessageReceived"/>.</summary>
    public IDisposable RoomUpdated(ChatRoomId roomId) => isListening ? Follow(Hub.OnRoomUpdated2Async(roomId), TakeRoomUpdate) : Disposable.Empty;

    /// <summary>Tells the server that nobody listens to the room here any more. The player stays a member.</summary>
    public IObservable<Unit> LeaveRoom(ChatRoomId roomId) => isListening ? Hub.LeaveRoom2Async(roomId) : Observable.ReturnUnit();

    public IObservable<ChatPingResponse> Ping(ChatRoomId roomId, ChatPingType pingType)
    {
        logger.VerboseFormat("ping sent: {0}: {1}", roomId, pingType);
        return Observable.Return(new ChatPingResponse());
    }

    public IObservable<Unit> NavigateToTalkRoom(ChatRoomId roomId) => NavigationService.Current.NavigateAsync(new TalkRoomSceneArgs { RoomId = roomId });

    /// <summary>Leads to the talk with another player.</summary>
    public IObservable<Unit> NavigateToPeer(uint uid) => NavigateToTalkRoom(GetPeerRoomId(uid));

    /// <summary>Gives a value as soon as the server can be asked.</summary>
    internal IObservable<Unit> WhenConnected() => Observable.EveryChange(() => !isDisconnected).WhenTrue();

    internal void TakeMessage(ChatMessageResponse message)
    {
        var entry = new ChatMessageEntry(message);
        if (!string.IsNullOrEmpty(message.UserName) && !entry.IsBotMessage)
        {
            UserNames[entry.Uid] = message.UserName;
        }

        ChatRooms.AddOrUpdate(entry);
        onMessageReceived.OnNext(entry);
    }

    internal void TakeRoomUpdate(ChatRoomUpdateInfoResponse info)
    {
        UserNames.Learn(info.Members);
        if (ChatRooms.AddOrUpdate(info)?.PeerUid is not null)
        {
            // A room of two changes when a friendship begins or ends.
            RefreshChatInfo().Subscribe(static _ => { }, static error => logger.Warning(error));
        }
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

    private static bool IsCounted(ChatRoom room) =>
        room is { IsListed: true, IsPassing: false } && !(SystemSettings.TalkFriendOnlyEnable && room.IsNotFriendChat);

    /// <summary>Opening the chat fills a frame of its own the first time, so it never shares that of whoever asks for it.</summary>
    private void Connect(bool isForceRefresh) => connection.Disposable = Service2Channel.WaitPlayerConnected()
        .DelayFrames(1)
        .SelectMany(_ => Observable.Defer(() => Refresh(isForceRefresh)).Catch(static (Exception error) =>
        {
            logger.Warning(error);
            return Observable.ReturnUnit();
        }).DefaultIfEmpty())
        .Subscribe(_ =>
        {
            CountUnread();
            firstConnection.OnNext(Unit.Default);
            firstConnection.OnCompleted();
        });

    private void RestartStreams()
    {
        streams.Disposable = null;
        (isListening, isDisconnected) = (true, false);
        ChatRooms.Reconnect();
        var hub = Hub;
        var open = new CompositeDisposable(
            Follow(hub.OnFriendRequestReceivedAsync(), TakeFriendRequest),
            Follow(hub.OnTalkGroupInvitationReceivedAsync(), onTalkGroupInvitationReceived.OnNext),
            Follow(hub.OnStartedBattleReceivedAsync(), TakeStartedBattle));
        Service2Channel.RegisterStreaming(open);
        streams.Disposable = new CompositeDisposable(open, Service2Channel.RegisterDisconnectedAction(OnDisconnected));
        onStreamsRestarted.OnNext(Unit.Default);
    }

    private void OnDisconnected()
    {
        streams.Disposable = null;
        (isListening, isDisconnected) = (false, true);
        ConnectionStats.DisconnectedNum++;
        Connect(isForceRefresh: !firstConnection.IsCompleted);
    }

    /// <summary>Shows on the footer how much is unread.</summary>
    private void CountUnread()
    {
        unreadCount.Value = ChatRooms.Values.Where(IsCounted).Sum(static room => room.UnreadCount.Value);
        Footer.Instance.ChatUnreadCount = unreadCount.Value;
        Footer.Instance.UpdateBadges(null);
    }

    private void RemoveRoom(ChatRoomType type)
    {
        if (ChatRooms.Values.FirstOrDefault(room => room.RoomId.RoomType == type) is { } room)
        {
            ChatRooms.Remove(room);
        }
    }
}
