/*
 * Plays the town features through the services that a game client calls: gathering, expeditions
 * between players and the weekly exchange. Each test joins its own players, moves the clock by
 * PassAsync or Time.Now, and checks replies or the text of a refusal. Where no service call fits,
 * TurnOf reaches a player's state on the server to link friends, send residents or count visits.
 * System.Reactive.Linq lets the tests await a Reply that is an IObservable.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Gather;

namespace Server.Tests;

public sealed class TownTests : ServerTest
{
    [Fact]
    public async Task A_find_is_given_once_and_the_place_fills_at_its_pace()
    {
        var ann = await JoinAsync();
        var town = ann.Service<IGather>();
        // Kept from before the hour passes, so the same ids can be sent again after they are used
        // up.
        long[] ids = [.. StockOf(await town.GetGatherStatusAsync(false).Reply).Select(item => item.StockId)];
        await PassAsync(TimeSpan.FromHours(1));

        // Sends each id twice along with a stray 999, yet only six finds come back: repeats and
        // unknown ids are passed over without a refusal.
        Assert.Equal(6, (await town.GatheringAsync(GatherId.Mine, [.. ids, .. ids, 999]).Reply).Results.Length);
        Assert.Empty((await town.GatheringAsync(GatherId.Mine, ids).Reply).Results);
        await PassAsync(TimeSpan.FromMinutes(7));
        // Two finds after 7 minutes and three after 9 fit one find every 3 minutes, with the
        // remainder of 1 minute kept. The hour before the gathering adds nothing.
        Assert.Equal(2, StockOf(await town.GetGatherStatusAsync(false).Reply).Length);
        await PassAsync(TimeSpan.FromMinutes(2));
        Assert.Equal(3, StockOf(await town.GetGatherStatusAsync(false).Reply).Length);

        static PreGatheringItemResponse[] StockOf(GatherResponse status) => status.GatherPlaces.Single(place => place.GatherId == GatherId.Mine).StockItems;
    }

    [Fact]
    public async Task A_visit_between_two_people_is_settled_once_on_each_side()
    {
        var (ann, bob) = (await JoinAsync(PreparedPlayer.Veteran), await JoinAsync());
        var trip = await ann.Service<IGather>().DepartureExpeditionAsync(bob.Uid, "嗨").Reply;
        Assert.Equal("上一次的遠征還沒結束。", await RefusalOf(ann.Service<IGather>().DepartureExpeditionAsync(bob.Uid, "").Reply));
        Assert.Equal("還沒有回來的遠征。", await RefusalOf(ann.Service<IGather>().ReturrnHomeAsync().Reply));
        // Ann is the visitor here, and only the host may choose the place. She gets the same
        // refusal as Bob does below for a visit that is already settled.
        Assert.Equal("訪客已經回去了。", await RefusalOf(ann.Service<IGather>().SelectHelpGatherPlaceAsync(trip.Id, GatherId.Forest).Reply));

        var work = await bob.Service<IGather>().SelectHelpGatherPlaceAsync(trip.Id, GatherId.Forest).Reply;
        var told = Assert.Single(await bob.Service<IGather>().GetRecevieExpeditionHistoriesAsync().Reply, visit => visit.Id == trip.Id);
        // The host's history must show the same experience that the host was given for helping, so
        // the two records can't drift apart.
        Assert.Equal(Assert.Single(work.Results).ExpResult.IncrementExp, told.TargetUserExp);
        await PassAsync(TimeSpan.FromMinutes(10));
        // Asking for the town's status also brings Ann's trip home, without a call to
        // ReturrnHomeAsync. The place that Bob chose comes with it.
        var home = (await ann.Service<IMyTown>().GetMyTownStatusAsync(true).Reply).GatherResponse;

        Assert.Equal((true, (int)GatherId.Forest), (home.HasJustReturnedHome, home.ExpeditionUserStatus.SelectGatherId));
        // The return is announced once: the same question asked again must say false.
        Assert.False((await ann.Service<IMyTown>().GetMyTownStatusAsync(true).Reply).GatherResponse.HasJustReturnedHome);
        Assert.Equal("訪客已經回去了。", await RefusalOf(bob.Service<IGather>().SelectHelpGatherPlaceAsync(trip.Id, GatherId.Mine).Reply));
    }

    [Fact]
    public async Task A_trip_brings_what_was_promised_when_it_began()
    {
        var town = (await JoinAsync()).Service<IGather>();
        // Date drops the time of day, so two days on less five minutes is 23:55 tomorrow. From
        // 20:00 that is 27 hours and 55 minutes ahead, and the trip starts just before midnight.
        Time.Now = new(Time.Now.Date.AddDays(2).AddMinutes(-5), Time.Now.Offset);
        var target = (await town.GetExpeditionSelectAsync().Reply).ExpeditionTargetResponse[0];
        Assert.True(target.IsExpUp);
        await town.DepartureExpeditionAsync(target.User.Uid, "").Reply;
        await PassAsync(Expeditions.Duration);

        // The boost is fixed at departure. It still multiplies the experience on return, though
        // the next check shows that the same place in the list no longer offers it.
        Assert.Equal(Expeditions.VisitorExp * Gathering.BoostFactor, (await town.ReturrnHomeAsync().Reply).ExpResult.IncrementExp);
        Assert.False((await town.GetExpeditionSelectAsync().Reply).ExpeditionTargetResponse[0].IsExpUp);
    }

    [Fact]
    public async Task Real_friends_are_never_missing_among_the_towns_to_visit()
    {
        var (ann, bob) = (await JoinAsync(), await JoinAsync());
        await TurnOf(ann, player =>
        {
            // Bob is linked last, behind all the residents, so coming first in the list can't be
            // due to the order of linking.
            foreach (var uid in Get<Residents>().Uids.Append(bob.Uid))
            {
                Friends.Link(player, Get<Players>().Get(uid));
            }
        });

        Assert.Equal(bob.Uid, (await ann.Service<IGather>().GetExpeditionSelectAsync().Reply).ExpeditionTargetResponse[0].User.Uid);
    }

    [Fact]
    public async Task A_town_takes_a_few_people_at_a_time_before_residents_and_of_newcomers_only_friends()
    {
        var (host, friend, late) = (await JoinAsync(), await JoinAsync(PreparedPlayer.PastTutorial), await JoinAsync(PreparedPlayer.Veteran));
        await TurnOf(host, player =>
        {
            Friends.Link(player, Get<Players>().Get(friend.Uid));
            // Fills the town with residents first, so each person who is let in has to take a
            // resident's place.
            for (var count = 0; count < Expeditions.MostWaiting; count++)
            {
                Get<Expeditions>().SendResident(player);
            }
        });
        // The number is how many people wait after that guest's visit. The newcomer who is a
        // stranger is not refused but isn't counted either, so it stays 0. The friend, just as
        // new, counts, and so do the two veterans, while the total remains at MostWaiting.
        foreach (var (guest, people) in new[] { (await JoinAsync(PreparedPlayer.PastTutorial), 0), (friend, 1), (await JoinAsync(PreparedPlayer.Veteran), 2), (await JoinAsync(PreparedPlayer.Veteran), 3) })
        {
            await Visit(guest);
            Assert.Equal((Expeditions.MostWaiting, people), await WaitingAsync());
        }

        // Three people have taken the places of the residents, and people don't give way to each
        // other, so the next one is refused.
        Assert.Contains("擠滿了訪客", await RefusalOf(Visit(late)));
        Time.Now += Expeditions.Duration;
        await friend.Service<IGather>().ReturrnHomeAsync().Reply;
        // The town is still full, but the friend's new visit takes the place of the earlier one,
        // so the count doesn't grow.
        await Visit(friend);
        Assert.Equal((Expeditions.MostWaiting, Expeditions.MostWaiting), await WaitingAsync());

        // Visits that have waited this long no longer keep others out, though they still count as
        // waiting. That is why the total may go one above MostWaiting.
        Time.Now += Expeditions.Patience;
        await Visit(late);
        Assert.Equal((Expeditions.MostWaiting + 1, Expeditions.MostWaiting + 1), await WaitingAsync());

        IObservable<ExpeditionStatusResponse> Visit(GameClient guest) => guest.Service<IGather>().DepartureExpeditionAsync(host.Uid, "").Reply;
        // Uids from UidBase upwards belong to people, and those below it to residents.
        Task<(int All, int People)> WaitingAsync() => TurnOf(host, static player => (Expeditions.WaitingAt(player).Count(), Expeditions.WaitingAt(player).Count(static visit => visit.VisitorUid >= Players.UidBase)));
    }

    /// <summary>
    /// Each row should fail for one reason only. A count of 0 or int.MaxValue must be turned down
    /// before it is multiplied into a price, where the large one could overflow. Seven days later
    /// the event id is out of date, 6 is above the limit of offer 2, and offer 6 costs something
    /// that Ann lacks.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, ExchangeResultType.PurchaseFailed)]
    [InlineData(0, 2, int.MaxValue, ExchangeResultType.PurchaseFailed)]
    [InlineData(0, 99, 1, ExchangeResultType.PurchaseFailed)]
    [InlineData(7, 2, 1, ExchangeResultType.OutOfPeriod)]
    [InlineData(0, 2, 6, ExchangeResultType.PurchaseLimit)]
    [InlineData(0, 6, 1, ExchangeResultType.NotEnoughExchangeMaterial)]
    public async Task A_trade_that_cannot_be_made_says_why_and_takes_nothing(int days, int offerId, int count, ExchangeResultType result)
    {
        var ann = await JoinAsync();
        await GiveAsync(ann, new Reward(ObjectCategory.AccessoryMaterial, 1003, 99));
        // Both are read before the clock moves: the event id has to be the old one for the row
        // with 7 days, and the count is what must be left afterwards.
        var (week, held) = (await ann.Service<IExchange>().GetCurrentExchangeEventAsync().Reply, await CountAsync(ann, ObjectCategory.AccessoryMaterial, 1003));
        Time.Now += TimeSpan.FromDays(days);

        Assert.Equal(result, (await ann.Service<IExchange>().ExchangeItemAsync(week.ExchangeEventId, offerId, count).Reply).Result);
        Assert.Equal(held, await CountAsync(ann, ObjectCategory.AccessoryMaterial, 1003));
    }
}
