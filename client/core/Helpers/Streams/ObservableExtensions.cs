namespace Solvane.Quorin.Core.Extensions;

/// <summary>Streams that depend on switches and conditions.</summary>
public static class ObservableExtensions
{
    /// <summary>Holds values back while the filter is false. When it turns true, the latest one follows.</summary>
    /// <param name="distinct">Drops a value that equals the one before it.</param>
    public static IObservable<T> HoldOnFalse<T>(this IObservable<T> source, IObservable<bool> filter, bool distinct = true)
    {
        var open = source.CombineLatest(filter).Where(static pair => pair.Second).Select(static pair => pair.First);
        return distinct ? open.DistinctUntilChanged() : open;
    }

    public static IObservable<T> Conditional<T>(this IObservable<T> source, Func<T, bool> condition, Action<T> trueAction, Action<T> falseAction) =>
        source.Do(value => (condition(value) ? trueAction : falseAction)(value));

    public static IObservable<TValue> Conditional<TSource, TValue>(
        this IObservable<TSource> source, Func<TSource, bool> condition, Func<TSource, TValue> trueFunction, Func<TSource, TValue> falseFunction) =>
        source.Select(value => (condition(value) ? trueFunction : falseFunction)(value));
}
