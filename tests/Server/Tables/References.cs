using Solvane.Server.Tables;

namespace Server.Tests.Tables;

/// <summary>Finds rows that name others which don't exist.</summary>
internal static class References
{
    /// <summary>
    /// Lines such as "JobMaster.ModeSkillId : ModeSkillMaster.ModeSkillId", with + between columns that count together.
    /// A column that ends in ? may also be 0, and a row may stand in either of two tables with | between them.
    /// </summary>
    public static IEnumerable<string> Broken(GameTables tables, string rules)
    {
        foreach (var rule in rules.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var (from, targets) = rule.Split(" : ") is [var left, var right]
                ? (Parse(left), Array.ConvertAll(right.Split(" | "), Parse))
                : throw new FormatException(rule);
            var (to, known) = (targets[0], targets.SelectMany(target => Keys(tables, target)).SelectMany(row => row).ToHashSet());
            foreach (var (row, keys) in Keys(tables, from).Index())
            {
                foreach (var key in keys.Where(key => !known.Contains(key) && !(from.MayBeNone && key == "0")))
                {
                    yield return $"{from.Table}, row {row + 1}, {string.Join('+', from.Columns)}: {to.Table} has no {string.Join('+', to.Columns)} {key}";
                }
            }
        }
    }

    /// <summary>Rows of one table that have the same key, by lines such as "JobMaster.JobId".</summary>
    public static IEnumerable<string> Doubled(GameTables tables, string keys) =>
        from line in keys.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        let key = Parse(line)
        from rows in Keys(tables, key).SelectMany((values, row) => values.Select(value => (value, row))).GroupBy(pair => pair.value, pair => pair.row + 1)
        where rows.Count() > 1
        select $"{key.Table}, rows {string.Join(" and ", rows)}, {string.Join('+', key.Columns)}: {rows.Key} stands there twice";

    public static IEnumerable<object> Rows(GameTables tables, string name)
    {
        var (owner, member) = new object[] { tables.Master, tables.Server, tables.Master.CharacterGrowMastersResponse, tables.Master.AvatarBaseMasterResponse }
            .SelectMany(owner => Column.MembersOf(owner.GetType()).Select(member => (owner, member)))
            .First(pair => TableFolder.NameOf(pair.member) == name);
        return member.Get(owner) is System.Collections.IEnumerable rows ? rows.Cast<object>() : [member.Get(owner)!];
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

    private static Key Parse(string text)
    {
        var dot = text.IndexOf('.');
        return new(text[..dot], text[(dot + 1)..].TrimEnd('?').Split('+'), text.EndsWith('?'));
    }

    /// <summary>For each row, its columns' values joined; many when a column is a list.</summary>
    private static IEnumerable<IEnumerable<string>> Keys(GameTables tables, Key key) =>
        from row in Rows(tables, key.Table)
        select key.Columns
            .Select(column => Values(row, column).Select(value => $"{value:D}"))
            .Aggregate((starts, ends) => starts.SelectMany(_ => ends, (start, end) => $"{start}+{end}"));

    private sealed record Key(string Table, string[] Columns, bool MayBeNone);
}
