using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

public sealed class ColosseumDeckContentDeckEditSceneArgs(RoleType roleType) : SolvaneSceneArgsBase(SceneNames.ColosseumDeckContentDeckEdit)
{
    public RoleType RoleType => roleType;

    public DeckTabType InitialTab { get; set; } = DeckTabType.Character;
}

public sealed class ColosseumDeckContentDeckSelectSceneArgs(RoleType roleType) : SolvaneSceneArgsBase(SceneNames.ColosseumDeckContentDeckSelect)
{
    public RoleType RoleType => roleType;
}

/// <summary>The deck that fights for one role. Its tab, the only live one, leads to the role's other decks.</summary>
public sealed class ColosseumDeckContentDeckEditScene : ColosseumSceneBase
{
    private DeckEdit? model;
    private bool isMovingTab;

    [Stored]
    private DeckRoleTabGroupPresenter _roleTabGroupPresenter = null!;

    [Stored]
    private DeckPresenter _deckPresenter = null!;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    private ColosseumDeckContentDeckEditSceneArgs Args => RawArg as ColosseumDeckContentDeckEditSceneArgs ?? new(RoleType.Fighter);

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            _deckPresenter.PlayRecommendInfoAnimation().Subscribe().AddTo(LifetimeDisposables);
        }

        return base.Enter(stayVisible, options);
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => base.AdaptAsync(stayVisible, options).Do(_ => model!.UpdateModel());

    protected override IObservable<Unit> FetchAsync(bool isReturn) => (isReturn ? base.FetchAsync(isReturn) : Decks.UpdateDeckManager().ToUnit()).Do(_ =>
    {
        var deck = Decks.GetDeck(Args.RoleType, Context.ColosseumDeck.DeckIds[Args.RoleType]);
        model ??= new DeckEdit(deck, CharacterDisplaySwitchType.Character, Args.InitialTab, isSimpleDisp: false).AddTo(LifetimeDisposables);
        model.SelectedDeck.Value = deck;
        if (!isReturn)
        {
            (model.DisplaySwitchType.Value, model.IsResistVisible.Value, model.TabType.Value) = (CharacterDisplaySwitchType.Character, false, Args.InitialTab);
        }
    });

    protected override void InitializeCore()
    {
        _roleTabGroupPresenter.Initialize(new(Args.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        _deckPresenter.Initialize(model!, SceneShared);
        _roleTabGroupPresenter.SelectedRoleType.Skip(1).Where(_ => !isMovingTab)
            .SelectMany(static role => Navigation.NavigateAsync(new ColosseumDeckContentDeckSelectSceneArgs(role))).Subscribe().AddTo(LifetimeDisposables);
    }

    protected override void Fill()
    {
        isMovingTab = true;
        _roleTabGroupPresenter.ExclusionRoleTypes.Value = [.. JobConstants.AllRoleTypes.Where(role => role != Args.RoleType)];
        _roleTabGroupPresenter.SelectedRoleType.Value = Args.RoleType;
        isMovingTab = false;
    }
}

/// <summary>A role's decks, one of which is to fight in the colosseum.</summary>
public sealed class ColosseumDeckContentDeckSelectScene : DeckListSceneBase
{
    private static ColosseumDeck Owner => ColosseumContextInfo.Current.ColosseumDeck;

    private RoleType Role => ((ColosseumDeckContentDeckSelectSceneArgs)RawArg!).RoleType;

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            InitializeCore();
        }

        return base.AdaptAsync(stayVisible, options);
    }

    protected override string GetSceneTitleCore() => $"{Role.ToTermText()}選擇牌組";

    protected override void InitializeCore() => ShowDecks(Role, (Role, Owner.DeckIds[Role]));

    protected override IObservable<Unit> Pick(PlayerDeck deck) =>
        Owner.UpdateContentDeckId(deck.RoleType, deck.DeckId).SelectMany(static _ => NavigationService.Current.NavigateBackAsync()).ToUnit();
}
