using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <remarks>What is left of damaged files is put together here.</remarks>
internal sealed partial class Database
{
    /// <summary>Makes a copy of all documents that are whole in one of these files, as they are in the first.</summary>
    private void PieceTogether(IEnumerable<string> files)
    {
        IsPieced = true;
        var next = path + ".next";
        PrivateFile.Write(next, []);
        using (var whole = Connect(next))
        {
            Prepare(whole);
            HashSet<(string, long)>? existing = null;
            foreach (var file in files)
            {
                using var source = Connect(file);
                using var transaction = whole.BeginTransaction();
                foreach (var (kind, id, json) in ReadWhole(source).Where(row => existing?.Contains((row.Kind, row.Id)) != false))
                {
                    Execute(whole, "insert or ignore into documents values ($kind, $id, $json, digest_of($kind, $id, $json))", kind, id, json);
                }

                transaction.Commit();
                existing ??= TryList(source);
            }

            logger.LogWarning("The copy of {File} is damaged too, or there is none. {Count} documents in it were whole, or in the copy, and go on.", path, Execute(whole, "select count(*) from documents"));
        }

        File.Move(next, Copy, overwrite: true);
    }

    /// <summary>Reads from both ends, since nothing can be read past a damaged page. Most documents come twice.</summary>
    private static IEnumerable<(string Kind, long Id, byte[] Json)> ReadWhole(SqliteConnection source)
    {
        foreach (var order in new[] { "asc", "desc" })
        {
            using var command = source.CreateCommand();
            command.CommandText = $"select kind, id, json, digest from documents order by rowid {order}";
            using var rows = TryRead(() => command.ExecuteReader());
            while (rows is not null && TryRead(() => rows.Read() ? rows : null) is not null)
            {
                if (TryRead(() => new[] { rows.GetValue(0), rows.GetValue(1), rows.GetValue(2), rows.GetValue(3) })
                    is [string kind, long id, byte[] json, byte[] digest] && DigestOf(kind, id, json).AsSpan().SequenceEqual(digest))
                {
                    yield return (kind, id, json);
                }
            }
        }
    }

    /// <summary>Which documents there are, whole or not. What was deleted stays so. None if that can't be read.</summary>
    private static HashSet<(string, long)>? TryList(SqliteConnection source) => TryRead(() =>
    {
        using var command = source.CreateCommand();
        command.CommandText = "select kind, id from documents order by kind, id";
        using var rows = command.ExecuteReader();
        var all = new HashSet<(string, long)>();
        while (rows.Read())
        {
            all.Add((rows.GetString(0), rows.GetInt64(1)));
        }

        return all;
    });

    private static T? TryRead<T>(Func<T?> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (SqliteException)
        {
            return null;
        }
    }
}
