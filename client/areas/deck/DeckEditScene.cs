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

    protected override SceneArgsBase WayOut => new EquipMenuTopSceneArgs();

    private static DeckManager DeckManager => ApplicationContext.Current.User.DeckManager;

    private DeckEditSceneArgs Args => RawArg as DeckEditSceneArgs ?? new();

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        deckPresenter.PlayRecommendInfoAnimation().Subscribe().AddTo(LifetimeDisposables);

        return base.Enter(options);
    }

    public IObservable<Unit> ChangeDeckSelectStart(RoleType initialRoleType) => NavigationService.Current.NavigateWithWaitResultAsync<object?>(
        new DeckSelectSceneArgs(initialRoleType, (Model.SelectedDeck.Value.RoleType, Model.SelectedDeck.Value.DeckId), ChangeDeckSelectEvent, cancelEvent: null),
        keepCurrentScene: false).ToUnit();

    public IObservable<Unit> ChangeDeckSelectEvent((RoleType Role, int DeckId) selectedDeck)
    {
        Model.SelectedDeck.Value = DeckManager.GetDeck(selectedDeck.Role, selectedDeck.DeckId);
        return Observable.ReturnUnit();
    }

    /// <summary>Growth and crafting on the way may have changed the recommended decks, and a mastered job may open a slot.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew || (arrival == Arrival.Back && DeckManager.ShouldUpdateByServerData) ? DeckManager.UpdateDeckManager().ToUnit() : base.ArriveAsync(arrival);

    protected override void InitializeCore()
    {
        Model = new DeckEdit(DeckManager.GetCurrentDeck(), CharacterDisplaySwitchType.Character, DeckTabType.Character, isSimpleDisp: false).AddTo(LifetimeDisposables);
        roleTabGroupPresenter.Initialize(new(Model.SelectedDeck.Value.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        deckPresenter.Initialize(Model, SceneShared);
        Model.TabType.Skip(1).Subscribe(tab => Args.InitialTab = tab).AddTo(LifetimeDisposables);
        roleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isMovingTab).SelectMany(ChangeDeckSelectStart).Subscribe().AddTo(LifetimeDisposables);
        BindClick(backButton, () => GlobalBack(GlobalBackType.TitleBar));
        helpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Back)
        {
            Model.UpdateModel();
        }
        else
        {
            // Gifts and advice lead to the accessories also before the player has learnt of them.
            var isLocked = Args.InitialTab == DeckTabType.Accessory && !ApplicationContext.Current.Tutorial!.IsAccessoryTutorialEnd;
            Model.Open(isLocked ? DeckTabType.Character : Args.InitialTab);
            Model.SelectedDeck.Value = Args.InitialDeck is var (role, id) ? DeckManager.GetDeck(role, id) : DeckManager.GetCurrentDeck();
        }

        // The tabs end on the role of the deck, whichever one was tapped.
        isMovingTab = true;
        roleTabGroupPresenter.SelectedRoleType.Value = Model.SelectedDeck.Value.RoleType;
        isMovingTab = false;
    }
}
