namespace Solvane.Quorin.Core.Presenter;

/// <summary>The times in which a presenter is switched on, and what ends with them.</summary>
internal sealed class PresenterActivity
{
    private readonly Subject<bool> changes = new();
    private CompositeDisposable? disposables;

    public CompositeDisposable Disposables => disposables ??= [];

    /// <summary>Whether the object is active at this call, then each switch of the presenter.</summary>
    public IObservable<bool> Observe(SceneObject owner) => changes.StartWith(owner.ActiveInHierarchy);

    public void Begin() => changes.OnNext(true);

    public void End()
    {
        changes.OnNext(false);
        disposables?.Clear();
    }
}
