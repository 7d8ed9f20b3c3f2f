using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Areas.MyTown.Presenters.GatherHelpCharacter;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lesson of the town: picking finds, meeting the pet, and setting it to work.</summary>
public sealed class TutorialGather(Component scene, GatherPresenter town)
{
    private const int FindsToPick = 3;
    private const float Pause = 1;

    private readonly ScreenLesson lesson = new(scene);

    /// <summary>Who leaves the town in the middle finds the lesson where it was.</summary>
    private bool isRunning;

    private static UserTutorialModel Tutorial => ApplicationContext.Current.Tutorial!;

    private GatherPlacePresenter Target => town.GatherPlaces[TutorialConstants.TargetGatherId];

    private UseGatherHelpCharacterPresenter Pet => town.UseGatherHelpCaracterPresenter;

    private bool IsPetWorking => town.Model.Value.CharacterHelpStatus.Value is { IsOpen: true };

    public static IObservable<Unit> FinishGatherTutorial() =>
        Observable.Defer(static () => new SolvaneClient().Gather.FinishGatherTutorialAsync()).Do(static _ => Tutorial.GatherTutorialStatus = GatherTutorialStatus.End);

    public void NavigateTutorial()
    {
        if (!isRunning && Tutorial.IsStartFunctionTutorial(TutorialOpenFunctionStatus.Gather))
        {
            isRunning = true;
            lesson.Begin(Observable.Concat([.. Tutorial.IsSpriTutorial ? [] : Gather(), .. SpriStart(), SetToWork(), .. SpriEnd()]).Ensure(() => isRunning = false));
        }
    }

    private static TutorialMessageBoxSceneArgs AboutPet(Term.Gather body, VerticalAlignment position = VerticalAlignment.Top) => Words(Term.Gather.TutorialSpriTitle1, body, position);

    private IObservable<Unit>[] Gather() =>
    [
        lesson.Tell(Words(Term.Gather.TutorialGatherTitle1, Term.Gather.TutorialGatherBody1)),
        lesson.Watch(
            () => [Target],
            Target.PointAtFinds().TakeUntil(Until(() => town.Model.Value.TutorialGatheredCount >= FindsToPick)).LastOrDefaultAsync().Delay(Pause),
            Words(Term.Gather.TutorialGatherTitle2, Term.Gather.TutorialGatherBody2, VerticalAlignment.Top)),
    ];

    private IObservable<Unit>[] SpriStart() =>
    [
        Do(() =>
        {
            Tutorial.GatherTutorialStatus = GatherTutorialStatus.Spri;
            Pet.Character.Supri.SceneObject.SetActive(true);
            LiftPet(true);
        }),
        .. IsPetWorking ? [] : new[] { lesson.Watch(static () => [], Pet.Character.WalkIn()) },
        lesson.Tell(AboutPet(Term.Gather.TutorialSpriBody1)),
        lesson.Tell(AboutPet(Term.Gather.TutorialSpriBody2)),
    ];

    /// <summary>Asks again if the pet couldn't be fed, once the player has read why.</summary>
    private IObservable<Unit> SetToWork() => Observable.Defer(() => IsPetWorking ? Observable.Empty<Unit>() : Observable.Concat(
        Do(() =>
        {
            Pet.IsTutorialUseGatherHelpCharacter = true;
            Pet.DragDropInfomation.ShowInPlace(true);
            LiftPet(true);
        }),
        lesson.LetUse(
            () => [Pet, .. town.GatherPlaces.Values, Pet.DragDropInfomation],
            Until(() => !Pet.IsTutorialUseGatherHelpCharacter),
            destination: () => Array.Find([Target, .. town.GatherPlaces.Values], static place => !UseGatherHelpCharacterPresenter.IsExistsItemBySupri(place)) ?? Target),
        Do(() =>
        {
            LiftPet(false);
            SolvaneSceneBase.EnableUserInput();
        }),
        Until(() => IsPetWorking || (Pet.IsTutorialUseGatherHelpCharacter && !SolvaneSceneBase.OnNavigation.Value && NavigationService.Current.CurrentScene.Value == scene)),
        SetToWork()));

    private IObservable<Unit>[] SpriEnd() =>
    [
        Do(() => LiftPet(false)),
        FinishGatherTutorial().SelectMany(_ => Observable.Concat(lesson.Tell(AboutPet(Term.Gather.TutorialSpriBody3, VerticalAlignment.Center)), SumUp(TutorialSummaryPopupType.Gather))),
    ];

    private void LiftPet(bool isLifted)
    {
        foreach (var renderer in Pet.Character.Supri.GetComponentsInChildren<Renderer>(true))
        {
            renderer.SortingLayerName = isLifted ? "TutorialUI" : "Default";
        }
    }
}
