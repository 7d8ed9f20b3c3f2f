using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Core.Scene;

/// <summary>
/// The game's way from scene to scene: with a loading display, shut input gates and an answer to every failure.
/// A failed navigation ends without a value, and the player is told.
/// </summary>
public partial class SolvaneNavigationService : NavigationService
{
    private static readonly Logger Logger = new(nameof(SolvaneNavigationService));

    private readonly ReactiveProperty<bool> isNavigating = new(false);

    public SolvaneNavigationService() => Messages = new(() => ForceNavigateAsync(new RebootSceneArgs()).Subscribe());

    public static new SolvaneNavigationService? Current => NavigationService.Current as SolvaneNavigationService;

    /// <summary>Messages and questions have a road of their own.</summary>
    public MessageLayer Messages { get; }

    /// <summary>Whether a navigation is under way or a popup or message waits for its answer.</summary>
    public bool IsNavigating => isNavigating.Value;

    private bool IsOnPassage => CurrentScene.Value is EmptyScene;

    /// <summary>Gives a value as soon as no navigation is under way.</summary>
    public IObservable<Unit> WaitCurrentNavigationEnd() => isNavigating.Where(static value => !value).Take(1).ToUnit();

    /// <summary>A scene that owes somebody an answer may lead on, and gives it when the player has returned. If they don't, none comes.</summary>
    public override IObservable<Unit> NavigateAsync(
        SceneArgsBase scene, SceneStackOperation stackOperation = SceneStackOperation.Push, bool keepCurrentScene = false, bool behaveAsBack = false) =>
        scene is OkCancelPopUpSceneArgs
            ? NavigateWithWaitResultAsync<bool>(scene, keepCurrentScene).ToUnit()
            : Guard(() => IfLeaving(keepCurrentScene, Unit.Default, () => LeadAwayAsync(scene, stackOperation, keepCurrentScene, behaveAsBack)));

    public override IObservable<Unit> ForceNavigateAsync(SceneArgsBase scene)
    {
        // Whoever was in a hurry has been cut short, and may never hear of it.
        restingFrameRate = CalmFrameRate;
        return Guard(() => base.ForceNavigateAsync(scene));
    }

    /// <summary>When two popups close at once, one may get the other's answer, which counts as none.</summary>
    public override IObservable<TResult> NavigateWithWaitResultAsync<TResult>(SceneArgsBase scene, bool keepCurrentScene) =>
        Guard(() => (scene is OkCancelPopUpSceneArgs message
            ? TellAsync(message).Select(static answer => (object?)answer)
            : AfterPassage(() => base.NavigateWithWaitResultAsync<object?>(scene, keepCurrentScene))).Select(static result => result is TResult answer ? answer : default!));

    public override IObservable<bool> NavigateBackAsync(object? result, NavigateBackOptions options) =>
        Guard(() => IfLeaving(false, false, () => base.NavigateBackAsync(result, options)));

    protected override void ManageScene(TalmetSceneBase scene, SceneArgsBase args)
    {
        if (Scenes.ContainsKey(args.SceneName))
        {
            Logger.Error($"シーンは登録済みです: SceneName={args.SceneName}");
        }

        base.ManageScene(scene, args);
    }

    protected override void OnCaptureUniqueComponent(Type type, Behaviour component)
    {
        base.OnCaptureUniqueComponent(type, component);
        if (component is EventSystem events)
        {
            events.PixelDragThreshold = 15;
        }
    }

    /// <summary>
    /// Who has something to read isn't on their way behind a cover that nobody might take away. When they have read what was done,
    /// the scene shows it. What they agree to is done at once.
    /// </summary>
    private IObservable<bool> TellAsync(OkCancelPopUpSceneArgs message)
    {
        if (!IsAnyUnderWay && !IsOnPassage)
        {
            LoadingDisplay.GetSceneChange().Hide().Subscribe();
        }

        var place = CurrentScene.Value;
        return Messages.ShowAsync(message, IsOnPassage ? null : place?.SceneName)
            .SelectMany(answer => ShowWhatWasDoneAsync(place, isAgreed: answer && message.IsQuestion).Select(_ => answer));
    }

    /// <summary>The player is still where the message came, and nothing else begins with their answer.</summary>
    private IObservable<Unit> ShowWhatWasDoneAsync(TalmetSceneBase? place, bool isAgreed)
    {
        if (isAgreed || place is null || place != CurrentScene.Value || IsAnyUnderWay)
        {
            return Observable.ReturnUnit();
        }

        return place.OnPopupClosedAsync();
    }

    /// <summary>
    /// A popup on an empty scene would hold up the screen that it leads to, or vanish with it. A battle doesn't wait long for its
    /// players. What the coming screen itself asks is asked at once.
    /// </summary>
    private IObservable<T> AfterPassage<T>(Func<IObservable<T>> next) => CurrentScene.Value is EmptyScene { IsLeadingOn: false } passage
        ? When(() => CurrentScene.Value != passage || passage.HasLedOn).SelectMany(_ => next())
        : next();

    /// <summary>Goes only if the present scene lets the player leave.</summary>
    private IObservable<T> IfLeaving<T>(bool keepCurrentScene, T refusal, Func<IObservable<T>> navigate) =>
        CurrentScenes.Find(entry => entry.Scene == CurrentScene.Value)?.Scene is SolvaneSceneBase scene
            ? scene.Leaving(keepCurrentScene).SelectMany(mayLeave => mayLeave ? navigate() : Observable.Return(refusal))
            : navigate();

    /// <summary>Runs a navigation at once and keeps its failure from the caller.</summary>
    private AsyncSubject<T> Guard<T>(Func<IObservable<T>> navigate)
    {
        isNavigating.Value = true;
        var outcome = new AsyncSubject<T>();
        Observable.Defer(navigate)
            .Catch((Exception error) =>
            {
                Explain(error);
                return Observable.Empty<T>();
            })
            .Do(static _ => { }, () => isNavigating.Value = false)
            .Subscribe(outcome);
        return outcome;
    }

    /// <summary>
    /// Whoever refused a scene has said why. Hub screens and popups then go on as if nothing had happened; others have played their
    /// part, so that the game starts over.
    /// </summary>
    private void Explain(Exception error)
    {
        if (error is not SceneUnavailableException)
        {
            Logger.Exception(error);
            this.ShowCriticalErrorAsync(UnknownErrorCode.NavigationService).Subscribe();
            return;
        }

        Logger.Log(error.Message);
        if (CurrentScene.Value is not (CampSceneBase or IPopup))
        {
            Messages.WhenRead().SelectMany(_ => ForceNavigateAsync(new RebootSceneArgs())).Subscribe();
        }
    }
}
