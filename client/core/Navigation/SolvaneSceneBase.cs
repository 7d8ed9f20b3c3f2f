using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Triggers;

namespace Solvane.Quorin.Core.Scene;

/// <summary>The component of every scene of the game.</summary>
public abstract partial class SolvaneSceneBase : TalmetSceneBase
{
    [Trigger]
    public const string PopupShow = nameof(PopupShow);

    [Trigger]
    public const string PopupHide = nameof(PopupHide);

    [Trigger]
    public const string GlobalBackInvoked = nameof(GlobalBackInvoked);

    private static readonly Logger Logger = new(nameof(SolvaneSceneBase));

    private CompositeDisposable? activeTimeDisposables;
    private bool initialized;

    protected SolvaneSceneBase()
    {
        CanUserInput = HasOwnInput ? new ReactiveProperty<bool>(true) : new InheritableCanUserInputValue(GlobalInput, true);
        SceneShared = new(CanUserInput, TriggerBroker);
    }

    /// <summary>True while a scene is on its way in.</summary>
    public static ReactiveProperty<bool> OnNavigation { get; } = new(false);

    /// <summary>The roots of the scene's layout.</summary>
    public virtual UISystem[] UISystems { get; private set; } = [];

    public virtual Canvas[] Canvases { get; private set; } = [];

    /// <summary>Whether the common cameras draw the scene.</summary>
    public virtual bool UseCommonCamera => true;

