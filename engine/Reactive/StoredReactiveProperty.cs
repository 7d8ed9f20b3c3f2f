/*
 * Exposes the value of a reactive property untyped, together with its type, so that code without
 * knowledge of T can read and write it. The sealed classes fix T and add a parameterless
 * constructor.
 */
namespace Engine;

/// <summary>A reactive property whose value content files and copies keep.</summary>
public abstract class StoredReactiveProperty<T>(T initialValue) : ReactiveProperty<T>(initialValue), IStoredCell
{
    Type IStoredCell.ValueType => typeof(T);

    /// <summary>
    /// The setter unboxes to exactly T: a boxed int given to the float form throws.
    /// </summary>
    object? IStoredCell.StoredValue
    {
        get => Value;
        set => SetValue((T)value!);
    }
}

public sealed class BoolReactiveProperty(bool initialValue) : StoredReactiveProperty<bool>(initialValue)
{
    public BoolReactiveProperty()
        : this(false)
    {
    }
}

public sealed class IntReactiveProperty(int initialValue) : StoredReactiveProperty<int>(initialValue)
{
    public IntReactiveProperty()
        : this(0)
    {
    }
}

public sealed class FloatReactiveProperty(float initialValue) : StoredReactiveProperty<float>(initialValue)
{
    public FloatReactiveProperty()
        : this(0)
    {
    }
}
