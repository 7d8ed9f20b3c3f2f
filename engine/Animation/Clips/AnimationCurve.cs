/*
 * Holds keys of time and value, reads them from text and gives the value at a time. Evaluate
 * leaves the work to Keyframes, which it builds from the keys on first use and then keeps.
 */
using System.Globalization;

namespace Engine;

public readonly record struct CurveKey(float Time, float Value);

/// <summary>A number that changes over time. In content files: <c>"0: 0; .5: 1.2; 1: 1"</c>.</summary>
public sealed class AnimationCurve : IParsable<AnimationCurve>
{
    /// <summary>
    /// Null until the first Evaluate; changes to the array of keys after that do not reach it.
    /// </summary>
    private Keyframes? frames;

    public AnimationCurve(params CurveKey[] keys) => Keys = keys;

    private AnimationCurve()
    {
    }

    /// <summary>In the order of their times.</summary>
    [Stored]
    public CurveKey[] Keys { get; private set; } = [];

    /// <summary>The time of the last key.</summary>
    public float Length => Keys.Length == 0 ? 0 : Keys[^1].Time;

    public static AnimationCurve Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var curve) ? curve : throw new FormatException($"'{text}' is no curve; write '0: 0; 1: 1'.");

    public static bool TryParse(string? text, IFormatProvider? provider, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out AnimationCurve result)
    {
        // Numbers are read in the invariant culture whatever the provider, so ".5" means a half
        // everywhere.
        var keys = TimedText.Read(text, static value => float.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : (float?)null);
        result = keys is null ? null : new([.. keys.Select(key => new CurveKey(key.Time, key.Value))]);
        return result is not null;
    }

    public float Evaluate(float time)
    {
        // Keyframes work on four numbers, so the value travels in X and the rest stay 0.
        frames ??= new([.. Keys.Select(key => key.Time)], [.. Keys.Select(key => new Vector4(key.Value, 0, 0, 0))]);
        return frames.At(time).X;
    }
}
