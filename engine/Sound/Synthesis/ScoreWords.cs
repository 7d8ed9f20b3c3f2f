using System.Globalization;

namespace Engine;

/// <summary>The words of one line of a score: names, each with the numbers behind it, like "attack 0.01 pan -0.3".</summary>
internal sealed class ScoreWords
{
    private readonly Dictionary<string, float[]> numbers = [];

    public ScoreWords(ReadOnlySpan<string> words)
    {
        for (var i = 0; i < words.Length;)
        {
            var name = words[i++];
            var values = new List<float>();
            while (i < words.Length && float.TryParse(words[i], CultureInfo.InvariantCulture, out var value))
            {
                values.Add(value);
                i++;
            }

            if (!numbers.TryAdd(name, [.. values]))
            {
                throw new FormatException($"'{name}' stands twice.");
            }
        }
    }

    /// <summary>Takes the number behind a name. Every name must be taken before <see cref="End"/>.</summary>
    public float Take(string name, float fallback) => TakeAll(name) is { Length: > 0 } values ? values[0] : fallback;

    public float[] TakeAll(string name) => numbers.Remove(name, out var values) ? values : [];

    public bool TakeFlag(string name) => numbers.Remove(name);

    /// <summary>Fails when a name is left that nobody knew.</summary>
    public void End()
    {
        if (numbers.Count > 0)
        {
            throw new FormatException($"'{numbers.Keys.First()}' means nothing here.");
        }
    }
}
