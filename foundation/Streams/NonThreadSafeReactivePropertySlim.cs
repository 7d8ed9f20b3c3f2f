namespace Talmet.Quorin.Reactive;

/// <summary>The reactive property in which layout elements and screens keep their settings.</summary>
public class NonThreadSafeReactivePropertySlim<T> : ReactiveCell<T>
{
    public NonThreadSafeReactivePropertySlim()
        : this(default!)
    {
    }

    public NonThreadSafeReactivePropertySlim(T initialValue)
        : base(initialValue)
    {
    }
}

/// <summary>The base of the named forms, whose value content files and copies keep.</summary>
public abstract class StoredReactivePropertySlim<T>(T initialValue) : NonThreadSafeReactivePropertySlim<T>(initialValue), IStoredCell
{
    Type IStoredCell.ValueType => typeof(T);

    object? IStoredCell.StoredValue
    {
        get => Value;
        set => SetValue((T)value!);
    }
}
