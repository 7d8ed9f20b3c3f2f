/*
 * Plays the way from the first scene to the title, the news or home, on good days and on bad ones.
 * A test first prepares what the launch will meet (settings, network, maintenance, the start of
 * the server), and only then calls Begin, which unloads the scenes and loads "Initial" anew. From
 * there See waits for a scene by name, Tap presses a button of the scene in front, and
 * SeeHomeAtLast finds its own way. FrameBudget, ServerAddresses, Device and the configuration are
 * static, so what a test changes there outlives its scenes.
 */
using System.Globalization;
using System.Reactive.Disposables;
using System.Security.Cryptography;
using System.Text.Json;
using Client.Tests.Assets;
using Solvane.Quorin;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.News.Presenters;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Title.Presenters;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Core;
using Talmet.Extensions;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Scene;
using Walkthrough;

namespace Game.Tests;

public sealed class LaunchTests : StartedGame
{
    [Fact]
    public void A_new_player_accepts_the_use_policy_once()
    {
        Begin();
        See("TitleWithUsePolicy");
        // The account exists while the policy is still on screen, before the player has approved
        // anything.
        var uid = ApplicationContext.Current.Uid;
        Assert.NotEqual(0u, uid);
        Tap("approve");
        SeeNewsAfterLogin();

        // Begin ends the scenes but leaves the persistent folder alone, so account and approval
        // survive as they would a restart. Home must therefore come without a single tap, and with
        // the same uid.
        Begin();
        See("HomeMain");
        Assert.Equal(uid, ApplicationContext.Current.Uid);
    }

    [Fact]
    public void A_player_gets_home_on_a_machine_whose_frames_have_no_time_to_spare()
    {
        FrameBudget.Limit = TimeSpan.FromMilliseconds(2);
        // The limit is static, so it is lifted even when an assertion below fails.
        using var unlimited = Disposable.Create(static () => FrameBudget.Limit = null);
        Begin();
        SeeHomeAtLast();
        // The scene alone could come up empty. The player's name on it shows that the data of the
        // login has arrived as well.
        Assert.Contains(SceneManager.FindAll<TextElement>(), static text => text.Text == ApplicationContext.Current.User.UserInfo.Name.Value);
    }

    [Fact]
    public void Numbers_look_the_same_whatever_language_the_machine_speaks()
    {
        // German swaps the two signs: 12345 would read "12.345" and a half "0,5". The default
        // covers threads yet to start, the other this one. Both are set before Begin, so the
        // launch has to overrule them for the assertion to hold.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = new("de-DE");
        Begin();
        See("TitleWithUsePolicy");
        Assert.Equal(("12,345", "0.5"), (12_345.Toカンマ区切り(), $"{0.5}"));
    }

    [Fact]
    public void A_launch_waits_for_the_server_that_is_still_starting()
    {
        // Drops the end points that the set-up added, so that the launch has to ask StartServer
        // for them.
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        var (started, starts) = (new TaskCompletionSource<IReadOnlyDictionary<string, string>>(), 0);
        ServerAddresses.StartServer = () =>
        {
            // Counts with Interlocked because the launch may ask from another thread.
            Interlocked.Increment(ref starts);
            return started.Task;
        };
        using var end = Disposable.Create(static () => ServerAddresses.StartServer = null);
        Begin();
        // Five seconds with the task still open must not lead past the first scene.
        Engine.Player.Play(5);
        Assert.Equal("Initial", Eyes.Scene?.SceneName);

        // Hands over the addresses of the server that has been running all along. The launch goes
        // on from the same task, hence one start in the count below.
        started.SetResult(Server.EndPoints);
        See("TitleWithUsePolicy");
        Assert.Equal(1, starts);
    }

    [Fact]
    public void The_title_bar_of_a_screen_stays_behind_when_a_popup_has_led_to_another()
    {
        Begin();
        SeeHomeAtLast();
        Force(new HelpTopSceneArgs());
        // The help scene stays loaded beneath the popup, so the next navigation leaves from a
        // popup while the scene with the title bar is still there.
        NavigationService.Current.NavigateAsync(new InformationPopupSceneArgs(), keepCurrentScene: true).Subscribe();
        See("InformationPopup");
        Force(new MenuOtherSceneArgs());

        Force(new HomeMainSceneArgs());

        // If the help scene's bar weren't put away on that detour, it would still be active over
        // the home screen.
        Assert.False(Titlebar.Instance.IsActive.Value);

        void Force(SceneArgsBase place)
        {
            // Each scene has to settle before the next navigation, or the steps would overlap.
            NavigationService.Current.ForceNavigateAsync(place).Subscribe();
            See(place.SceneName);
        }
    }

