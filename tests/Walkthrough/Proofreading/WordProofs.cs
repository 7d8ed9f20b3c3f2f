using System.Text.RegularExpressions;

namespace Walkthrough;

/// <summary>Finds what the list of words, which everybody who writes for the game keeps to, calls by another name.</summary>
internal static partial class WordProofs
{
    private const int WordColumn = 1;
    private const int OtherColumn = 2;

    private static readonly Lazy<string[][]> rows = new(static () =>
        [.. File.ReadLines(Path.Combine(Resources.ContentRoot, "words.md")).Where(static line => line.StartsWith("| ", StringComparison.Ordinal)).Skip(1).Select(static line => line.Trim('|').Split('|'))]);

    private static readonly Lazy<string[]> words = new(static () =>
        [.. rows.Value.SelectMany(static row => Characters().Matches(row[WordColumn])).Select(static word => word.Value)]);

    /// <summary>Sentences in quotation marks are examples for people.</summary>
    private static readonly Lazy<string[]> others = new(static () =>
        [.. rows.Value.SelectMany(static row => row[OtherColumn].Split(',', StringSplitOptions.TrimEntries)).Where(IsWord).Except(words.Value)]);

    /// <summary>What is wrong with a word, if one doesn't belong there.</summary>
    public static string? Read(string text) => Array.Find(others.Value, other => Says(text, other)) is { } stray
        ? $"has '{stray}', but words.md has {Array.Find(rows.Value, row => row[OtherColumn].Split(',', StringSplitOptions.TrimEntries).Contains(stray))![WordColumn].Trim()}"
        : null;

    private static bool IsWord(string text) => text.Length > 0 && Characters().Match(text).Length == text.Length;

    private static bool Says(string text, string other)
    {
        if (!text.Contains(other, StringComparison.Ordinal))
        {
            return false;
        }

        // It may be part of a word that belongs there.
        var longer = words.Value.Where(word => word.Contains(other, StringComparison.Ordinal));
        return longer.Aggregate(text, static (rest, word) => rest.Replace(word, " ", StringComparison.Ordinal)).Contains(other, StringComparison.Ordinal);
    }

    [GeneratedRegex(@"[\u4E00-\u9FFF]+")]
    private static partial Regex Characters();
}
