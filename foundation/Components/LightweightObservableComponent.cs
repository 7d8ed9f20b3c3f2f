namespace Talmet.Quorin.Components;

/// <summary>A component that tells its start, its running times and its end as streams.</summary>
public class LightweightObservableComponent : ScriptComponent
{
    private bool isDestroyed;
    private bool isStarted;
    private Subject<Unit>? destroyed;
    private Subject<Unit>? disabled;
    private Subject<Unit>? enabling;
    private Subject<Unit>? started;

    /// <summary>One value at the end of the component, at once if it is gone.</summary>
    public IObservable<Unit> OnDestroyAsObservable() => isDestroyed ? Observable.ReturnUnit() : destroyed ??= new();

    public IObservable<Unit> OnDisableAsObservable() => disabled ??= new();

    public IObservable<Unit> OnEnableAsObservable() => enabling ??= new();

    /// <summary>One value at the start of the component, at once if it has started.</summary>
    public IObservable<Unit> StartAsObservable() => isStarted ? Observable.ReturnUnit() : started ??= new();

    protected sealed override void OnDestroyed() => OnComponentDestroyed();

    protected sealed override void OnDisabled() => OnComponentDisabled();

    protected sealed override void OnEnabled() => OnComponentEnabled();

    protected sealed override void OnStart() => OnComponentStarted();

    protected virtual void OnComponentDestroyed()
    {
        isDestroyed = true;
        destroyed?.OnNext(Unit.Default);
        destroyed?.OnCompleted();
    }

    protected virtual void OnComponentDisabled() => disabled?.OnNext(Unit.Default);

    protected virtual void OnComponentEnabled() => enabling?.OnNext(Unit.Default);

    protected virtual void OnComponentStarted()
    {
        isStarted = true;
        started?.OnNext(Unit.Default);
        started?.OnCompleted();
    }
}
