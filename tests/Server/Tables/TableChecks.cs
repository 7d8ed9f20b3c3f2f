using System.Xml.Linq;
using Solvane.Server.Tables;

namespace Server.Tests;

/// <summary>For tests that read the tables that ship with the game.</summary>
public abstract class TableChecks
{
    protected static GameTables Tables { get; } = GameTables.Load(Path.Combine(ServerFolder.Content, "master"));

    /// <summary>Shows all faults at once, in full.</summary>
    protected static void AssertNone(IEnumerable<string> faults) => Assert.False(faults.Any(), string.Join('\n', faults));

    /// <summary>None if there is no such sheet.</summary>
    protected static IEnumerable<string> Cues(string sheet) => Path.Combine(ServerFolder.Content, "resources", "Sounds", sheet + ".tsv") is var path && File.Exists(path)
        ? File.ReadLines(path).Select(line => line.Split('\t')[0])
        : [];

    /// <summary>Behind a '#', the name has a part of the picture.</summary>
    protected static bool HasFile(string folder, string name) => Directory.Exists(folder) && name.Split('#') is var parts
        && Directory.EnumerateFiles(folder, parts[0] + ".*").Any(file => parts is not [_, var part] || HasPart(file, part));

    /// <summary>A drawing has the parts of the one that it is like, too.</summary>
    private static bool HasPart(string file, string part) => XElement.Load(file) is var root
        && (root.Descendants().Any(element => (string?)element.Attribute("id") == part)
            || (root.Attribute("data-like") is { } model && HasPart(Path.Combine(Path.GetDirectoryName(file)!, model.Value), part)));
}
