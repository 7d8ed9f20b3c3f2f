using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Logic;
using Solvane.Quorin.Features.Config;
using Solvane.Rpc;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>What the player hears of the chat on other screens: requests, invitations and how much is unread. The rooms aren't there yet.</summary>
public sealed class ChatContext : DisposableLogicBase
{
    private static readonly Logger logger = new(nameof(ChatContext));
    private static readonly OncePerRun<ChatContext> shared = new(static () => new());

    private readonly SerialDisposable connection = new();
    private readonly Subject<UserInfoListItemResponse> onFriendRequestReceived = new();
    private readonly Subject<UserInfoListItemResponse> onTalkGroupInvitationReceived = new();
    private readonly Subject<StartedBattleNotificationResponse> onStartedBattleReceived = new();
    private readonly ReactiveProperty<int?> unreadCount = new();

    private ChatContext() => connection.AddTo(LifetimeDisposables);

    public static ChatContext Instance => shared.Value;

    /// <summary>None before the server has told it.</summary>
    public IReadOnlyReactiveProperty<int?> UnreadCount => unreadCount;

    public IObservable<UserInfoListItemResponse> ObserveFriendRequestReceived() => onFriendRequestReceived;

    public IObservable<UserInfoListItemResponse> ObserveTalkGroupInvitationReceived() => onTalkGroupInvitationReceived;

    public IObservable<StartedBattleNotificationResponse> ObserveStartedBattleReceived() => onStartedBattleReceived;

    /// <summary>Listens as soon as the server is there, and again after each lost connection.</summary>
    public void Connect() => connection.Disposable = Service2Channel.WaitConnectComplete()
        .Do(_ => Listen())
        .SelectMany(_ => UnreadCount.Value is null ? RefreshChatInfo() : Observable.ReturnUnit())
        .Subscribe(static _ => { }, static error => logger.Warning(error));

    public IObservable<Unit> RefreshChatInfo() =>
        Service2Channel.GetClient<IChat>().GetChatContextAsync().Reply.ObserveOnMainThread().Do(RefreshChatInfo).ToUnit();

    /// <summary>Counts what is unread, and shows it on the footer.</summary>
    public void RefreshChatInfo(ChatInfoResponse response)
    {
        var friends = response.Friends.Select(static friend => friend.FriendUid).ToHashSet();
        unreadCount.Value = response.Rooms.Where(IsCounted).Sum(static room => Math.Max(0, room.MessageCount - room.AlreadyReadMessageCount));
        Footer.Instance.ChatUnreadCount = unreadCount.Value;
        Footer.Instance.UpdateBadges(null);

        bool IsCounted(ChatRoomStatusResponse room)
        {
            var id = room.ChatRoomId();
            return !room.Flags.HasFlag(ChatRoomFlags.HiddenInLists)
                && !response.HiddenRoomIds.Contains(id)
                && id.RoomType != ChatRoomType.GuildBattle
                && (id.RoomType != ChatRoomType.Peer || MayWrite(room.Members.Keys.FirstOrDefault(static uid => uid != ApplicationContext.Current.Uid)));
        }

        bool MayWrite(uint uid) => friends.Contains(uid) || (!SystemSettings.TalkFriendOnlyEnable && !BlackList.IsBlackList(uid));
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

    private void Listen()
    {
        var hub = Service2Channel.GetClient<IChatHubClient>();
        Service2Channel.RegisterStreaming(new CompositeDisposable(
            Follow(hub.OnFriendRequestReceivedAsync(), TakeFriendRequest),
            Follow(hub.OnTalkGroupInvitationReceivedAsync(), onTalkGroupInvitationReceived.OnNext),
            Follow(hub.OnStartedBattleReceivedAsync(), TakeStartedBattle),
            Service2Channel.RegisterDisconnectedAction(Connect)));
    }
}
