using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.ServiceDefinitions.Hubs.Lobby.Quest;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Lobby.Scripts.Room;

/// <summary>The room in which the player gathers with others for a quest. Whoever makes it owns it, until its screen does.</summary>
public sealed partial class LobbyRoom : DisposableLogicBase
{
    private static readonly Logger logger = new(nameof(LobbyRoom));

    private readonly LobbyDisplayMemberCache displayCache = new();
    private readonly SerialDisposable notificationSubscription = new();
    private readonly Subject<LobbyRoom> onAfterChanged = new();
    private readonly ReactiveProperty<IBattleQuestMasterResponse> quest;
    private readonly bool returningFromBattle;
    private LobbyRoomResponse? roomResponse;
    private IBattleQuestMasterResponse? unlockedQuest;
    private bool hasLeft;
    private bool isInPreparation = true;
    private bool isNavigated;
    private bool isPasswordTyped;
    private bool isQuestStart;

    public LobbyRoom(int questId, QuestDifficulty difficulty, bool returningFromBattle)
    {
        this.returningFromBattle = returningFromBattle;
        quest = new(QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(questId, difficulty)]);
        IsHost = HostUid.Select(static uid => uid == Uid).ToReadOnlyReactiveProperty();
        CanBoost = quest.Select(QuestDropBoostStatus.PreCheckNavigateDropBoostSelectPopup).ToReadOnlyReactiveProperty();
        Members = LobbyMember.CreateAll(HostUid, quest, this);
        ChatMessageLogState = new ChatMessageLogState(ChatRoomClient, manualReadyState: true) { NewMessageCountOnScroll = 2 }.AddTo(LifetimeDisposables);
        notificationSubscription.AddTo(LifetimeDisposables);
    }

    /// <summary>The lesson about rooms has made it.</summary>
    public bool IsForLesson { get; init; }

    public string RoomId { get; private set; } = "";

    public ReactiveProperty<uint> HostUid { get; } = new();

    public IReadOnlyReactiveProperty<bool> IsHost { get; }

    /// <summary>A guest has said so. For the host: nobody is in the way of departing.</summary>
    public ReactiveProperty<bool> IsReady { get; } = new();

    public ReactiveProperty<bool> HasEnoughTickets { get; } = new();

    public ReactiveProperty<string> RoomName { get; } = new("");

    public ReactiveProperty<string> Password { get; } = new("");

    public IReadOnlyReactiveProperty<IBattleQuestMasterResponse> Quest => quest;

    public (int QuestId, QuestDifficulty Difficulty) QuestIdAndDifficulty => (quest.Value.QuestId, quest.Value.Difficulty);

    public bool IsMainQuest => quest.Value.QuestGenre == QuestGenre.Main;

    /// <summary>The quest's event is on, so that it takes no ticket.</summary>
    public bool IsTicketFree { get; private set; }

    public bool IsFromEventQuestList => IsMainQuest || IsTicketFree;

    public bool IsApFree => EventAndTicketQuestGroupCache.SearchEventQuestResponseByQuetsIdAndDifficulty(quest.Value.QuestId, quest.Value.Difficulty)?.UnlockedQuests
        .Any(open => open.IsApFree && (open.QuestId, open.Difficulty) == QuestIdAndDifficulty) == true;

    public IReadOnlyReactiveProperty<bool> CanBoost { get; }

    /// <summary>False once it has been broken up, or has ended for the player in another way.</summary>
    public bool IsAlive { get; private set; } = true;

    public ReactiveProperty<ChatRoomId> ChatRoomId { get; } = new();

    public IReadOnlyDictionary<PlayerPosition, LobbyMember> Members { get; }

    public ChatRoomClient ChatRoomClient { get; } = new(StampEffectType.Tapped);

    public ChatMessageLogState ChatMessageLogState { get; }

    /// <summary>The party is just back, with a new quest that the host has yet to be offered.</summary>
    public bool IsUpdatingRoom => unlockedQuest is not null && isInPreparation;

    public LobbyMember? Myself => Members.Values.FirstOrDefault(static member => member.IsMe);

    private static uint Uid => ApplicationContext.Current.Uid;

    private static INavigationService Navigation => NavigationService.Current;

    private static ILobbyHub Hub => new SolvaneClient().LobbyHub;

    private IEnumerable<LobbyMember> Guests => Members.Values.Where(static member => member.Uid.Value != 0 && !member.IsHost.Value);

    /// <summary>The room's screen is being prepared.</summary>
    public void Reset()
    {
        isNavigated = true;
        ChatMessageLogState.Prepare();
    }

    public ChatPanelPresenterArgs GetChatPanelArgs() =>
        new ChatPanelPresenterArgs(ChatPanelType.Lobby, ChatRoomClient, isSimpleLayoutByGuild: false, null, ChatMessageLogState) { NavigateByMessageEnabled = false }
            .AddTo(LifetimeDisposables);

    public IObservable<Unit> ReceiveNewMessage() => ChatRoomClient.TrackNewMessages().ToUnit();

    public IObservable<LobbyRoom> OnChangeAsObservable() => onAfterChanged;

    /// <summary>Leads to the room's screen, which owns it from then on.</summary>
    public IObservable<Unit> OpenAsync()
    {
        var display = LoadingDisplay.GetDefault(immediately: false);
        return display.Show().SelectMany(_ => Navigation.NavigateAsync(new LobbyRoomSceneArgs(this, display))).Do(static _ => { }, () =>
        {
            // Whoever has gone elsewhere meanwhile takes no seat.
            if (!isNavigated && IsAlive)
            {
                display.Hide().SelectMany(_ => GiveUpSeatAsync()).Subscribe(_ => Dispose());
            }
        });
    }

    /// <summary>The chat goes on while the party fights.</summary>
    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        if (disposing && !isQuestStart)
        {
            ChatRoomClient.Dispose();
        }
    }

    private static IObservable<Unit> AskAsync(Term.Quest title, Term.Quest body, Func<IObservable<Unit>> goOn) =>
        Navigation.ShowOkCancelPopUpAsync(title.GetTerm(), body.GetTerm()).SelectMany(isAgreed => isAgreed ? goOn() : Observable.ReturnUnit());

    /// <summary>Runs something beside whatever the screen does, for as long as the room lives.</summary>
    private void Run(IObservable<Unit> work) => work.Subscribe(static _ => { }, static error => logger.Exception(error)).AddTo(LifetimeDisposables);
}
