using Talmet.Quorin.Triggers;

namespace Talmet.Quorin.Scene;

/// <summary>
/// The component that makes a loaded scene a screen. Everything the scene shows lies below its object.
/// The first one that wakes starts the application.
/// </summary>
public abstract partial class TalmetSceneBase : SimplePresenterBase<Unit>
{
    private TriggerBroker? broker;
    private bool isPrepared;
    private CompositeDisposable? lifetimeDisposables;

    /// <summary>The name by which the scene is navigated to.</summary>
    public string SceneName { get; set; } = "";

    /// <summary>What the last navigation to the scene brought along.</summary>
    public virtual object? RawArg { get; set; }

    /// <summary>Whether the navigation knows the scene.</summary>
    public bool NavigationManaged { get; internal set; }

    /// <summary>Whether the scene shows what it was last opened for, so that it can be shown as it is.</summary>
    protected internal virtual bool IsComplete => isPrepared;

    /// <summary>The own flag of the scene's object; false when that is gone.</summary>
    public bool IsActive
    {
        get => IsAlive && SceneObject is { IsAlive: true, ActiveSelf: true };
        set
        {
            if (IsAlive)
            {
                SceneObject.Alive()?.SetActive(value);
            }
        }
    }

    /// <summary>Scenes that are shown together with this one.</summary>
    public virtual IEnumerable<SceneArgsBase> RequiredScenes => [];

    /// <summary>Tells the scene's animations and presenters of its moments.</summary>
    public virtual TriggerBroker TriggerBroker => broker ??= new TriggerBroker().AddTo(LifetimeDisposables);

    /// <summary>Disposed with the component.</summary>
    protected internal CompositeDisposable LifetimeDisposables => lifetimeDisposables ??= [];

    /// <summary>The scene that a component belongs to.</summary>
    public static TalmetSceneBase? GetCurrent(Component component) => GetCurrent(component.SceneObject);

    /// <summary>The scene component above an object.</summary>
    public static TalmetSceneBase? GetCurrent(SceneObject sceneObject) => sceneObject.Parent?.GetComponentInParent<TalmetSceneBase>();

    protected override void OnAwake()
    {
        if (Interlocked.Increment(ref initialized) == 0)
        {
            StartApplication();
        }
    }

    protected override void OnDestroyed()
    {
        lifetimeDisposables?.Dispose();
        lifetimeDisposables = null;
    }
}
