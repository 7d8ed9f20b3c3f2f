namespace Server.Tests.Tables;

/// <summary>What the areas state about their tables, a rule a line, in the files ending in ".checks" in their folders. # begins a note.</summary>
internal sealed class TableRules(string serverFolder)
{
    private readonly string[] lines =
    [
        .. Directory.EnumerateFiles(serverFolder, "*.checks", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines)
            .Select(static line => line.Split('#')[0].Trim())
            .Where(static line => line.Length > 0),
    ];

    /// <summary>"key Table.A+B": by what the rows of a table are told apart.</summary>
    public string[] Keys => After("key ");

    /// <summary>"alike Table": its rows may be the same.</summary>
    public string[] Alike => After("alike ");

    /// <summary>"free Table.A": ids that no table explains.</summary>
    public string[] Free => After("free ");

    /// <summary>"Table.A : Other.B": which rows name which.</summary>
    public string[] Names => [.. lines.Where(static line => line.Split(' ')[0] is not ("key" or "alike" or "free"))];

    private string[] After(string word) => [.. lines.Where(line => line.StartsWith(word, StringComparison.Ordinal)).Select(line => line[word.Length..])];
}
