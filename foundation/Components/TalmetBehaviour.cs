namespace Talmet.Quorin.Components;

/// <summary>
/// The base of most components: one initialisation before the first frame, an activation each time it starts to run,
/// and bags for what must end with the component or with its running time.
/// </summary>
public abstract class TalmetBehaviour : ScriptComponent, IDisposable
{
    private bool isInitialized;
    private CompositeDisposable? lifetimeDisposables;
    private CompositeDisposable? activeTimeDisposables;

    public bool IsDestoyed { get; private set; }

    public bool IsDisposed { get; private set; }

    /// <summary>The own flag of the component's object, whatever its parents are.</summary>
    public bool IsActive
    {
        get => SceneObject.ActiveSelf;
        set => SceneObject.SetActive(value);
    }

    /// <summary>Disposed with the component.</summary>
    protected internal CompositeDisposable LifetimeDisposables => lifetimeDisposables ??= [];

    /// <summary>Emptied whenever the component stops running.</summary>
    protected CompositeDisposable ActiveTimeDisposables => activeTimeDisposables ??= [];

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected sealed override void OnStart()
    {
        if (IsDisposed)
        {
            return;
        }

        OnInitialize();
        isInitialized = true;
        OnActivate();
    }

    protected sealed override void OnEnabled()
    {
        if (!IsDisposed && isInitialized)
        {
            OnActivate();
        }
    }

    protected sealed override void OnDisabled()
    {
        if (!IsDisposed)
        {
            OnDeactivate();
            activeTimeDisposables?.Clear();
        }
    }

    protected sealed override void OnDestroyed()
    {
        IsDestoyed = true;
        Dispose();
    }

    /// <summary>Once, before the first activation.</summary>
    protected virtual void OnInitialize()
    {
    }

    /// <summary>Each time the component starts to run.</summary>
    protected virtual void OnActivate()
    {
    }

    /// <summary>Each time the component stops running, even before its first activation.</summary>
    protected virtual void OnDeactivate()
    {
    }

    protected virtual void Dispose(bool disposing)
    {
        if (IsDisposed)
        {
            return;
        }

        if (disposing)
        {
            activeTimeDisposables?.Dispose();
            activeTimeDisposables = null;
            lifetimeDisposables?.Dispose();
            lifetimeDisposables = null;
        }

        IsDisposed = true;
    }
}
