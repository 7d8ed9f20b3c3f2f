using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest.SceneArgs;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Lobby.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The last screen before a battle or a list of rooms: the deck that will fight, and the avatar dressed for its job.</summary>
public sealed class QuestRoleSelectScene : QuestSceneBase<QuestRoleSelectSceneArgs>
{
    private readonly SerialDisposable lesson = new();
    private DeckEdit model = null!;
    private bool isStartBattleExecuting;
    private bool isShowingDeck;

    [Stored]
    public Button BackButton { get; set; } = null!;

    [Stored]
    public Button QuestStartButton { get; set; } = null!;

    [Stored]
    public TextElement QuestStartText { get; set; } = null!;

    [Stored]
    public DeckRoleTabGroupPresenter RoleTabGroupPresenter { get; set; } = null!;

    [Stored]
    public DeckPresenter DeckPresenter { get; set; } = null!;

    [Stored]
    public TutorialNavigator TutorialNavigator { get; set; } = null!;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasBackButton => true;

    public override bool HasFooter => Args.HasFooter;

    public override IEnumerable<SceneArgsBase> RequiredScenes =>
        Args.Quest is { } quest ? base.RequiredScenes.Append(new QuestCampSceneArgs(quest.QuestGroupId, quest.Difficulty, Args.SceneName)) : base.RequiredScenes;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    private PlayerDeck Deck => model.SelectedDeck.Value;

    /// <summary>Whether the way leads to a list of rooms or battles of others.</summary>
    private bool IsOnTheWayToList => Args.Quest is null or { IsMulti: true };

    private RoleType[] ExclusionRoleTypes => Args.Party?.ExclusionRoleTypes ?? [];

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        var tutorial = ApplicationContext.Current.Tutorial!;
        var teachesRooms = Args.IsMulti && !tutorial.IsMultiPlayTutorialEnd;
        if ((teachesRooms || tutorial.MainTutorialStatus <= MainTutorialStatus.Battle4))
        {
            TutorialNavigator.SetSkipSettings(teachesRooms ? MultiPlayLesson.SkipSettings(TutorialNavigator, () => MultiPlayLesson.LeaveAsync(Args.Quest!.Master)) : null);
            lesson.Disposable = TutorialNavigator.StepWithActionAsync(0, null).SelectMany(_ => StartBattle().EnsureIfEmpty(EnableUserInput)).Subscribe();
        }
    }

    /// <summary>Does nothing while an earlier start is under way.</summary>
    public IObservable<Unit> StartBattle() => Observable.Defer(() =>
    {
        if (isStartBattleExecuting)
        {
            return Observable.ReturnUnit();
        }

        isStartBattleExecuting = true;
        return Observable.Defer(SetOutAsync).Ensure(() => isStartBattleExecuting = false);
    });

    /// <summary>The party was drawn for a role, so another role needs another party.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => (arrival == Arrival.Anew ? Decks.UpdateDeckManager().ToUnit() : Observable.ReturnUnit())
        .SelectMany(_ => Args.Party is { } party && party.CurrentPlayerRoleType != Decks.CurrentDeck.Value.RoleType
            ? party.DrawAsync(Decks.CurrentDeck.Value.RoleType)
            : Observable.ReturnUnit());

    protected override void Fill(Arrival arrival)
    {
        ShowCurrentDeck();

        if (arrival == Arrival.Anew)
        {
            QuestStartText.Text = Args.IsFriendJoining ? "看好友的戰鬥" : IsOnTheWayToList ? "下一步" : "出發";
            model.Open(DeckTabType.Character);
        }
    }

    protected override void InitializeCore()
    {
        lesson.AddTo(LifetimeDisposables);
        TutorialNavigator.Initialize(Unit.Default);
        model = new DeckEdit(Decks.CurrentDeck.Value, CharacterDisplaySwitchType.Character, DeckTabType.Character, isSimpleDisp: true).AddTo(LifetimeDisposables);
        RoleTabGroupPresenter.Initialize(new(Deck.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        DeckPresenter.Initialize(model, SceneShared);

        // The tabs are also set when the screen comes, and that is no wish for another deck.
        RoleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isShowingDeck).SelectMany(ChangeDeckSelectStart).Subscribe().AddTo(LifetimeDisposables);
        BindClick(BackButton, () => GlobalBack(GlobalBackType.HardwareBackButton));
        BindClick(QuestStartButton, StartBattle);
    }

    private void ShowCurrentDeck()
    {
        model.SelectedDeck.SetValueAndForceNotify(Decks.CurrentDeck.Value);
        isShowingDeck = true;
        (RoleTabGroupPresenter.ExclusionRoleTypes.Value, RoleTabGroupPresenter.SelectedRoleType.Value) = (ExclusionRoleTypes, Deck.RoleType);
        isShowingDeck = false;
    }

    private IObservable<object?> ChangeDeckSelectStart(RoleType role) => Navigation.NavigateWithWaitResultAsync<object?>(
        new DeckSelectSceneArgs(role, (Deck.RoleType, Deck.DeckId), exclusionRoleTypes: ExclusionRoleTypes), keepCurrentScene: false);

    private IObservable<Unit> SetOutAsync() => Args switch
    {
        _ when ApplicationContext.Current.Tutorial is { MainTutorialStatus: <= MainTutorialStatus.Battle4 and var status } =>
            TutorialQuestStarter.For(status, Deck.RoleType).StartQuest(null).ToUnit(),
        { OwnerChatRoomInfo: { } room } => Navigation.NavigateAsync(new LobbySelectionSceneArgs(room) { HasFooter = HasFooter }),
        { Quest: { IsMulti: true } quest } =>
            Navigation.NavigateAsync(new LobbySelectionSceneArgs(quest.QuestId, quest.Difficulty, quest.IsApFree, quest.IsFromEventQuestList) { HasFooter = HasFooter }),
        { Quest: { } quest, Party: { } party } => QuestDropBoostStatus.NavigateDropBoostSelectPopup(quest.Master, isLobby: false, quest.IsApFree)
            .SelectMany(boost => boost is null or { IsCancel: true } ? Observable.ReturnUnit() : FightAsync(quest, party, boost)),
        _ => Navigation.NavigateAsync(new QuestFriendJoiningSceneArgs()),
    };

    private IObservable<Unit> FightAsync(QuestContentSceneArgs quest, Party party, QuestDropBoostStatus boost)
    {
        var starter = new QuestCreateOrAutoBreakInStarter(
            quest.QuestId, quest.Difficulty, Deck.RoleType, Deck.DeckId, party.IsJoinable.Value, party.PlayerPosition, party.GetCpuPlayers(), boost.BoostItemId);
        return new DefaultQuestApChecker(quest.QuestId, quest.Difficulty, quest.IsFromEventQuestList, starter, boost).CheckApAndNavigateAsync();
    }
}
