/*
 * Reports deeds within a turn of the server and reads the totals back in the same turn: for all
 * time, for today and for this week. The clock moves between the reports, so each expected triple
 * builds on the ones before it and the order of the steps matters.
 */
using Solvane.Server;

namespace Server.Tests;

public sealed class DeedTests : ServerTest
{
    [Fact]
    public async Task Deeds_count_for_ever_for_the_day_and_for_the_week_from_Monday()
    {
        var client = await JoinAsync();
        // Four hours after this Saturday it is Sunday, a new day in the same week, so the day
        // holds 3 and the week 2 + 3 = 5. A day later is Monday, and both are at 0.
        Assert.Equal(DayOfWeek.Saturday, Time.Now.DayOfWeek);
        Assert.Equal((2, 2, 2), await CookAfter(TimeSpan.Zero, 2));
        Assert.Equal((5, 3, 5), await CookAfter(4.Hours(), 3));
        Assert.Equal((5, 0, 0), await CookAfter(1.Days(), 0));
        Assert.Equal((6, 1, 1), await CookAfter(TimeSpan.Zero, 1));
        // Going back from Monday to Friday opens no new day or week: both counts go on from 1 to
        // 2.
        Assert.Equal((7, 2, 2), await CookAfter(-3.Days(), 1));

        async Task<(long, long, long)> CookAfter(TimeSpan pause, int amount)
        {
            await PassAsync(pause);
            return await TurnOf(client, player =>
            {
                var deeds = Get<Deeds>();
                deeds.Report(player, Deed.Cook, amount);
                return (deeds.Count(player, Deed.Cook), deeds.Count(player, Deed.Cook, DeedSpan.Today), deeds.Count(player, Deed.Cook, DeedSpan.ThisWeek));
            });
        }
    }

    [Fact]
    public async Task A_subject_counts_by_itself_too_and_of_heights_the_highest_stays() => await TurnOf(await JoinAsync(), player =>
    {
        var deeds = Get<Deeds>();
        deeds.Report(player, Deed.EatDish, 2, subject: 7);
        deeds.Report(player, Deed.EatDish, 3, subject: 8);
        deeds.Reach(player, Deed.GatherLevel, 90);
        deeds.Reach(player, Deed.GatherLevel, 40);

        Assert.Equal((5, 2, 90), (deeds.Count(player, Deed.EatDish), deeds.Count(player, Deed.EatDish, subject: 7), deeds.Count(player, Deed.GatherLevel)));
    });
}
