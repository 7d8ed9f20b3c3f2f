using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Battle.Scripts;

public enum BattleChatPanelType
{
    Log,
    Stamp,
}

public enum BattleChatTabCategory
{
    Battle,
    Guild,
    Union,
}

/// <summary>The chat of a running battle. Besides the battle's own room it can show that of the guild or of its union.</summary>
public sealed class BattleChat : DisposableLogicBase
{
    public const int MaxTextLength = 32;

    private const StampEffectType StampEffects = StampEffectType.Show | StampEffectType.Tapped;

    private static readonly Logger logger = new(nameof(BattleChat));

    private readonly ReactiveProperty<bool> isVisible = new(false);
    private readonly ReactiveProperty<bool> isExpanded = new(false);

    /// <summary>The picker sets it to false when a stamp is picked.</summary>
    private readonly ReactiveProperty<bool> isPicking = new(true);

    private readonly ReactiveProperty<IReadOnlyReactiveCollection<ChatMessageEntry>> messages;

    private BattleChat(IReadOnlyReactiveProperty<bool> canOperate, ChatRoomClient chatRoomClient, bool showTabs)
    {
        (CanOperate, BattleChatRoom, ShowTabs) = (canOperate, Prepare(chatRoomClient), showTabs);
        OtherChatRoom = showTabs ? Prepare(new ChatRoomClient(StampEffects).AddTo(LifetimeDisposables)) : null;
        Guild = showTabs ? GuildModel.Instance() : null;
        messages = new(chatRoomClient.Messages);
        IsExpanded = FlagStreams.All(isExpanded, CurrentPanel.Select(static panel => panel == BattleChatPanelType.Log)).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
        CanSend = FlagStreams.All(CurrentTabCategory.Select(_ => ChatRoom.CanSendMessage).Switch(), canOperate).ToReadOnlyReactiveProperty(false).AddTo(LifetimeDisposables);
        ChatMessageLogState = new ChatMessageLogState(chatRoomClient, true) { NewMessageCountOnScroll = 2 }.AddTo(LifetimeDisposables);
        ChatMessageLog = new ChatMessageLogViewModel(new ReactiveProperty<ChatRoom?>((ChatRoom?)null), messages).AddTo(LifetimeDisposables);
        canOperate.Where(static isAllowed => !isAllowed).Subscribe(_ => Hide()).AddTo(LifetimeDisposables);
        isPicking.Where(static picks => !picks).Subscribe(_ => OnStampPicked()).AddTo(LifetimeDisposables);

        // Only the room of the tab that was chosen last is opened to the end. One that can't be opened doesn't keep the others shut.
        CurrentTabCategory.CombineLatest(isVisible, static (_, isShown) => isShown).Select(isShown =>
        {
            ChatMessageLogState.Prepare();
            return isShown ? UpdateChatStateAsync().Catch((Exception error) =>
            {
                logger.Warning(error);
                return Observable.Empty<Unit>();
            }) : Observable.Empty<Unit>();
        }).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    public IReadOnlyReactiveProperty<bool> IsVisible => isVisible;

    /// <summary>Only the log can be.</summary>
    public IReadOnlyReactiveProperty<bool> IsExpanded { get; }

    public IReadOnlyReactiveProperty<bool> CanOperate { get; }

    public IReadOnlyReactiveProperty<bool> CanSend { get; }

    public ReactiveProperty<BattleChatPanelType> CurrentPanel { get; } = new(BattleChatPanelType.Stamp);

    public ReactiveProperty<BattleChatTabCategory> CurrentTabCategory { get; } = new(BattleChatTabCategory.Battle);

    public bool ShowTabs { get; }

    /// <summary>None without tabs.</summary>
    public GuildModel? Guild { get; }

    /// <summary>It belongs to the battlefield.</summary>
    public ChatRoomClient BattleChatRoom { get; }

    /// <summary>For the guild's room and the union's by turns.</summary>
    public ChatRoomClient? OtherChatRoom { get; }

    /// <summary>The room of the chosen tab.</summary>
    public ChatRoomClient ChatRoom => CurrentTabCategory.Value == BattleChatTabCategory.Battle ? BattleChatRoom : OtherChatRoom ?? BattleChatRoom;

    public IReadOnlyReactiveProperty<IReadOnlyReactiveCollection<ChatMessageEntry>> Messages => messages;

    public ReactiveProperty<string> MessageInput => ChatRoom.MessageInput;

    public ChatMessageLogState ChatMessageLogState { get; }

    public ChatMessageLogViewModel ChatMessageLog { get; }

    public IObservable<Unit> OnSendMessageAsObservable => BattleChatRoom.OnSendMessageAsObservable;

    public IObservable<Unit> OnSendStampAsObservable => BattleChatRoom.OnSendStampAsObservable;

    public IObservable<Unit> OnSendEmphaticMessageAsObservable => BattleChatRoom.OnSendEmphaticMessageAsObservable;

    /// <summary>With tabs, the guild is fetched first. A refusal costs only what the tabs know of it.</summary>
    public static IObservable<BattleChat> CreateAsync(ChatRoomClient chatRoomClient, IReadOnlyReactiveProperty<bool> isOperatable, bool showTabs) =>
        (showTabs ? GuildModel.Instance().Initialize(withUnion: true).DefaultIfEmpty() : Observable.ReturnUnit()).Select(_ => new BattleChat(isOperatable, chatRoomClient, showTabs));

    public void Show() => isVisible.Value = CanOperate.Value;

    public void Hide() => isVisible.Value = false;

    public void ToggleExpand() => isExpanded.Value = !isExpanded.Value;

    public void SetCurrentPanel(BattleChatPanelType panelType) => CurrentPanel.Value = panelType;

    /// <summary>Tells whether what was typed went out.</summary>
    public IObservable<bool> SendText() => CanSend.Value ? ChatRoom.SendText().Select(static error => error == SendMessageErrorType.None) : Observable.Return(false);

    /// <summary>The same as a shout. It fails if the room refuses.</summary>
    public IObservable<bool> SendEmphaticText() => CanSend.Value ? ChatRoom.SendEmphaticText().Select(static _ => true) : Observable.Return(false);

    /// <summary>Nobody is told while the room is being opened.</summary>
    public IObservable<Unit> Ping(ChatPingType pingType) => ChatRoom.Room.Value is null ? Observable.ReturnUnit() : ChatRoom.Ping(pingType);

    /// <param name="count">Below 0 for older ones.</param>
    public IObservable<Unit> FetchAndAddMessages(int count) => ChatRoom.FetchAndAddMessagesAsync(count, StampEffectType.Show, null).ToUnit();

    /// <summary>In the battle's own room a stamp may come with a shout.</summary>
    public StampArgument GetStampArgument() => new(
        ApplicationContext.Current.User.UserStamps,
        ChatRoom,
        SendStampTarget.Talk,
        isPicking,
        CurrentTabCategory.Select(static tab => tab == BattleChatTabCategory.Battle).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables));

