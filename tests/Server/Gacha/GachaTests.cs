/*
 * Checks draws in two ways: one test rolls prizes straight from the tables with a seeded source of
 * luck, the others draw through the service as a player does and look at costs, refusals and what
 * is left. The service tests set the purse first, since the reason for a refusal depends on what
 * the player could have paid.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service2.Api2;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class GachaTests : ServerTest
{
    private const int Single = 101;
    private const int Ten = 103;
    private const int LuckyBag = 701;

    [Fact]
    public async Task Luck_keeps_to_the_rates_that_are_shown_and_to_the_promise()
    {
        const int Draws = 100_000;
        var client = await JoinAsync(PreparedPlayer.Veteran);
        var shown = (await client.Service<IGacha>().GetCurrentOpenGachaAsync().Reply).CurrentOpenGacha.Single(static selection => selection.SelectId == 1).DrawRanks;
        var (tables, luck) = (Get<GachaTables>(), new Random(7));
        var groups = tables.Prizes[1];
        var (single, ten) = (tables.Gacha.Single(static row => row.GachaId == Single), tables.Gacha.Single(static row => row.GachaId == Ten));

        // Counts a prize under the first group that holds it. The division by Draws below relies
        // on one prize for each roll, and the seed lets a run be repeated.
        var drawn = Enumerable.Range(0, Draws).SelectMany(_ => Summoning.Roll(single, groups, luck))
            .CountBy(prize => groups.First(kind => kind.Prizes.Contains(prize)).RankGroup).ToDictionary();

        Assert.Equal(100, shown.Values.Sum(), 0.01);
        // The rates are percentages: a rank shown at 3.0 has to come between 2,500 and 3,500 times
        // in 100,000 rolls. A shown rank that never comes fails at the lookup.
        Assert.All(shown, rate => Assert.Equal(rate.Value, 100.0 * drawn[rate.Key] / Draws, 0.5));
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.True(Summoning.Roll(ten, groups, luck)[^1] is { Rank: >= CharacterRank.SR, Reward.Category: ObjectCategory.Character }));
    }

    [Theory]
    [InlineData(999, GachaPlace.None, 1)]
    [InlineData(901, GachaPlace.None, 1)]
    [InlineData(Single, GachaPlace.None, 0)]
    [InlineData(Single, GachaPlace.None, -1)]
    [InlineData(Single, GachaPlace.None, 11)]
    [InlineData(Ten, GachaPlace.None, 2)]
    [InlineData(Single, GachaPlace.FriendTab, 1)]
    public async Task A_draw_that_is_not_offered_costs_nothing(int gachaId, GachaPlace place, int count)
    {
        var client = await JoinAsync(PreparedPlayer.Veteran);
        // Two draws of Ten would cost 2 * 250 = 500 jewels, so with these 1000 a lack of jewels
        // cannot be the reason for that refusal.
        await GiveAsync(client, Reward.Jewels(1000));
        var jewels = await CountAsync(client, ObjectCategory.Jewel);

        await RefusalOf(client.Service<IGacha>().DrawGachaWithCountAsync(gachaId, place, count).Reply);

        Assert.Equal(jewels, await CountAsync(client, ObjectCategory.Jewel));
        Assert.Empty(await TurnOf(client, static player => player.Summons.History));
    }

    [Fact]
    public async Task The_first_price_and_the_limit_hold_for_a_day()
    {
        var client = await JoinAsync(PreparedPlayer.Veteran);
        await GiveAsync(client, Reward.Gil(10_000));
        var gacha = client.Service<IGacha>();

        // The first draw costs 1 and the other nine 500 each, 4501 together. More than 5000 is
        // left, so the refusal that follows comes from the limit and not from the price.
        Assert.Equal(1 + (9 * 500), (await gacha.DrawGachaWithCountAsync(LuckyBag, GachaPlace.None, 10).Reply).Cost);
        Assert.Equal("今天的次數已經用完了。", await RefusalOf(gacha.DrawGachaWithCountAsync(LuckyBag, GachaPlace.None, 1).Reply));
        await PassAsync(TimeSpan.FromDays(1));
        Assert.Equal(1, (await gacha.DrawGachaWithCountAsync(LuckyBag, GachaPlace.None, 1).Reply).Cost);
    }

    [Fact]
    public async Task Ten_draws_are_paid_in_full_and_bring_one_chest()
    {
        var client = await JoinAsync();
        // Empties the purse, whatever a new player starts with, so that 249 is one short and one
        // jewel more makes the exact price of 250.
        await TurnOf(client, player => Get<Possessions>().Take(player, Reward.Jewels((int)Get<Possessions>().Count(player, ObjectCategory.Jewel, 0))));
        await GiveAsync(client, Reward.Jewels(249));
        var gacha = client.Service<IGacha>();
        await RefusalOf(gacha.DrawGachaWithCountAsync(Ten, GachaPlace.None, 1).Reply);
        await RefusalOf(gacha.DrawLotteryOmakeAsync(1).Reply);

        await GiveAsync(client, Reward.Jewels(1));
        Assert.Equal(10, (await gacha.DrawGachaWithCountAsync(Ten, GachaPlace.None, 1).Reply).Results.Length);
        // The restart lies between the draw and its chest, so the claim to the chest has to
        // outlast it.
        await RestartAsync();

        Assert.NotNull((await gacha.DrawLotteryOmakeAsync(1).Reply).Result);
        await RefusalOf(gacha.DrawLotteryOmakeAsync(1).Reply);
    }
}
