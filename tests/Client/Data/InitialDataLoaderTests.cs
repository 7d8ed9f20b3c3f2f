using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Guild;

namespace Client.Tests.Data;

public sealed class InitialDataLoaderTests : IDisposable
{
    private readonly FakeServer server = new();
    private readonly InitialDataLoader loader = InitialDataLoader.Current;

    public InitialDataLoaderTests()
    {
        loader.ClearCache();
        server.Answer("GetInitialMasterData", SampleGame.Master);
        server.Answer("GetMasterInitialDataHash", SampleGame.Master.Hash);
        server.Answer("GetInitialUserData", SampleGame.User);
    }

    public void Dispose()
    {
        loader.ClearCache();
        server.Dispose();
        LoadedGame.RegisterMaster();
    }

    [Fact]
    public void A_first_start_downloads_everything_and_keeps_the_master_data()
    {
        var steps = new Steps();

        Fetch(steps);

        Assert.Equal([0, 1, 2, 3, 4, 5], steps);
        Assert.Equal(["GetInitialUserData", "GetInitialMasterData"], server.Calls);
        Assert.Equal(SampleGame.Master.Data.CharacterMasterResponse.Length, CharacterMasterCache.All.Count);
        Assert.Equal(SampleGame.User.UserResponse.Name, ApplicationContext.Current.User.UserInfo.Name.Value);
        Assert.Equal([InitialDataLoader.CachePath], Directory.GetFiles(Application.TemporaryFolder, "master*"));
    }

    [Fact]
    public void A_later_start_uses_the_master_data_again_while_the_server_has_the_same()
    {
        Fetch();
        Restart();

        Fetch();

        Assert.Equal(["GetInitialUserData", "GetMasterInitialDataHash"], server.Calls);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Master_data_that_come_ahead_of_need_are_there_or_downloaded_then(bool doCome)
    {
        var early = new TaskCompletionSource<InitialDataWithHash>();
        server.Answer("GetInitialMasterData", () => early.Task);
        loader.DownloadAhead();
        var fetch = loader.FetchAsync();
        server.Answer("GetInitialMasterData", SampleGame.Master);
        if (doCome)
        {
            early.SetResult(SampleGame.Master);
        }
        else
        {
            early.SetException(new IOException("offline"));
        }

        fetch.Await();

        Assert.Equal(["GetInitialMasterData", "GetInitialUserData", doCome ? "GetMasterInitialDataHash" : "GetInitialMasterData"], server.Calls);
        Assert.Equal(SampleGame.Master.Data.CharacterMasterResponse.Length, CharacterMasterCache.All.Count);
    }

    [Fact]
    public void What_was_requested_ahead_of_need_serves_the_next_fetch_only()
    {
        var steps = new Steps();
        loader.RequestAhead();
        Fetch(steps);
        Assert.Equal([0, 1, 2, 3, 4, 5], steps);
        Assert.Equal(["GetInitialUserData", "GetInitialMasterData"], server.Calls);
        Assert.Equal(SampleGame.User.UserResponse.Name, ApplicationContext.Current.User.UserInfo.Name.Value);

        Restart();
        server.Answer("GetInitialUserData", () => Task.FromException<InitialUserDataResponse>(new IOException("offline")));
        loader.RequestAhead();
        Assert.Throws<IOException>(() => Fetch());

        server.Answer("GetInitialUserData", SampleGame.User);
        Fetch();
        Assert.True(loader.IsFetched);
    }

    [Fact]
    public void New_master_data_take_the_place_of_the_old_ones()
    {
        Fetch();
        Restart();
        server.Answer("GetMasterInitialDataHash", "new");
        server.Answer("GetInitialMasterData", new InitialDataWithHash { Hash = "new", Data = SampleGame.Master.Data });

        Fetch();

        Assert.Equal("new", MiscInitialCache.Instance?.Hash);
        Assert.Contains("GetInitialMasterData", server.Calls);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    public void A_broken_file_is_downloaded_again(int length)
    {
        Fetch();
        Restart();
        File.WriteAllBytes(InitialDataLoader.CachePath, File.ReadAllBytes(InitialDataLoader.CachePath)[..length]);

        Fetch();

        Assert.Contains("GetInitialMasterData", server.Calls);
    }

    [Fact]
    public void Master_data_that_can_t_be_kept_are_there_all_the_same()
    {
        Directory.CreateDirectory(InitialDataLoader.CachePath);

        Fetch();
        Directory.Delete(InitialDataLoader.CachePath);

        Assert.True(loader.IsFetched);
    }

    [Fact]
    public void A_file_without_all_tables_is_downloaded_again()
    {
        var rows = new MasterDatabaseBuilder();
        rows.Add<MiscInitialCache>(nameof(MiscInitialCache), [new() { Hash = SampleGame.Master.Hash }]);
        File.WriteAllBytes(InitialDataLoader.CachePath, rows.ToImage());

        Fetch();

        Assert.Contains("GetInitialMasterData", server.Calls);
        Assert.Equal(SampleGame.Master.Data.CharacterMasterResponse.Length, CharacterMasterCache.All.Count);
    }

    [Fact]
    public void After_a_failure_the_next_fetch_begins_anew()
    {
        server.Answer("GetInitialUserData", () => Task.FromException<InitialUserDataResponse>(new IOException("offline")));
        Assert.Throws<IOException>(() => Fetch());
        Assert.False(loader.IsFetched);

        server.Answer("GetInitialUserData", SampleGame.User);
        Fetch();

        Assert.True(loader.IsFetched);
    }

    [Fact]
    public void A_fetch_that_was_given_up_changes_nothing_any_more()
    {
        var late = new TaskCompletionSource<InitialUserDataResponse>();
        server.Answer("GetInitialUserData", () => late.Task);
        var steps = new Steps();
        var fetch = loader.FetchAsync(steps);

        loader.ClearCache();
        server.Answer("GetInitialUserData", SampleGame.User);
        Fetch();
        late.SetException(new IOException("offline"));

        Assert.Throws<IOException>(() => fetch.Await());
        Assert.True(loader.IsFetched);
        Assert.DoesNotContain(5, steps);
    }

    [Fact]
    public void What_is_there_is_not_fetched_again()
    {
        Fetch();
        server.Calls.Clear();
        var steps = new Steps();

        Fetch(steps);

        Assert.Equal([5], steps);
        Assert.Empty(server.Calls);
    }

    [Fact]
    public void Whoever_plays_next_has_nothing_to_do_with_the_last_players_guild()
    {
        GuildModel.Instance().Initialize(new GuildResponse { GuildId = 7, Name = "燈會", Users = [] });
        Assert.False(GuildModel.Instance().IsIndependents.Value);

        Fetch();

        Assert.Null(GuildModel.Instance().GuildStatus.Value);
        Assert.True(GuildModel.Instance().IsIndependents.Value);
    }

    private void Fetch(IProgress<int>? progress = null) => loader.FetchAsync(progress).Await();

    /// <summary>Keeps what lies on the device and forgets the rest.</summary>
    private void Restart()
    {
        var file = File.ReadAllBytes(InitialDataLoader.CachePath);
        loader.ClearCache();
        File.WriteAllBytes(InitialDataLoader.CachePath, file);
        server.Calls.Clear();
    }

    private sealed class Steps : List<int>, IProgress<int>
    {
        public void Report(int value) => Add(value);
    }
}
