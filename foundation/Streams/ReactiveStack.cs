/*
 * Adds last-in, first-out order to ReactiveStore, which holds the subjects and sends the events.
 * Each change is made on the inner stack first and told afterwards, as the base reads the new
 * count. Enumeration and ToArray start at the top, so they run against the indices in the events.
 */
namespace Talmet.Quorin.Reactive;

/// <summary>A stack that publishes its changes after they are made.</summary>
public interface IReactiveStack<T> : IReactiveStore<T>
{
    IObservable<CollectionAddEvent<T>> ObservePush();

    IObservable<CollectionRemoveEvent<T>> ObservePop();

    T Peek();

    T Pop();

    void Push(T item);
}

/// <inheritdoc/>
public sealed class ReactiveStack<T> : ReactiveStore<T>, IReactiveStack<T>
{
    private readonly Stack<T> stack;

    public ReactiveStack()
        : this(new Stack<T>())
    {
    }

    public ReactiveStack(int capacity)
        : this(new Stack<T>(capacity))
    {
    }

    /// <summary>Pushes the items in their order, so that the last one is on top.</summary>
    public ReactiveStack(IEnumerable<T> collection)
        : this(new Stack<T>(collection))
    {
    }

    private ReactiveStack(Stack<T> stack)
        : base(stack, stack) => this.stack = stack;

    public IObservable<CollectionAddEvent<T>> ObservePush() => Added();

    public IObservable<CollectionRemoveEvent<T>> ObservePop() => Removed();

    public T Peek() => stack.Peek();

    /// <summary>
    /// On an empty stack this throws and tells nothing. With three items the event carries index 2,
    /// the same that the push of that item gave.
    /// </summary>
    public T Pop()
    {
        var item = stack.Pop();
        TellRemoved(item);
        return item;
    }

    public void Push(T item)
    {
        stack.Push(item);
        TellAdded(item);
    }

    public override void TrimExcess() => stack.TrimExcess();

    protected override void ClearItems() => stack.Clear();
}
