/*
 * Walks through profiles, the block list, palettes, help, account pages and the menu, and checks
 * that what the player sets there is really kept. Many journeys compare two sides: the client's
 * view through User and the record that OnServer reads. FromMenu enters a page by way of the
 * footer and the menu, and Visit makes a round trip from a page and back. Several journeys restart
 * the game, drop the server or close the window, and the steps after that depend on what was
 * stored before.
 */
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Logics;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>Profiles, palettes and the pages behind the menu.</summary>
internal sealed class ProfileJourneys : Journeys
{
    private const uint Stranger = 9040;

    /// <summary>A node that serves no other job.</summary>
    private const int SkillOfItsOwn = 9;

    [Journey]
    public void Message_and_feeling_survive_a_restart()
    {
        FromMenu("me", "UserProfile");
        foreach (var tab in new[] { "memberTab", "jobTab", "slotTab", "powerTab" })
        {
            Tap(tab);
            Look(tab);
        }

        Type("message", "今天也要加油");
        Tap("feeling");
        See("FeelingSetting");
        Tap("想聊天");
        See("UserProfile");
        // The restart drops what the client held in memory, so the values compared below must have
        // come back from storage.
        Restart();
        ComeHome();
        Assert.Equal(("今天也要加油", FeelingType.WantToTalk), (User.UserInfo.UserMessage, User.UserInfo.Feeling.Value));
    }

    [Journey]
    public void The_header_leads_to_the_profile_and_to_the_jewels()
    {
        Tap(The<HeaderPresenter>().Avatar);
        See("UserProfile");
        Escape();
        Reach("HomeMain");
        Tap(The<HeaderPresenter>().JewelButton);
        See("PaymentShopList");
    }

    [Journey]
    public void A_stranger_is_blocked_and_released()
    {
        Open(new UserProfileSceneArgs(9001));
        See("UserProfile");
        Open(new UserProfileGuildInfoPopupSceneArgs(1));
        See("UserProfileGuildInfoPopup");
        Tap("關閉");
        Reach("UserProfile");
        Escape();
        Reach("HomeMain");
        // The request goes from the stranger to the player. It has to exist before the profile
        // opens, or the later check that the button shows NoRequest would prove nothing.
        OnServer(player => Friends.File(Server.Get<Players>().Get(Stranger), player));
        Open(new UserProfileSceneArgs(Stranger));
        See("UserProfile");
        // The card is fetched by a call of its own and the total is worked out from it, so the
        // page is compared with a computed number and not a fixed one.
        var card = Await(new SolvaneClient().User.GetUserProfileByUidAsync(Stranger, false));
        Read($"{card.User.Power.TotalPower()}");
        Tap("block");
        See("BlackListPopup");
        Tap("ok");
        Read("已加入封鎖名單");
        Reach("BlackListPopup");
        Tap("ok");
        Read("解除封鎖");
        Assert.True(BlackList.IsBlackList(Stranger));

        // Their request has ended with it.
        Until(static () => The<UserProfileScene>() is var page && page.FriendButtonImage.Sprite == page.FriendButtonImages[(int)FriendApproveType.NoRequest]);

        // The block was set on the stranger's page, but it is released from the list behind the
        // player's own profile.
        FromMenu("me", "UserProfile");
        Tap("block");
        See("BlackList");
        Tap("release");
        Reach("BlackListPopup");
        Tap("ok");
        Read("封鎖名單是空的");
        Assert.False(BlackList.IsBlackList(Stranger));
    }

    [Journey]
    public void The_skills_of_a_neighbours_job_come_from_their_own_boards()
    {
        const uint neighbour = 9001;
        // The node is lit in the neighbour's record, on the board of the job that their current
        // role's deck uses. The player's own board stays as it is, so the mark read at the end
        // can't come from there.
        Await(Server.TakeTurnAsync(neighbour, player =>
        {
            var boards = Server.Get<JobBoards>();
            boards.Light(player, boards.NodeOf(player.DeckOf(player.Role).JobId, SkillOfItsOwn));
        }));
        Open(new UserProfileSceneArgs(neighbour));
        Reach("UserProfile");
        Tap("jobTab");
        Tap("skills");
        See("JobSkillList");
        Read("這個職業專用");
    }

