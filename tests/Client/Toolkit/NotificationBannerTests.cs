/*
 * Checks when notifications fall due, who gets them and what the banner says. Messages reach
 * GeneralNotification directly, from the server's event calendar or through the guild model; the
 * tests then move Now forward and read Due, or play the banner with Show. The clock starts at
 * 20:00 unless a test sets it. The notification object is a shared instance, so each test ends by
 * disposing it, and tests that change the login, guild or settings put those back too.
 */
using System.Text.Json;
using Client.Tests.Data;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Notification.Presenter;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Features.Config;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Quorin.Features.UI.Notification;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Notification;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.Quest;

namespace Client.Tests.Toolkit;

public sealed class NotificationBannerTests : LoadedGame
{
    private readonly GeneralNotification notification;

    public NotificationBannerTests() => notification = GeneralNotification.Instance;

    /// <summary>
    /// The search includes inactive objects, since the banner's panel is off while nothing is
    /// shown.
    /// </summary>
    private static GeneralNotificationPresenter Banner => SceneManager.FindObject(nameof(GeneralNotification))!.GetComponentInChildren<GeneralNotificationPresenter>(true)!;

    /// <summary>
    /// Reading this takes the due messages out, so a second read at the same time doesn't give them
    /// again.
    /// </summary>
    private string Due => string.Join(" ", notification.PoPShowTargets().Select(static message => $"{message.ShowDate:HH:mm}"));

    [Fact]
    public void A_message_is_kept_until_its_time_and_shown_once()
    {
        Push("a", 5);
        Push("b", 3);
        Push("b", 3);
        // Same text and time as the two before, but with an end time, which makes it a message of
        // its own. The exact repeat is dropped, hence 20:03 appears twice and not three times.
        notification.Push("b", Now.AddMinutes(3), Now, GeneralNotificationCategory.News);
        Assert.Empty(Due);

        Now = Now.AddMinutes(3);
        Assert.Equal("20:03 20:03", Due);
        // It is 20:03 now, so this equals a message that has already been shown and must not come
        // back.
        Push("b", 0);
        Now = Now.AddMinutes(30);
        Assert.Equal("20:05", Due);
        notification.Dispose();
    }

    [Theory]
    [InlineData("19:00", "20:00", "19:55 19:58")]
    [InlineData("19:56", "20:00", "19:58")]
    [InlineData("19:59", "20:00", "")]
    [InlineData("20:30", "00:00", "23:55 23:58")]
    [InlineData("20:30", "00:20", "00:15 00:18")]
    public void A_guild_battle_is_announced_twice_if_there_is_time(string now, string start, string expected)
    {
        Now = Now.Date + TimeSpan.Parse(now);
        // Reminders come 5 and 2 minutes before the start, and those already past are left out: at
        // 19:56 a battle at 20:00 still gets 19:58. A start earlier in the day than now means the
        // next day, so at 20:30 a start of 00:20 gives 00:15 and 00:18.
        notification.PushGuildBattleNotification(new() { FromTime = TimeSpan.Parse(start) });
        // Five hours are enough to pass the start in every row, so all reminders that were kept
        // are due.
        Now = Now.AddHours(5);
        Assert.Equal(expected, Due);
        notification.Dispose();
    }

    [Fact]
    public void Coming_events_are_asked_for_every_six_hours()
    {
        Server.Answer("GetEventCalendar", new EventCalendarResponse[]
        {
            new() { EventName = "{茶}", From = Now.AddMinutes(30), IsReserved = true },
            new() { EventName = "燈", From = Now.AddMinutes(40) },
            new() { EventName = "月", From = Now.AddMinutes(-1), IsNotificationTarget = true },
        });
        notification.PushQuestLocalNotifications(false);
        // The first answer is still fresh, so this call asks nothing; passing true below asks
        // again regardless.
        notification.PushQuestLocalNotifications(false);
        Assert.Single(Server.Calls, "GetEventCalendar");
        notification.PushQuestLocalNotifications(true);
        Assert.Equal(2, Server.Calls.Count(static call => call == "GetEventCalendar"));

        Now = Now.AddMinutes(29);
        // The server's answer may arrive some frames later, so this looks in each frame until
        // something is due.
        var due = Observable.EveryUpdate().Select(_ => notification.PoPShowTargets()).Where(static due => due.Length > 0).Take(1).Await();
        // Braces in an event's name are kept as they are, and {0} stays open for the minutes,
        // which are filled in when the banner is shown.
        Assert.Equal(["{茶} 開始前{0}分鐘"], due.Select(static message => message.Message));
        notification.Dispose();
    }

