using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Features.UI.RecyclableListView;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>The messages of a conversation, the newest at the bottom. It tells its host where the player is, and fetches nothing.</summary>
public sealed class ChatMessageLogPresenter : RecyclableListViewPresenterBase<ChatMessageLogViewModel, ChatMessageEntry, SceneSharedParameters>
{
    private static readonly Logger logger = new(nameof(ChatMessageLogPresenter));

    private readonly SerialDisposable dataSourceSubscription = new();

    /// <summary>The log lays nothing out while it is switched off, nor at first until its host resumes it.</summary>
    [Stored]
    public bool AutoSuspendLayout { get; set; }

    public ChatMessageRecyclableViewSelector MessageViewSelector => (ChatMessageRecyclableViewSelector)ViewSelector;

    public override void Initialize(ChatMessageLogViewModel argument, SceneSharedParameters sceneShared)
    {
        OnComponentDisabled();
        dataSourceSubscription.AddTo(LifetimeDisposables);
        MessageViewSelector.Initialize(argument, sceneShared);
        ListView.IsNews = static item => IsNews((ChatMessageEntry)item!);
        argument.IsSystemMessagesHidden.Skip(1).Subscribe(_ => ListView.RebuildContents()).AddTo(LifetimeDisposables);
        base.Initialize(argument, sceneShared);
    }

    /// <summary>Yields each time the oldest message gets a row.</summary>
    public IObservable<Unit> OnMoreOldMessageRequest() =>
        Watch(() => ListView.IsFirstDataItemGenerated ? DataSource.GetItem(0) : null).OfType<ChatMessageEntry>().ToUnit();

    /// <summary>Yields each time the newest message gets a row.</summary>
    public IObservable<Unit> OnMoreNewMessageRequest() => Watch(() => ListView.IsLastDataItemGenerated).Where(static isThere => isThere).ToUnit();

    /// <summary>Gives the lowest message in view, each time it is another.</summary>
    public IObservable<ChatMessageEntry> OnMessageAppeared() => Watch(GetLastMessage).OfType<ChatMessageEntry>();

    /// <summary>Shows a message with so many of those after it.</summary>
    public void ScrollToMessage(long messageId, int count)
    {
        var index = DataSource.ToList().FindIndex(entry => entry.MessageId == messageId);
        if (index < 0)
        {
            logger.WarningFormat("Message Id '{0}' is not found in DataSource", messageId);
            return;
        }

        ListView.RebuildContents(Math.Min(index + count, DataSource.Count - 1));
    }

    public void ScrollToLast()
    {
        if (DataSource.Count != ListView.IndexVisibleLast + 1)
        {
            ListView.RebuildContents(DataSource.Count - 1);
        }
    }

    /// <summary>The lowest message in view.</summary>
    public ChatMessageEntry? GetLastMessage() => ListView.IsLayoutSuspended || ListView.IsEmpty ? null : DataSource.GetItem(ListView.IndexVisibleLast);

    public ChatMessageEntry? GetLastMessageInDataSource() => DataSource.Count == 0 ? null : DataSource.GetItem(DataSource.Count - 1);

    protected override RecyclableListViewDataSourceBase<ChatMessageEntry> CreateDataSource(IReadOnlyReactiveCollection<ChatMessageEntry> collection)
    {
        var source = new RecyclableListViewDataSourceReactiveCollection<ChatMessageEntry>(collection, reverse: true);
        dataSourceSubscription.Disposable = source;
        return source;
    }

    protected override void OnComponentEnabled()
    {
        if (AutoSuspendLayout)
        {
            ListView.ResumeLayout();
        }
    }

    protected override void OnComponentDisabled()
    {
        if (AutoSuspendLayout)
        {
            ListView.SuspendLayout();
        }
    }

    /// <summary>Messages that are fetched because the player reads on don't rush past them. Those that a room opens with aren't read yet.</summary>
    private static bool IsNews(ChatMessageEntry entry) =>
        entry.ChatRoomClient is { IsRoomSwitching: true } || !(entry.MessageId < entry.ChatRoomClient?.Room.Value?.LatestMessage.Value?.MessageId);

    private IObservable<T> Watch<T>(Func<T> read) => Observable.EveryChange(read).TakeUntilDestroyed(ListView);
}
