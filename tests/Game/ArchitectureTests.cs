/*
 * Checks the names in backticks in ARCHITECTURE.md against the folder above the content root. A
 * name that looks like a path must match a file or folder there; of any other name, each word must
 * occur somewhere in the C# code. What builds make is left out first, so that a stale copy in bin
 * or obj can't vouch for a name.
 */
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>The page that explains how the game is built stays true.</summary>
public sealed partial class ArchitectureTests
{
    private static readonly string root = Path.GetDirectoryName(Resources.ContentRoot)!;

    [Fact]
    public void Whatever_the_page_names_is_there()
    {
        var paths = Directory.EnumerateFileSystemEntries(root, "*", SearchOption.AllDirectories)
            .Select(static path => Path.GetRelativePath(root, path).Replace('\\', '/'))
            .Where(static path => !Made().IsMatch(path))
            .ToArray();
        var code = paths.Where(static path => path.EndsWith(".cs", StringComparison.Ordinal)).SelectMany(static path => Words().Matches(File.ReadAllText(Path.Combine(root, path)))).Select(static word => word.Value).ToHashSet();

        var names = Names().Matches(File.ReadAllText(Path.Combine(root, "ARCHITECTURE.md"))).Select(static name => name.Groups[1].Value).Distinct().ToArray();
        Assert.NotEmpty(names);
        // Comparing with an empty list makes a failure show the names that weren't found.
        // "Loop.Step" passes if "Loop" and "Step" both occur, even in different files.
        Assert.Equal([], names.Where(name => !(IsPath().IsMatch(name) ? HasPath(name) : Words().Matches(name).All(word => code.Contains(word.Value)))));

        bool HasPath(string name)
        {
            // The name is escaped before its gaps are filled, which is why Gap looks for an
            // escaped asterisk. "Scenes/<Area>/" becomes "(^|/)Scenes/[^/]*$": it may begin at any
            // folder, and a gap never spans a slash.
            var pattern = new Regex($"(^|/){Gap().Replace(Regex.Escape(name.TrimEnd('/')), "[^/]*")}$");
            return Array.Exists(paths, pattern.IsMatch);
        }
    }

    [GeneratedRegex("`([^`]+)`")]
    private static partial Regex Names();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();

    /// <summary>Files and folders, and not members such as Loop.Step.</summary>
    [GeneratedRegex(@"/|\.[a-z]+$")]
    private static partial Regex IsPath();

    /// <summary>What a path leaves open, such as the Area in Scenes/&lt;Area&gt;.</summary>
    [GeneratedRegex(@"<\w+>|\\\*")]
    private static partial Regex Gap();

    /// <summary>What builds make.</summary>
    [GeneratedRegex(@"(^|/)(bin|obj|\.git)(/|$)")]
    private static partial Regex Made();
}