    /// <summary>A guild or union that the player doesn't have changes nothing.</summary>
    public IObservable<Unit> SwitchChatRoomAsync(BattleChatTabCategory category) => category switch
    {
        BattleChatTabCategory.Guild when Guild?.GuildStatus.Value is { } guild => OtherChatRoom!.SwitchRoomAsync(ChatRoomId.Guild(guild.GuildId.Value), false, false).ToUnit(),
        BattleChatTabCategory.Union when Guild?.Union.Value is { } union => OtherChatRoom!.SwitchRoomAsync(ChatRoomId.GuildUnion(union.Id), false, false).ToUnit(),
        _ => Observable.ReturnUnit(),
    };

    private IObservable<Unit> UpdateChatStateAsync() => SwitchChatRoomAsync(CurrentTabCategory.Value).DelayFrames(1).Do(_ =>
    {
        messages.Value = ChatRoom.Messages;
        ChatMessageLogState.UpdateClient(ChatRoom);
        ChatMessageLogState.EnableAutoScrollToUnreadOnReady.Value = ChatRoom != BattleChatRoom;
        ChatMessageLogState.Ready();
    });

    private ChatRoomClient Prepare(ChatRoomClient room)
    {
        (room.MaxLength, room.StampEffectType) = (MaxTextLength, StampEffects);
        room.TrackNewMessages().Subscribe().AddTo(LifetimeDisposables);
        return room;
    }

    /// <summary>In the battle's room the stamp is seen on the field, elsewhere in the log.</summary>
    private void OnStampPicked()
    {
        if (ChatRoom == BattleChatRoom)
        {
            Hide();
        }
        else
        {
            SetCurrentPanel(BattleChatPanelType.Log);
        }

        isPicking.Value = true;
    }
}
