using System.Globalization;

namespace Engine;

/// <summary>How values of one type become the numbers that clips blend, and back.</summary>
internal sealed record NumberForm<T>(Func<T, Vector4> Read, Func<Vector4, T> Write);

internal static class NumberForms
{
    private static readonly Dictionary<Type, object> Forms = new()
    {
        [typeof(float)] = new NumberForm<float>(static value => new(value, 0, 0, 0), static numbers => numbers.X),
        [typeof(Vector2)] = new NumberForm<Vector2>(static value => new(value, 0, 0), static numbers => new(numbers.X, numbers.Y)),
        [typeof(Vector3)] = new NumberForm<Vector3>(static value => new(value, 0), static numbers => new(numbers.X, numbers.Y, numbers.Z)),
        [typeof(Vector4)] = new NumberForm<Vector4>(static value => value, static numbers => numbers),
        [typeof(Color)] = new NumberForm<Color>(static value => new(value.R, value.G, value.B, value.A), static numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W)),
        [typeof(Quaternion)] = new NumberForm<Quaternion>(static value => new(Angles.FromRotation(value), 0), static numbers => Angles.ToRotation(new(numbers.X, numbers.Y, numbers.Z))),
    };

    /// <summary>None for types that jump from value to value.</summary>
    public static NumberForm<T>? FormOf<T>() => (NumberForm<T>?)Forms.GetValueOrDefault(typeof(T));

    public static bool Has(Type type) => Forms.ContainsKey(type);

    /// <summary>
    /// One number stands for all parts of a vector, and for the turn about z of a rotation, in degrees.
    /// Numbers that are left out keep what the object has.
    /// </summary>
    public static Vector4 Parse(Type type, string text)
    {
        if (type == typeof(Color) || text.StartsWith('#'))
        {
            return FormOf<Color>()!.Read(Color.Parse(text));
        }

        var numbers = new Vector4(float.NaN);
        var count = 0;
        foreach (var part in text.AsSpan().Split(','))
        {
            if (count == 4)
            {
                throw new FormatException($"'{text}' has too many numbers.");
            }

            numbers[count++] = float.Parse(text.AsSpan(part), CultureInfo.InvariantCulture);
        }

        return count > 1 ? numbers : type == typeof(Quaternion) ? new(0, 0, numbers.X, 0) : new(numbers.X);
    }

    /// <summary>Fills numbers that were left out.</summary>
    public static Vector4 Complete(Vector4 numbers, Vector4 own)
    {
        for (var i = 0; i < 4; i++)
        {
            if (float.IsNaN(numbers[i]))
            {
                numbers[i] = own[i];
            }
        }

        return numbers;
    }
}
