using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <remarks>What the longer lessons need besides words and buttons.</remarks>
public sealed partial class ScreenLesson
{
    private const int ActionStep = 3;
    private const int ShowStep = 4;

    public static FooterPresenter Footer => CampCommonScene.Instance!.Footer;

    /// <summary>Ends the present step of the main tutorial, and leads to the next.</summary>
    public static IObservable<Unit> Advance() => Observable.Defer(static () => ApplicationContext.Current.Tutorial!.UpdateNextMainTutorial());

    /// <summary>The work of the present step of the main tutorial is done, though it has something left to say.</summary>
    public static IObservable<Unit> Done() => Do(static () => ApplicationContext.Current.Tutorial!.EndMainTutorialStep());

    /// <summary>Something to do between two steps.</summary>
    public static IObservable<Unit> Do(Action action) => Observable.ReturnUnit().Do(_ => action());

    public static IObservable<Unit> Until(Func<bool> isDone) => Observable.EveryUpdate().Where(_ => isDone()).Take(1).ToUnit();

    /// <summary>The last step of a screen. The navigation outlives the lesson.</summary>
    public static IObservable<Unit> GoTo(Func<SceneArgsBase> next, SceneStackOperation operation = SceneStackOperation.Push) => Do(() => OpenAsync(next, operation).Subscribe());

    /// <summary>A screen that can't be opened is tried again once the player has read why, for nothing else would bring the lesson back.</summary>
    public static IObservable<Unit> OpenAsync(Func<SceneArgsBase> next, SceneStackOperation operation = SceneStackOperation.Push) => NavigationService.Current
        .NavigateAsync(next(), operation)
        .IsEmpty()
        .SelectMany(isRefused => isRefused ? SolvaneNavigationService.Current!.Messages.WhenRead().SelectMany(_ => OpenAsync(next, operation)) : Observable.ReturnUnit());

    /// <summary>Runs steps once the screen has settled, for as long as it exists.</summary>
    public void Begin(params IObservable<Unit>[] steps)
    {
        SolvaneSceneBase.DisableUserInput();
        Run([Observable.NextFrame(), .. steps]).Subscribe().AddTo(scene);
    }

    /// <summary>Lets the player skip the present step of the main tutorial.</summary>
    public ScreenLesson Skippable()
    {
        Navigator.SetSkipSettings(new(() => Run(Navigator.HideStepAsync(), Advance()), HorizontalAlignment.Right));
        return this;
    }

    /// <summary>The end of a lesson: its summary, then the way to the next.</summary>
    public IObservable<Unit> LeadOn(TutorialSummaryPopupType summary, Func<Component> button, TutorialMessageBoxSceneArgs words) =>
        Observable.Concat(SumUp(summary), AskFor(button, words), Advance());

    /// <summary>Waits for a tap on a tile that tells taps from long presses. Neither does anything meanwhile.</summary>
    public IObservable<Unit> AskForTile(Func<Component> find, TutorialMessageBoxSceneArgs? words = null) => Observable.Defer(() =>
    {
        var tile = find();
        var presses = tile.GetComponentsInChildren<ObservableLongPointerDownTrigger>().Where(static press => press.enabled).ToList();
        var buttons = presses.Where(static press => press.GetComponent<Button>() is null).Select(static press => press.SceneObject.AddComponent<Button>()).ToList();
        presses.ForEach(static press => press.enabled = false);
        return AskFor(() => tile, words).Do(_ =>
        {
            SolvaneAudioPlayer.SE.Play("SE_0000");
            buttons.ForEach(EngineObject.DestroyImmediate);
            presses.ForEach(static press => press.enabled = true);
        });
    });

    /// <summary>Lets the player use some elements until an action is done. The marker points at the first.</summary>
    /// <param name="elements">What the player may use.</param>
    /// <param name="action">Ends the step.</param>
    /// <param name="words">What the step says.</param>
    /// <param name="destination">Where the first element shall be carried, if anywhere. The marker shows the way.</param>
    public IObservable<Unit> LetUse(Func<Component[]> elements, IObservable<Unit> action, TutorialMessageBoxSceneArgs? words = null, Func<Component>? destination = null) =>
        Observable.Defer(() =>
        {
            Navigator.Steps[ActionStep].GetMarkerTarget()!.Destination = destination?.Invoke().GetComponent<UIElement>();
            return Lift(ActionStep, elements, action, words);
        });

    /// <summary>Shows something, without a marker of the lesson's own.</summary>
    public IObservable<Unit> Watch(Func<Component[]> elements, IObservable<Unit> action, TutorialMessageBoxSceneArgs? words = null) => Lift(ShowStep, elements, action, words);

    private IObservable<Unit> Lift(int step, Func<Component[]> elements, IObservable<Unit> action, TutorialMessageBoxSceneArgs? words) =>
        Observable.Defer(() => Navigator.StepWithActionAsync(Lift(step, elements()), () => action, words));
}