    [Journey]
    public void Without_a_server_the_game_starts_over_also_from_pages_that_would_store_something()
    {
        ExpectError("gRPC Unavailable");
        Lose(new StampSettingSceneArgs());
        // The voice is changed before the server goes, so this page has something to store when it
        // is left. The other two pages pass no changes, and the loop over them does nothing.
        Lose(new VoiceSettingSceneArgs(), "choose");
        Lose(new NewsSceneArgs());

        // Opens a page, makes the changes and leaves the page while the server is gone. The
        // message and the way to the title belong inside the action, for they happen during the
        // loss. ComeHome follows after it, so that the next call starts from home again.
        void Lose(SceneArgsBase page, params string[] changes)
        {
            Open(page);
            Reach(page.SceneName);
            Array.ForEach(changes, static change => Tap(change));
            LoseServer(static () =>
            {
                Escape();
                Agree("無法連線到伺服器");
                Reach("TitleWithMenu");
            });
            ComeHome();
        }
    }

    [Journey]
    public void Palettes_are_stored_on_leaving()
    {
        Open(new EmotionSettingSceneArgs());
        See("EmotionSettings");
        Tap("Item", 0);
        Look("selected");
        Tap("Item", 1);
        LookUp();
        Reach("EmotionSettings");
        Tap("other");
        See("StampSetting");
        // This is checked after the move to the stamps, because the palette is stored on leaving.
        // The popup opened by LookUp in between must not have undone the choice.
        Assert.Equal(2, User.UserEmotionList.CurrentEmotionByPositionId[1]!.EmotionId);
        Tap("clear");
        LookUp();
        Reach("StampSetting");
        Open(new VoiceSettingSceneArgs());
        See("VoiceSetting");
        // The old voice is remembered instead of a fixed id, since "choose" just has to lead to a
        // different one. The comparison waits until FromMenu has left the page.
        var voice = User.UserInfo.AvatarInfo.Value.VoiceId;
        Tap("choose");
        Look("changed");
        FromMenu("others", "MenuOther");
        Assert.NotEqual(voice, User.UserInfo.AvatarInfo.Value.VoiceId);
        // In the client's view a cleared place still exists and carries the stamp id 0. Other
        // pages of the palette are left out of the check.
        Assert.All(User.UserStamps.PagedStamps.Value.Where(static place => place.Page == 0), static place => Assert.Equal(0, place.Stamp.Master.StampId));

        // A popup above a palette takes nothing back.
        static void LookUp()
        {
            HoldFooter("town");
            Reach("CampFooterContextMenu");
            Escape();
        }
    }

    [Journey(IsAlone = true)]
    public void Palettes_are_stored_also_when_the_window_is_closed()
    {
        Open(new VoiceSettingSceneArgs());
        Reach("VoiceSetting");
        var voice = User.UserInfo.AvatarInfo.Value.VoiceId;
        Tap("choose");
        // The notice is sent without closing the window, so the client lives on and can be asked
        // for its voice. Storing runs on by itself, hence the wait for the value to change.
        SceneManager.NotifyAll(Notice.Quit);
        Until(() => User.UserInfo.AvatarInfo.Value.VoiceId != voice);

        Open(new StampSettingSceneArgs());
        Reach("StampSetting");
        Tap("clear");
        CloseWindow();
        // With the window closed the client can't be asked any more, so the server's record is
        // read. There a cleared page has no entries at all, where the client shows places with
        // stamp id 0.
        Assert.DoesNotContain(OnServer(static player => player.Section<TalkChoices>().Palette)!, static place => place.Page == 0);
    }

