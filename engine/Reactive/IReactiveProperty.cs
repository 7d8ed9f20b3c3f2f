namespace Engine;

/// <summary>A value that tells its observers the present state first, then each change.</summary>
public interface IReadOnlyReactiveProperty<out T> : IObservable<T>
{
    T Value { get; }

    /// <summary>False while the property follows a stream that has not spoken yet.</summary>
    bool HasValue { get; }
}

/// <summary>A value that can be set and observed.</summary>
public interface IReactiveProperty<T> : IReadOnlyReactiveProperty<T>
{
    new T Value { get; set; }
}
