using System.Runtime.CompilerServices;

namespace Talmet.Quorin.Reactive;

/// <summary>
/// A result that is computed when somebody first asks for it, and then shared. A failed run tells those who wait,
/// and the next one to ask starts another.
/// </summary>
public class LazyObservable<T> : IObservable<T>
{
    private static readonly Logger logger = new("LazyObservable");

    private Func<IObservable<T>>? taskFactory;
    private List<IObserver<T>>? waiting;
    private T result = default!;
    private bool isCached;

    public LazyObservable(Func<IObservable<T>> taskFactory) => this.taskFactory = taskFactory;

    internal LazyObservable(T result) => (this.result, isCached) = (result, true);

    private protected LazyObservable()
    {
    }

    /// <summary>The run goes on even if everybody unsubscribes.</summary>
    public IDisposable Subscribe(IObserver<T> observer)
    {
        if (isCached)
        {
            observer.OnNext(result);
            observer.OnCompleted();
            return Disposable.Empty;
        }

        if (waiting is not null)
        {
            waiting.Add(observer);
        }
        else
        {
            waiting = [observer];
            Run();
        }

        return Disposable.Create(() => waiting?.Remove(observer));
    }

    /// <summary>Starts the work; its last value is the result.</summary>
    protected virtual IObservable<T> CreateTask() => taskFactory!();

    /// <summary>Lets go of what only the work needed.</summary>
    protected virtual void Cleanup() => taskFactory = null;

    private void Run()
    {
        IObservable<T> task;
        try
        {
            task = CreateTask();
        }
        catch
        {
            waiting = null;
            throw;
        }

        task.LastAsync().Subscribe(Succeed, Fail);
    }

    private void Succeed(T value)
    {
        (result, isCached) = (value, true);
        Cleanup();
        TellWaiting(observer =>
        {
            observer.OnNext(value);
            observer.OnCompleted();
        });
    }

    private void Fail(Exception error) => TellWaiting(observer => observer.OnError(error));

    /// <summary>What one of them throws, as those do who expect no failure, doesn't leave the others waiting.</summary>
    private void TellWaiting(Action<IObserver<T>> tell)
    {
        var observers = waiting ?? [];
        waiting = null;

        var errors = new List<Exception>();
        foreach (var observer in observers)
        {
            try
            {
                tell(observer);
            }
            catch (Exception exception)
            {
                errors.Add(exception);
            }
        }

        errors.ForEach(error => logger.Exception(error));
    }
}

/// <summary>A lazy result whose work gets an argument, which is forgotten afterwards.</summary>
public class LazyObservable<T, TState>(TState state, Func<TState, IObservable<T>> taskFactory) : LazyObservable<T>
{
    private TState state = state;
    private Func<TState, IObservable<T>>? taskFactory = taskFactory;

    protected override IObservable<T> CreateTask() => taskFactory!(state);

    protected override void Cleanup()
    {
        state = default!;
        taskFactory = null;
    }
}

public static class LazyObservable
{
    [OverloadResolutionPriority(1)]
    public static LazyObservable<T> Create<T>(Func<IObservable<T>> taskFactory) => new(taskFactory);

    public static LazyObservable<T> Create<T>(Func<T> valueFactory) => new(() => Observable.Return(valueFactory()));

    public static LazyObservable<T, TState> Create<T, TState>(TState state, Func<TState, IObservable<T>> taskFactory) => new(state, taskFactory);

    public static LazyObservable<T> FromResult<T>(T value) => new(value);

    public static LazyObservable<T> ToLazyObservable<T>(this Func<IObservable<T>> taskFactory) => new(taskFactory);

    /// <summary>Another lazy result, made from this one when somebody asks for it.</summary>
    public static LazyObservable<TResult> SelectNew<T, TResult>(this LazyObservable<T> lazy, Func<T, TResult> selector) =>
        new(() => lazy.Select(selector));

    /// <inheritdoc cref="SelectNew{T, TResult}(LazyObservable{T}, Func{T, TResult})"/>
    [OverloadResolutionPriority(1)]
    public static LazyObservable<TResult> SelectNew<T, TResult>(this LazyObservable<T> lazy, Func<T, IObservable<TResult>> selector) =>
        new(() => lazy.SelectMany(selector));
}
