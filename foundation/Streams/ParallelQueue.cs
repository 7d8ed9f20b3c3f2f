namespace Talmet.Quorin.Reactive;

/// <summary>Runs up to a number of actions at once; the others wait in the order in which they were reserved.</summary>
public class ParallelQueue<T>(int maxParallelism) : IDisposable
{
    private readonly Queue<(Func<IObservable<T>> Task, Subject<T> Subject)> queue = new();
    private int running;
    private bool isDisposed;

    public int MaxParallelism { get; } = maxParallelism;

    /// <summary>What the action gives, from the moment of the subscription on.</summary>
    public IObservable<T> ReserveAsync(Func<IObservable<T>> action)
    {
        var subject = new Subject<T>();
        queue.Enqueue((action, subject));
        Tick();
        return subject;
    }

    /// <summary>Drops the actions that wait. Those that run go on.</summary>
    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (!isDisposed && disposing)
        {
            queue.Clear();
        }

        isDisposed = true;
    }

    private void Tick()
    {
        if (running >= MaxParallelism || !queue.TryDequeue(out var item))
        {
            return;
        }

        running++;
        IObservable<T> task;
        try
        {
            task = item.Task();
        }
        catch
        {
            End();
            throw;
        }

        task.Ensure(End).Subscribe(item.Subject);
    }

    private void End()
    {
        running--;
        Tick();
    }
}
