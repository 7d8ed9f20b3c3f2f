using System.Text.RegularExpressions;

namespace Solvane.Server.Tables;

/// <summary>
/// Tables as text files, one for each member of a record that is a list. The first line names the columns like the rows' members,
/// with dots into records; cells are separated by tabs, and lines that begin with # are notes. A table without a file is empty.
/// </summary>
internal sealed partial class TableFolder(string root)
{
    private readonly HashSet<string> known = [];

    /// <summary>Fails with file, line and column when something in a table can't be read.</summary>
    public T Read<T>()
        where T : new() => (T)Read(typeof(T));

    public object Read(Type type)
    {
        var tables = Activator.CreateInstance(type)!;
        foreach (var member in Column.MembersOf(type))
        {
            member.Set(tables, ReadTable(member.Type, NameOf(member)));
        }

        return tables;
    }

    /// <summary>The file names that no record asked for.</summary>
    public IEnumerable<string> Unknown() => Directory.EnumerateFiles(root).Select(path => Path.GetFileName(path)).Where(name => !known.Contains(name));

    /// <summary>A table's name, and its file's.</summary>
    public static string NameOf(Column table) => Ending().Replace(table.Name, "");

    [GeneratedRegex("Res?ponses?$")]
    private static partial Regex Ending();

    /// <summary>A single record has one row, and may have a table of its own for each of its lists.</summary>
    private object ReadTable(Type type, string name)
    {
        if (Cell.ElementOf(type) is { } record)
        {
            return ReadRows(record, name);
        }

        var single = ReadRows(type, name) is { Length: > 0 } found ? found.GetValue(0)! : Row.New(type);
        foreach (var list in Column.MembersOf(type).Where(member => Cell.ElementOf(member.Type) is not null))
        {
            if (ReadTable(list.Type, $"{name}.{list.Name}") is Array { Length: > 0 } rows)
            {
                list.Set(single, rows);
            }
        }

        return single;
    }

    private Array ReadRows(Type record, string name)
    {
        var file = name + ".tsv";
        known.Add(file);
        var path = Path.Combine(root, file);
        var text = File.Exists(path) ? File.ReadAllText(path).ReplaceLineEndings("\n") : "\n";
        if (text.Length == 0)
        {
            throw new FormatException($"{file} is empty, so its rows are missing.");
        }

        var lines = text.Split('\n').Index().Where(static line => line.Item.Length > 0 && line.Item[0] != '#').ToArray();
        var rows = Array.CreateInstance(record, Math.Max(0, lines.Length - 1));
        for (var i = 0; i < rows.Length; i++)
        {
            rows.SetValue(Row.Read(record, lines[0].Item.Split('\t'), lines[i + 1].Item.Split('\t'), $"{file}, line {lines[i + 1].Index + 1}"), i);
        }

        return rows;
    }
}
