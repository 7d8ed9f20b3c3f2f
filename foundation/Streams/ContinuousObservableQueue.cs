namespace Talmet.Quorin.Reactive;

/// <summary>
/// Runs actions one after another, and tells when it becomes busy and when it has run out of work.
/// A failing action doesn't stop those after it.
/// </summary>
public class ContinuousObservableQueue<T>
{
    private readonly Subject<Unit> onAgitate = new();
    private readonly Subject<Unit> onSettle = new();

    /// <summary>The first one is running.</summary>
    private readonly Queue<QueueTask> queue = new();

    public IObservable<Unit> OnAgitateAsObservable() => onAgitate;

    public IObservable<Unit> OnSettleAsObservable() => onSettle;

    /// <summary>
    /// Runs the action when its turn has come, and gives its first value, also to who subscribes late.
    /// Unsubscribing before its turn skips the action.
    /// </summary>
    public IObservable<T> ReserveAsync(Func<IObservable<T>> action)
    {
        var task = new QueueTask(action);
        var wasIdle = queue.Count == 0;
        if (wasIdle)
        {
            onAgitate.OnNext(Unit.Default);
        }

        queue.Enqueue(task);
        if (wasIdle)
        {
            Step();
        }

        return task.GetResultAsync();
    }

    private void Step()
    {
        if (!queue.TryPeek(out var task))
        {
            onSettle.OnNext(Unit.Default);
            return;
        }

        task.ExecuteAsync().Ensure(() =>
        {
            queue.Dequeue();
            Step();
        }).Subscribe();
    }

    private sealed class QueueTask(Func<IObservable<T>> task)
    {
        private readonly AsyncSubject<T> result = new();
        private bool isCanceled;

        public IObservable<Unit> ExecuteAsync() => isCanceled
            ? Observable.ReturnUnit()
            : Observable.Defer(task).Do(value =>
            {
                result.OnNext(value);
                result.OnCompleted();
            }).ToUnit();

        public IObservable<T> GetResultAsync() => result.IsCompleted ? result : result.DoOnCancel(() => isCanceled = true);
    }
}
