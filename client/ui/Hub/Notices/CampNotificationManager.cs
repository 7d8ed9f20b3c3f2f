using Solvane.Rpc;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Logics;
using Solvane.Share.Notification;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>
/// Collects the notices for the foot of the screen. They wait while nothing can show them there, while the player goes from scene
/// to scene, and while a popup is open; many of one kind then become one.
/// </summary>
public sealed class CampNotificationManager : DisposableLogicBase
{
    /// <summary>So many messages become one notice.</summary>
    private const int ManyMessages = 4;

    private static readonly Logger logger = new("CampNotificationManager");

    /// <summary>From how many on notices of a kind become one, and what that says with their number.</summary>
    private static readonly Dictionary<NotificationSubCategory, Term.Other> summaries = new()
    {
        [NotificationSubCategory.FriendBattleInvitationReceived] = Term.Other.CampNotificationFriendBattleInvitationReceivedMulti,
        [NotificationSubCategory.TalkGroupInvitationReceived] = Term.Other.CampNotificationTalkGroupInvitationReceivedMulti,
        [NotificationSubCategory.FriendRequestReceived] = Term.Other.CampNotificationFriendRequestReceivedMulti,
        [NotificationSubCategory.GuildInvitationReceived] = Term.Other.CampNotificationGuildInvitationReceivedMulti,
    };

    private readonly ReactiveProperty<int> holds = new(0);
    private readonly ReactiveCollection<CampNotification> notifications = [];
    private readonly SerialDisposable observation = new();

    private CampNotificationManager() =>
        IsPending = IsFooterReady.CombineLatest(holds, static (isReady, holds) => !isReady || holds > 0).ToReadOnlyReactiveProperty();

    public static CampNotificationManager Current { get; } = new();

    /// <summary>Whether the screen has a footer with room for notices. The footer sets it.</summary>
    public ReactiveProperty<bool> IsFooterReady { get; } = new(false);

    /// <summary>Whether notices have to wait.</summary>
    public IReadOnlyReactiveProperty<bool> IsPending { get; }

    public IReadOnlyReactiveCollection<CampNotification> Notifications => notifications;

    public int PendingNotificationCount => notifications.Count(static notification => !notification.IsInvalid);

    /// <summary>Begins anew, for a player who has just come in and after each lost connection. Yields when it listens to the server.</summary>
    public IObservable<Unit> InitializeAndObserveAsync()
    {
        notifications.Clear();
        holds.Value = 0;
        var streams = new CompositeDisposable();
        observation.Disposable = streams;
        return Service2Channel.WaitPlayerConnected().Do(_ =>
        {
            var notices = Service2Channel.GetClient<INotificationClient>().NotifyReceived().AsObservable(observeOnMainThread: true)
                .Subscribe(OnNotified, static error => logger.Warning(error));
            Service2Channel.RegisterStreaming(notices);
            streams.Add(notices);
            streams.Add(Service2Channel.RegisterDisconnectedAction(() => InitializeAndObserveAsync().Subscribe()));
        });
    }

    /// <summary>Yields when there may be something new to show.</summary>
    public IObservable<Unit> OnNotificationAvailableAsObservable() =>
        notifications.ObserveAdd().ToUnit().Merge(IsPending.ToUnit()).ObserveOnMainThread();

    /// <summary>What is to be shown, by kind, with one notice in place of many.</summary>
    public CampNotification[] GetPendingNotifications() =>
    [
        .. notifications.Where(static notification => !notification.IsInvalid)
            .GroupBy(static notification => notification.SubCategory)
            .OrderBy(static kind => kind.Key)
            .SelectMany(static kind => Bundle(kind.Key, [.. kind]))
            .OrderBy(static notification => notification.SubCategory),
    ];

    public void ShowToast(NotificationSubCategory subCategory, string content) => ShowToast<object?>(subCategory, content, null, null);

    /// <param name="isPast">Is asked when the notice can be shown, which may be minutes later. True takes it away.</param>
    public void ShowToast<T>(NotificationSubCategory subCategory, string content, T extra, ChatRoomId? chatRoomId, Func<bool>? isPast = null)
    {
        var notification = new CampNotification<T>(subCategory, content, extra, chatRoomId, isPast);
        notification.Dismissed.Where(static isDismissed => isDismissed).DelayFrames(1).Subscribe(_ => notifications.Remove(notification));
        notifications.Add(notification);
        Surface.Current?.AskForAttention();
        logger.Info(notification);
    }

    public void DismissAll()
    {
        DismissAll(static _ => true);
        notifications.Clear();
    }

    public void DismissAll(Func<CampNotification, bool> isMeant)
    {
        foreach (var notification in notifications.Where(isMeant).ToArray())
        {
            notification.Dismiss();
        }
    }

    public void DismissExpired() => DismissAll(static notification => notification.IsExpired);

    public void DismissAll(NotificationCategory category) => DismissAll(notification => notification.Category == category);

    public void DismissAll(NotificationSubCategory subCategory) => DismissAll(notification => notification.SubCategory == subCategory);

    /// <summary>Holds notices back until it is released.</summary>
    public void AcquirePendingRequest() => holds.Value++;

    public void ReleasePendingRequest() => holds.Value = Math.Max(0, holds.Value - 1);

    /// <summary>Makes one notice of many of a kind.</summary>
    public static CampNotification[] Bundle(NotificationSubCategory subCategory, CampNotification[] notifications)
    {
        if (subCategory == NotificationSubCategory.TalkMessageReceived)
        {
            return notifications.Length >= ManyMessages && Footer.Instance.ChatUnreadCount is { } unread
                ? [new BundledCampNotification(NotificationSubCategory.TalkHasUnread, Term.Other.CampNotificationTalkUnread.GetTermFormat(unread), notifications)]
                : notifications;
        }

        return notifications.Length > 1 && summaries.TryGetValue(subCategory, out var text)
            ? [new BundledCampNotification(subCategory, text.GetTermFormat(notifications.Length), notifications)]
            : notifications;
    }

    private void OnNotified(byte[] body)
    {
        switch (Payload.Deserialize<NotificationBase>(body))
        {
            case GuildInvitationNotificationResponse invitation:
                ShowToast(
                    NotificationSubCategory.GuildInvitationReceived,
                    Term.Other.CampNotificationGuildInvitationReceived.GetTermFormat(invitation.Sender.User.Name.ToPlainText()));
                break;
            case NewsReleaseNotificationResponse:
                break;
            default:
                logger.Warning("invalid type");
                break;
        }
    }
}
