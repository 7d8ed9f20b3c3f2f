using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.ChatPanel;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The guild gathers before its battle: all together, or the members of a field among themselves.</summary>
public sealed class GuildBattleReadyScene : ReadySceneBase
{
    private readonly ReactiveProperty<bool> isChatAreaFolded = new(true);
    private ChatRoomClient? chatRoomClient;
    private ChatMessageLogState chatMessageLogState = null!;

    [Stored]
    public ChatPanelPresenter ChatPanelPresenter { get; set; } = null!;

    /// <summary>All fields, then each.</summary>
    [Stored]
    public TabGroupPresenter TabGroups { get; set; } = null!;

    [Stored]
    public Button MoveField { get; set; } = null!;

    [Stored]
    public Button ChangeDeck { get; set; } = null!;

    [Stored]
    public Button TournamentTableButton { get; set; } = null!;

    [Stored]
    public Button ChatAreaAccordionButton { get; set; } = null!;

    [Stored]
    public Flip ChatAreaArrow { get; set; } = null!;

    /// <summary>Makes way for the chat while that is unfolded.</summary>
    [Stored]
    public UIElement UpperArea { get; set; } = null!;

    [Stored]
    public BannersPlacePresenter BannersPlace { get; set; } = null!;

    /// <summary>After a battle there is no screen to return to.</summary>
    protected override SceneArgsBase WayOut => new GuildBattleTopSceneArgs();

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => base.GlobalBack(backType).SelectMany(_ => Navigation.UnloadAsync([SceneName]));

    protected override void InitializeCore()
    {
        base.InitializeCore();
        chatRoomClient = new ChatRoomClient(StampEffectType.None).AddTo(LifetimeDisposables);
        chatMessageLogState = new ChatMessageLogState(chatRoomClient, manualReadyState: true).AddTo(LifetimeDisposables);
        ChatPanelPresenter.Initialize(
            new ChatPanelPresenterArgs(ChatPanelType.GuildBattle, chatRoomClient, isSimpleLayoutByGuild: true, null, chatMessageLogState).AddTo(LifetimeDisposables), SceneShared);
        TabGroups.InitializePages(GuildBattleFieldType.None, SceneShared);
        BannersPlace.Open(SceneName, SceneShared);
        new CompositeDisposable(
            chatRoomClient.TrackNewMessages().Subscribe(),
            TabGroups.Chosen<GuildBattleFieldType>().CombineLatest(Model.Matching, RoomOf)
                .Where(static room => room != default)
                .DistinctUntilChanged()
                .Select(OpenRoom)
                .Switch()
                .Subscribe(),
            OfferOpenFields(TabGroups),
            ChatAreaAccordionButton.SubscribeTap(CanUserInput, () => isChatAreaFolded.Value = !isChatAreaFolded.Value),
            ChatPanelPresenter.SubmitPanelPresenter.IsStampPanelOpen.Where(static isOpen => isOpen).Subscribe(_ => isChatAreaFolded.Value = false),
            isChatAreaFolded.Do(isFolded => ChatAreaArrow.Vertical = !isFolded).SubscribeToShow(UpperArea)).AddTo(LifetimeDisposables);
        Link(MoveField, static () => new GuildBattleMoveFieldSceneArgs());
        Link(ChangeDeck, static () => new GuildBattleReadyDeckSelectSceneArgs());
        BindClick(TournamentTableButton, Ready.ShowTournamentTable);
    }

    /// <summary>None while there is no battle, and for fields that it doesn't need.</summary>
    private static ChatRoomId RoomOf(GuildBattleFieldType field, GuildBattleMatchingResponse? match) =>
        match?.MatchMaster is null || !(field == GuildBattleFieldType.None || match.OpenFields.Contains(field)) ? default
        : ChatRoomId.GuildBattle(match.Guild.GuildId, match.MatchMaster.MatchId, match.BattleGuild.TournamentBattleNo, ChatRoomIdType.GuildBattleFieldAll + (int)field);

    /// <summary>A room that can't be opened leaves the others as they are.</summary>
    private IObservable<Unit> OpenRoom(ChatRoomId room)
    {
        chatMessageLogState.Prepare();
        return chatRoomClient!.SwitchRoomAsync(room, withMember: false, forceLatest: false)
            .Do(_ => chatMessageLogState.Ready())
            .ToUnit()
            .Catch((Exception error) =>
            {
                Log.Exception(error);
                return Observable.Empty<Unit>();
            });
    }
}
