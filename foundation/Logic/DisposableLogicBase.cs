namespace Solvane.Quorin.Core.Logic;

/// <summary>The base of models and other objects without a component that hold subscriptions.</summary>
public class DisposableLogicBase : IDisposable
{
    private bool isDisposed;
    private CompositeDisposable? lifetimeDisposables;

    /// <summary>Disposed with the object.</summary>
    protected CompositeDisposable LifetimeDisposables => lifetimeDisposables ??= [];

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (isDisposed)
        {
            return;
        }

        if (disposing)
        {
            lifetimeDisposables?.Dispose();
            lifetimeDisposables = null;
        }

        isDisposed = true;
    }
}