    /// <summary>Whether the scene is unloaded when it is no longer shown.</summary>
    public virtual bool AutoUnload => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new BackgroundSceneArgs());

    /// <summary>Handed to every presenter of the scene.</summary>
    protected SceneSharedParameters SceneShared { get; }

    /// <summary>Emptied whenever the scene is hidden.</summary>
    protected CompositeDisposable ActiveTimeDisposables => activeTimeDisposables ??= [];

    /// <summary>Whether the game's data must be there before the program can start with this scene.</summary>
    protected virtual bool RequireFetch => true;

    /// <summary>All that is done once to build the scene. A scene with much to do names several steps, which may then take a frame each.</summary>
    protected virtual Action[] InitializeSteps => [InitializeCore];

    /// <summary>Builds the scene and fills it for the first time.</summary>
    public override void Initialize(Unit argument) => Array.ForEach(TakeInitializeSteps(), static step => step());

    /// <summary>As <see cref="Initialize"/>, in frames that have time for it.</summary>
    public IObservable<Unit> InitializeAsync() => Observable.Defer(() => Observable.InTurn(TakeInitializeSteps()));

    /// <summary>Finds the scene's canvases and gives them their cameras and their layout.</summary>
    public override IObservable<Unit> OnCompletedLoadLevel()
    {
        Canvases = GetComponentsInChildren<Canvas>(true);
        UISystems = [.. Canvases.Select(static canvas => canvas.GetComponent<UISystem>()).OfType<UISystem>()];
        if (UseCommonCamera)
        {
            CommonCamera.Instance.ApplyCameraToScene(this);
            OnCommonCameraApplied();
        }

        Array.ForEach(UISystems, LayoutScheduler.Instance.Register);
        return base.OnCompletedLoadLevel();
    }

    /// <summary>A screen that comes anew takes input, though it may still wait for an answer from where it led the player before.</summary>
    public sealed override IObservable<Unit> OnBeforeShow(NavigationOptions options)
    {
        OnNavigation.Value = true;
        if (!options.IsReturn)
        {
            CanUserInput.Value = true;
        }

        return base.OnBeforeShow(options);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        OnNavigation.Value = false;
    }

    /// <summary>After each navigation that touches the scene, when the scenes have taken their places.</summary>
    public virtual IObservable<Unit> OnAfterOperateStack(SceneNavigationType navigationType, NavigationOptions navigationOptions) => Observable.ReturnUnit();

    /// <summary>Gives back the avatars that the scene borrowed.</summary>
    public override IObservable<Unit> Leave(NavigationOptions options) => base.Leave(options).SelectMany(_ => AvatarFactory.Instance.CollectToPool(this));

    public virtual void OnCommonCameraApplied()
    {
    }

    /// <summary>Whether the player may leave. False keeps them here; the scene can ask them first.</summary>
    public virtual IObservable<bool> Leaving(bool keepCurrentScene) => Observable.Return(true);

    /// <summary>
    /// Lets everything in the scene wake up for one frame while its layout is still hidden, so that it is complete when it is seen.
    /// </summary>
    public virtual IObservable<Unit> ActivateNextFrameAsync()
    {
        var roots = Array.ConvertAll(UISystems, static system => system.RootElement?.SceneObject
            ?? throw new InvalidOperationException($"There is no element in '{system.SceneObject.Path}'."));

        // The scenery and the stage are still the present screen's.
        Behaviour[] claims = [.. GetComponentsInChildren<BackgroundSetter>(true), .. GetComponentsInChildren<SpectacleScreen>(true)];
        claims = Array.FindAll(claims, static claim => claim.enabled);
        Array.ForEach(claims, static claim => claim.enabled = false);

        // What the scene's own cameras draw has its pictures ready then, but the screen that is still there paints over it.
        var cameras = Array.ConvertAll(GetComponentsInChildren<Camera>(true), static camera => (Camera: camera, camera.Depth));
        Array.ForEach(cameras, static entry => entry.Camera.Depth = float.MinValue);
        Show();
        Array.ForEach(roots, static root => root.SetActive(false));
        return Observable.NextFrame().Do(_ =>
        {
            Hide();
            Array.ForEach(roots, static root => root.Alive()?.SetActive(true));
            Array.ForEach(claims, static claim => claim.Alive()?.enabled = true);
            Array.ForEach(cameras, static entry => entry.Camera.Depth = entry.Depth);
        });
    }

    /// <summary>
    /// Has the server keep something before the player leaves. If that fails, they may leave all the same. A game that starts over may
    /// have lost its server, and doesn't wait for it.
    /// </summary>
    protected static IObservable<Unit> StoreOnLeaving(NavigationOptions options, Func<IObservable<Unit>> store) =>
        options.HasFlag(NavigationOptions.Force) ? Observable.ReturnUnit() : store().OrNothing().DefaultIfEmpty();

    /// <summary>The same for players who close the window while they are here.</summary>
    protected void StoreOnQuitting(Func<IObservable<Unit>> store)
    {
        if (IsActive && CanUserInput.Value)
        {
            store().Subscribe(static _ => { }, static error => Logger.Exception(error));
        }
    }

    /// <summary>
    /// Waits for something before the entry's animation begins. Meanwhile nobody sees the scene, which would stand there, vanish and then
    /// come in.
    /// </summary>
    protected IObservable<Unit> OutOfSight(IObservable<Unit> wait)
    {
        var canvases = Array.FindAll(Canvases, static canvas => canvas.enabled);
        Array.ForEach(canvases, static canvas => canvas.enabled = false);
        return wait.Ensure(() => Array.ForEach(canvases, static canvas => canvas.Alive()?.enabled = true));
    }

    /// <summary>Builds and binds, once: buttons, lists, subscriptions.</summary>
    protected abstract void InitializeCore();

    protected override IObservable<Unit> OnRegisteredAsInitialScene()
    {
        if (!CommonObject.IsExist)
        {
            CommonObject.CreateInstance().Initialize();
        }

        CommonCamera.Instance.ApplyCameraToScene(this);
        OnCommonCameraApplied();
        return base.OnRegisteredAsInitialScene();
    }

    /// <summary>Sets up the game, and fetches its data if the program starts with a scene that needs them.</summary>
    protected override IObservable<Unit> OnApplicationStart() => ApplicationEntryPoint.MainAsync().SelectMany(_ =>
    {
        if (!RequireFetch || InitialDataLoader.Current.IsFetched)
        {
            Logger.Log("No Initial Fetch");
            return Observable.ReturnUnit();
        }

        Logger.Log("Initial Fetch");
        return ServerAddresses.PrepareAsync().SelectMany(static _ => InitialDataLoader.Current.FetchAsync());
    });

    protected override INavigationService CreateNavigationService() => new SolvaneNavigationService();

    protected override IPopupService CreatePopupService() => new SolvanePopupService();

    protected sealed override void OnEnabled() => OnComponentEnabled();

    protected sealed override void OnDisabled() => OnComponentDisabled();

    protected virtual void OnComponentEnabled()
    {
    }

    protected virtual void OnComponentDisabled() => activeTimeDisposables?.Clear();

    private Action[] TakeInitializeSteps() => Interlocked.Exchange(ref initialized, true) ? [] : [.. InitializeSteps.Select(Building), () => FillFor(Arrival.Anew)];
}
