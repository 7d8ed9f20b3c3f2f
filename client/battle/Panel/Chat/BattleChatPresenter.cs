/*
 * Draws a BattleChat and passes the user's taps back to it. The state lives in the chat: buttons
 * change its properties, and subscriptions to those redraw the window until its lifetime ends.
 * CreateWhenShown copies this presenter as a template, and Initialize hands the chat to the submit
 * line, the stamps and the tabs before it wires the log. An opened room moves the log through
 * ChatMessageLogState, while a message sent from here goes through ShowLatestAsync.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Chat.Presenters;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The window of a battle's chat: the log or the stamps, above a line to write in.</summary>
public sealed class BattleChatPresenter : SolvanePresenterBase<BattleChat>
{
    private const int Page = 10;
    private const float DefaultLogHeight = 270;
    private const float StretchedLogHeight = 880;

    [Stored]
    private BattleChatTabPresenter _chatTabPresenter = null!;

    [Stored]
    private ChatMessageLogPresenter _logPresenter = null!;

    [Stored]
    public BattleChatSubmitPanelPresenter SubmitPresenter { get; private set; } = null!;

    [Stored]
    public UIElement ChatPanel { get; private set; } = null!;

    [Stored]
    public UIElement LogPanel { get; private set; } = null!;

    /// <summary>Grows when the log is expanded.</summary>
    [Stored]
    public UIElement LogArea { get; private set; } = null!;

    [Stored]
    public ChatMessageLogNotificationPresenter ChatMessageLogNotification { get; private set; } = null!;

    /// <summary>Stands in the log of a room where nobody has said anything.</summary>
    [Stored]
    public UIElement SilencePanel { get; private set; } = null!;

    [Stored]
    public UIElement StampPanel { get; private set; } = null!;

    [Stored]
    public StampPresenter StampPresenter { get; private set; } = null!;

    [Stored]
    public Button CloseButton { get; private set; } = null!;

    [Stored]
    public Button ExpandButton { get; private set; } = null!;

    [Stored]
    public ImageElement ExpandImageElement { get; private set; } = null!;

    [Stored]
    public Sprite ExpandSprite { get; private set; } = null!;

    [Stored]
    public Sprite ContractSprite { get; private set; } = null!;

    /// <summary>Builds the window below a parent when the chat is first shown.</summary>
    public IDisposable CreateWhenShown(BattleChat chat, Transform parent, SceneSharedParameters sceneShared) =>
        chat.IsVisible.WhenTrue().Subscribe(_ => this.Copy(parent).Initialize(chat, sceneShared));

    public override void Initialize(BattleChat chat, SceneSharedParameters sceneShared)
    {
        SubmitPresenter.Initialize(chat, sceneShared);
        // The argument holds the room of the tab chosen at this moment; later rooms reach the
        // stamps through UpdateChatRoomClient below.
        StampPresenter.Initialize(chat.GetStampArgument(), sceneShared);
        _chatTabPresenter.Initialize(chat, sceneShared);
        InitializeLog(chat, sceneShared);
        // Switch lets go of the previous room's silence when the messages change, so that a room
        // left behind can't show or hide the panel.
        chat.Messages.Select(_ => chat.ChatRoom.IsSilent).Switch().SubscribeToShow(SilencePanel).AddTo(LifetimeDisposables);
        // The first value comes on subscribing and stands for the room that the stamps already
        // got, so it is skipped.
        chat.Messages.Skip(1).Subscribe(_ => StampPresenter.UpdateChatRoomClient(chat.ChatRoom)).AddTo(LifetimeDisposables);
        chat.IsVisible.SubscribeToShow(ChatPanel).AddTo(LifetimeDisposables);
        chat.IsExpanded.Subscribe(isExpanded =>
        {
            // IsExpanded is true only while the log shows. An expanded log of 880 falls back to
            // 270 with the stamps, and is 880 again when the user returns to it.
            LogArea.Height.Value = Length.FromHeight(isExpanded ? StretchedLogHeight : DefaultLogHeight);
            ExpandImageElement.Sprite = isExpanded ? ContractSprite : ExpandSprite;
        }).AddTo(LifetimeDisposables);
        chat.CurrentPanel.Subscribe(panel =>
        {
            LogPanel.Show(panel == BattleChatPanelType.Log);
            ExpandButton.Show(panel == BattleChatPanelType.Log);
            StampPanel.Show(panel == BattleChatPanelType.Stamp);
        }).AddTo(LifetimeDisposables);
        CloseButton.OnClickAsObservable().Subscribe(_ => chat.Hide()).AddTo(LifetimeDisposables);
        sceneShared.TriggerBroker.Register(SolvaneSceneBase.GlobalBackInvoked, _ => Observable.ReturnUnit().Do(_ => chat.Hide())).AddTo(LifetimeDisposables);
        // Two quick taps would toggle twice and leave the height as it was.
        ExpandButton.OnClickAsObservable().WithoutDoubles().Subscribe(_ => chat.ToggleExpand()).AddTo(LifetimeDisposables);
    }

    private void InitializeLog(BattleChat chat, SceneSharedParameters sceneShared)
    {
        var (log, state) = (_logPresenter, chat.ChatMessageLogState);
        log.Initialize(chat.ChatMessageLog, sceneShared);
        ChatMessageLogNotification.Initialize(state.ChatMessageNotification, sceneShared);
        // The sign carries the direction: -10 asks for older messages, 10 for newer ones. Requests
        // are dropped while the state isn't ready, as the room may still be changing.
        log.OnMoreOldMessageRequest().Select(static _ => -Page).Merge(log.OnMoreNewMessageRequest().Select(static _ => Page)).Where(_ => state.IsReady.Value)
            .SubscribeWithCondition(sceneShared.CanUserInput, chat.FetchAndAddMessages).AddTo(LifetimeDisposables);
        log.OnMessageAppeared().Subscribe(entry => state.NotifyAppearedMessage(entry, false)).AddTo(LifetimeDisposables);
        state.OnWillReady().Subscribe(lastSeen =>
        {
            // Without a last seen message the log stays where it is.
            if (lastSeen is { } id)
            {
                log.ScrollToMessage(id, state.NewMessageCountOnScroll);
            }

            // Comes after the scroll and whether or not there was one. It is forced, unlike the
            // reports of messages that appear by themselves.
            state.NotifyAppearedMessage(log.GetLastMessage(), force: true);
        }).AddTo(LifetimeDisposables);
        state.OnMessageSentFromClient.SelectMany(_ => ShowLatestAsync(chat)).Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>A guild's log that stands far back is loaded anew at its end.</summary>
    private IObservable<Unit> ShowLatestAsync(BattleChat chat)
    {
        // The comparison is negated rather than written as "less than" because one with null is
        // false: an empty log or an unknown latest message then counts as behind. With 40 as the
        // last loaded and 55 as the latest, the room is loaded anew; with 55 in the log it only
        // scrolls. The battle's own room always just scrolls.
        if (chat.ChatRoom != chat.BattleChatRoom && chat.ChatRoom.Room.Value is { } room && !(_logPresenter.GetLastMessage()?.MessageId >= room.LatestMessage.Value?.MessageId))
        {
            return chat.ChatRoom.SwitchRoomAsync(room.RoomId, false, true).ToUnit();
        }

        _logPresenter.ScrollToLast();
        return Observable.ReturnUnit();
    }
}
