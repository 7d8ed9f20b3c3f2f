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

    private bool holdsNotices;

    /// <summary>Whether the navigation found a cover of which its scene knows nothing.</summary>
    private bool hasForeignCover;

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
        HoldNotices();
        hasForeignCover = FindsForeignCover(state.Args, options);
        var display = ChooseLoadingDisplay(state.Args, options);
        if (currentLoadingDisplay is SceneChangeLoadingDisplay { HideNavigationLoadingTiming: not HideNavigationLoadingTiming.Manual } cover && display is not SceneChangeLoadingDisplay)
        {
            // The navigation that put it up may come to its end without it.
            cover.Hide().Subscribe();
        }
        else
        {
            currentLoadingDisplay?.Dispose();
        }

        currentLoadingDisplay = display;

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
            .SelectMany(_ => HideLoadingDisplay(HideNavigationLoadingTiming.BeforeTransition))
            .SelectMany(_ => base.OnBeforeTransition(afterScenes, addScenes, removeScenes, options));
    }

    protected override IObservable<Unit> OnAfterOperateStack(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options)
    {
        ProvideBackground(CurrentScene.Value);
        Messages.Forget(scene => CurrentScene.Value?.SceneName != scene && !SceneStack.Any(place => place.Args.SceneName == scene));
        Array.ForEach([.. addScenes.OfType<CampSceneBase>()], static scene => scene.PlayBgm());
        string[] unwanted = [.. removeScenes.OfType<SolvaneSceneBase>().Where(static scene => scene.AutoUnload).Select(static scene => scene.SceneName)];
        return Observable.WhenAll(TypesOf(afterScenes, addScenes, removeScenes).Select(entry => entry.Key.OnAfterOperateStack(entry.Value, options)))
            .SelectMany(_ => unwanted.Length > 0 ? UnloadAsync(unwanted) : Observable.ReturnUnit())
            .SelectMany(_ => IsImmediate(options) ? Observable.ReturnUnit() : Observable.TimerFrames(2))
            .SelectMany(_ => base.OnAfterOperateStack(afterScenes, addScenes, removeScenes, options))
            .Do(_ =>
            {
                HideLoadingDisplay(HideNavigationLoadingTiming.AfterOperate).Subscribe();
                RemoveForeignCover(options);
            });
    }

    protected override IObservable<Unit> OnAfterTransition(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options)
    {
        CommonCamera.Instance.MainUICamera.enabled = afterScenes.OfType<SolvaneSceneBase>().Any(static scene => scene.UseCommonCamera);
        var hidden = HideLoadingDisplay(HideNavigationLoadingTiming.AfterTransition);
        if (hasForeignCover && !IsOnPassage)
        {
            LoadingDisplay.GetSceneChange().Hide().Subscribe();
        }

        SolvaneSceneBase.HoldUserInput(false);
        return hidden
            .Do(_ =>
            {
                CancelReservations();
                HideUnwantedParts([.. afterScenes.Concat(CurrentScenes.Select(static entry => entry.Scene)).OfType<CampSceneBase>()]);
                ReleaseNotices();
            })
            .SelectMany(_ => base.OnAfterTransition(afterScenes, addScenes, removeScenes, options))
            .Do(static _ => TelemetryRecorder.Current.AddEvent(TelemetryEventType.NavigateComplete, null));
    }

    protected override IObservable<Unit> OnAfterNavigate(StackableSceneState state, NavigationOptions options) =>
        base.OnAfterNavigate(state, options).Do(static _ => Loop.TargetFrameRate = restingFrameRate);

    /// <summary>Nobody else would take its cover away.</summary>
    protected override void OnComeToNothing(StackableSceneState state)
    {
        if (state.Args is SolvaneSceneArgsBase { LoadingDisplay: SceneChangeLoadingDisplay cover } && (currentLoadingDisplay == cover || currentLoadingDisplay is not SceneChangeLoadingDisplay))
        {
            cover.Hide().Subscribe();
        }
    }

    private static void LayOut() => LayoutScheduler.Instance.Layout($"{nameof(SolvaneNavigationService)}.{nameof(OnBeforeTransition)}", true);

    /// <summary>From now on the parts that hub screens share can be hidden again.</summary>
    private static void CancelReservations() =>
        Array.ForEach<CommonPart>([Header.Instance, MiniHeader.Instance, Footer.Instance, Titlebar.Instance], static part => part.CancelReservation());

    /// <summary>A part that was reserved while its last screen left is still there.</summary>
    private static void HideUnwantedParts(CampSceneBase[] shown)
    {
        Hide(Footer.Instance, static scene => scene.ShowsFooter);
        Hide(Titlebar.Instance, static scene => scene.HasTitlebar);
        Hide(Header.Instance, static scene => scene.HasHeader);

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

    private static OrderedDictionary<SolvaneSceneBase, SceneNavigationType> TypesOf(
        TalmetSceneBase[] shown, TalmetSceneBase[] added, TalmetSceneBase[] removed)
    {
        var types = new OrderedDictionary<SolvaneSceneBase, SceneNavigationType>();
        Mark(shown, SceneNavigationType.Visible);
        Mark(added, SceneNavigationType.Added);
        Mark(removed, SceneNavigationType.Removed);
        return types;

        void Mark(TalmetSceneBase[] scenes, SceneNavigationType type)
        {
            foreach (var scene in scenes.OfType<SolvaneSceneBase>().Where(static scene => scene.IsAlive))
            {
                types[scene] = types.GetValueOrDefault(scene) | type;
            }
        }
    }

    /// <summary>No notices appear at the foot of the screen while it changes.</summary>
    private void HoldNotices()
    {
        if (!holdsNotices)
        {
            holdsNotices = true;
            CampNotificationManager.Current.AcquirePendingRequest();
        }
    }

    private void ReleaseNotices()
    {
        if (holdsNotices)
        {
            holdsNotices = false;
            CampNotificationManager.Current.ReleasePendingRequest();
        }
    }

    private LoadingDisplay ChooseLoadingDisplay(SceneArgsBase args, NavigationOptions options)
    {
        var isReturning = options.HasFlag(NavigationOptions.NavigateBack);
        return args switch
        {
            SolvaneSceneArgsBase { LoadingDisplay: { } wanted } when !isReturning || !IsForWayInOnly(wanted) => wanted,
            PopupSceneArgsBase { LoadingDisplay: null } => LoadingDisplay.GetEmpty(),
            _ => LoadingDisplay.GetDefault(immediately: false),
        };
    }

    /// <summary>Whoever shows a cover and then goes back takes it away too, but not so whoever is still on their way behind one.</summary>
    private bool FindsForeignCover(SceneArgsBase args, NavigationOptions options) => SceneChangeLoadingDisplay.IsVisible
        && args.Arg is not SolvaneSceneArgsBase { LoadingDisplay: not null }
        && !options.HasFlag(NavigationOptions.KeepCurrent)
        && (!options.HasFlag(NavigationOptions.NavigateBack) || currentLoadingDisplay is SceneChangeLoadingDisplay { IsInCharge: true });

    /// <summary>Closing a popup changes no scene, and a scene that hides its display itself does so once.</summary>
    private bool IsForWayInOnly(LoadingDisplay display) =>
        CurrentScene.Value is SolvanePopupSceneBase || display.HideNavigationLoadingTiming == HideNavigationLoadingTiming.Manual;

    /// <summary>
    /// Takes away a cover that another scene has put up: after a forced navigation that scene can't do it any more, and below it
    /// nobody would see a popup. On the way through an empty scene it stays.
    /// </summary>
    private void RemoveForeignCover(NavigationOptions options)
    {
        if (currentLoadingDisplay is not SceneChangeLoadingDisplay && !IsOnPassage && (options.HasFlag(NavigationOptions.Force) || CurrentScene.Value is IPopup))
        {
            LoadingDisplay.GetSceneChange().Hide().Subscribe();
        }
    }

    /// <summary>Hides the display, if there is one and its time has come.</summary>
    private IObservable<Unit> HideLoadingDisplay(HideNavigationLoadingTiming? timing = null)
    {
        if (currentLoadingDisplay is not { } display || (timing is not null && display.HideNavigationLoadingTiming != timing))
        {
            return Observable.ReturnUnit();
        }

        currentLoadingDisplay = null;
        return display.Hide();
    }
}
