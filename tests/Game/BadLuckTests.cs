/*
 * Breaks something in each test, such as the server, the clock, a file or a folder, and then
 * demands that the player still gets home or to the title, mostly with the same Uid. The server is
 * taken away with Server.DisposeAsync and brought back with RestartServer, while SlowRoad stands
 * between game and server where calls must hang instead of fail. Rush lets time pass while calls
 * are stuck. DieAt and Forget imitate the end of a process within the running one: the first puts
 * back the files as they were at a given moment, the second drops what the game remembers.
 */
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Configuration;
using Walkthrough;

namespace Game.Tests;

using Player = Engine.Player;

/// <summary>Whatever goes wrong, there is a way on into the game, and it's the same player who takes it.</summary>
public sealed class BadLuckTests : StartedGame
{
    [Fact]
    public async Task A_server_that_is_down_is_looked_for_again()
    {
        await Server.DisposeAsync();
        Begin();
        See("ServiceCheckPopup");

        await RestartServer();
        Tap("close");
        See("TitleWithMenu");
        Tap("start");
        See("TitleWithUsePolicy");
    }

    [Fact]
    public async Task A_server_that_goes_while_the_player_reads_the_policy_is_not_missed_if_it_comes_back()
    {
        Begin();
        See("TitleWithUsePolicy");
        await Server.DisposeAsync();
        Player.Play(5);
        See("TitleWithUsePolicy");
        await RestartServer();
        SeeHomeAtLast();
    }

    /// <param name="lastAnswer">The last call that the server answers before it goes.</param>
    [Theory]
    [InlineData("IAuth/RegisterNew")]
    [InlineData("IUser/GetClearCacheAndMarkAsDone")]
    [InlineData("IGeneral/GetInitialMasterData")]
    [InlineData("IGeneral/GetInitialUserData")]
    [InlineData("ILoading/IsBunishedUser")]
    [InlineData("IGuild/GetGuild")]
    public async Task A_server_may_go_at_any_moment_and_come_back(string lastAnswer)
    {
        Begin();
        // The account is registered before the policy is approved, and the other calls come after
        // it. Tapping in the first case too would let the game run past the moment that is tested.
        if (lastAnswer != "IAuth/RegisterNew")
        {
            See("TitleWithUsePolicy");
            Tap("approve");
        }

        Hear($"EndCall /{lastAnswer}");
        // The server has answered, but the game may not have taken the answer in yet. Uid is 0
        // until then, and noting it too early would spoil the comparison at the end.
        Assert.True(Player.Play(static () => Uid != 0));
        var uid = Uid;
        await Server.DisposeAsync();
        // Gives the game three seconds to run into the missing server before it returns.
        Player.Play(3);
        await RestartServer();
        SeeHomeAtLast();
        Assert.Equal(uid, Uid);
    }

    [Fact]
    public async Task A_server_that_goes_at_the_last_moment_is_told_and_leads_nobody_away_when_it_comes_back()
    {
        Begin();
        See("TitleWithUsePolicy");
        Tap("approve");
        Hear("OnCompletedToLaunch#4");
        await Server.DisposeAsync();

        // It depends on the moment what the game was about to ask.
        Assert.True(Player.Play(static () => Eyes.IsCalm && Eyes.Scene is OkCancelPopUpScene or ServiceCheckPopupScene, 100), Eyes.Describe());
        // Either popup leads to the title, but they name the button differently.
        Tap(Eyes.Scene is OkCancelPopUpScene ? "ok" : "close");
        See("TitleWithMenu");

        await RestartServer();
        // Five seconds in which a late answer or retry could carry the player off; the title must
        // still be there afterwards.
        Player.Play(5);
        Assert.Equal("TitleWithMenu", Eyes.Scene?.SceneName);
        SeeHomeAtLast();
    }

    [Fact]
    public void A_server_that_does_not_answer_keeps_nobody_waiting_for_ever()
    {
        using var road = new SlowRoad(Server.Address.Port);
        // The order counts: the setting is changed first, then the addresses are taken from it,
        // and the channel is restarted last, so that the calls go by the road.
        ConfigurationManager.Add(new Dictionary<string, string> { ["Service2EndPoint"] = road.Address });
        ServerAddresses.UseSettings();
        road.Close();
        Service2Channel.RestartChannel();
        Begin();
        // The loading display has to be seen first, or its absence after the popup would prove
        // nothing.
        Assert.True(Player.Play(static () => SceneManager.FindFirst<SimplifiedLoadingDisplayView>() is not null));
        Rush(25);
        See("ServiceCheckPopup");
        Assert.Null(SceneManager.FindFirst<SimplifiedLoadingDisplayView>());

        road.Open();
        Tap("close");
        See("TitleWithMenu");
        Tap("start");
        See("TitleWithUsePolicy");
        Tap("approve");
        Player.Play(static () => Eyes.Scene?.SceneName == "TitleWithLoading");
        road.Close();
        Rush(90);
        See("OkCancelPopUp");

        // The next try goes another way than the calls that are still stuck.
        var failures = Count("gRPC");
        road.Bypass();
        SeeHomeAtLast();
        // An unchanged count means that the way home brought no new failure, neither from the new
        // calls nor from those left on the closed road.
        Assert.Equal(failures, Count("gRPC"));
    }

