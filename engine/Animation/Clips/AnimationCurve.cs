using System.Globalization;

namespace Engine;

public readonly record struct CurveKey(float Time, float Value);

/// <summary>A number that changes over time. In content files: <c>"0: 0; .5: 1.2; 1: 1"</c>.</summary>
public sealed class AnimationCurve : IParsable<AnimationCurve>
{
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
        result = null;
        var keys = new List<CurveKey>();
        foreach (var part in (text ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var colon = part.IndexOf(':');
            if (colon < 0 || !float.TryParse(part.AsSpan(0, colon), CultureInfo.InvariantCulture, out var time)
                || !float.TryParse(part.AsSpan(colon + 1), CultureInfo.InvariantCulture, out var value)
                || (keys.Count > 0 && keys[^1].Time >= time))
            {
                return false;
            }

            keys.Add(new(time, value));
        }

        result = new([.. keys]);
        return true;
    }

    public float Evaluate(float time)
    {
        frames ??= new([.. Keys.Select(key => key.Time)], [.. Keys.Select(key => new Vector4(key.Value, 0, 0, 0))]);
        return frames.At(time).X;
    }
}
