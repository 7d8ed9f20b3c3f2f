/*
 * Keeps a derived collection or property in step with a source by subscribing to the source's
 * notifications and passing its values through a converter. The collection carries indexes over
 * unchanged, so the two line up only while nobody else edits the wrapper. Disposing a wrapper ends
 * its hold on the source, but leaves the source itself alone.
 */
namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>A collection that follows another one and holds something made of each of its elements.</summary>
public sealed class WrappedReactiveCollection<TSource, TResult> : ReactiveCollection<TResult>
{
    private readonly CompositeDisposable disposables = [];

    public WrappedReactiveCollection(IReadOnlyReactiveCollection<TSource> source, Func<TSource, TResult> converter)
    {
        source.ObserveAdd().Subscribe(change => Insert(change.Index, converter(change.Value))).AddTo(disposables);
        source.ObserveRemove().Subscribe(change => RemoveAt(change.Index)).AddTo(disposables);
        source.ObserveMove().Subscribe(change => Move(change.OldIndex, change.NewIndex)).AddTo(disposables);
        source.ObserveReplace().Subscribe(change => this[change.Index] = converter(change.NewValue)).AddTo(disposables);
        source.ObserveReset().Subscribe(_ => Clear()).AddTo(disposables);
        // Elements that were in the source before the subscriptions raise no add event, so they
        // are converted here.
        foreach (var value in source)
        {
            Add(converter(value));
        }
    }

    protected override void Dispose(bool disposing)
    {
        disposables.Dispose();
        base.Dispose(disposing);
    }
}

/// <summary>A property that follows another one, and if wanted leads it too.</summary>
public sealed class WrappedReactiveProperty<TSource, TResult> : ReactiveProperty<TResult>
{
    private readonly IDisposable disposable;

    public WrappedReactiveProperty(IReadOnlyReactiveProperty<TSource> source, Func<TSource, TResult> converter) =>
        disposable = source.Subscribe(value => Value = converter(value));

    /// <summary>
    /// The chained constructor runs first, so this property already holds the source's value when
    /// the second subscription begins and writes it back through setConverter. The two converters
    /// should undo each other: a write here sets the source, which sets this property again, and
    /// the exchange ends when the value no longer changes.
    /// </summary>
    public WrappedReactiveProperty(ReactiveProperty<TSource> source, Func<TSource, TResult> getConverter, Func<TResult, TSource> setConverter)
        : this(source, getConverter) => this.Subscribe(value => source.Value = setConverter(value));

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            disposable.Dispose();
        }

        base.Dispose(disposing);
    }
}
