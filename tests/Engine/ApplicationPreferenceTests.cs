/*
 * Checks that preferences survive from run to run and outlast damaged files, locked files, full
 * disks and a second copy of the game. Each test has its own temporary folder, and a new
 * PreferenceFile on the same path stands for the next run: it sees only what Flush has brought to
 * disk. Several tests put an obstacle where Flush wants to write, then remove it and check that
 * the change wasn't lost.
 */
namespace Engine.Tests;

public sealed class ApplicationPreferenceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("preferences").FullName;

    private string FilePath => Path.Combine(folder, "preferences.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Values_of_each_kind_come_back_in_the_next_run()
    {
        var first = new PreferenceFile(FilePath);
        first.Set("count", int.MinValue);
        first.Set("volume", 1f);
        first.Set("name", "燈籠 \"7\"\n");
        first.Set("gone", 1);
        first.Delete("gone");
        first.Flush();

        var second = new PreferenceFile(FilePath);

        Assert.Equal(int.MinValue, second.Get("count", 0));
        Assert.Equal(1f, second.Get("volume", 0f));
        Assert.Equal("燈籠 \"7\"\n", second.Get("name", ""));
        Assert.False(second.Has("gone"));
        // The kinds are kept apart: "volume" was stored as a float, so asking for an integer gives
        // the default.
        Assert.Equal(7, second.Get("volume", 7));
    }

    [Fact]
    public void A_write_cut_short_leaves_the_last_whole_file_in_force()
    {
        var first = new PreferenceFile(FilePath);
        first.Set("count", 3);
        first.Flush();
        // Flush writes to a file with such a name beside the real one, so a crash can leave half
        // of it behind. Loading must ignore it.
        File.WriteAllText(FilePath + ".123.new", "{ \"integers\": { \"cou");

        Assert.Equal(3, new PreferenceFile(FilePath).Get("count", 0));
    }

    /// <summary>
    /// The cases are an empty file, one cut short, a value of the wrong kind, a wrong outer type
    /// and an object without its sections. The second still shows a readable count, but nothing is
    /// taken from a damaged file.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{ \"integers\": { \"count\": 3")]
    [InlineData("{ \"integers\": { \"count\": \"many\" }, \"floats\": {}, \"texts\": {} }")]
    [InlineData("[]")]
    [InlineData("{}")]
    public void A_corrupt_file_is_set_aside_and_the_store_works_on(string content)
    {
        File.WriteAllText(FilePath, content);

        var file = new PreferenceFile(FilePath);
        file.Set("other", 4);
        file.Flush();

        Assert.False(file.Has("count"));
        Assert.Equal(content, File.ReadAllText(FilePath + ".broken"));
        Assert.Equal(4, new PreferenceFile(FilePath).Get("other", 0));
    }

    [Fact]
    public void A_file_that_the_system_doesn_t_let_the_player_read_costs_its_content_only()
    {
        File.WriteAllText(FilePath, "{ \"integers\": { \"count\": 3 }, \"floats\": {}, \"texts\": {} }");
        PreferenceFile file;
        // The lock is held just while the file is loaded. The constructor must not throw, and
        // later writes must work again.
        using (new FileStream(FilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            file = new(FilePath);
        }

        Assert.False(file.Has("count"));
        file.Set("other", 4);
        file.Flush();
        Assert.Equal(4, new PreferenceFile(FilePath).Get("other", 0));
    }

    [Fact]
    public void Two_copies_of_the_game_keep_each_other_s_changes()
    {
        var (first, second) = (new PreferenceFile(FilePath), new PreferenceFile(FilePath));
        first.Set("volume", 1f);
        first.Set("gone", 1);
        first.Flush();
        second.Set("count", 3);
        // The second copy was opened before "volume" existed. Its flush must add its own change to
        // what is on disk now, as writing out only what it holds would drop the volume.
        second.Flush();
        first.Delete("gone");
        // A deletion has to count as a change too, or "gone" would come back from the disk. The
        // "count" of the other copy must stay.
        first.Flush();

        var third = new PreferenceFile(FilePath);
        Assert.Equal((1f, 3, false), (third.Get("volume", 0f), third.Get("count", 0), third.Has("gone")));
    }

    [Fact]
    public void Other_users_of_the_machine_cannot_read_what_is_written()
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        var file = new PreferenceFile(FilePath);
        file.Set("count", 3);
        file.Flush();

        // Read and write for the owner alone, mode 600. Windows has no such mode, so the test ends
        // early there.
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
    }

    [Fact]
    public void A_folder_that_takes_no_file_keeps_the_change_for_the_next_flush()
    {
        var file = new PreferenceFile(FilePath);
        // A folder in the place of the file keeps Flush from putting its result there. It is made
        // after the constructor, which therefore finds nothing to load.
        Directory.CreateDirectory(FilePath);
        file.Set("count", 3);

        file.Flush();
        // Flush gives up without throwing, and the change stays marked so that a later call can
        // write it.
        Assert.True(file.IsChanged);

        Directory.Delete(FilePath);
        file.Flush();
        Assert.Equal(3, new PreferenceFile(FilePath).Get("count", 0));
    }

    [Fact]
    public async Task Whoever_holds_the_file_for_a_moment_loses_no_change()
    {
        var file = new PreferenceFile(FilePath);
        Directory.CreateDirectory(FilePath);
        file.Set("count", 3);

        var flush = Task.Run(file.Flush);
        // The obstacle goes away while Flush is at work on another thread. If Flush gave up within
        // these 200 milliseconds, the count would never reach the disk, since nobody calls it
        // again.
        await Task.Delay(200);
        Directory.Delete(FilePath);
        await flush;

        Assert.Equal(3, new PreferenceFile(FilePath).Get("count", 0));
    }

    [Fact]
    public void A_full_disk_leaves_the_old_file_whole()
    {
        const string FullDisk = "/dev/full";
        if (!File.Exists(FullDisk))
        {
            return;
        }

        var file = new PreferenceFile(FilePath);
        file.Set("count", 3);
        file.Flush();
        // Writes to this Linux device fail as on a full disk. The link has the very name that
        // Flush uses for its new file, made of process and thread, so the flush must run on this
        // thread, and a change to that naming must be repeated here.
        File.CreateSymbolicLink($"{FilePath}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}.new", FullDisk);
        file.Set("count", 4);

        file.Flush();

        Assert.Equal(3, new PreferenceFile(FilePath).Get("count", 0));
        // The failed attempt must clear away its new file as well; otherwise the next flush would
        // run into the link again.
        Assert.Equal([FilePath], Directory.GetFiles(folder));
        file.Flush();
        Assert.Equal(4, new PreferenceFile(FilePath).Get("count", 0));
    }

    [Fact]
    public void A_change_reaches_the_disk_within_a_few_seconds_of_play()
    {
        var old = Application.PersistentFolder;
        // Set before the first preference is touched, so that the static store writes to the
        // test's folder, and put back at the end because it holds for the whole process.
        Application.PersistentFolder = folder;
        try
        {
            Preferences.SetInt("count", 3);
            // Setting a value doesn't write at once. The loop does it, within the five steps of
            // one second below and without a call to Flush.
            Assert.False(File.Exists(FilePath));

            for (var i = 0; i < 5; i++)
            {
                Loop.Step(1);
            }

            Assert.Equal(3, new PreferenceFile(FilePath).Get("count", 0));
        }
        finally
        {
            Application.PersistentFolder = old;
        }
    }
}
