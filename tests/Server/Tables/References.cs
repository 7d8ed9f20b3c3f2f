using System.Collections.Concurrent;
using MessagePack;
using Solvane.Server.Tables;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Server.Tests.Tables;

/// <summary>Finds rows that name others which don't exist.</summary>
internal static class References
{
    private static readonly ConcurrentDictionary<string, int[]> linesOfRows = [];

    /// <summary>
    /// Lines such as "JobMaster.ModeSkillId : ModeSkillMaster.ModeSkillId", with + between columns that count together.
    /// A column that ends in ? may also be 0, and a row may stand in either of two tables with | between them.
    /// </summary>
    public static IEnumerable<string> Broken(GameTables tables, IEnumerable<string> rules)
    {
        foreach (var rule in rules)
        {
            var (from, targets) = rule.Split(" : ") is [var left, var right]
                ? (Parse(left), Array.ConvertAll(right.Split(" | "), Parse))
                : throw new FormatException(rule);
            var (to, known) = (targets[0], targets.SelectMany(target => Keys(tables, target)).SelectMany(row => row).ToHashSet());
            foreach (var (row, keys) in Keys(tables, from).Index())
            {
                foreach (var key in keys.Where(key => !known.Contains(key) && !(from.MayBeNone && key == "0")))
                {
                    yield return $"{PlaceOf(from.Table, row)}, {string.Join('+', from.Columns)}: {to.Table} has no {string.Join('+', to.Columns)} {key}";
                }
            }
        }
    }

    /// <summary>Rows of one table that have the same key, by lines such as "JobMaster.JobId".</summary>
    public static IEnumerable<string> Doubled(GameTables tables, IEnumerable<string> keys) =>
        from line in keys
        let key = Parse(line)
        from rows in Keys(tables, key).SelectMany((values, row) => values.Select(value => (value, row))).GroupBy(pair => pair.value, pair => PlaceOf(key.Table, pair.row))
        where rows.Count() > 1
        select $"{string.Join(" and ", rows)}, {string.Join('+', key.Columns)}: {rows.Key} stands there twice";

    /// <summary>The line of a row, counted from 0, where an editor shows it. Tables that follow from others have only rows.</summary>
    public static string PlaceOf(string table, int row)
    {
        var lines = linesOfRows.GetOrAdd(table, static table => Path.Combine(ServerFolder.Content, "master", $"{table}.tsv") is var path && File.Exists(path)
            ? [.. File.ReadLines(path).Index().Where(static line => line.Item is [not '#', ..]).Select(static line => line.Index + 1).Skip(1)]
            : []);
        return row < lines.Length ? $"{table}.tsv, line {lines[row]}" : $"{table}, row {row + 1}";
    }

    /// <summary>The tables that have several rows.</summary>
    public static IEnumerable<string> Tables(GameTables tables) =>
        from table in All(tables)
        where Rows(table).Skip(1).Any()
        select TableFolder.NameOf(table.Column);

    /// <summary>Columns of ids that no rule mentions, though rows use them.</summary>
    public static IEnumerable<string> UncheckedIds(GameTables tables, IEnumerable<string> rules)
    {
        var checkedColumns = rules.SelectMany(rule => rule.Split([' ', ':', '|'], StringSplitOptions.RemoveEmptyEntries))
            .Select(Parse)
            .SelectMany(key => key.Columns.Select(column => $"{key.Table}.{column}"))
            .ToHashSet();
        var all = All(tables).ToArray();
        return from table in all
               where !all.Any(inner => inner.Owner.GetType() == table.Column.Type)
               from column in IdsOf(Cell.ElementOf(table.Column.Type) ?? table.Column.Type)
               let name = $"{TableFolder.NameOf(table.Column)}.{column}"
               where !checkedColumns.Contains(name)
               where Rows(table).SelectMany(row => Values(row, column)).Any(id => $"{id:D}" is not ("0" or ""))
               select $"{name} is not checked";
    }

    /// <summary>What a column of a row holds; many values when it is a list.</summary>
    public static IEnumerable<object> Values(object row, string path)
    {
        IEnumerable<object?> values = [row];
        foreach (var name in path.Split('.'))
        {
            values = values.OfType<object>()
                .Select(value => Column.MembersOf(value.GetType()).First(member => member.Name == name).Get(value))
                .SelectMany(value => value is System.Collections.IEnumerable and not string ? ((System.Collections.IEnumerable)value).Cast<object?>() : [value]);
        }

        return values.OfType<object>();
    }

    private static IEnumerable<Table> All(GameTables tables) =>
        from owner in new object[] { tables.Master, tables.Master.CharacterGrowMastersResponse, tables.Master.AvatarBaseMasterResponse }.Concat(tables.Areas.Values)
        from column in Column.MembersOf(owner.GetType())
        select new Table(owner, column);

    private static IEnumerable<object> Rows(Table table) => table.Column.Get(table.Owner) is System.Collections.IEnumerable rows ? rows.Cast<object>() : [table.Column.Get(table.Owner)!];

    /// <summary>A record's columns of ids, also those inside of its records. Assets and objects have tests of their own.</summary>
    private static IEnumerable<string> IdsOf(Type record) =>
        from member in Column.MembersOf(record)
        let type = Cell.ElementOf(member.Type) ?? member.Type
        where type != typeof(QuorinAssetSourceResponse) && type != typeof(SolvaneObjectResponse)
        from path in type.IsDefined(typeof(MessagePackObjectAttribute), inherit: false) ? IdsOf(type).Select(inner => $"{member.Name}.{inner}")
            : member.Name.EndsWith("Id", StringComparison.Ordinal) || member.Name.EndsWith("Ids", StringComparison.Ordinal) ? [member.Name]
            : []
        select path;

    private static Key Parse(string text)
    {
        var dot = text.IndexOf('.');
        return new(text[..dot], text[(dot + 1)..].TrimEnd('?').Split('+'), text.EndsWith('?'));
    }

    /// <summary>For each row, its columns' values joined; many when a column is a list.</summary>
    private static IEnumerable<IEnumerable<string>> Keys(GameTables tables, Key key) =>
        from row in Rows(All(tables).First(table => TableFolder.NameOf(table.Column) == key.Table))
        select key.Columns
            .Select(column => Values(row, column).Select(value => $"{value:D}"))
            .Aggregate((starts, ends) => starts.SelectMany(_ => ends, (start, end) => $"{start}+{end}"));

    private sealed record Table(object Owner, Column Column);

    private sealed record Key(string Table, string[] Columns, bool MayBeNone);
}
