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

/// <summary>The deck that fights for one role in the colosseum.</summary>
public sealed class ColosseumDeckContentDeckEditScene : ColosseumSceneBase
{
    [Stored]
    private RoleDeckEditPresenter _deck = null!;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    private static DeckManager Decks => ApplicationContext.Current.User.DeckManager;

    private ColosseumDeckContentDeckEditSceneArgs Args => RawArg as ColosseumDeckContentDeckEditSceneArgs ?? new(RoleType.Fighter);

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        _deck.PlayRecommendInfoAnimation();

        return base.Enter(options);
    }

    protected override void InitializeCore() => _deck.Initialize(static role => Navigation.NavigateAsync(new ColosseumDeckContentDeckSelectSceneArgs(role)), SceneShared);

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => (arrival == Arrival.Back && !Decks.ShouldUpdateByServerData ? Observable.ReturnUnit() : Decks.UpdateDeckManager().ToUnit())
            .Do(_ => _deck.Open(Decks.GetDeck(Args.RoleType, Context.ColosseumDeck.DeckIds[Args.RoleType]), arrival == Arrival.Back ? null : Args.InitialTab));

    protected override IObservable<Unit> RenewAsync() => Observable.ReturnUnit().Do(_ => _deck.Reload());

    protected override void Fill(Arrival arrival) => _deck.Reload();
}

/// <summary>A role's decks, one of which is to fight in the colosseum.</summary>
public sealed class ColosseumDeckContentDeckSelectScene : RoleDeckSelectSceneBase
{
    protected override (RoleType Role, int DeckId) Current => (Role, Owner.DeckIds[Role]);

    private static ColosseumDeck Owner => ColosseumContextInfo.Current.ColosseumDeck;

    private RoleType Role => ((ColosseumDeckContentDeckSelectSceneArgs)RawArg!).RoleType;

    public override IObservable<Unit> OnCompletedLoadLevel() => ColosseumSceneBase.ShowArena(this).SelectMany(_ => base.OnCompletedLoadLevel());

    protected override Sprite? GetTitlebarBackButtonCore() => ColosseumSceneBase.BackButtonSprite;

    protected override IObservable<Unit> Choose(RoleType role, int deckId) => Owner.UpdateContentDeckId(role, deckId);
}
