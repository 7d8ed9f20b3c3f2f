using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>
/// The file of documents. Each good start, day and end leaves a copy beside it, which takes the place of a damaged file. If both are
/// damaged, what is whole in either goes on.
/// </summary>
internal sealed partial class Database : IDisposable
{
    /// <summary>SQLite's numbers for a file that is no database, or not this one. One of them says that the file forbids writing, which it never should.</summary>
    private static readonly int[] damages = [1, 8, 11, 26];

    /// <summary>And for a disk that is full, or doesn't let the player write.</summary>
    private static readonly int[] obstacles = [10, 13, 14];

    /// <summary>Which document isn't what was written. The check of the file doesn't look into them, though they are most of it.</summary>
    private const string ChangedDocument = "select kind || ' ' || id || ' has changed.' from documents where digest is not digest_of(kind, id, json) limit 1";

    private const string FileCheck = "pragma integrity_check(1)";

    private static readonly string[] endings = ["", "-wal", "-shm"];

    private readonly string path;
    private readonly TimeProvider time;
    private readonly ILogger logger;
    private readonly SqliteConnection connection;
    private readonly ITimer timer;
    private readonly Lock copying = new();
    private DateTimeOffset lastCopy;
    private bool hasChanged;

    public Database(GameServerOptions options, ILogger<Database> logger)
    {
        path = Path.Combine(options.StateFolder, "state.db");
        time = options.Time;
        this.logger = logger;
        var isKnown = File.Exists(path) || File.Exists(Copy);
        try
        {
            connection = Open();
        }
        catch (SqliteException error) when (obstacles.Contains(error.SqliteErrorCode))
        {
            throw new NotSavedException(path, error);
        }

        hasChanged = isKnown;
        LeaveCopy();
        timer = time.CreateTimer(_ => LeaveDailyCopy(), null, 10.Minutes(), 10.Minutes());
    }

    /// <summary>Whether the copy has taken the file's place. What was done after it is lost.</summary>
    public bool IsRestored { get; private set; }

    /// <summary>Whether that copy was put together from damaged files. Its parts may be of different age.</summary>
    public bool IsPieced { get; private set; }

    private string Copy => path + ".previous";

    public List<(long Id, byte[] Json)> Read(string kind)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "select id, json from documents where kind = $kind";
        command.Parameters.AddWithValue("$kind", kind);
        using var rows = command.ExecuteReader();
        var documents = new List<(long, byte[])>();
        while (rows.Read())
        {
            documents.Add((rows.GetInt64(0), rows.GetFieldValue<byte[]>(1)));
        }

