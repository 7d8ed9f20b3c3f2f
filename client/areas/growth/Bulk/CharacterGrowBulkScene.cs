/*
 * Ties the deck pages, role tabs, material frames and gauges to one CharacterGrowBulk. ShowDeck
 * brings in a deck on arrival, from the deck selection or after a growth; the list presenter
 * announces it, and OnPageChanged hands it to the model, which picks materials. A swipe joins the
 * same path at the list presenter. In a growth, GrowAsync sends the request, ShowResultAsync or
 * SkipResultAsync plays the gauges, and ApplyResultAsync takes the reply over. The gauges need the
 * reply and the old deck, so they must come before ApplyResultAsync.
 */
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>Raises all members of a deck at once.</summary>
public sealed class CharacterGrowBulkScene : GrowSceneBase
{
    private readonly ReactiveProperty<CharacterDisplaySwitchType> displaySwitchType = new(CharacterDisplaySwitchType.Character);
    /// <summary>
    /// Stays 0 until CreatePages has found decks, which ArriveAsync takes as the sign that they are
    /// still to be fetched. The paging counter follows it too.
    /// </summary>
    private readonly ReactiveProperty<int> maxDeckNum = new(0);
    /// <summary>
    /// True while ShowDeck sets the role tab, so that this isn't taken for a tap by the player.
    /// </summary>
    private bool isSettingRole;

    [Stored]
    public DeckRoleTabGroupPresenter DeckRoleTabsPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowBulkDeckListPresenter DeckListPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowBulkMaterialsPresenter MaterialPresenter { get; set; } = null!;

    [Stored]
    public PagingCounterPresenter PagingCounterPresenter { get; set; } = null!;

    [Stored]
    public CharacterGrowBulkCharacterExpListPresenter ExpListPresenter { get; set; } = null!;

    [Stored]
    public UIElement WarningAllLevelMaxPanel { get; set; } = null!;

    /// <summary>
    /// Made on first use, since its constructor already reads the current deck and picks materials,
    /// and then kept for the life of the scene.
    /// </summary>
    public CharacterGrowBulk CharacterGrow => field ??= new(Manager);

    /// <summary>
    /// The deck is changed only after a move has ended, so during a slide the choice still belongs
    /// to the former page.
    /// </summary>
    protected override bool CanGrow => CharacterGrow.CanExecute() && !DeckListPresenter.IsSliding;

    protected override bool UsesRareMaterial => CharacterGrow.IsSelectConfirmMaterial();

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    public static HomingLightEffectType GetEffectTypeFromExp(long totalExp) => GetStrength(totalExp, 20000, 50000);

    /// <summary>Another role's tab leads to the choice of one of its decks.</summary>
    public IObservable<Unit> ChangeDeckSelectStart(RoleType roleType) => NavigationService.Current.NavigateWithWaitResultAsync<object?>(
        new DeckSelectSceneArgs(roleType, (CharacterGrow.CurrentRoleType, CharacterGrow.CurrentDeckId), ChangeDeckSelectEvent, ChangeDeckCancelEvent),
        keepCurrentScene: false).ToUnit();

    public IObservable<Unit> ChangeDeckSelectEvent((RoleType Role, int DeckId) deck)
    {
        ShowDeck(deck.Role, deck.DeckId);
        return Observable.ReturnUnit();
    }

    /// <summary>
    /// A tap on a tab doesn't change the model, which still holds the former deck. Showing that
    /// again also puts the tab back to its role.
    /// </summary>
    public IObservable<Unit> ChangeDeckCancelEvent() => ChangeDeckSelectEvent((CharacterGrow.CurrentRoleType, CharacterGrow.CurrentDeckId));

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterBulkGrow.GetTerm();

