using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Core.Scene;

public partial class SolvaneNavigationService
{
    public const int CalmFrameRate = 30;
    public const int SmoothFrameRate = 60;

    private static int restingFrameRate = CalmFrameRate;

    private LoadingDisplay? currentLoadingDisplay;

    /// <summary>Where the navigation with the display leads.</summary>
    private StackableSceneState? coming;

    private bool holdsNotices;

    /// <summary>
    /// Keeps the smooth frame rate between navigations too, until the result is disposed. Whoever takes many steps, each of which
    /// waits for a frame, is done in half the time.
    /// </summary>
    public static IDisposable StaySmooth()
    {
        Loop.TargetFrameRate = restingFrameRate = SmoothFrameRate;
        return Disposable.Create(static () => Loop.TargetFrameRate = restingFrameRate = CalmFrameRate);
    }

    protected override IObservable<Unit> OnBeforeNavigate(StackableSceneState state, NavigationOptions options)
    {
        Loop.TargetFrameRate = SmoothFrameRate;
        SolvaneSceneBase.HoldUserInput(true);
        HoldNotices(true);
        var former = currentLoadingDisplay;
        (coming, currentLoadingDisplay) = (state, ChooseLoadingDisplay(state.Args, options));
        former?.Dispose();

        // A popup that comes meanwhile takes the display away, but doesn't end the navigation.
        return currentLoadingDisplay.Show().DefaultIfEmpty().SelectMany(_ => base.OnBeforeNavigate(state, options));
    }

    /// <summary>The new scenes wake up, are filled and laid out before they are seen.</summary>
    protected override IObservable<Unit> OnBeforeTransition(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options)
    {
        Array.ForEach([.. afterScenes.OfType<CampSceneBase>()], scene => scene.Reserve(options, isComing: addScenes.Contains(scene)));
        return Observable.WhenAll(addScenes.Cast<SolvaneSceneBase>().Select(static scene => scene.ActivateNextFrameAsync()))
            .SelectMany(_ => addScenes.Cast<SolvaneSceneBase>().Select(static scene => scene.InitializeAsync()).Append(Observable.InTurn(LayOut)).Concat().LastAsync())
            .SelectMany(_ => BackgroundSetter.WaitAsync(afterScenes))
            .SelectMany(_ => HideLoadingDisplay(HideNavigationLoadingTiming.BeforeTransition, afterScenes))
            .SelectMany(_ => base.OnBeforeTransition(afterScenes, addScenes, removeScenes, options));
    }

    protected override IObservable<Unit> OnAfterOperateStack(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options)
    {
        ProvideBackground(CurrentScene.Value);
        Messages.Forget(scene => CurrentScene.Value?.SceneName != scene && !SceneStack.Any(place => place.Args.SceneName == scene));
        Array.ForEach([.. addScenes.OfType<CampSceneBase>()], static scene => scene.PlayBgm());
        string[] unwanted = [.. removeScenes.OfType<SolvaneSceneBase>().Where(static scene => scene.AutoUnload).Select(static scene => scene.SceneName)];

        // The former screen has gone and the new one isn't there yet. Below a popup nothing goes, and a loading display moves.
        var isBetweenScreens = !LoadingDisplay.IsAnySeen && Array.Exists(addScenes, static scene => scene is not IPopup);
        return Observable.Using(() => isBetweenScreens ? Rendering.KeepPicture() : Disposable.Empty, _ => Observable
            .WhenAll(afterScenes.Concat(removeScenes).OfType<SolvaneSceneBase>().Where(static scene => scene.IsAlive).Select(scene => scene.OnAfterOperateStack(TypeOf(scene), options)))
            .SelectMany(_ => unwanted.Length > 0 ? UnloadAsync(unwanted) : Observable.ReturnUnit())
            .SelectMany(_ => IsImmediate(options) ? Observable.ReturnUnit() : Observable.TimerFrames(2))
            .SelectMany(_ => base.OnAfterOperateStack(afterScenes, addScenes, removeScenes, options))
            .Do(_ => HideLoadingDisplay(HideNavigationLoadingTiming.AfterOperate, afterScenes).Subscribe()));

        SceneNavigationType TypeOf(SolvaneSceneBase scene) =>
            removeScenes.Contains(scene) ? SceneNavigationType.Removed
            : addScenes.Contains(scene) ? SceneNavigationType.Visible | SceneNavigationType.Added
            : SceneNavigationType.Visible;
    }

    protected override IObservable<Unit> OnAfterTransition(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options)
    {
        CommonCamera.Instance.MainUICamera.enabled = afterScenes.OfType<SolvaneSceneBase>().Any(static scene => scene.UseCommonCamera);
        var hidden = HideLoadingDisplay(HideNavigationLoadingTiming.AfterTransition, afterScenes);
        SolvaneSceneBase.HoldUserInput(false);
        return hidden
            .Do(_ =>
            {
                CancelReservations();
                HideUnwantedParts([.. afterScenes.Concat(CurrentScenes.Select(static entry => entry.Scene)).OfType<CampSceneBase>()]);
                HoldNotices(false);
            })
            .SelectMany(_ => base.OnAfterTransition(afterScenes, addScenes, removeScenes, options))
            .Do(static _ => TelemetryRecorder.Current.AddEvent(TelemetryEventType.NavigateComplete, null));
    }

