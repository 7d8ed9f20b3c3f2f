namespace Solvane.Quorin.Features.Scripting;

/// <summary>A row of a script as it is written.</summary>
/// <param name="Name">Of an operation. With a point and a count behind it, the arguments come from the stack.</param>
public sealed record ScriptingInstructionIntermediate(string Name, IReadOnlyList<string> Arguments)
{
    /// <summary>Where it stands in its file, from 1.</summary>
    public int Line { get; init; }

    public static ScriptingInstructionIntermediate Create(string name, params string[] arguments) => new(name, arguments);

    public static ScriptingInstructionIntermediate CreateIndirect(string name, int count) => new($"{name}.{count}", []);
}

/// <summary>Reads scripts: a row for each instruction, with tabs between its cells and "#" before a comment.</summary>
public static class ScriptingScriptParser
{
    public static ScriptingInstructionIntermediate[] ParseScript(string text) =>
    [
        .. ParseExcelTsv(string.Join('\n', text.Split('\n').Select(static line => line.TrimStart())))
            .Select(static (cells, index) => new ScriptingInstructionIntermediate(cells[0], [.. cells.Skip(1).Select(Unescape)]) { Line = index + 1 })
            .Where(static row => row.Name is [not '#', ..]),
    ];

    /// <summary>Quotes mean nothing here.</summary>
    public static IEnumerable<string[]> ParseExcelTsv(string text) =>
        text.TrimEnd('\n', '\r').Split('\n').Select(static line => line.TrimEnd('\t', ' ', '\r').Split('\t'));

    public static string Unescape(string text) => text.Replace(@"\n", "\n").Replace(@"\\", @"\");
}