    protected override void InitializeCore()
    {
        DeckRoleTabsPresenter.Initialize(new(CharacterGrow.CurrentRoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        DeckListPresenter.Initialize(CreatePages(CharacterGrow.CurrentRoleType, CharacterGrow.CurrentDeckId), SceneShared);
        PagingCounterPresenter.Initialize(maxDeckNum, SceneShared);
        MaterialPresenter.Initialize(CharacterGrow, SceneShared);
        ExpListPresenter.Initialize(CharacterGrow, SceneShared);
        // Needs the elements that MaterialPresenter.Initialize has made.
        InitializeShow(MaterialPresenter.Elements);
        // Fires at once with the center deck, which gives the model, the counter and the warning
        // their first state.
        DeckListPresenter.SelectedDeck.Subscribe(OnPageChanged).AddTo(LifetimeDisposables);
        CharacterGrow.Materials.Subscribe(_ => GrowExecButton.SetEnable(CanGrow, isNotSelected: false)).AddTo(LifetimeDisposables);
        // Skip drops the role that the tabs start with. Without the check of isSettingRole, each
        // ShowDeck for another role would open the deck selection.
        DeckRoleTabsPresenter.SelectedRoleType.Skip(1).Where(_ => !isSettingRole).SelectMany(ChangeDeckSelectStart).Subscribe().AddTo(LifetimeDisposables);
        CharacterGrow.UpdateCurrentDeckCharacterLevel
            .Subscribe(reached => DeckListPresenter.CurrentPage.UpdateDeckCharacterLevelValue(reached.DeckPosition, reached.Level))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>Later visits take the decks as they are known.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => maxDeckNum.Value == 0 ? Decks.UpdateDeckManager().ToUnit() : base.ArriveAsync(arrival);

    protected override void Fill(Arrival arrival)
    {
        // A new arrival starts at the player's current deck, while a return keeps the one shown
        // last. Both go through ShowDeck, so materials are picked again from the present stock.
        if (arrival == Arrival.Anew)
        {
            var current = Decks.GetCurrentDeck();
            ShowDeck(current.RoleType, current.DeckId);
        }
        else if (arrival == Arrival.Back)
        {
            ShowDeck(CharacterGrow.CurrentRoleType, CharacterGrow.CurrentDeckId);
        }
    }

    /// <summary>
    /// A refused request gives no value, so no animation starts for it.
    /// </summary>
    protected override IObservable<Unit> GrowAsync() => CharacterGrow.GrowExecute()
        .SelectMany(used => AnimationPresenter.StartAnimation(GetEffectTypeFromExp(CharacterGrow.TotalExp.Value), used.Count, isGreat: false));

    protected override IObservable<Unit> ShowResultAsync() => ExpListPresenter.StartGaugeAnimation();

    protected override IObservable<Unit> SkipResultAsync() => ExpListPresenter.StartAfterSkipAnimation();

    /// <summary>The show ends also if the server refuses the decks.</summary>
    protected override IObservable<Unit> ApplyResultAsync()
    {
        // The new characters and materials must be in place before ShowDeck leads to the next
        // pick, which reads them.
        Manager.UpdateContextByGrowBulkExecuteResultResponse();
        // A refused update ends without a value. DefaultIfEmpty supplies one, so that ShowDeck
        // runs all the same.
        return Decks.UpdateDeckManager().ToUnit().DefaultIfEmpty().Do(_ => ShowDeck(CharacterGrow.CurrentRoleType, CharacterGrow.CurrentDeckId));
    }

    /// <summary>
    /// Can find a change only once the decks have been fetched again, so it has to follow
    /// ApplyResultAsync.
    /// </summary>
    protected override IObservable<Unit> AfterGrowAsync() => CharacterGrow.IsRecommendDeckChanged()
        ? AskAsync(Term.SceneTitle.CharacterBulkGrow, Term.Character.RecommendDeckChanged, Term.Shared.OK).ToUnit()
        : Observable.ReturnUnit();

    /// <summary>A deck's id is the number of its page.</summary>
    private HorizontalSwipePanelPresenterBaseArg<CharacterGrowBulkDeckPresenterArgs> CreatePages(RoleType role, int deckId)
    {
        var decks = Decks.GetDecks(role);
        // Set here so that the counter's total changes together with the role's decks.
        maxDeckNum.Value = decks.Length;
        return new() { ArgmentList = [.. decks.Select(deck => new CharacterGrowBulkDeckPresenterArgs(deck, displaySwitchType))], InitialIndex = deckId };
    }

    private void ShowDeck(RoleType role, int deckId)
    {
        // Through SelectedDeck this reaches OnPageChanged, so the model already has the new deck
        // when the tab changes.
        DeckListPresenter.ShowPages(CreatePages(role, deckId));
        isSettingRole = true;
        // Subscribers are told during the assignment itself, so a flag that is up just around it
        // is enough.
        DeckRoleTabsPresenter.SelectedRoleType.Value = role;
        isSettingRole = false;
    }

    private void OnPageChanged(PlayerDeck deck)
    {
        // Comes first because the pick reads SelectedDeck, and so does the materials view while it
        // is told of the new frames.
        CharacterGrow.SelectedDeck.Value = deck;
        CharacterGrow.ChangeSelectMaterial();
        PagingCounterPresenter.CurrentPagingCounter.SetValueAndForceNotify(deck.DeckId);
        WarningAllLevelMaxPanel.Show(CharacterGrow.IsSelectedDeckAllMax());
    }
}