    protected override IObservable<Unit> OnAfterNavigate(StackableSceneState state, NavigationOptions options) =>
        base.OnAfterNavigate(state, options).Do(static _ => Loop.TargetFrameRate = restingFrameRate);

    /// <summary>Unless others are under way, nobody else gives the screen back to the player.</summary>
    protected override void OnComeToNothing()
    {
        if (!IsAnyUnderWay)
        {
            HideLoadingDisplay(HideNavigationLoadingTiming.AfterTransition, CurrentScenes.Select(static entry => entry.Scene)).Subscribe();
            SolvaneSceneBase.HoldUserInput(false);
            SolvaneSceneBase.OnNavigation.Value = false;
            CancelReservations();
            HoldNotices(false);
            Loop.TargetFrameRate = restingFrameRate;
        }
    }

    private static void LayOut() => LayoutScheduler.Instance.Layout($"{nameof(SolvaneNavigationService)}.{nameof(OnBeforeTransition)}", true);

    /// <summary>From now on the parts that hub screens share can be hidden again.</summary>
    private static void CancelReservations() =>
        Array.ForEach<CommonPart>([Header.Instance, MiniHeader.Instance, Footer.Instance, Titlebar.Instance], static part => part.CancelReservation());

    /// <summary>A part that was reserved while its last screen left is still there.</summary>
    private static void HideUnwantedParts(CampSceneBase[] shown)
    {
        Hide(Footer.Instance, static scene => scene.HasFooter);
        Hide(Titlebar.Instance, static scene => scene.HasTitlebar);
        Hide(Header.Instance, static scene => scene is { HasHeader: true, IsMiniHeader: false });
        Hide(MiniHeader.Instance, static scene => scene is { HasHeader: true, IsMiniHeader: true });

        void Hide(CommonPart part, Predicate<CampSceneBase> isWanted)
        {
            if (part.IsActive.Value && !Array.Exists(shown, isWanted))
            {
                part.Hide(NavigationOptions.LeaveImmediate).Subscribe();
            }
        }
    }

    /// <summary>A screen that names no background gets the standard one. Popups leave that of the screen below.</summary>
    private static void ProvideBackground(TalmetSceneBase? scene)
    {
        if (scene.Alive() is { } present and not IPopup && present.GetComponentInChildren<BackgroundSetter>(true) is null)
        {
            present.SceneObject.AddComponent<BackgroundSetter>().Mode = BackgroundManager.Mode.Application;
        }
    }

    private static bool IsImmediate(NavigationOptions options) =>
        options.HasFlag(NavigationOptions.KeepCurrent) || options.HasFlag(NavigationOptions.EnterImmediate | NavigationOptions.LeaveImmediate);

    /// <summary>No notices appear at the foot of the screen while it changes.</summary>
    private void HoldNotices(bool areHeld)
    {
        if (areHeld && !holdsNotices)
        {
            CampNotificationManager.Current.AcquirePendingRequest();
        }
        else if (!areHeld && holdsNotices)
        {
            CampNotificationManager.Current.ReleasePendingRequest();
        }

        holdsNotices = areHeld;
    }

    /// <summary>
    /// Whoever goes on behind a cover takes it along, or it would lie over the next screen for ever. A display that a scene hides
    /// itself is for the way in only, and so is every one when a popup closes.
    /// </summary>
    private LoadingDisplay ChooseLoadingDisplay(SceneArgsBase args, NavigationOptions options)
    {
        var isReturning = options.HasFlag(NavigationOptions.NavigateBack);
        var wanted = (args as SolvaneSceneArgsBase)?.LoadingDisplay;
        if (isReturning && (CurrentScene.Value is SolvanePopupSceneBase || wanted?.HideNavigationLoadingTiming == HideNavigationLoadingTiming.Manual))
        {
            wanted = null;
        }

        // Who puts one up and then goes back takes it away too.
        var isCovered = SceneChangeLoadingDisplay.Present is { } cover && (!isReturning || cover == currentLoadingDisplay);
        return wanted is SceneChangeLoadingDisplay ? wanted
            : isCovered ? new SceneChangeLoadingDisplay { HideNavigationLoadingTiming = HideNavigationLoadingTiming.AfterTransition }
            : wanted ?? (args is PopupSceneArgsBase ? LoadingDisplay.GetEmpty() : LoadingDisplay.GetDefault(immediately: false));
    }

    /// <summary>
    /// Hides the display if its time has come, and in the end also if the player isn't where it leads. A navigation that ends late
    /// leaves that of a newer one.
    /// </summary>
    private IObservable<Unit> HideLoadingDisplay(HideNavigationLoadingTiming timing, IEnumerable<TalmetSceneBase> shown)
    {
        var isInVain = timing == HideNavigationLoadingTiming.AfterTransition && !IsAnyUnderWay && !IsAt(coming);
        var isDue = currentLoadingDisplay?.HideNavigationLoadingTiming == timing && shown.Any(scene => scene.SceneName == coming?.Args.SceneName);
        if (currentLoadingDisplay is not { } display || (!isDue && !isInVain))
        {
            return Observable.ReturnUnit();
        }

        currentLoadingDisplay = null;
        return display.Hide();
    }
}
