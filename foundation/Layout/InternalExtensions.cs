namespace Talmet.Quorin.Components.UI.Internal;

internal static class InternalExtensions
{
    public static bool IsZero(this float single) => single.Equals(0);

    /// <summary>One value once all streams are complete.</summary>
    public static IObservable<Unit> WhenAllWithoutResult<T>(this IEnumerable<IObservable<T>> source) =>
        source.Select(stream => stream.IgnoreElements().Select(static _ => Unit.Default)).Merge().Append(Unit.Default);
}
