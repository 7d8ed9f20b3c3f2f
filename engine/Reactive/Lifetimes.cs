namespace Engine;

/// <summary>Ties subscriptions to the life of objects, components and assets.</summary>
public static class Lifetimes
{
    /// <summary>Disposes it when the owner is destroyed, or at once if it already is.</summary>
    public static T AddTo<T>(this T disposable, EngineObject owner)
        where T : IDisposable
    {
        owner.Belongings.Add(disposable);
        return disposable;
    }

    /// <summary>Puts it into a bag.</summary>
    public static T AddTo<T>(this T disposable, ICollection<IDisposable> bag)
        where T : IDisposable
    {
        bag.Add(disposable);
        return disposable;
    }

    /// <summary>Gives one value when the object is destroyed, or at once if it already is.</summary>
    public static IObservable<Unit> OnDestroyAsObservable(this EngineObject target) => Observable.Create<Unit>(observer =>
    {
        var end = Disposable.Create(observer, static observer =>
        {
            observer.OnNext(Unit.Default);
            observer.OnCompleted();
        });
        target.Belongings.Add(end);
        return Disposable.Create((target, end), static entry => entry.target.Belongings.Remove(entry.end));
    });

    /// <summary>Ends the stream when the object is destroyed.</summary>
    public static IObservable<T> TakeUntilDestroyed<T>(this IObservable<T> source, EngineObject target) =>
        source.TakeUntil(target.OnDestroyAsObservable());
}
