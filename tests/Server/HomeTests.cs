/*
 * Plays a registered player against a real server and checks what is handed out over days: login
 * bonuses, letters, gifts, shop and news. Every test starts its own server and calls its services
 * through a GameClient, as a game would. Days pass only by setting the inherited Time.Now, so the
 * order of calls matters: a bonus has to be unlocked before the clock moves on, or that day is
 * missed. Several tests compare WaitingGifts before and after a call, because a reply alone
 * doesn't show whether something was really given. Where no service offers what is needed,
 * TakeTurnAsync works on the player's state directly.
 */
using System.Reactive.Linq;
using System.Text;
using Grpc.Core;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Notification;
using Solvane.Share.Responses.LoginBonus;

namespace Server.Tests;

public sealed class HomeTests : ServerFolder
{
    [Fact]
    public async Task Each_day_brings_its_login_bonus_once()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var bonuses = client.Service<ILoginBonus>();

        var first = await bonuses.UnlockBonusesAsync().Reply;
        Assert.Equal(1, first.DailyLoginBonus.UnlockedBonusOrder);
        Assert.NotNull(first.BeginnerLoginBonus);
        await AssertNothingComes();

        // The day changes between 3.9 and 4.1 hours after the starting time: the first step still
        // belongs to the old day, the second brings order 2.
        Time.Now = Time.Now.AddHours(3.9);
        await AssertNothingComes();
        Time.Now = Time.Now.AddHours(0.2);
        Assert.Equal(2, (await bonuses.UnlockBonusesAsync().Reply).DailyLoginBonus.UnlockedBonusOrder);
        // A clock that goes back must not open an earlier day again, so the reply is still that
        // everything is unlocked.
        Time.Now = Time.Now.AddDays(-2);
        await AssertNothingComes();

