/*
 * Plays through the ways in which an account changes hands or is kept: going back to a former one,
 * backing up, and the web pages that do both. Each test begins the game, follows the scenes by
 * name with See and Tap, and compares the Uid before and after. Some replace the server or the
 * ApiEndPoint on the way, and do so after the title or home has come, so that the start itself
 * isn't disturbed.
 */
using Client.Tests.Assets;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.WebPages;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Configuration;
using Talmet.Quorin.Scene;

namespace Game.Tests;

/// <summary>Players find their accounts again, and nobody else does.</summary>
public sealed class AccountTests : StartedGame
{
    /// <summary>
    /// Each pair is a button and the scene that must follow its tap, so the order is that of the
    /// dialogs. The first three undo the backup and the last two make it again. A test may stop
    /// before any of the five.
    /// </summary>
    private static readonly (string Button, string Next)[] backupSteps =
    [
        ("link", "RemoveFederationAskPopup"),
        ("ok", "OkCancelPopUp"),
        ("ok", "AccountDataBackup"),
        ("link", "AccountFederation"),
        ("Button", "OkCancelPopUp"),
    ];

    [Fact]
    public void A_player_who_began_anew_can_go_back_to_the_old_account()
    {
        Begin();
        SeeHomeAtLast();
        var former = Uid;
        // The sign-in in memory and the preferences both have to go; otherwise the next Begin
        // could go on as the former player.
        ApplicationContext.Current.ClearAuthInfo();
        Preferences.DeleteAll();
        Begin();
        See("TitleWithUsePolicy");
        // Proves that a second account was made. Without it, getting the former Uid back at the
        // end would mean nothing.
        Assert.NotEqual(former, Uid);
        // The new player leaves a last place and a reserved way to the quest list. Neither may
        // outlive the change of account: home must come, and the place must be null.
        QuestUserPlaceRecord.UserLastPlace = new(101, 10101, 1010101, QuestDifficulty.Normal);
        QuestFinalizer.Current.ReserveNavigationToQuestListOnNextLaunch(101010101, QuestDifficulty.Normal);

        OpenFormerAccounts();
        Tap("Button");
        See("OkCancelPopUp");
        Tap("ok");
        See("AccountRestoration");
        Tap("close");
        See("TitleWithUsePolicy");
        SeeHomeAtLast();
        Assert.Equal(former, Uid);
        Assert.Null(QuestUserPlaceRecord.UserLastPlace);
    }

    [Fact]
    public void Accounts_are_shown_to_the_owner_of_the_machine_only()
    {
        // The game now shows a key that isn't the one of this machine's owner, so the page mustn't
        // list account numbers.
        DeviceServices.GetOwnerKey = static () => "guess";
        Begin();
        See("TitleWithUsePolicy");
        OpenFormerAccounts();
        var page = SceneManager.FindFirst<WebView>()!.GetComponentsInChildren<TextElement>();
        Assert.DoesNotContain(page, static text => text.Text.Contains("編號", StringComparison.Ordinal));
        Tap("Button");
        See("OkCancelPopUp");
        Tap("ok");
        See("AccountRestoration");
        Tap("close");
        See("TitleWithUsePolicy");
    }

    [Fact]
    public void Who_has_no_other_account_hears_it_once()
    {
        Begin();
        See("TitleWithUsePolicy");
        OpenFormerAccounts();
        // With no other account the tap leads straight back to AccountRestoration. The
        // OkCancelPopUp that comes in between in the other tests is missing here.
        Tap("Button");
        See("AccountRestoration");
        Tap("close");
        See("TitleWithUsePolicy");
    }

    /// <param name="taps">How far the player gets in undoing the backup and making it again before the server goes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public async Task A_backup_that_loses_its_server_costs_no_account(int taps)
    {
        Begin();
        SeeHomeAtLast();
        var uid = Uid;
        NavigationService.Current.ShowPopupAsync(new AccountDataBackupSceneArgs()).Subscribe();
        See("AccountDataBackup");
        foreach (var (button, next) in backupSteps.Take(taps))
        {
            Tap(button);
            See(next);
        }

        await Server.DisposeAsync();
        // The step at index taps is the one that meets the missing server. With 2, "link" and "ok"
        // have been answered, and the second "ok" is tapped in vain. The highest case, 4, is the
        // last index of the five steps.
        Tap(backupSteps[taps].Button);
        Engine.Player.Play(3);
        await RestartServer();
        SeeHomeAtLast();
        Assert.Equal(uid, Uid);
        // The Uid in use and the stored one are checked apart, since a broken backup could change
        // just one of them.
        Assert.Equal(uid, UserAuthenticationInfo.Load()!.Uid);

        NavigationService.Current.ShowPopupAsync(new AccountDataBackupSceneArgs()).Subscribe();
        See("AccountDataBackup");
    }

    [Theory]
    [InlineData("Button", AccountOperetaionStatus.GameAccountAlreadyLinked)]
    [InlineData("close", AccountOperetaionStatus.FederationCancelled)]
    public void The_backup_page_tells_its_opener_how_it_ended(string button, AccountOperetaionStatus expected)
    {
        Begin();
        See("TitleWithUsePolicy");
        // Stays null until the page hands back a result, so a page that closes without an answer
        // fails the comparison below.
        AccountOperetaionStatus? answer = null;
        NavigationService.Current.NavigateWithWaitResultAsync<AccountOperetaionStatus>(new AccountFederationSceneArgs("Machine"), keepCurrentScene: true)
            .Subscribe(status => answer = status);
        See("AccountFederation");
        Tap(button);
        See("TitleWithUsePolicy");
        Assert.Equal(expected, answer);
    }

    [Fact]
    public void Who_gets_no_page_of_accounts_is_told()
    {
        using var pages = new FileServer();
        Begin();
        See("TitleWithUsePolicy");
        // From here on pages are asked of a server that has been given no files, while the game's
        // other calls still go to the usual one.
        ConfigurationManager.Add(new Dictionary<string, string> { ["ApiEndPoint"] = pages.Address });
        OpenFormerAccounts();
        Assert.True(Engine.Player.Play(static () => SceneManager.FindFirst<WebView>()!.GetComponentsInChildren<TextElement>().Any(static text => text.Text.Contains("無法連線", StringComparison.Ordinal))));
        Tap("close");
        See("AccountRestoration");
    }

    [Fact]
    public void Only_the_page_that_was_asked_may_change_who_the_player_is()
    {
        using var pages = new FileServer();
        // The link claims success for uid 9. The page is fixed text and can't repeat anything from
        // the request, so its state, "none", isn't one the game has given out. The tap must end in
        // a message, with the player's own uid both in use and in store.
        pages.Files["/User/Takeover"] = """<a class="button" href="game://takeOverResult?opcode=200&newToken=t&secret=s&uid=9&state=none">這裡</a>"""u8.ToArray();
        Begin();
        See("TitleWithUsePolicy");
        var uid = Uid;
        ConfigurationManager.Add(new Dictionary<string, string> { ["ApiEndPoint"] = pages.Address });
        OpenFormerAccounts();
        Tap("Button");
        See("OkCancelPopUp");
        Assert.Equal(uid, Uid);
        Assert.Equal(uid, UserAuthenticationInfo.Load()!.Uid);
    }

    private void OpenFormerAccounts()
    {
        Tap("continue");
        See("AccountRestoration");
        Tap("restore");
        See("AccountTakeOver");
    }
}
