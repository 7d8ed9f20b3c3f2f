using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>The deck as the lessons on members and on accessories show it. Each visit plays the next stretch of the one that is due.</summary>
public sealed class TutorialDeckEditScene : CampSceneBase
{
    private IEnumerator<IObservable<Unit>[]> visits = null!;

    [Stored]
    private DeckRoleTabGroupPresenter roleTabGroupPresenter = null!;

    [Stored]
    private DeckPresenter deckPresenter = null!;

    public TutorialDeckEdit Model { get; private set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (visits.MoveNext())
        {
            Model.Lesson.Begin(visits.Current);
        }
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival == Arrival.Anew ? ApplicationContext.Current.User.DeckManager.UpdateDeckManager().ToUnit() : Observable.ReturnUnit();

    /// <summary>A lesson that the server didn't let end begins anew.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            visits = (TutorialDeckEdit.CanNavigateTutorial ? Model.GetVisits() : new TutorialAccessoryEdit(Model).GetVisits()).GetEnumerator().AddTo(VisitDisposables);
        }
    }

    protected override bool CanGlobalBackCore() => false;

    protected override void InitializeCore()
    {
        Model = new TutorialDeckEdit(new(this), deckPresenter, roleTabGroupPresenter).AddTo(LifetimeDisposables);
        roleTabGroupPresenter.Initialize(new(Model.SelectedDeck.Value.RoleType, isCurrentRoleAllowInteractable: true), SceneShared);
        deckPresenter.Initialize(Model, SceneShared);
    }
}
