using System.Globalization;

namespace Engine;

/// <summary>Reads texts such as <c>"0: 1; .5: 2"</c>.</summary>
internal static class TimedText
{
    /// <summary>The values in the order of their times; none if anything can't be read.</summary>
    public static List<(float Time, T Value)>? Read<T>(string? text, Func<string, T?> readValue)
        where T : struct
    {
        var keys = new List<(float Time, T Value)>();
        foreach (var part in (text ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var colon = part.IndexOf(':');
            if (colon < 0 || !float.TryParse(part.AsSpan(0, colon), CultureInfo.InvariantCulture, out var time)
                || readValue(part[(colon + 1)..]) is not { } value || (keys.Count > 0 && keys[^1].Time >= time))
            {
                return null;
            }

            keys.Add((time, value));
        }

        return keys;
    }
}
