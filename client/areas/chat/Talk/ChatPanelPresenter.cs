/*
 * Joins the parts of a conversation and keeps them in step with one client and one log state.
 * Initialize stores args, gives each child presenter its share, then binds look, log and menus.
 * When the state is about to be ready, ShowLastSeen places the log; while it is ready, reaching
 * either end fetches another page; when the player sends something, ShowNewest goes to the end.
 * Fetches and room switches that no button waits for go through Run, which logs their errors and
 * stops with the panel.
 */
using Solvane.Quorin.Areas.Chat.Scenes;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Asset;

namespace Solvane.Quorin.Areas.Chat.Presenters;

/// <summary>A whole conversation: head, log and the bar to speak in. The screen that it stands on owns the client and makes the log ready.</summary>
public sealed partial class ChatPanelPresenter : SolvanePresenterBase<ChatPanelPresenterArgs>
{
    /// <summary>
    /// How many messages are asked for at a time: -20 stands for older ones, 20 for newer ones.
    /// </summary>
    private const int PageSize = 20;

    private static readonly Logger logger = new(nameof(ChatPanelPresenter));

    private static readonly QuorinAssetSourceResponse unionBackground = new()
    {
        AssetBundleName = "textures_background_association",
        AssetName = "Assets_ExternalResources_Textures_Background_Association_bg_association_talk",
        AssetPath = "Assets/ExternalResources/Textures/Background/Association/bg_association_talk.tga",
    };

    private ChatPanelPresenterArgs args = null!;

    [Stored]
    public ChatPanelHeaderBasePresenter HeaderPresenter { get; set; } = null!;

    [Stored]
    public TalkRoomSubmitPanelPresenter SubmitPanelPresenter { get; set; } = null!;

    [Stored]
    public TalkRoomLineInfoPanelPresenter LineInfoPresenter { get; set; } = null!;

    [Stored]
    public ChatMessageLogPresenter MessageLogPresenter { get; set; } = null!;

    [Stored]
    public ChatMessageLogNotificationPresenter ChatMessageLogNotification { get; set; } = null!;

    /// <summary>Stands in the log of a room where nobody has said anything.</summary>
    [Stored]
    public UIElement SilencePanel { get; set; } = null!;

    /// <summary>The picture behind a union's log.</summary>
    [Stored]
    public ImageElement TalkBackGround { get; set; } = null!;

    /// <summary>Darkens what lies behind a panel without a head.</summary>
    [Stored]
    public UIElement Veil { get; set; } = null!;

    /// <summary>Says that this is the guild's room, where the head doesn't.</summary>
    [Stored]
    public UIElement GuildTypeImageBase { get; set; } = null!;

    /// <summary>Says that this is the union's room, where the head doesn't.</summary>
    [Stored]
    public UIElement GuildUnionTypeImageBase { get; set; } = null!;

    /// <summary>Leaves the chat altogether.</summary>
    [Stored]
    public Button BackButton { get; set; } = null!;

    private ChatRoomClient Client => args.Model;

    public override void Initialize(ChatPanelPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        // Has to come first, since Client and all the Bind methods read it.
        args = argument;
        HeaderPresenter.Initialize(args, sceneShared);
        SubmitPanelPresenter.Initialize(Client, sceneShared);
        LineInfoPresenter.Initialize(Client, sceneShared);
        (MessageLogPresenter.MessageViewSelector.NavigateByMessageEnabled, MessageLogPresenter.MessageViewSelector.IsInBattle) =
            (args.NavigateByMessageEnabled, args.ChatPanelType == ChatPanelType.Lobby);
        MessageLogPresenter.Initialize(args.ChatMessageLog, sceneShared);
        ChatMessageLogNotification.Initialize(args.ChatMessageLogState.ChatMessageNotification, sceneShared);
        BindLook();
        BindLog();
        BindMenus(sceneShared);
        BackButton.Show(args.IsTalkRoomScene);
        BackButton.SubscribeClick(sceneShared.CanUserInput, LeaveChat).AddTo(LifetimeDisposables);
        // Takes the player out of the union's room when their guild no longer belongs to a union,
        // by switching to the guild's own.
        GuildModel.Instance().GuildStatus.OfType<GuildStatus>().Select(static status => status.Response).Switch()
            .Where(guild => guild.GuildUnionId is null && Client.Room.Value?.RoomId.RoomType == ChatRoomType.GuildUnion)
            .Subscribe(guild => Run(Client.SwitchRoomAsync(ChatRoomId.Guild(guild.GuildId), withMember: false, forceLatest: false)))
            .AddTo(LifetimeDisposables);
    }

    public void UpdateMenuShown(bool isShown) => HeaderPresenter.UpdateMenuShown(isShown);

    /// <summary>Goes back past the list of rooms, unless there is nothing behind that.</summary>
    private static IObservable<Unit> LeaveChat()
    {
        var navigation = NavigationService.Current;
        navigation.Forget(static place => place is FriendTopSceneArgs);
        return navigation.NavigateBackWithUnloadSelfAsync(Unit.Default);
    }

