using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <param name="steps">What is taught on this visit.</param>
public sealed class TutorialDeckSelectSceneArgs(Func<TutorialDeckSelectScene, IObservable<Unit>[]> steps) : SceneArgsBase(SceneNames.TutorialDeckSelect)
{
    public Func<TutorialDeckSelectScene, IObservable<Unit>[]> Steps => steps;
}

/// <summary>The list of decks as the lessons show it. What is picked here is only marked.</summary>
public sealed class TutorialDeckSelectScene : DeckListSceneBase
{
    [Stored]
    public DeckRoleTabGroupPresenter RoleTabGroupPresenter { get; set; } = null!;

    [Stored]
    public TutorialDeckSelectRoleChangeAnimationPresenter RoleChangeAnimationPresenter { get; set; } = null!;

    public ScreenLesson Lesson => field ??= new(this);

    public override bool HasTitlebar => false;

    /// <summary>The lesson darkens the list in its second frame, and nobody is to see it bright before.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        Rendering.KeepPicture(frames: 1);
        return base.Enter(options);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        Lesson.Begin(((TutorialDeckSelectSceneArgs)RawArg!).Steps(this));
    }

    public IObservable<Unit> Mark(int deckId) => ScreenLesson.Do(() => SelectingDeck.Value = (SelectingDeck.Value.Role, deckId));

    public Component RoleTab() => RoleTabGroupPresenter.GetRoleTabPresenterByRoleType(SelectingDeck.Value.Role);

    protected override bool CanGlobalBackCore() => false;

    protected override IObservable<Unit> Pick(PlayerDeck deck) => Mark(deck.DeckId);

    /// <summary>Marks what was picked on the last visit.</summary>
    protected override void Fill(Arrival arrival) => ShowDecks(PrevSelectedRoleType, (PrevSelectedRoleType, SelectingDeck.Value.DeckId ?? Scripts.TutorialDeckEdit.RecommendedDeckId));

    protected override void InitializeCore()
    {
        var current = DeckManager.GetCurrentDeck();
        RoleTabGroupPresenter.Initialize(new(current.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        RoleChangeAnimationPresenter.Initialize(RoleTabGroupPresenter);
        var marked = (PrevSelectedRoleType = current.RoleType, Scripts.TutorialDeckEdit.RecommendedDeckId);
        RoleTabGroupPresenter.SelectedRoleType.Skip(1).SelectMany(role => CreateDeckList(role, marked)).Subscribe().AddTo(LifetimeDisposables);
    }
}
