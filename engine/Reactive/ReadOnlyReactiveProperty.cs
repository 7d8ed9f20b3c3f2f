/*
 * Keeps the latest value of a stream in an inner property that subscribes at construction and is
 * disposed when the stream completes. Reads and subscriptions pass through to it, and a flag tells
 * that ending from a disposal by the owner.
 */
namespace Engine;

/// <summary>The latest value of a stream. When the stream has ended, later observers still get the last value.</summary>
public sealed class ReadOnlyReactiveProperty<T> : IReadOnlyReactiveProperty<T>, IDisposable
{
    private readonly ReactiveCell<T> cell;
    private bool isDisposed;

    public ReadOnlyReactiveProperty(IObservable<T> source) => cell = new ReactiveProperty<T>(source);

    public ReadOnlyReactiveProperty(IObservable<T> source, T initialValue) =>
        cell = new ReactiveProperty<T>(source, initialValue);

    public T Value => cell.Value;

    public bool HasValue => cell.HasValue;

    public IDisposable Subscribe(IObserver<T> observer)
    {
        // The cell is disposed but not by our Dispose, so the stream has completed. After 1, 2 and
        // the end, a late observer is handed 2 here before it subscribes to the cell.
        if (cell.IsDisposed && !isDisposed && HasValue)
        {
            observer.OnNext(Value);
        }

        return cell.Subscribe(observer);
    }

    public void Dispose()
    {
        // Set first, so that an observer subscribing while the cell shuts down isn't given the
        // last value.
        isDisposed = true;
        cell.Dispose();
    }

    public override string ToString() => cell.ToString();
}

public static class ReactivePropertyExtensions
{
    /// <inheritdoc cref="ReactiveProperty{T}(IObservable{T})"/>
    public static ReactiveProperty<T> ToReactiveProperty<T>(this IObservable<T> source) => new(source);

    public static ReadOnlyReactiveProperty<T> ToReadOnlyReactiveProperty<T>(this IObservable<T> source) => new(source);

    public static ReadOnlyReactiveProperty<T> ToReadOnlyReactiveProperty<T>(this IObservable<T> source, T initialValue) =>
        new(source, initialValue);
}