    [Journey]
    public void Help_leads_to_a_mail_and_takes_an_opinion()
    {
        FromMenu("help", "HelpTop");
        Tap("opinion");
        Reach("HelpSendOpinionPopup");
        Type("opinion", "燈籠很好看");
        Look("opinion");
        Tap("send");
        See("HelpSendSucceededPopup");
        Tap("ok");
        Reach("HelpSendOpinionPopup");
        Tap("cancel");
        Visit("faq", "HelpFaq", "HelpTop");
        Tap("contact");
        See("HelpContactUs");
        Tap("repair");
        See("HelpPopup");
        Tap(The<HelpPopupScene>().ContactUsButton);
        See("HelpMailConfirmPopup");
        Tap("ok");
        See("HelpMailPreopenPopup");
        Tap("when");
        See("DateSelection");
        Tap("ok");
        Reach("HelpMailPreopenPopup");
        Type("problem", "燈籠不亮");
        // From here on, addresses that the game would open outside are collected. Copying the text
        // must open none, so the list has to be empty afterwards.
        var opened = SeeOutside();
        Tap("複製內容");
        Reach("OkCancelPopUp");
        Look("mail");
        Assert.Empty(opened);
        Assert.Contains("燈籠不亮", Clipboard.Text, StringComparison.Ordinal);
        // What the player wrote belongs in the clipboard and must not turn up in the log. Whoever
        // logs input or mails in more detail will break this check.
        Assert.DoesNotContain("燈籠不亮", ReadLog(), StringComparison.Ordinal);
        Tap("ok");
        Reach("HelpContactUs");
    }

    [Journey]
    public void Pages_outside_the_game_answer()
    {
        var opened = SeeOutside();
        FromMenu("others", "MenuOther");
        Tap("site");
        Tap("code");
        FromMenu("friends", "MenuFriend");
        Tap("invite");
        Wait(1);
        Tap("accept");
        // Four taps open a page each: "site", "code", "invite" and "accept". A fifth page, or a
        // missing one, keeps the count from resting at 4.
        Until(() => opened.Count == 4);
        using var browser = new HttpClient();
        // The pages are really fetched, so this journey needs a network. The closing tag shows
        // that a whole page came back and not an empty answer.
        Assert.All(opened, page => Assert.Contains("</html>", Await(browser.GetStringAsync(page)), StringComparison.Ordinal));
    }

    [Journey]
    public void The_account_is_unlinked_and_linked_again()
    {
        FromMenu("friends", "MenuFriend");
        FromMenu("others", "MenuOther");
        Visit("jewels", "JewelDetails", "MenuOther");
        Visit("contact", "ContactId", "MenuOther");
        Visit("terms", "UsePolicy", "MenuOther");
        Tap("backup");
        See("AccountDataBackup");
        // "link" asks about removing the link first, so the account counts as linked when the
        // journey begins. It has to be unlinked before the linking below can be tried.
        Tap("link");
        See("RemoveFederationAskPopup");
        Tap("ok");
        Reach("OkCancelPopUp");
        Read("已解除帳號連結");
        Tap("ok");
        Reach("AccountDataBackup");
        Tap("連結這台電腦");
        See("AccountFederation");
        Tap("知道了");
        Reach("OkCancelPopUp");
        Read("帳號連結完成");
        Tap("ok");
        Reach("AccountDataBackup");
        Read("已連結這台電腦");
        Tap("關閉");
        Open(new TokushohoSceneArgs());
        See("Tokushoho");
        Open(new AccountRestorationSceneArgs());
        See("AccountRestoration");
    }

    [Journey]
    public void A_companion_of_the_computer_shows_its_skills()
    {
        // The member is built from a server record and not taken from a party on screen. Its
        // Profile supplies the arguments for the page, which is how a party member would open it.
        var member = new CpuPlayerPartyMember(new() { CpuPlayer = Server.Get<Mercenaries>().RecordOf(1, 5) }, null, UserProfileSceneType.Default);
        Open(member.Profile);
        See("CpuPlayerProfile");
        Tap("CpuSkillThumbnail");
        See("CpuPlayerSkillDetailPopUp");
    }

    /// <summary>
    /// Goes by the footer, so it can be called from whatever screen shows one, without a way back
    /// to home first.
    /// </summary>
    private void FromMenu(string way, string scene)
    {
        TapFooter("menu");
        Reach("Menu");
        Tap(way);
        See(scene);
    }

    private void Visit(string way, string scene, string origin)
    {
        // Waiting for the origin both before and after lets several visits follow one another
        // without a tap landing on the page that is still closing.
        Reach(origin);
        Tap(way);
        See(scene);
        Escape();
        Reach(origin);
    }
}
