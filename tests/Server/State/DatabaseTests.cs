using System.Text;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using Solvane.Server;
using Tests;

namespace Server.Tests;

public sealed class DatabaseTests : IDisposable
{
    private const string Kind = "Player";
    private const int Header = 100;
    private const int Step = 61;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    private string StatePath => Path.Combine(folder.FullName, "state.db");

    private string CopyPath => StatePath + ".previous";

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void Whatever_bit_changes_what_was_written_is_there()
    {
        var texts = Enumerable.Range(1, 6).Select(static id => $$"""{"Uid":{{id}},"Day":"2026-03-14T20:00:00","Name":"{{new string('燈', 200)}}"}""").ToArray();
        using (var database = Open())
        {
            database.Write(texts.Select(static (text, i) => (Kind, (long)i, (byte[]?)Encoding.UTF8.GetBytes(text))));
        }

        var (written, copy) = (File.ReadAllBytes(StatePath), File.ReadAllBytes(CopyPath));
        for (var place = 0; place < written.Length; place += place < Header ? 1 : Step)
        {
            Array.ForEach(folder.GetFiles(), static file => file.Delete());
            var damaged = (byte[])written.Clone();
            damaged[place] ^= (byte)(1 << (place % 8));
            File.WriteAllBytes(StatePath, damaged);
            File.WriteAllBytes(CopyPath, copy);

            using var database = Open();
            Assert.True(texts.SequenceEqual(database.Read(Kind).Select(static row => Encoding.UTF8.GetString(row.Json))), $"Byte {place} has changed, and nobody noticed.");
        }
    }

    [Fact]
    public void A_lost_page_costs_no_more_than_what_was_on_it_and_nothing_deleted_comes_back()
    {
        using (var database = Open())
        {
            database.Write(Enumerable.Range(0, 200).Select(static id => (Kind, (long)id, (byte[]?)Encoding.UTF8.GetBytes($"\"{new string('a', 500)}\""))));
        }

        using (var database = Open())
        {
            database.Write([(Kind, 0, null), (Kind, 199, "\"new\""u8.ToArray())]);
        }

        Spoil(StatePath, 12);
        Spoil(CopyPath, 20);

        using var pieced = Open();
        var rows = pieced.Read(Kind).ToDictionary(static row => row.Id, static row => row.Json.Length);
        Assert.True(pieced.IsPieced);
        Assert.Equal(Enumerable.Range(1, 199).Select(static id => (long)id), rows.Keys.Order());
        Assert.Equal(5, rows[199]);

        static void Spoil(string file, int page)
        {
            using var stream = File.OpenWrite(file);
            stream.Position = page * 4096;
            stream.Write(new byte[4096]);
        }
    }

    [Fact]
    public void Documents_of_a_version_without_digests_are_taken_over()
    {
        using (var file = new SqliteConnection($"Data Source={StatePath};Pooling=False"))
        {
            file.Open();
            using var command = file.CreateCommand();
            command.CommandText = """
                create table documents (kind text not null, id integer not null, json blob not null, primary key (kind, id));
                insert into documents values ('Player', 1, cast('{"Uid":1}' as blob))
                """;
            command.ExecuteNonQuery();
        }

        using (var database = Open())
        {
            database.Write([(Kind, 2, "{}"u8.ToArray())]);
        }

        using var next = Open();
        Assert.Equal(["""{"Uid":1}""", "{}"], next.Read(Kind).Select(static row => Encoding.UTF8.GetString(row.Json)));
        Assert.False(next.IsRestored);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(23)]
    public void A_server_that_runs_for_long_leaves_a_copy_each_day(int hoursAsleep)
    {
        var (clock, other) = (new TestClock(), folder.CreateSubdirectory("restored"));
        using var database = new Database(new() { StateFolder = folder.FullName, ContentFolder = "", Time = clock }, NullLogger<Database>.Instance);
        database.Write([(Kind, 1, "{}"u8.ToArray())]);
        clock.Correct(hoursAsleep.Hours());
        clock.Advance(1.Days() - hoursAsleep.Hours());

        File.Copy(CopyPath, Path.Combine(other.FullName, "state.db"));
        using var restored = new Database(new() { StateFolder = other.FullName, ContentFolder = "" }, NullLogger<Database>.Instance);
        Assert.Single(restored.Read(Kind));
    }

    private Database Open() => new(new() { StateFolder = folder.FullName, ContentFolder = "" }, NullLogger<Database>.Instance);
}