    [Fact]
    public void A_player_can_go_back_to_the_title_and_return()
    {
        Begin();
        SeeHomeAtLast();
        NavigationService.Current.NavigateAsync(new MenuOtherSceneArgs()).Subscribe();
        See("MenuOther");
        Tap("settings");
        See("SystemSetting");
        NavigationService.Current.NavigateBackAsync().Subscribe();
        See("MenuOther");
        // Scrolls to the end of the list, and the short play lets the layout follow before the tap
        // on "title".
        Eyes.Scene!.GetComponentInChildren<ScrollViewer>()!.ContentHost.ScrollRect.VerticalNormalizedPosition = 0;
        Player.Play(0.2f);
        Tap("title");
        See("TitleWithMenu");
        Tap("information");
        See("InformationPopup");
        Tap("news");
        See("News");
        SceneManager.FindFirst<PickupNewsBannersPresenter>()!.Model.OnClickAsync().Subscribe();
        See("NewsDetailPopup");
        // Here the news were opened from the title, and sharing isn't offered. NewsTests opens an
        // article after the login, where it is.
        Assert.Equal(Visibility.Hidden, ((NewsDetailPopupScene)Eyes.Scene!).ShareButton.GetComponent<UIElement>()!.Visibility.Value);
        Tap("back");
        See("News");
        Tap("close");
        See("TitleWithMenu");
        SeeHomeAtLast();
    }

    [Fact]
    public void Without_a_network_the_player_hears_of_it_and_can_try_again()
    {
        BeginWithoutNetwork();
        // The helper ends at the title's menu. This player hasn't approved the policy yet, so
        // "start" leads there and not home.
        Tap("start");
        See("TitleWithUsePolicy");
    }

    [Fact]
    public void News_can_be_read_before_the_game_begins()
    {
        BeginWithoutNetwork();
        Tap("information");
        See("InformationPopup");
        Tap("news");
        See("News");
        Tap("close");
        See("TitleWithMenu");
    }

    [Fact]
    public void A_maintenance_is_told_and_ends()
    {
        // The server has to be closed before Begin, since the launch is what finds out.
        BeginMaintenance();
        Begin();
        See("MaintenancePopup");

        var banners = SceneManager.FindFirst<MaintenanceBannersPresenter>()!;
        var first = banners.BannerMessageText.Text;
        Tap("right");
        // Gives the banners time to slide before their text is compared.
        Player.Play(0.3f);
        Assert.NotEqual(first, banners.BannerMessageText.Text);
        // Drags from the middle 200 to the right, by way of 100 so that it counts as a movement
        // and not as a tap. That turns back what the "right" button did, and the first text
        // returns.
        Input.Press(Screen.Size / 2);
        Input.MoveTo((Screen.Size / 2) + new Vector2(100, 0));
        Input.Release((Screen.Size / 2) + new Vector2(200, 0));
        Player.Play(0.5f);
        Assert.Equal(first, banners.BannerMessageText.Text);

        // Ends the two hours early. Closing the popup now finds an open server and gets to the
        // menu.
        Server.Maintenance.End();
        Tap("close");
        See("TitleWithMenu");
        Tap("start");
        See("TitleWithUsePolicy");
    }

    [Fact]
    public void New_sounds_are_fetched_before_the_game_begins()
    {
        using var files = new FileServer();
        var sound = new byte[1000];
        files.Files["/sounds/new"] = sound;
        // The list names one file, with the hash of the very bytes that are served under
        // "/sounds/new".
        files.Files["/sounds/list"] = StoredRecord.Write(new AssetManifest
        {
            CategoryName = "audio",
            FileInfoList = [new() { FileName = "new", Hash = SHA1.HashData(sound), DividedUnitCount = 1 }],
        });
        // Comes after the set-up's own settings and before Begin, so the launch reads the list
        // from this file server.
        ConfigurationManager.Add(new Dictionary<string, string> { ["AudioManifestURL"] = $"{files.Address}/sounds/list" });
        Begin();
        See("TitleWithUsePolicy");
        Tap("approve");
        // The download shows itself in the tutorial's movie scene, after the approval: its loading
        // element must be visible, with a gauge whose maximum is already known.
        Assert.True(Player.Play(static () => Eyes.Scene is TutorialBattleMovieScene { LoadingElement.SceneObject.ActiveInHierarchy: true, Gauge.MaxValue.Value: > 0 }));
        SeeNewsAfterLogin();
        Assert.Equal(sound, File.ReadAllBytes(AssetManager.GetAssetPath("new")));
    }

    [Fact]
    public async Task A_server_that_goes_while_the_data_load_costs_a_new_start_only()
    {
        Begin();
        See("TitleWithUsePolicy");
        Tap("approve");
        // Looks at the name only, without waiting for the scene to settle as See does, so that the
        // server goes away in the middle of the loading.
        Player.Play(static () => Eyes.Scene?.SceneName == "TitleWithLoading");
        await Server.DisposeAsync();
        See("OkCancelPopUp");

        // The server returns on the same ports and with the same state folder, so the addresses
        // that the game holds and the player's account are still good.
        await RestartServer();
        Tap("ok");
        See("TitleWithMenu");
        Tap("start");
        SeeNewsAfterLogin();
    }