    [Fact]
    public void Another_player_is_reminded_of_their_own_events()
    {
        foreach (var name in new[] { "茶", "燈" })
        {
            Server.Answer("GetEventCalendar", new EventCalendarResponse[] { new() { EventName = name, From = Now.AddMinutes(30), IsReserved = true } });
            // The arrival drops the reminders of the player before and lets the next call ask the
            // server again, although it passes false. Without that, 茶 would still be due at the
            // end.
            ApplicationContext.Current.PlayerArrived.OnNext(default);
            notification.PushQuestLocalNotifications(false);
            Player.Play(0.1f);
        }

        Now = Now.AddMinutes(29);
        Assert.Equal(["燈 開始前{0}分鐘"], notification.PoPShowTargets().Select(static message => message.Message));
        notification.Dispose();
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "19:55")]
    public void After_a_new_start_only_another_player_is_told_again(int uid, string expected)
    {
        Now = Now.Date.AddHours(19).AddMinutes(56);
        Server.Answer("GetEventCalendar", new EventCalendarResponse[] { new() { EventName = "茶", From = Now.Date.AddHours(20), IsReserved = true } });
        Arrive(1);
        Assert.Equal("19:55", Due);
        // The reminder of 19:55 is a minute old at 19:56 but is still told once. The same Uid
        // arriving again gets nothing, while another Uid is told afresh.
        Arrive(uid);
        Assert.Equal(expected, Due);
        notification.Dispose();
        ApplicationContext.Current.AuthInfo = null;

        void Arrive(int player)
        {
            // In this raw string single braces are plain JSON and the doubled ones hold the value.
            ApplicationContext.Current.SetAuthInfo(JsonSerializer.Deserialize<UserAuthenticationInfo>($$"""{ "Uid": {{player}} }""")!);
            ApplicationContext.Current.PlayerArrived.OnNext(default);
            notification.PushQuestLocalNotifications(false);
            Player.Play(0.1f);
        }
    }

    [Theory]
    [InlineData(false, "18:55 18:58 21:15 21:18")]
    [InlineData(true, "")]
    public void Only_members_are_reminded_of_their_guild_s_battles(bool hasLeft, string expected)
    {
        GuildBattleEntryMasterCache.Table.Register(
            new GuildBattleEntryMasterResponse { EntryId = 3, FromTime = new(19, 0, 0) }, new GuildBattleEntryMasterResponse { EntryId = 4, FromTime = new(21, 20, 0) });
        Now = Now.Date.AddHours(12);
        Player.Play(0.1f);
        // The entries 3 and 4 point to the battles at 19:00 and 21:20 registered above, which
        // gives reminders 5 and 2 minutes before each.
        GuildModel.Instance().Initialize(new GuildResponse { Name = "", Message = "", HasTitles = [], Users = [], GuildFeeds = [], BattleEntry1 = 3, BattleEntry2 = 4 });
        if (hasLeft)
        {
            // Leaving the guild must withdraw the reminders that joining has already set.
            GuildModel.Instance().Lose();
        }

        Now = Now.Date.AddHours(23);
        Assert.Equal(expected, Due);
        notification.Dispose();
        GuildModel.Instance().Lose();
        GuildBattleEntryMasterCache.Table.Register();
    }

    [Fact]
    public void Banners_follow_one_another_and_say_how_long_there_is()
    {
        Loop.Step(0);
        // The single brace would be invalid in a format string, so the banner has to show this
        // text unchanged.
        notification.OnNotified(Payload.Serialize<NotificationBase>(new NewsReleaseNotificationResponse { Message = "新活動{", ShowDate = Now }));
        // The 90 seconds left are rounded up to 2 minutes.
        notification.Push("還有{0}分", Now, Now.AddSeconds(90), GeneralNotificationCategory.Quest);
        // Ends right now, so it is passed over and the banner goes back to the dash.
        notification.Push("還有{0}分", Now.AddMinutes(-5), Now, GeneralNotificationCategory.GuildBattle);
        Assert.Equal("- 新活動{ 還有2分 -", Show());
        notification.Dispose();
    }

    [Theory]
    [InlineData(true, "- 公會戰 -")]
    [InlineData(false, "-")]
    public void Guild_battles_are_announced_to_those_who_want_it(bool isWanted, string expected)
    {
        Loop.Step(0);
        // With the setting off, the message is due but the banner stays empty.
        SystemSettings.GuildBattleNotificationEnable = isWanted;
        notification.Push("公會戰", Now, Now.AddMinutes(5), GeneralNotificationCategory.GuildBattle);
        Assert.Equal(expected, Show());
        notification.Dispose();
        SystemSettings.Initialize();
    }

    [Fact]
    public void A_banner_waits_for_a_player_who_has_turned_to_another_window()
    {
        Push("茶", 0);
        Device.IsPlayerAway = true;
        // While the player is away this must leave the message in place, which is why Due can
        // still find it afterwards.
        notification.ShowDueMessages();
        Device.IsPlayerAway = false;
        Assert.Equal("20:00", Due);
        notification.Dispose();
    }

    /// <summary>What the banner says, one after the other; a dash while there is none.</summary>
    private string Show()
    {
        var banner = Banner;
        // Recording begins before anything is shown, so that the first dash is caught; after that,
        // just changes are noted.
        var texts = Observable.EveryChange(() => banner.Panel.SceneObject.ActiveSelf ? banner.Text.Text : "-").Record();
        notification.ShowDueMessages();
        // Long enough for all waiting banners to come and go, so the record ends with a dash.
        Player.Play(8);
        return texts.ToString();
    }

    private void Push(string text, int minutes) => notification.Push(text, Now.AddMinutes(minutes), null, GeneralNotificationCategory.News);
}
