namespace Engine;

/// <summary>Derives one state from others, each a stream of yes and no.</summary>
public static class FlagStreams
{
    /// <summary>True while all are; silent until each has spoken once.</summary>
    public static IObservable<bool> All(params IEnumerable<IObservable<bool>> flags) =>
        flags.CombineLatest(static values => !values.Contains(false)).DistinctUntilChanged();

    /// <summary>True while one is; silent until each has spoken once.</summary>
    public static IObservable<bool> Any(params IEnumerable<IObservable<bool>> flags) =>
        flags.CombineLatest(static values => values.Contains(true)).DistinctUntilChanged();

    public static IObservable<bool> Not(this IObservable<bool> flag) => flag.Select(static value => !value);

    /// <summary>Gives one value as soon as the flag is true.</summary>
    public static IObservable<Unit> WhenTrue(this IObservable<bool> flag) => flag.Where(static value => value).Take(1).ToUnit();
}