    [Fact]
    public void A_server_elsewhere_that_has_given_up_a_sleeping_game_is_asked_anew()
    {
        using var road = new SlowRoad(Server.Address.Port);
        ConfigurationManager.Add(new Dictionary<string, string> { ["Service2EndPoint"] = road.Address });
        ServerAddresses.UseSettings();
        Service2Channel.RestartChannel();
        Begin();
        SeeHomeAtLast();
        // While this is set, the game counts as playing on a server elsewhere. It is shared by the
        // whole process, so it is set back before the test ends.
        ServerAddresses.HasJoined = true;
        road.Forget();
        // The clock leaps 86,400 seconds ahead, as after a day's sleep, and the game plays on for
        // five seconds. The same amount is then taken back, so that later waits see the usual
        // time.
        Time.Miss(24 * 60 * 60);
        Player.Play(5);
        Time.Miss(-24 * 60 * 60);
        ServerAddresses.HasJoined = false;
        See("HomeMain");
        Assert.Equal(0, Count("gRPC Unavailable"));
    }

    [Fact]
    public void A_maintenance_that_begins_while_the_player_plays_leads_to_the_title_until_it_ends()
    {
        Begin();
        SeeHomeAtLast();
        BeginMaintenance();
        // Which call it is doesn't matter, and its answer isn't used. It is there to be refused,
        // since that is how the game learns of the maintenance.
        new SolvaneClient().User.GetCurrentFooterBadgeStatusesAsync().Subscribe();
        See("MaintenancePopup");

        Server.Maintenance.End();
        SeeHomeAtLast();
    }

    [Fact]
    public void A_refusal_for_a_maintenance_of_which_no_notice_tells_leads_to_a_new_start()
    {
        Begin();
        SeeHomeAtLast();
        BeginMaintenance();
        // The address of the notice now leads to a page that tells of no maintenance. So the
        // refusal ends in the general popup, and not in MaintenancePopup as in the test above.
        ConfigurationManager.Add(new Dictionary<string, string> { ["MaintenanceInfoURL"] = Server.EndPoints["ApiEndPoint"] + "/configuration" });
        new SolvaneClient().User.GetCurrentFooterBadgeStatusesAsync().Subscribe();
        See("OkCancelPopUp");

        Server.Maintenance.End();
        Tap("ok");
        SeeHomeAtLast();
    }

    [Theory]
    [InlineData(-20)]
    [InlineData(20)]
    public async Task A_wrong_clock_stops_nobody(int years)
    {
        Begin();
        SeeHomeAtLast();
        var uid = Uid;
        // The account made today meets a server 20 years off, and then one that is back in the
        // present but holds what was written under the wrong time. Each change is followed by a
        // restart and a new beginning.
        ServerTime = MorningOf(DateTime.Today.AddYears(years));
        await RestartServer();
        Begin();
        SeeHomeAtLast();

        ServerTime = MorningOf(DateTime.Today);
        await RestartServer();
        Begin();
        SeeHomeAtLast();
        Assert.Equal(uid, Uid);
    }

    /// <param name="file">Below the game's folder.</param>
    [Theory]
    [InlineData("preferences.json")]
    [InlineData("SolvaneAuth/solvane_auth.bin")]
    [InlineData("Temporary/masterdatabase4.db")]
    [InlineData("Server/state.db")]
    [InlineData("Server/certificate.pfx")]
    public async Task A_damaged_file_costs_no_account(string file)
    {
        Begin();
        SeeHomeAtLast();
        var uid = Uid;
        // The server goes first, so that it neither holds nor rewrites its files, and the game
        // forgets what it has read. Only then is the damage done; otherwise memory could hide it,
        // or a later write undo it.
        await Server.DisposeAsync();
        Forget();
        File.WriteAllText(Path.Combine(Application.PersistentFolder, file), "{ \"this\": is no");
        await RestartServer();
        UseServer();
        Begin();
        SeeHomeAtLast();
        Assert.Equal(uid, Uid);
    }

    [Fact]
    public void A_folder_in_which_no_pictures_can_be_kept_is_told()
    {
        // What the last game has loaded needn't be fetched.
        MemoryCleaning.Clean(MemoryCleaningMethod.AllParanoid);
        var place = Path.Combine(Application.TemporaryFolder, "Bundles");
        // An empty file takes the name of the folder, so nothing can be created below it until the
        // file is deleted.
        File.WriteAllText(place, "");
        Begin();
        See("TitleWithUsePolicy");
        Tap("approve");
        Assert.True(Player.Play(static () => SceneManager.FindFirst<OkCancelPopUpScene>()?.Body.Text.Contains("下載失敗") == true, 60));

        File.Delete(place);
        SeeHomeAtLast();
    }

