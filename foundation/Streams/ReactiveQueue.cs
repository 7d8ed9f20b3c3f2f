/*
 * Adds first-in, first-out order to ReactiveStore, which holds the subjects and sends the events.
 * Each change is made on the inner queue first and told afterwards, because the base works out the
 * index and the count from what the queue then holds.
 */
namespace Talmet.Quorin.Reactive;

/// <summary>A queue that publishes its changes after they are made.</summary>
public interface IReactiveQueue<T> : IReactiveStore<T>
{
    IObservable<CollectionAddEvent<T>> ObserveEnqueue();

    IObservable<CollectionRemoveEvent<T>> ObserveDequeue();

    void Enqueue(T item);

    T Dequeue();

    T Peek();
}

/// <inheritdoc/>
public sealed class ReactiveQueue<T> : ReactiveStore<T>, IReactiveQueue<T>
{
    private readonly Queue<T> queue;

    public ReactiveQueue()
        : this(new Queue<T>())
    {
    }

    public ReactiveQueue(int capacity)
        : this(new Queue<T>(capacity))
    {
    }

    public ReactiveQueue(IEnumerable<T> collection)
        : this(new Queue<T>(collection))
    {
    }

    private ReactiveQueue(Queue<T> queue)
        : base(queue, queue) => this.queue = queue;

    public IObservable<CollectionAddEvent<T>> ObserveEnqueue() => Added();

    public IObservable<CollectionRemoveEvent<T>> ObserveDequeue() => Removed();

    public void Enqueue(T item)
    {
        queue.Enqueue(item);
        TellAdded(item);
    }

    /// <summary>
    /// On an empty queue the inner call throws before anything is told. With three items the event
    /// carries index 2, the count left, though the item came from the front.
    /// </summary>
    public T Dequeue()
    {
        var item = queue.Dequeue();
        TellRemoved(item);
        return item;
    }

    public T Peek() => queue.Peek();

    public override void TrimExcess() => queue.TrimExcess();

    protected override void ClearItems() => queue.Clear();
}
