/*
 * Turns the text of a clip attribute into keys and finds the key in force at a time. Read splits
 * and checks the text but leaves each value as text, since its type may become known only later;
 * ToFrames then parses the values for one type. IndexAt relies on the strictly rising times that
 * Read enforces.
 */
using System.Globalization;

namespace Engine;

/// <summary>One key as it is written: <c>.15 out: 20</c>.</summary>
internal readonly record struct ClipKey(float Time, Ease Ease, string Text)
{
    /// <summary>Reads keys with semicolons between them.</summary>
    public static ClipKey[] Read(ContentNode node, string text)
    {
        var keys = new List<ClipKey>();
        foreach (var part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var colon = part.IndexOf(':');
            // A part without a colon yields an empty head and so fails the length check below. The
            // first colon divides, so a value may itself contain colons.
            var head = part[..Math.Max(colon, 0)].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var ease = Ease.Smooth;
            if (head.Length is not (1 or 2) || !float.TryParse(head[0], CultureInfo.InvariantCulture, out var time)
                || (head.Length == 2 && !Enum.TryParse(head[1], true, out ease)))
            {
                throw node.Error($"'{part}' is no key; write 'time: value' or 'time ease: value', with {string.Join(", ", Enum.GetNames<Ease>()).ToLowerInvariant()}.");
            }

            if (keys.Count > 0 && keys[^1].Time >= time)
            {
                throw node.Error($"The key '{part}' must be later than the one before it.");
            }

            keys.Add(new(time, ease, part[(colon + 1)..].Trim()));
        }

        return keys.Count > 0 ? [.. keys] : throw node.Error("There are no keys.");
    }

    /// <summary>The last key that is not later than the time, or the first.</summary>
    public static int IndexAt(ClipKey[] keys, float time)
    {
        // With keys at .1, .2 and .5, a time of .2 gives 1 and a time of 0 gives 0.
        var index = 0;
        while (index + 1 < keys.Length && keys[index + 1].Time <= time)
        {
            index++;
        }

        return index;
    }

    public static Keyframes ToFrames(ClipKey[] keys, Type type, bool isLoop) => new(
        [.. keys.Select(key => key.Time)], [.. keys.Select(key => NumberForms.Parse(type, key.Text))], [.. keys.Select(key => key.Ease)], isLoop);
}