        return documents;
    }

    /// <summary>Writes all or nothing, and returns when it is on the disk. A row without text is deleted.</summary>
    public void Write(IEnumerable<(string Kind, long Id, byte[]? Json)> rows)
    {
        try
        {
            using var transaction = connection.BeginTransaction();
            foreach (var (kind, id, json) in rows)
            {
                var sql = json is null
                    ? "delete from documents where kind = $kind and id = $id"
                    : "insert into documents values ($kind, $id, $json, digest_of($kind, $id, $json)) on conflict do update set json = excluded.json, digest = excluded.digest";
                Execute(connection, sql, kind, id, json ?? []);
            }

            transaction.Commit();
            hasChanged = true;
        }
        catch (SqliteException error)
        {
            throw new NotSavedException(path, error);
        }
    }

    public object? Execute(string sql) => Execute(connection, sql);

    public void Dispose()
    {
        timer.Dispose();
        LeaveCopy();
        connection.Dispose();
    }

    private static object? Execute(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }

    private static void Execute(SqliteConnection connection, string sql, string kind, long id, byte[] json)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.Parameters.AddWithValue("$kind", kind);
        command.Parameters.AddWithValue("$id", id);
        command.Parameters.AddWithValue("$json", json);
        command.ExecuteNonQuery();
    }

    private static SqliteConnection Connect(string file)
    {
        if (!File.Exists(file))
        {
            PrivateFile.Write(file, []);
        }
        else
        {
            PrivateFile.Protect(file);
        }

        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        connection.CreateFunction<string, long, byte[], byte[]>("digest_of", DigestOf, isDeterministic: true);
        return connection;
    }

    private static byte[] DigestOf(string kind, long id, byte[] json) => HMACSHA256.HashData(Encoding.UTF8.GetBytes($"{kind} {id}"), json);

    private static void Prepare(SqliteConnection opened)
    {
        Execute(opened, "pragma journal_mode = wal");
        Execute(opened, "pragma synchronous = full");
        if (Execute(opened, "select name from sqlite_schema") is null)
        {
            Execute(opened, """
                begin;
                create table documents (kind text not null, id integer not null, json blob not null, digest blob, primary key (kind, id));
                pragma user_version = 1;
                commit
                """);
        }
        else if (Execute(opened, "pragma user_version") is 0L)
        {
            // From a version that wrote no digests. What can be read counts as whole.
            Execute(opened, """
                begin;
                alter table documents add column digest blob;
                update documents set digest = digest_of(kind, id, json) where json_valid(cast(json as text));
                pragma user_version = 1;
                commit
                """);
        }
    }

    private SqliteConnection Open()
    {
        var damaged = new List<string>();
        while (true)
        {
            if (damaged.Count > 0 && !IsPieced && !File.Exists(Copy))
            {
                PieceTogether(damaged);
            }

            if (!File.Exists(path) && File.Exists(Copy))
            {
                // The log of a lost file would be written into the copy.
                File.Delete($"{path}-wal");

                // Moved, so that a copy that is damaged too is tried once only.
                File.Move(Copy, path);
                IsRestored = true;
            }

            if (TryOpen(out var damage) is { } opened)
            {
                return opened;
            }

            var aside = PrivateFile.FreeName($"{path}.damaged");
            foreach (var ending in endings.Where(ending => File.Exists(path + ending)))
            {
                File.Move(path + ending, aside + ending);
            }

            damaged.Add(aside);
            logger.LogError("{File} can't be read and now stands aside as {Aside}: {Reason}", path, aside, damage);
        }
    }

    private SqliteConnection? TryOpen(out string? damage)
    {
        // An empty file passes for a new database.
        if (File.Exists(Copy) && new FileInfo(path).Length == 0)
        {
            damage = "It is empty.";
            return null;
        }

        // What another program lets nobody write, SQLite would open for reading alone, and tell only when something is to be saved.
        foreach (var file in endings.Select(ending => path + ending).Where(File.Exists))
        {
            File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete).Dispose();
        }

        var opened = Connect(path);
        try
        {
            damage = (string?)Execute(opened, FileCheck);
            if (damage == "ok")
            {
                Prepare(opened);
                damage = (string?)Execute(opened, ChangedDocument);
                if (damage is null)
                {
                    return opened;
                }
            }
        }
        catch (SqliteException error) when (damages.Contains(error.SqliteErrorCode))
        {
            damage = error.Message;
        }
        catch
        {
            opened.Dispose();
            throw;
        }

        opened.Dispose();
        return null;
    }

    /// <summary>Timers stand still while the computer sleeps, so it is the clock that says whether a day has passed.</summary>
    private void LeaveDailyCopy()
    {
        if ((time.GetUtcNow() - lastCopy).Duration() >= 1.Days())
        {
            LeaveCopy();
        }
    }

    /// <summary>Does so if there is something new, while others may go on writing. The older copy stays until the new one is whole.</summary>
    private void LeaveCopy()
    {
        lock (copying)
        {
            lastCopy = time.GetUtcNow();
            if (!Interlocked.Exchange(ref hasChanged, false))
            {
                return;
            }

            var next = path + ".next";
            try
            {
                using var source = Connect(path);
                if (Execute(source, FileCheck) is not "ok" || Execute(source, ChangedDocument) is not null)
                {
                    throw new IOException("It was damaged while it was open.");
                }

                PrivateFile.Write(next, []);
                using (var copy = Connect(next))
                {
                    source.BackupDatabase(copy);
                }

                File.Move(next, Copy, overwrite: true);
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                hasChanged = true;
                logger.LogWarning("No copy of {File} could be made: {Reason}", path, error.Message);
            }
        }
    }
}

/// <summary>The disk didn't take what a turn changed, so the turn hasn't happened.</summary>
internal sealed class NotSavedException(string path, Exception cause) : IOException($"{path} can't be written: {cause.Message}", cause);