    private void BindLook()
    {
        // A bare panel counts as having no kind, which hides both bands and the union's picture
        // whatever room is open.
        var kinds = Client.Room.Select(room => args.IsBare ? null : room?.RoomId.RoomType);
        var hasBands = args.ChatPanelType != ChatPanelType.TalkRoom;
        Veil.Show(args.IsBare);
        // Switch drops a picture that is still loading when the kind changes, so the union's can't
        // appear late behind another room.
        new CompositeDisposable(
            kinds.Select(kind => hasBands && kind == ChatRoomType.Guild).SubscribeToShow(GuildTypeImageBase),
            kinds.Select(kind => hasBands && kind == ChatRoomType.GuildUnion).SubscribeToShow(GuildUnionTypeImageBase),
            TalkBackGround.ShowWhenLoaded(
                kinds.Select(static kind => kind == ChatRoomType.GuildUnion ? unionBackground.LoadSpriteAsync() : Observable.Return<Sprite?>(null)).Switch()))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// OnWillReady should be subscribed only once for a state: its work, setting the last visible
    /// id and marking the room as read, is done for each subscriber, and without one it isn't done
    /// at all.
    /// </summary>
    private void BindLog()
    {
        var (log, list, state) = (MessageLogPresenter, MessageLogPresenter.ListView, args.ChatMessageLogState);
        // Waits a frame before the list is asked which items it has generated. It fires when
        // readiness is lost as well, but Page lets nothing through then.
        var readiness = state.IsReady.ToUnit().DelayFrames(1);
        // If the first or last item is already generated when the log gets ready, no scrolling is
        // needed to ask for more, so a short log fills up by itself. A reset of the messages
        // suspends the layout until the room switch is over. The frame rate follows scrolling only
        // while the state wants it and power saving is off, and Skip(1) leaves it alone until
        // scrolling really starts or stops.
        new CompositeDisposable(
            Page(log.OnMoreOldMessageRequest().Merge(readiness.Where(_ => list.IsFirstDataItemGenerated)), -PageSize),
            Page(log.OnMoreNewMessageRequest().Merge(readiness.Where(_ => list.IsLastDataItemGenerated)), PageSize),
            log.OnMessageAppeared().Subscribe(entry => state.NotifyAppearedMessage(entry, force: false)),
            Client.Messages.ObserveReset().Subscribe(_ => list.SuspendLayout()),
            Client.OnRoomSwitched.Subscribe(_ => list.ResumeLayout()),
            Client.IsSilent.SubscribeToShow(SilencePanel),
            state.OnWillReady().Subscribe(ShowLastSeen),
            state.OnMessageSentFromClient.Subscribe(_ => ShowNewest()),
            state.EnableVariableFrameRateUntilScrolling
                .Select(isWanted => isWanted && !ApplicationContext.Current.IsPowerSavingMode ? Observable.EveryChange(() => list.IsScrolling).Skip(1) : Observable.Empty<bool>())
                .Switch()
                .Subscribe(static isScrolling => Loop.TargetFrameRate = isScrolling ? SolvaneNavigationService.SmoothFrameRate : SolvaneNavigationService.CalmFrameRate))
            .AddTo(LifetimeDisposables);

        // Checked at each request: one that comes before the log is ready, during a switch or
        // without a room is dropped, not kept for later.
        IDisposable Page(IObservable<Unit> requests, int count) => requests
            .Where(_ => state.IsReady.Value && Client is { IsRoomSwitching: false, Room.Value: not null })
            .Subscribe(_ => Run(Client.FetchAndAddMessagesAsync(count, StampEffectType.None)));
    }

    /// <summary>
    /// Runs while IsReady is still false, which is why the report at its end has to be forced. The
    /// layout is resumed first, as it may still be suspended from the reset.
    /// </summary>
    private void ShowLastSeen(long? messageId)
    {
        MessageLogPresenter.ListView.ResumeLayout();
        // The message seen last may lie outside what has been loaded, or there may be none to go
        // to; the log then stays where it is.
        if (messageId is { } id && Client.Messages.Any(entry => entry.MessageId == id))
        {
            MessageLogPresenter.ScrollToMessage(id, args.ChatMessageLogState.NewMessageCountOnScroll);
        }

        // Replaces the id that OnWillReady has just set. If message 30 was seen last but the log
        // now shows up to 33, then 33 counts, and the notice appears only for what lies below.
        args.ChatMessageLogState.NotifyAppearedMessage(MessageLogPresenter.GetLastMessage(), force: true);
    }

    /// <summary>A log that ends before the room's latest message is opened anew there.</summary>
    private void ShowNewest()
    {
        // With 80 as the last loaded message and 95 as the room's latest, the room is opened anew;
        // with 95 in both, scrolling is enough. If either is missing the comparison is false, and
        // the log just scrolls.
        if (MessageLogPresenter.GetLastMessageInDataSource()?.MessageId < Client.Room.Value?.LatestMessage.Value?.MessageId)
        {
            Run(args.ChatMessageLogState.ChatMessageNotification.ShowLatestMessagesAsync());
        }
        else
        {
            MessageLogPresenter.ScrollToLast();
        }
    }

    /// <summary>For calls that nobody waits for. The player has been told of a failure by then.</summary>
    private void Run<T>(IObservable<T> work) => work.TakeUntilDestroyed(this).Subscribe(static _ => { }, static error => logger.Warning(error));
}
