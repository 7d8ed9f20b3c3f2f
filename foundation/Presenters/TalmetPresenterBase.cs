namespace Talmet.Quorin.Scene;

/// <summary>A presenter that gets an argument of its own and what all presenters of its scene share.</summary>
public abstract class TalmetPresenterBase<TReserved1, TReserved2> : ScriptComponent, ISimplePresenter
{
    private CompositeDisposable? lifetimeDisposables;

    /// <summary>Disposed with the component.</summary>
    protected internal CompositeDisposable LifetimeDisposables => lifetimeDisposables ??= [];

    public abstract void Initialize(TReserved1 presenterArgument, TReserved2 sceneShared);

    protected sealed override void OnDestroyed()
    {
        lifetimeDisposables?.Dispose();
        lifetimeDisposables = null;
    }
}