    [Fact]
    public void A_player_whom_the_server_has_forgotten_can_start_anew()
    {
        // Leaves on the device what a former player would have: an approval, and an account with
        // uid 7 of which this server knows nothing.
        Preferences.SetText("ApprovedUsePolicyVersion", "0");
        UserAuthenticationInfo.SaveNew("unknown", "secret", 7);
        Begin();
        See("UnauthenticatedErrorPopup");

        Tap("reset");
        See("OkCancelPopUp");
        Tap("ok");
        See("TitleWithUsePolicy");
        Tap("approve");
        SeeNewsAfterLogin();
        // A uid other than 7 shows that the reset made a new account instead of reviving the old
        // one.
        Assert.NotEqual(7u, ApplicationContext.Current.Uid);
    }

    [Fact]
    public void A_game_whose_server_cannot_start_yet_starts_it_later()
    {
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        ServerAddresses.StartServer = static () =>
        {
            // Set before the exception, because the popup chooses its advice by the obstacle: the
            // one on the disk is shown, the one on the network collapsed.
            ServerAddresses.Obstacle = ServerObstacle.CannotSave;
            throw new IOException("The disk is full.");
        };
        Begin();
        See("ServiceCheckPopup");
        var popup = SceneManager.FindFirst<ServiceCheckPopupScene>()!;
        Assert.Equal((Visibility.Visible, Visibility.Collapsed), (popup.DiskAdvice.Visibility.Value, popup.NetworkAdvice.Visibility.Value));

        (ServerAddresses.StartServer, ServerAddresses.Obstacle) = (() => Task.FromResult(Server.EndPoints), ServerObstacle.None);
        // Closing the popup tries again, and by now StartServer answers with a running server.
        Tap("close");
        See("TitleWithMenu");
        Tap("start");
        See("TitleWithUsePolicy");
        ServerAddresses.StartServer = null;
    }

    [Fact]
    public void A_game_whose_save_another_program_has_says_so_and_goes_on_when_it_is_free()
    {
        ConfigurationManager.ReloadConfig(ConfigurationManager.DefaultConfigPath);
        var end = new TaskCompletionSource<IReadOnlyDictionary<string, string>>();
        // Unlike a start that fails, this one stays open: the obstacle is told while the task is
        // still waiting.
        ServerAddresses.StartServer = () =>
        {
            ServerAddresses.Obstacle = ServerObstacle.SaveIsInUse;
            return end.Task;
        };
        Begin();
        See("ServiceCheckPopup");
        Assert.Equal(Visibility.Visible, SceneManager.FindFirst<ServiceCheckPopupScene>()!.SaveInUseAdvice.Visibility.Value);

        end.SetResult(Server.EndPoints);
        // Nothing is tapped here. The popup has to give way by itself once the task is done.
        See("TitleWithMenu");
        Tap("start");
        See("TitleWithUsePolicy");
        ServerAddresses.StartServer = null;
    }

    [Theory]
    [InlineData("0.9.0", "UpdateAppPopup")]
    [InlineData("99.0.0", "ServiceCheckPopup")]
    public void A_game_of_another_version_than_its_server_says_which_of_them_is_old(string version, string popup)
    {
        // Replaces the game's version before the launch compares it with the server's: 0.9.0 is
        // older, so the game needs an update, while 99.0.0 is newer, so the server is the old one.
        ConfigurationManager.Add([new("ApplicationVersion", version)]);
        Begin();
        See(popup);
        // The update popup is another scene, so the advice is checked in the second case only.
        if (SceneManager.FindFirst<ServiceCheckPopupScene>() is { } check)
        {
            Assert.Equal((Visibility.Visible, Visibility.Collapsed), (check.OldServerAdvice.Visibility.Value, check.NetworkAdvice.Visibility.Value));
        }
    }

    [Fact]
    public void Settings_with_a_damaged_certificate_are_refused_before_the_game_starts()
    {
        // A copy, so that the server's own end points stay whole. The certificate is cut to its
        // first 300 characters.
        var settings = new Dictionary<string, string>(Server.EndPoints);
        settings["CACertification"] = settings["CACertification"][..300];
        var file = Path.Combine(Application.PersistentFolder, "settings.json");
        File.WriteAllText(file, JsonSerializer.Serialize(settings));

        // Join has to throw by itself. Begin is never called here.
        Assert.Throws<JsonException>(() => ServerAddresses.Join(file));
    }

    /// <summary>The network comes back when the player has read of it. That leads to the title's menu, which others don't see.</summary>
    private void BeginWithoutNetwork()
    {
        // The network must be gone before Begin, and back before "close", which makes the game
        // look for it again.
        Device.Reachability = NetworkReachability.None;
        Begin();
        See("ServiceCheckPopup");
        Device.Reachability = NetworkReachability.LocalArea;
        Tap("close");
        See("TitleWithMenu");
    }
}
