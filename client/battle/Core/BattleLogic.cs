using Grpc.Core;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>A part of the battle's model, with the few ways in which all of them tie streams to their own life.</summary>
public abstract class BattleLogic : DisposableLogicBase
{
    private static readonly Logger logger = new("Battle");

    public bool IsDisposed { get; private set; }

    /// <summary>Disposes it with this object, or at once if that has happened already.</summary>
    public void RegisterLifetimeDisposable(IDisposable disposable) => Own(disposable);

    /// <inheritdoc cref="RegisterLifetimeDisposable"/>
    protected T Own<T>(T disposable)
        where T : IDisposable
    {
        if (IsDisposed)
        {
            disposable.Dispose();
            return disposable;
        }

        return disposable.AddTo(LifetimeDisposables);
    }

    /// <summary>The latest value of a stream, for as long as this object lives.</summary>
    protected IReadOnlyReactiveProperty<T> Latest<T>(IObservable<T> source) => Own(source.ToReadOnlyReactiveProperty());

    /// <inheritdoc cref="Latest{T}(IObservable{T})"/>
    protected IReadOnlyReactiveProperty<T> Latest<T>(IObservable<T> source, T initialValue) => Own(source.ToReadOnlyReactiveProperty(initialValue));

    /// <summary>Follows a stream for as long as this object lives.</summary>
    protected void On<T>(IObservable<T> source, Action<T> action) => Own(source.Subscribe(action, Report));

    /// <summary>Starts a call or a presentation that nobody waits for. It is given up with this object.</summary>
    protected void Run<T>(IObservable<T> work)
    {
        var subscription = Own(new SingleAssignmentDisposable());
        subscription.Disposable = work.Ensure(() => LifetimeDisposables.Remove(subscription)).Subscribe(static _ => { }, Report);
    }

    protected override void Dispose(bool disposing)
    {
        IsDisposed = true;
        base.Dispose(disposing);
    }

    /// <summary>Calls that are cut off by the end of the battle fail too, which is no news.</summary>
    private void Report(Exception error)
    {
        if (IsDisposed)
        {
            return;
        }

        if (error is RpcException)
        {
            logger.Warning(error);
            return;
        }

        logger.Exception(error);
    }
}
