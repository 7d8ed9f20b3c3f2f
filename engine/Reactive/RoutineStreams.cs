using System.Collections;

namespace Engine;

/// <summary>Bridges between routines and streams.</summary>
public static class RoutineStreams
{
    extension(Observable)
    {
        /// <summary>
        /// Runs a routine for each subscriber and gives one value when it has ended, or its error.
        /// Unsubscribing stops it and cancels the token. With an owner it ends with that component.
        /// </summary>
        public static IObservable<Unit> FromRoutine(Func<CancellationToken, IEnumerator> routine, Component? owner = null) =>
            Run<Unit>((_, cancellation) => routine(cancellation), owner, static observer => observer.OnNext(Unit.Default));

        /// <inheritdoc cref="FromRoutine(Func{CancellationToken, IEnumerator}, Component?)"/>
        public static IObservable<Unit> FromRoutine(Func<IEnumerator> routine, Component? owner = null) =>
            Observable.FromRoutine(_ => routine(), owner);

        /// <summary>As the other form, for a routine that gives its values to the observer itself.</summary>
        public static IObservable<T> FromRoutine<T>(Func<IObserver<T>, CancellationToken, IEnumerator> routine, Component? owner = null) =>
            Run(routine, owner, static _ => { });
    }

    /// <summary>Subscribes and lets a routine wait for the end by yielding the result, which then holds the last value.</summary>
    public static StreamWait<T> ToWait<T>(this IObservable<T> source) => new(source);

    private static IObservable<T> Run<T>(
        Func<IObserver<T>, CancellationToken, IEnumerator> routine, Component? owner, Action<IObserver<T>> finish) =>
        Observable.Create<T>(observer =>
        {
            var cancellation = new CancellationDisposable();
            var run = Routine.Start(routine(observer, cancellation.Token), owner, error =>
            {
                if (error is not null)
                {
                    observer.OnError(error);
                    return;
                }

                finish(observer);
                observer.OnCompleted();
            });
            return StableCompositeDisposable.Create(cancellation, run);
        });
}

/// <summary>Waits inside a routine until a stream has ended; an error of the stream comes up in the routine.</summary>
public sealed class StreamWait<T> : IEnumerator, IDisposable
{
    private readonly IDisposable subscription;
    private Exception? error;
    private bool isOver;

    internal StreamWait(IObservable<T> source) => subscription = source.Subscribe(
        value => (Result, HasResult) = (value, true),
        fault => (error, isOver) = (fault, true),
        () => isOver = true);

    /// <summary>The last value of the stream so far.</summary>
    public T Result { get; private set; } = default!;

    public bool HasResult { get; private set; }

    object? IEnumerator.Current => null;

    bool IEnumerator.MoveNext()
    {
        if (error is not null)
        {
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(error);
        }

        return !isOver;
    }

    void IEnumerator.Reset() => throw new NotSupportedException();

    public void Dispose() => subscription.Dispose();
}
