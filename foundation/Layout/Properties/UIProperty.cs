namespace Talmet.Quorin.Components.UI;

/// <summary>
/// A setting that belongs to an element but means something only to another class, such as the side on which
/// a panel docks it. It is kept as text; <see cref="UIProperty{T}"/> gives typed access.
/// </summary>
public class UIProperty
{
    [Stored]
    private string? _value;

    public UIProperty() => Key = GetKey(GetType());

    /// <summary>The full name of the class that the setting was made as.</summary>
    [Stored]
    public string Key { get; private set; }

    /// <summary>Setting it also sets the source, its source and so on.</summary>
    public string? Value
    {
        get => _value;
        set
        {
            for (var level = this; level is not null; level = level.Source)
            {
                level._value = value;
            }
        }
    }

    /// <summary>The stored setting that this one gives access to. Setting it takes over its text.</summary>
    public UIProperty? Source
    {
        get;
        set
        {
            field = value;
            _value = value is null ? _value : value.Value;
        }
    }

    public static string GetKey(Type propertyType) => propertyType.FullName!;
}
