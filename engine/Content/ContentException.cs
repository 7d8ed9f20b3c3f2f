namespace Engine;

/// <summary>A content file says something that can't be done, and where.</summary>
public sealed class ContentException(string file, int line, string problem, Exception? cause = null)
    : Exception($"{file}({line}): {problem}", cause)
{
    public string File { get; } = file;

    public int Line { get; } = line;
}

/// <summary>Finds the name that somebody probably meant.</summary>
internal static class Nearest
{
    /// <summary>A sentence to append to an error, or nothing when no name comes near.</summary>
    public static string Hint(string wanted, IEnumerable<string> names)
    {
        var best = names.Distinct().Select(name => (name, far: Distance(wanted.ToLowerInvariant(), name.ToLowerInvariant())))
            .OrderBy(entry => entry.far).FirstOrDefault();
        return best.name is null || best.far > Math.Max(3, wanted.Length / 2) ? "" : best.name == wanted ? " Its file can't be read." : $" Is '{best.name}' meant?";
    }

    private static int Distance(string left, string right)
    {
        var row = Enumerable.Range(0, right.Length + 1).ToArray();
        for (var i = 1; i <= left.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= right.Length; j++)
            {
                var change = diagonal + (left[i - 1] == right[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(change, Math.Min(row[j], row[j - 1]) + 1);
            }
        }

        return row[^1];
    }
}
