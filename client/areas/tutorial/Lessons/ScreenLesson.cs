using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>Leads the player through a screen, a word or a tap at a time.</summary>
public sealed partial class ScreenLesson(Component scene)
{
    private const int WordStep = 0;
    private const int LookStep = 1;
    private const int TapStep = 2;

    public TutorialNavigator Navigator
    {
        get
        {
            if (field is null)
            {
                field = Resources.Load<TutorialNavigator>("Prefabs/Tutorial/Lesson")!.Copy(scene.Transform);
                field.Initialize(Unit.Default);
            }

            return field;
        }
    }

    public static TutorialMessageBoxSceneArgs Words(Enum title, Enum body, VerticalAlignment position = VerticalAlignment.Center) =>
        new(title.GetTerm(), body.GetTerm(), position);

    /// <summary>Takes the steps one after the other. The player can act again afterwards, also if one fails.</summary>
    public static IObservable<Unit> Run(params IObservable<Unit>[] steps) => Observable.Concat(steps).Ensure(SolvaneSceneBase.EnableUserInput);

    /// <summary>Shows the pages that sum up a lesson, until the player closes them.</summary>
    public static IObservable<Unit> SumUp(TutorialSummaryPopupType type) => Observable.Defer(() =>
    {
        SolvaneSceneBase.EnableUserInput();
        LessonNight.Stay();
        return NavigationService.Current.ShowPopupAsync(new TutorialSummaryPopupSceneArgs(type));
    }).DelayFrames(1);

    /// <summary>Says something, perhaps about an element or two, until the player taps anywhere.</summary>
    public IObservable<Unit> Tell(TutorialMessageBoxSceneArgs words, params Func<Component>[] about) =>
        Observable.Defer(() => Navigator.StepWithMessageAsync(about is [] ? WordStep : Lift(LookStep, Array.ConvertAll(about, static find => find())), words));

    /// <summary>Waits for a tap on a button, which does nothing else meanwhile.</summary>
    public IObservable<Unit> AskFor(Func<Component> button, TutorialMessageBoxSceneArgs? words = null) =>
        Observable.Defer(() => Navigator.StepWithActionAsync(Lift(TapStep, button()), words));

    /// <summary>Points at a button for a second. Nothing can be tapped meanwhile.</summary>
    public IObservable<Unit> PointAt(Func<Component> button) => Observable.Defer(() =>
        Navigator.StepWithActionAsync(Lift(TapStep, button()), static () => Observable.Timer(1).Do(static _ => SolvaneSceneBase.DisableUserInput()).ToUnit(), null));

    private int Lift(int step, params Component[] elements)
    {
        foreach (var (index, container) in Navigator.Steps[step].GetComponentsInChildren<SwapContainerElement>(true).Index())
        {
            container.TargetElement = elements.ElementAtOrDefault(index)?.GetComponent<UIElement>();
        }

        return step;
    }
}
