/*
 * Turns text into a value of a requested type. ParserOf picks a parser for a type and caches it,
 * or caches null if the type has none; CanParse reports that, while Parse throws a
 * FormatException. Numbers are read in the invariant culture, so a file means the same whatever
 * the machine's language.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Reads single values from the text of content files.</summary>
public static class ContentValue
{
    /// <summary>
    /// A rotation may be a single number: '90' becomes the angles (0, 0, 90), while '0,90,0' gives
    /// all three.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Func<string, object?>?> Parsers = new()
    {
        [typeof(string)] = static text => text,
        [typeof(Vector2)] = static text => new Vector2(Numbers(text, 2)),
        [typeof(Vector3)] = static text => new Vector3(Numbers(text, 3)),
        [typeof(Vector4)] = static text => new Vector4(Numbers(text, 4)),
        [typeof(Quaternion)] = static text => Angles.ToRotation(text.Contains(',') ? new Vector3(Numbers(text, 3)) : new(0, 0, Numbers(text, 1)[0])),
        [typeof(Rect)] = static text => Numbers(text, 4) is var parts ? new Rect(parts[0], parts[1], parts[2], parts[3]) : default,
    };

    /// <summary>Whether the type can be written as one text.</summary>
    public static bool CanParse(Type type) => ParserOf(type) is not null;

    /// <summary>
    /// Numbers, texts, flags and enumerations by name; vectors and rectangles with commas; rotations in degrees;
    /// and every type that parses itself.
    /// </summary>
    public static object? Parse(Type type, string text)
    {
        var parser = ParserOf(type) ?? throw new FormatException($"A {type.Name} can't be written as text.");
        return parser(text);
    }

    private static Func<string, object?>? ParserOf(Type type) => Parsers.GetOrAdd(type, static key =>
    {
        // For a nullable type an empty text means null, and other text goes to the parser of the
        // inner type.
        if (Nullable.GetUnderlyingType(key) is { } inner)
        {
            return ParserOf(inner) is { } parser ? text => text.Length == 0 ? null : parser(text) : null;
        }

        if (key.IsEnum)
        {
            return text => ParseEnum(key, text);
        }

        // Reflection closes ParserFor over the type and runs it once; the delegate it returns is
        // what the cache keeps.
        return Array.Exists(key.GetInterfaces(), face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IParsable<>))
            ? typeof(ContentValue).GetMethod(nameof(ParserFor), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(key)
                .CreateDelegate<Func<Func<string, object?>>>()()
            : null;
    });

    private static Func<string, object?> ParserFor<T>()
        where T : IParsable<T> => static text => T.Parse(text, CultureInfo.InvariantCulture);

    private static object ParseEnum(Type type, string text) => Enum.TryParse(type, text, false, out var value)
        ? value
        : throw new FormatException($"'{text}' is no {type.Name}.{Nearest.Hint(text, Enum.GetNames(type))}");

    /// <summary>
    /// Commas separate numbers, so '1,5' is 1 and 5. A wrong count is refused before a number is
    /// parsed.
    /// </summary>
    private static float[] Numbers(string text, int count)
    {
        var parts = text.Split(',');
        if (parts.Length != count)
        {
            throw new FormatException($"'{text}' should have {count} numbers.");
        }

        return Array.ConvertAll(parts, static part => float.Parse(part, CultureInfo.InvariantCulture));
    }
}
