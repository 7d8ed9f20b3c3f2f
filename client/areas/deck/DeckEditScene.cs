using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>One deck of the player's, to look at and to change. The role tabs lead to the other decks.</summary>
public sealed class DeckEditScene : CampSceneBase
{
    private const int ArticleId = 800020;

    private bool isMovingTab;

    [Stored]
    private Button backButton = null!;

    [Stored]
    private DeckRoleTabGroupPresenter roleTabGroupPresenter = null!;

    [Stored]
    private DeckPresenter deckPresenter = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenter = null!;

    public DeckEdit Model { get; private set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasBackButton => true;

    private static DeckManager DeckManager => ApplicationContext.Current.User.DeckManager;

    private DeckEditSceneArgs Args => RawArg as DeckEditSceneArgs ?? new();

    public override IObservable<Unit> PrepareAsync() => FetchDeckAsync()
        .Do(deck => Model = new DeckEdit(deck, CharacterDisplaySwitchType.Character, Args.InitialTab, isSimpleDisp: false).AddTo(LifetimeDisposables))
        .SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (stayVisible)
        {
            return base.AdaptAsync(stayVisible, options);
        }

        // Growth and crafting on the way may have changed the recommended decks.
        var shown = options.HasFlag(NavigationOptions.NavigateBack) ? RefreshAsync().Do(_ => Model.UpdateModel()) : FetchDeckAsync().Do(Open).ToUnit();
        return shown.Do(_ => ShowRole()).SelectMany(_ => base.AdaptAsync(stayVisible, options));
    }

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            deckPresenter.PlayRecommendInfoAnimation().Subscribe().AddTo(LifetimeDisposables);
        }

        return base.Enter(stayVisible, options);
    }

    /// <summary>Who came by a link that cleared the way back goes to the party's menu.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.SceneStack.Count > 0
        ? NavigationService.Current.NavigateBackAsync().ToUnit()
        : NavigationService.Current.NavigateAsync(new EquipMenuTopSceneArgs(), SceneStackOperation.Clear, behaveAsBack: true);

    public IObservable<Unit> ChangeDeckSelectStart(RoleType initialRoleType) => NavigationService.Current.NavigateWithWaitResultAsync<object?>(
        new DeckSelectSceneArgs(initialRoleType, (Model.SelectedDeck.Value.RoleType, Model.SelectedDeck.Value.DeckId), ChangeDeckSelectEvent, cancelEvent: null),
        keepCurrentScene: false).ToUnit();

    public IObservable<Unit> ChangeDeckSelectEvent((RoleType Role, int DeckId) selectedDeck)
    {
        Model.SelectedDeck.Value = DeckManager.GetDeck(selectedDeck.Role, selectedDeck.DeckId);
        return Observable.ReturnUnit();
    }

    protected override void InitializeCore()
    {
        roleTabGroupPresenter.Initialize(new(Model.SelectedDeck.Value.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        deckPresenter.Initialize(Model, SceneShared);
        roleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isMovingTab).SelectMany(ChangeDeckSelectStart).Subscribe().AddTo(LifetimeDisposables);
        BindClick(backButton, () => GlobalBack(GlobalBackType.TitleBar));
        helpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
    }

    private static IObservable<Unit> RefreshAsync() => DeckManager.ShouldUpdateByServerData ? DeckManager.UpdateDeckManager().ToUnit() : Observable.ReturnUnit();

    private IObservable<PlayerDeck> FetchDeckAsync() => DeckManager.UpdateDeckManager()
        .Select(decks => Args.InitialDeck is var (role, id) ? decks.GetDeck(role, id) : decks.GetCurrentDeck());

    private void Open(PlayerDeck deck)
    {
        (Model.DisplaySwitchType.Value, Model.IsResistVisible.Value) = (CharacterDisplaySwitchType.Character, false);
        (Model.SelectedDeck.Value, Model.TabType.Value) = (deck, Args.InitialTab);
    }

    /// <summary>The tabs end on the role of the deck, whichever one was tapped.</summary>
    private void ShowRole()
    {
        isMovingTab = true;
        roleTabGroupPresenter.SelectedRoleType.Value = Model.SelectedDeck.Value.RoleType;
        isMovingTab = false;
    }
}