        // Gifts are counted on both sides of the call, so a reply that claims nothing was unlocked
        // can't hide a gift that came all the same.
        async Task AssertNothingComes()
        {
            var waiting = await WaitingGifts(client);
            var again = await bonuses.UnlockBonusesAsync().Reply;
            Assert.True(again.IsUnlockedAlready);
            Assert.Null(again.DailyLoginBonus);
            Assert.Equal(waiting, await WaitingGifts(client));
        }
    }

    [Fact]
    public async Task Whoever_waits_for_files_reads_what_begins_within_a_day()
    {
        await using var server = await StartAsync();
        // This client never registers, so the events must be readable without an account.
        using var client = new GameClient(server);
        Time.Now = Time.Now.AddMinutes(5);
        var events = (await client.Service<ILoading>().GetEventsAndPickupCharactersAsync().Reply).Events;
        Assert.Equal(["公會戰 20:20", "蓄水池採集 00:00", "隧道尋寶 00:00"], events.Select(static entry => $"{entry.Text} {entry.FromDateTime:HH:mm}"));
    }

    [Fact]
    public async Task Nothing_waits_for_a_date_on_which_the_clock_was_by_mistake()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        await server.PrepareAsync(client.Uid, PreparedPlayer.Veteran);
        // The correct time is kept here, because the clock is about to run a year ahead and has to
        // return to it.
        var (today, bonuses) = (Time.Now, client.Service<ILoginBonus>());
        Time.Now = today.AddYears(1);
        await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;
        await bonuses.UnlockBonusesAsync().Reply;
        await client.Service<IGather>().GetGatherStatusAsync(true).Reply;
        // Leaves state behind that depends on time: stamina spent down to its last point, which
        // has to refill, and an expedition that has departed.
        await server.TakeTurnAsync(client.Uid, player =>
        {
            server.Get<Ranks>().TrySpendStamina(player, server.Get<Ranks>().StaminaOf(player).Points);
            server.Get<Expeditions>().Depart(player, 9001, "");
        });

        Time.Now = today;
        await client.Service<IUser>().GetUserDataAsync().Reply;
        Time.Now = today.AddDays(1);

        // The last unlock carries a date a year ahead. If the server only compared dates, the
        // player would get no bonus until then.
        Assert.False((await bonuses.UnlockBonusesAsync().Reply).IsUnlockedAlready);
        // The pattern always matches and only names the reply, so that both numbers come from the
        // same one.
        Assert.True(await client.Service<IUser>().GetUserDataAsync().Reply is var user && user.UserAp.Ap >= user.MaxAp);
        await client.Service<IGather>().ReturrnHomeAsync().Reply;
        var text = await server.TakeTurnAsync(client.Uid, static player => Encoding.UTF8.GetString(StateJson.Write(player)));
        // No date of the wrong year may remain anywhere in the saved state. With a start in 2026,
        // the text must not contain "2027-".
        Assert.DoesNotContain($"{today.Year + 1}-", text);
    }

    [Fact]
    public async Task The_beginners_shop_is_new_on_the_first_day_and_closes_after_two_weeks()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var seen = new List<string>();
        for (var day = 1; day <= 15; day++)
        {
            await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
            var shops = await client.Service<IShop>().GetOpenLimitedShopAsync().Reply;
            // Writes a day as its shop types, with an exclamation mark behind those not yet read;
            // types from 3 upwards are left out.
            seen.Add(string.Join(' ', shops.Where(static shop => shop.PaymentShopType < 3).Select(static shop => $"{shop.PaymentShopType}{(shop.IsAlreadyRead ? "" : "!")}")));
            Time.Now = Time.Now.AddDays(1);
        }

        // Day 1 is new, days 2 to 14 are the 13 plain entries, and on day 15 the shop is gone.
        // Nothing here marks it as read explicitly, yet the mark has vanished by day 2.
        Assert.Equal(["1!", .. Enumerable.Repeat("1", 13), ""], seen);
    }

    [Fact]
    public async Task The_login_calendar_begins_anew_after_its_last_page()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var laps = new List<(int Page, int Order, int Lap, int NextLap)>();
        for (var day = 1; day <= 15; day++)
        {
            var bonus = await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
            var daily = bonus.DailyLoginBonus;
            laps.Add((daily.UnlockedBonusPageNo, daily.UnlockedBonusOrder, daily.CurrentNumberOfLaps, daily.NextNumberOfLaps));
            Assert.Equal(day <= 7, bonus.BeginnerLoginBonus is not null);
            Assert.Equal(day is 3 or 10, bonus.TotalLoginBonus is not null);
            // Null means that the reply has no such part at all. Days 4, 9 and 14 announce the
            // bonus without unlocking it, days 5, 10 and 15 unlock it, and the others leave it
            // out.
            Assert.Equal((day % 5) switch { 0 => true, 4 => false, _ => null }, bonus.ContinuousLoginBonus?.IsUnlocked);
            Time.Now = Time.Now.AddDays(1);
        }

        // Ranges count from zero, so 6..8 are days 7 and 8: order 7 ends page 1, and page 2 begins
        // in the same lap.
        Assert.Equal([(1, 7, 1, 1), (2, 1, 1, 1)], laps[6..8]);
        // Days 14 and 15: the next lap is already announced as 2 on the last day of page 2, while
        // the current one changes a day later, back on page 1.
        Assert.Equal([(2, 7, 1, 2), (1, 1, 2, 2)], laps[13..15]);
    }

    [Fact]
    public async Task Players_who_were_away_for_long_are_welcomed_for_some_days()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var welcomes = new List<(int Page, int Order)?>();
        // The first unlock of a round sets the day from which the absence counts. 13 days away
        // bring nothing, 14 bring the first welcome, and the single days after it continue the
        // series, with page 2 following order 3.
        foreach (var pause in (int[])[13, 14, 1, 1, 1])
        {
            await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
            Time.Now = Time.Now.AddDays(pause);
            var bonus = (await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply).ComebackLoginBonus;
            welcomes.Add(bonus is null ? null : (bonus.UnlockedBonusPageNo, bonus.UnlockedBonusOrder));
        }

        Assert.Equal([null, (1, 1), (1, 2), (1, 3), (2, 1)], welcomes);
    }

    [Fact]
    public async Task Events_have_login_bonuses_that_begin_anew_each_time()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        // A Saturday. The pauses lead to Sunday, Monday and the Saturday after, where the
        // weekend's bonus starts again at 1 instead of going on with 3.
        Time.Now = new(2026, 3, 14, 10, 0, 0, Time.Now.Offset);
        var bonuses = new List<string>();
        foreach (var pause in (int[])[1, 1, 5, 0])
        {
            var gifts = await WaitingGifts(client);
            var special = (await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply).SpecialLoginBonuses;
            bonuses.Add(string.Join(' ', special.Select(bonus => $"{bonus.Discription}{bonus.UnlockedBonusOrder}{bonus.CollaboraionLoginBonusResponse?.NaviCharaName}")));
            // Strictly more, since the day's other bonuses bring gifts too: one event bonus means
            // at least two new gifts, and the Monday without any still at least one.
            Assert.True(await WaitingGifts(client) > gifts + special.Length);
            Time.Now = Time.Now.AddDays(pause);
        }

        Assert.Equal(["週末採集日1", "週末採集日2", "", "週末採集日1 月圓祭賀禮1紅線"], bonuses);
    }

    [Fact]
    public async Task After_the_first_week_morning_day_and_night_bring_something_each()
    {
        // Not disposed by a using declaration, because the test stops this server itself halfway
        // through.
        var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        Time.Now = new(2026, 3, 2, 8, 0, 0, Time.Now.Offset);
        for (var day = 1; day <= 7; day++)
        {
            Assert.Null((await Unlock()).LimitedTimeLoginBonuses);
            Time.Now = Time.Now.AddDays(1);
        }

        // The seven days have led to the 9th at 8:00. The following calls are at 10:00, 12:00 and
        // 20:00, then at 3:00 and 8:00 on the 10th.
        Assert.Equal("*..", await Marks(0));
        Assert.Equal("", await Marks(2));
        Assert.Equal("+*.", await Marks(2));
        Assert.Equal("++*", await Marks(8));
        // The first server must let go of the port before the next one takes it. The client keeps
        // using the same address, and what it unlocked has to outlast the restart.
        await server.DisposeAsync();
        await using var next = await StartAsync(server.Address.Port);
        Assert.Equal("", await Marks(7));
        // On the second morning the later two parts show a plus where they showed a dot a day
        // earlier, as both were unlocked in the meantime.
        Assert.Equal("*++", await Marks(5));

        async Task<string> Marks(int hours)
        {
            Time.Now = Time.Now.AddHours(hours);
            // A star is a part unlocked by this very call, a dot one with a negative index, a plus
            // any other. A reply without these bonuses becomes an empty text.
            return string.Concat((await Unlock()).LimitedTimeLoginBonuses?.Select(part => part.IsUnlocked ? '*' : part.Index < 0 ? '.' : '+') ?? []);
        }

        async Task<LoginBonusResponse> Unlock() => await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
    }

    [Fact]
    public async Task A_letter_waits_until_it_is_read_and_something_comes_with_it()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var letters = client.Service<IHomeLoginBonus>();
        for (var day = 1; day <= 3; day++)
        {
            // Asked before the day's unlock, so one or two unlocked days must not be enough; the
            // letter is there only after the third.
            Assert.Empty(await letters.GetAllBonusesAsync().Reply);
            await client.Service<ILoginBonus>().UnlockBonusesAsync().Reply;
            Time.Now = Time.Now.AddDays(1);
        }

        var letter = Assert.Single(await letters.GetAllBonusesAsync().Reply).Master;
        var gifts = await WaitingGifts(client);
        await letters.SetBonusAlreadyReadAsync(letter.Id).Reply;
        // Reading it a second time must be harmless: the count below grows by one, not two.
        await letters.SetBonusAlreadyReadAsync(letter.Id).Reply;
        Assert.Empty(await letters.GetAllBonusesAsync().Reply);
        Assert.Equal(gifts + 1, await WaitingGifts(client));
    }

    [Fact]
    public async Task An_opened_gift_is_the_players_and_gives_nothing_twice()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var gifts = client.Service<IGift>();
        var before = (await client.Service<IUser>().GetUserDataAsync().Reply).FrindPoint.Gil;
        var page = await gifts.GetPagedUserGiftsAsync(1).Reply;
        // Needs a gift of gil on the first page, which a newly registered player has.
        var gil = page.PagedUserGifts.First(gift => gift.Object.ObjectCategory == ObjectCategory.Gil);

        var opened = await gifts.OpenGiftAsync(gil.UserGiftId, 1).Reply;
        // The same gift through the other call: it must be skipped without an error, and the
        // balance must stay as it was after the first opening.
        var again = await gifts.BulkOpenGiftAsync([gil.UserGiftId], 1).Reply;

        Assert.Equal(before + gil.Object.Num, opened.SolvaneUserData.User.FrindPoint.Gil);
        Assert.Equal(gil.UserGiftId, Assert.Single(opened.AllGiftHistorys).UserGiftId);
        Assert.Equal(page.TotalGiftCount - 1, opened.PagedUserGifts.TotalGiftCount);
        Assert.Equal(page.TotalGiftCount - 1, (await client.Service<IMenu>().GetCurrentStatusAsync().Reply).GiftCount);
        Assert.Empty(again.OpenedObjects);
        Assert.Equal(before + gil.Object.Num, again.SolvaneUserData.User.FrindPoint.Gil);
    }

    [Fact]
    public async Task Read_news_no_longer_counts_and_rewards_once()
    {
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        var news = client.Service<INews>();
        var page = await news.GetNewsPageAsync(1, null, NewsViewType.Normal).Reply;
        var welcome = page.NewsInfoResponses.First(item => item.Master.NewsRewardItemSetId != 0).Master.NewsId;

        // Holds only while all news fit on the first page, as the length of that page is compared
        // with the count of all unread.
        Assert.Equal(page.NewsInfoResponses.Length, (await news.GetUnreadCountAsync(DateTime.MinValue).Reply).Count);
        // A repeated id and an unknown one must neither fail nor count, so the number falls by
        // exactly one.
        await news.SetNewsAlreadyReadAsync([welcome, welcome, -1]).Reply;
        Assert.Equal(page.NewsInfoResponses.Length - 1, (await news.GetUnreadCountAsync(DateTime.MinValue).Reply).Count);
        // With the present moment as its argument the count is zero although other news are still
        // unread: only newer ones count.
        Assert.Equal(0, (await news.GetUnreadCountAsync(Time.Now.DateTime).Reply).Count);

        var jewels = (await client.Service<IGeneral>().GetInitialUserDataAsync().Reply).JewelResponse.FreeJewel;
        var reward = await news.GetRewardAsync(welcome).Reply;
        Assert.Equal(jewels + reward.NewsRewardMasterResponse.Num, reward.SolvaneUserDataResponse.Jewels.FreeJewel);
        var refusal = await Assert.ThrowsAsync<RpcException>(async () => await news.GetRewardAsync(welcome).Reply);
        // The server's own status codes travel in the field for gRPC's, which is a different enum,
        // so both are compared as numbers.
        Assert.Equal((int)SolvaneStatusCode.ErrorMessageResponse, (int)refusal.StatusCode);
    }

    [Fact]
    public async Task Who_plays_on_a_Friday_evening_hears_the_news_for_the_weekend()
    {
        // A Friday, ten minutes before the news appears. It is set before the server starts, so
        // that the server never sees another time.
        Time.Now = new(2030, 3, 8, 19, 50, 0, Time.Now.Offset);
        await using var server = await StartAsync();
        using var client = await new GameClient(server).RegisterAsync();
        await client.Service<IGeneral>().GetInitialUserDataAsync().Reply;
        var before = (await client.Service<INews>().GetNewsPageAsync(1, null, NewsViewType.Normal).Reply).NewsInfoResponses.Length;
        // Listening has to begin before the clock moves, or the notice could go out unheard.
        using var heard = await Pushes.OpenAsync(client.Service<INotificationClient>().NotifyOverallReceived());
        using var busy = await new GameClient(server).RegisterAsync();
        await server.TakeTurnAsync(busy.Uid, static player => player.Settings.NotifyNews = false);
        using var heardByBusy = await Pushes.OpenAsync(busy.Service<INotificationClient>().NotifyOverallReceived());

        Time.Now = Time.Now.AddMinutes(10);
        await server.CatchUpAsync();
        // Sent to the player who wants no news. As it is the first message to arrive there, the
        // notice of the news can't have come before it, which shows its absence without waiting
        // for a timeout.
        server.Get<Outbox>().Announce(busy.Uid, "茶好了", Time.Now.DateTime);

        var notice = Assert.IsType<NewsReleaseNotificationResponse>(Payload.Deserialize<NotificationBase>(await heard.NextAsync()));
        var news = (await client.Service<INews>().GetNewsPageAsync(1, null, NewsViewType.Normal).Reply).NewsInfoResponses;
        Assert.Equal(before + 1, news.Length);
        Assert.Equal(Time.Now.DateTime, news.Single(item => item.Master.Title == notice.Message).Master.BeginPublish);
        Assert.Equal("茶好了", Assert.IsType<NewsReleaseNotificationResponse>(Payload.Deserialize<NotificationBase>(await heardByBusy.NextAsync())).Message);

        // By Monday evening the weekend's news is withdrawn, and the page is as long as before.
        Time.Now = Time.Now.AddDays(3);
        Assert.Equal(before, (await client.Service<INews>().GetNewsPageAsync(1, null, NewsViewType.Normal).Reply).NewsInfoResponses.Length);
    }

    /// <summary>
    /// Takes the total and not the length of the page, so that comparisons hold even when the gifts
    /// fill more than one page.
    /// </summary>
    private static async Task<int> WaitingGifts(GameClient client) => (await client.Service<IGift>().GetPagedUserGiftsAsync(1).Reply).TotalGiftCount;
}
