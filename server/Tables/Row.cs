namespace Solvane.Server.Tables;

/// <summary>Turns a line of a table into a record.</summary>
internal static class Row
{
    /// <summary>A record whose texts and lists are empty rather than missing.</summary>
    public static object New(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var member in Column.MembersOf(type).Where(member => member.Type == typeof(string) || Cell.ElementOf(member.Type) is not null))
        {
            member.Set(record, Cell.Read(member.Type, ""));
        }

        return record;
    }

    /// <param name="type">The record.</param>
    /// <param name="columns">The table's first line.</param>
    /// <param name="cells">The row's line.</param>
    /// <param name="place">Names the line in errors.</param>
    public static object Read(Type type, string[] columns, string[] cells, string place)
    {
        if (cells.Length > columns.Length)
        {
            throw new FormatException($"{place} has {cells.Length} cells for {columns.Length} columns.");
        }

        var record = New(type);
        foreach (var (column, cell) in columns.Zip(cells))
        {
            try
            {
                Set(record, column, cell.Trim());
            }
            catch (FormatException error)
            {
                throw new FormatException($"{place}, column {column}: {error.Message}", error);
            }
        }

        return record;
    }

    private static void Set(object record, string path, string text)
    {
        var dot = path.IndexOf('.');
        var name = dot < 0 ? path : path[..dot];
        var member = Column.MembersOf(record.GetType()).FirstOrDefault(member => member.Name == name)
            ?? throw new FormatException($"{record.GetType().Name} has no member of this name.");
        if (dot < 0)
        {
            member.Set(record, Cell.Read(member.Type, text));
            return;
        }

        var inner = member.Get(record) ?? New(member.Type);
        Set(inner, path[(dot + 1)..], text);
        member.Set(record, inner);
    }
}
