using Solvane.Quorin.Areas.Notification.Presenter;
using Solvane.Quorin.Features.Config;
using Solvane.Rpc;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Notification;
using Talmet.Core;

namespace Solvane.Quorin.Features.UI.Notification;

/// <summary>
/// Keeps messages until their time has come and then shows them one after another in a banner over every screen: that a
/// guild battle or an event is about to begin, and news from the server.
/// </summary>
public sealed partial class GeneralNotification : IDisposable
{
    private const float PollInterval = 5;

    private static readonly Logger logger = new(nameof(GeneralNotification));
    private static GeneralNotification? _instance;

    private readonly SerialDisposable _listener = new();
    private readonly SerialDisposable _subscriptions = new();
    private readonly CompositeDisposable _disposable = [];
    private readonly List<GeneralNotificationMessage> reservedMessages = [];

    /// <summary>With the player who saw each. One whose game had to start over isn't told again.</summary>
    private readonly HashSet<(uint Uid, GeneralNotificationMessage Message)> shownMessages = [];
    private readonly SceneObject stage = new(nameof(GeneralNotification));
    private readonly GeneralNotificationPresenter _presenter;
    private bool showAnimation;

    private GeneralNotification()
    {
        SceneManager.KeepAlive(stage);
        var banner = Resources.Load<SceneObject>("Prefabs/Notification/GeneralNotification")?.Copy(stage.Transform)
            ?? throw new FileNotFoundException("The template 'Prefabs/Notification/GeneralNotification' is missing.");
        CommonCamera.Instance.ApplyCameraToScene(banner.GetComponentsInChildren<Canvas>(true), isOverlap: false);
        _presenter = banner.GetComponentInChildren<GeneralNotificationPresenter>(true)!;
        _presenter.Initialize();
        ApplicationContext.Current.PlayerArrived.Subscribe(_ => ForgetPlayer()).AddTo(_disposable);
    }

    public static GeneralNotification Instance
    {
        get
        {
            if (_instance is null)
            {
                _instance = new();
                _instance.PushGuildBattleLocalNotifications();
            }

            return _instance;
        }
    }

    /// <summary>Shows what is due from now on, and listens for news from the server.</summary>
    public void StartListener()
    {
        _listener.Disposable = Observable.Interval(PollInterval).Where(_ => !showAnimation).Subscribe(_ => ShowDueMessages());
        ServerNotificationObserveAsync().Subscribe().AddTo(_disposable);
    }

    /// <summary>Keeps a message until its time, unless the same one is kept or was shown already.</summary>
    public void Push(string message, DateTime showDate, DateTime? startDate, GeneralNotificationCategory category)
    {
        var reserved = new GeneralNotificationMessage(message, showDate, startDate, category);
        if (!reservedMessages.Contains(reserved) && !shownMessages.Contains((ApplicationContext.Current.Uid, reserved)))
        {
            logger.DebugFormat("<color=yellow>【通知予約】{0} {1}</color>", message, showDate);
            reservedMessages.Add(reserved);
        }
    }

    /// <summary>Takes out the messages whose time has come.</summary>
    public GeneralNotificationMessage[] PoPShowTargets()
    {
        var now = SystemClock.Now;
        var due = reservedMessages.Where(message => message.ShowDate <= now).ToArray();
        foreach (var message in due)
        {
            logger.DebugFormat("<color=green>【通知表示】{0} {1}</color>", message.Message, message.ShowDate);
            reservedMessages.Remove(message);
            shownMessages.Add((ApplicationContext.Current.Uid, message));
        }

        return due;
    }

    /// <summary>Begins anew to listen to the server, now and after each lost connection. Yields when it listens.</summary>
    public IObservable<Unit> ServerNotificationObserveAsync()
    {
        var streams = new CompositeDisposable();
        _subscriptions.Disposable = streams;
        return Service2Channel.WaitPlayerConnected().Do(_ =>
        {
            var notices = Service2Channel.GetClient<INotificationClient>().NotifyOverallReceived().AsObservable(observeOnMainThread: true)
                .Subscribe(OnNotified, static error => logger.Warning(error));
            Service2Channel.RegisterStreaming(notices);
            streams.Add(notices);
            streams.Add(Service2Channel.RegisterDisconnectedAction(() => ServerNotificationObserveAsync().Subscribe()));
        });
    }

    public void Dispose()
    {
        _instance = null;
        EngineObject.Destroy(stage);
        _listener.Dispose();
        _subscriptions.Dispose();
        _disposable.Dispose();
        reservedMessages.Clear();
        shownMessages.Clear();
    }

    internal void OnNotified(byte[] body)
    {
        if (Payload.Deserialize<NotificationBase>(body) is NewsReleaseNotificationResponse news)
        {
            Push(news.Message, news.ShowDate, null, GeneralNotificationCategory.News);
        }
    }

    /// <summary>Nobody would see the banner of a window that the player has left: it waits, and the window calls for them.</summary>
    internal void ShowDueMessages()
    {
        if (Device.IsPlayerAway)
        {
            if (reservedMessages.Exists(static message => IsWanted(message) && message.ShowDate <= SystemClock.Now))
            {
                Surface.Current?.AskForAttention();
            }

            return;
        }

        // Nobody needs to hear that something will begin which has begun, nor twice at once that it will.
        var due = PoPShowTargets()
            .Where(static message => IsWanted(message) && !(message.StartDate <= SystemClock.Now))
            .DistinctBy(static message => (message.Message, message.StartDate))
            .ToArray();
        if (due.Length > 0)
        {
            showAnimation = true;
            due.Select(_presenter.ShowMessage).Concat().Ensure(() => showAnimation = false).Subscribe().AddTo(_disposable);
        }
    }

    /// <summary>News that the player doesn't want are never sent.</summary>
    private static bool IsWanted(GeneralNotificationMessage message) =>
        message.Category != GeneralNotificationCategory.GuildBattle || SystemSettings.GuildBattleNotificationEnable;
}
