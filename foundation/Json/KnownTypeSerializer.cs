/*
 * Turns values such as dates, addresses and identifiers into text and back, through a table of
 * function pairs keyed by type. The constructor fills in the built-in pairs, Register adds more,
 * and the two Try methods look a type up and run its function.
 */
using System.Globalization;

namespace Talmet.IO;

/// <summary>The text forms of value types that JSON has no form for.</summary>
public class KnownTypeSerializer
{
    public static readonly KnownTypeSerializer Default = new();

    /// <summary>
    /// Looked up by exact type, so a value of a derived type doesn't find the form of its base.
    /// </summary>
    private readonly Dictionary<Type, (Func<object, string> Write, Func<string, object> Read)> forms = [];

    public KnownTypeSerializer()
    {
        var culture = CultureInfo.InvariantCulture;
        // The "o" format keeps fractions of a second to seven digits, and the invariant culture
        // makes the text independent of the machine's settings.
        Register(typeof(DateTime), value => ((DateTime)value).ToString("o", culture), text => DateTime.Parse(text, culture));
        Register(typeof(DateTimeOffset), value => ((DateTimeOffset)value).ToString("o", culture), text => DateTimeOffset.Parse(text, culture));
        Register(typeof(Uri), value => value.ToString()!, text => new Uri(text));
        Register(typeof(Guid), value => value.ToString()!, text => new Guid(text));
    }

    public bool Contains(Type type) => forms.ContainsKey(type);

    /// <summary>
    /// A later registration for the same type replaces the earlier one, built-in forms included.
    /// </summary>
    public void Register(Type type, Func<object, string> serializer, Func<string, object> deserializer) =>
        forms[type] = (serializer, deserializer);

    public bool TrySerialize(Type? type, object obj, out string? result)
    {
        // False means either that the type has no form or that its function answered null;
        // exceptions from the function pass through to the caller.
        result = type is not null && forms.TryGetValue(type, out var form) ? form.Write(obj) : null;
        return result is not null;
    }

    public bool TryDeserialize(Type? type, string json, out object? result)
    {
        result = type is not null && forms.TryGetValue(type, out var form) ? form.Read(json) : null;
        return result is not null;
    }
}
