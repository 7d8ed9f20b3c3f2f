using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;

namespace Solvane.Quorin.Areas.Deck.Scenes;

/// <summary>The decks of each role. The one that the player picks becomes the current one.</summary>
public sealed class DeckSelectScene : DeckListSceneBase
{
    private const int LastUpperDeckId = 2;

    [Stored]
    private Button backButton = null!;

    [Stored]
    private DeckRoleTabGroupPresenter roleTabGroupPresenter = null!;

    [Stored]
    private DeckChangeAnimationPresenter changeAnimationTop = null!;

    [Stored]
    private DeckChangeAnimationPresenter changeAnimationBottom = null!;

    public override bool HasTitlebar => false;

    private DeckSelectSceneArgs Args => (DeckSelectSceneArgs)RawArg!;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        (Args.CancelEvent?.Invoke() ?? Observable.ReturnUnit()).SelectMany(static _ => NavigationService.Current.NavigateBackAsync()).ToUnit();

    public IObservable<Unit> PlayDeckChangeAnimation(int deckId) => (deckId > LastUpperDeckId ? changeAnimationBottom : changeAnimationTop).PlayAnimation();

    protected override void InitializeCore()
    {
        roleTabGroupPresenter.Initialize(new(RoleType.None, isCurrentRoleAllowInteractable: false), SceneShared);
        BindClick(backButton, () => GlobalBack(GlobalBackType.TitleBar));
    }

    protected override bool CanGlobalBackCore() => true;

    protected override IObservable<Unit> Pick(PlayerDeck deck)
    {
        var picked = (deck.RoleType, deck.DeckId);
        return deck.SetCurrentDeckId()
            .Do(_ => SelectingDeck.Value = picked)
            .SelectMany(_ => PlayDeckChangeAnimation(deck.DeckId))
            .SelectMany(_ => Args.SelectedEvent?.Invoke(picked) ?? Observable.ReturnUnit())
            .SelectMany(_ => NavigationService.Current.NavigateBackAsync(picked))
            .ToUnit();
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        roleTabGroupPresenter.ExclusionRoleTypes.Value = Args.ExclusionRoleTypes;
        ShowDecks(PrevSelectedRoleType = Args.RoleType, Args.CurrentDeck);
        roleTabGroupPresenter.SelectedRoleType.Value = Args.RoleType;
        roleTabGroupPresenter.SelectedRoleType
            .Skip(1)
            .Select(role => Observable.Defer(() => role == PrevSelectedRoleType ? Observable.Empty<Unit>() : CreateDeckList(role, Args.CurrentDeck)))
            .Concat()
            .Subscribe()
            .AddTo(VisitDisposables);
    }
}