    [Fact]
    public void A_folder_in_which_no_account_can_be_kept_is_told()
    {
        var place = Path.Combine(Application.PersistentFolder, "SolvaneAuth");
        // Blocks the folder in the same way. This time the start itself fails, and the popup must
        // show its advice about the disk.
        File.WriteAllText(place, "");
        Begin();
        See("ServiceCheckPopup");
        Assert.Equal(Visibility.Visible, SceneManager.FindFirst<ServiceCheckPopupScene>()!.DiskAdvice.Visibility.Value);

        File.Delete(place);
        SeeHomeAtLast();
    }

    [Fact]
    public void A_clearing_of_the_caches_that_is_cut_short_costs_no_account()
    {
        Begin();
        SeeHomeAtLast();
        var uid = Uid;
        // The three cuts follow one another on the same account, so each also starts from what the
        // one before has left.
        foreach (var step in new[] { ClearCacheType.Preferences, ClearCacheType.AssetBundle, ClearCacheType.MasterData })
        {
            DieAt($"ClearCache: {step}", static () => UserClearCache.ClearCache(ClearCacheType.All));
            Begin();
            SeeHomeAtLast();
            Assert.Equal(uid, Uid);
        }
    }

    [Fact]
    public void A_second_copy_of_the_game_plays_on_as_the_same_player_when_the_first_has_ended()
    {
        // Drops the test server's addresses from the settings. The game then has to get some from
        // StartServer, which fails at first and later hands out those of the running server.
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        ServerAddresses.StartServer = static () => throw new IOException("Another copy of the game uses the server's folder.");
        Begin();
        See("ServiceCheckPopup");

        var account = RegisterElsewhere();
        ServerAddresses.StartServer = () => Task.FromResult(Server.EndPoints);
        SeeHomeAtLast();
        ServerAddresses.StartServer = null;
        Assert.Equal(account, Uid);
    }

    /// <summary>The first copy has made an account, of which the second has only the file.</summary>
    private uint RegisterElsewhere()
    {
        UseServer();
        var account = UserAuthenticationInfo.RegisterNew().ToWait();
        // The registration can only finish while the game's loop runs, so the result is awaited by
        // playing.
        Assert.True(Player.Play(() => account.HasResult));
        // Registering has left a trace in this copy's preferences too. It is removed, and the
        // settings are put back, so that the account file is all that the second copy finds.
        Preferences.Delete(UserAuthenticationInfo.NewKey);
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        return account.Result.Uid;
    }

    /// <summary>Lets the game wait that long, whatever is on its way.</summary>
    private static void Rush(float seconds)
    {
        // The end is measured on the game's own clock and not by counting steps. Yielding lets
        // other threads, such as those of server and network, get on between two steps.
        for (var end = Time.RealtimeSinceStartup + seconds; Time.RealtimeSinceStartup < end;)
        {
            Loop.Step(0.1f);
            Thread.Yield();
        }
    }

    /// <summary>Leaves the game what a process leaves that ends in the midst of some work, just after it has logged a text.</summary>
    private static void DieAt(string text, Action work)
    {
        // Calls still under way could write files while the folder is being copied.
        Assert.True(Player.Play(static () => InFlight.Count == 0));
        var remains = Directory.CreateTempSubdirectory("remains").FullName;
        Log.MessageReceived += Keep;
        // The work runs to its end. Keep copies the folder from within the log call, so the copy
        // holds what was on disk at that moment, and what came later is replaced below.
        work();
        Log.MessageReceived -= Keep;
        Forget();
        // Fails if the text was never logged, for then nothing was copied.
        Assert.NotEmpty(Directory.GetFiles(remains));
        foreach (var part in FindOwnFolders(Application.PersistentFolder))
        {
            // Copy adds and overwrites but deletes nothing, so files made in these folders after
            // the snapshot would otherwise stay.
            Directory.Delete(part, recursive: true);
        }

        Copy(remains, Application.PersistentFolder);
        Directory.Delete(remains, recursive: true);

        void Keep(LogMessage message)
        {
            if (message.Text.Contains(text, StringComparison.Ordinal))
            {
                Copy(Application.PersistentFolder, remains);
            }
        }
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        Array.ForEach(Directory.GetFiles(from), file => File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true));
        // The server's folder is passed over at every depth, since the recursion comes through
        // here too.
        foreach (var part in FindOwnFolders(from))
        {
            Copy(part, Path.Combine(to, Path.GetFileName(part)));
        }
    }

    /// <summary>All but the server's, which runs on.</summary>
    private static IEnumerable<string> FindOwnFolders(string folder) => Directory.GetDirectories(folder).Where(static path => Path.GetFileName(path) != "Server");

    /// <summary>Leaves the game nothing but its files.</summary>
    private static void Forget()
    {
        InitialDataLoader.Current.ClearCache();
        var folder = Application.PersistentFolder;
        Application.PersistentFolder = Path.Combine(folder, "Elsewhere");
        // The answer isn't used. Asking while the folder is another one is meant to make the
        // preferences let go of the values they hold, so that the next question reads the file.
        Preferences.Has("anything");
        Application.PersistentFolder = folder;
    }
}
