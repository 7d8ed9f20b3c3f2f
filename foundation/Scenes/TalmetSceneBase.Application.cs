namespace Talmet.Quorin.Scene;

public abstract partial class TalmetSceneBase
{
    private static readonly Logger Logger = new(nameof(TalmetSceneBase));
    private static int initialized = -1;

    /// <summary>Disposed when the program ends.</summary>
    public static CompositeDisposable ApplicationDisposables { get; private set; } = [];

    /// <summary>Told why the application can't start or go on, when no scene could say so.</summary>
    public static Action<Exception>? ApplicationFailed { get; set; }

    /// <summary>The argument of this scene when the program starts with it.</summary>
    protected virtual object? DefaultArg => Unit.Default;

    /// <summary>Lets the next scene that wakes start the application, though one did before.</summary>
    internal static void ExpectApplicationStart() => initialized = -1;

    /// <summary>Ends what belongs to the application, as the end of the program does.</summary>
    internal static void EndApplication()
    {
        ApplicationDisposables.Clear();
        ExpectApplicationStart();
    }

    /// <summary>Lets scenes wake without starting the application, for tools that only look at them.</summary>
    internal static void SkipApplicationStart()
    {
        initialized = 0;
        NavigationService.Current = new NavigationService();
        PopupService.Current = new PopupService();
    }

    /// <summary>What has to be done before the first scene is shown.</summary>
    protected abstract IObservable<Unit> OnApplicationStart();

    protected virtual INavigationService CreateNavigationService() => new NavigationService();

    protected virtual IPopupService CreatePopupService() => new PopupService();

    /// <summary>The program has started with this scene and shows it.</summary>
    protected virtual IObservable<Unit> OnRegisteredAsInitialScene() => Observable.ReturnUnit();

    private void StartApplication()
    {
        ApplicationDisposables = [];
        Observable.ApplicationQuit().Subscribe(static _ => EndApplication()).AddTo(ApplicationDisposables);
        NavigationService.Current = CreateNavigationService();
        PopupService.Current = CreatePopupService();

        IsActive = false;
        OnApplicationStart()
            .Do(static _ => { }, static error => ApplicationFailed?.Invoke(error))
            .SelectMany(_ => OnCompletedLoadLevel())
            .Do(_ => IsActive = true)
            .SelectMany(_ => NavigationService.Current.RegisterLoadedSceneAsync(new InitialSceneArgs(SceneObject.Scene!.Name, DefaultArg)))
            .SelectMany(_ => OnRegisteredAsInitialScene())
            .Subscribe(static _ => { }, static error => Logger.Exception(error))
            .AddTo(ApplicationDisposables);
    }
}
