/*
 * Checks the colosseum's rules: changing decks through the server, the season's period, the daily
 * rewards and the hours for matching. The deck test works on the sample user's data and the fake
 * server; the others build a small season each and ask it about one point in time or one number of
 * wins.
 */
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Share.Enums;

namespace Client.Tests.Data;

public sealed class ColosseumTests : LoadedGame
{
    private static readonly DateTime seasonStart = new(2026, 3, 1, 12, 0, 0);

    private readonly ColosseumContextInfo info = new(SampleGame.User.ColosseumInfo);

    [Fact]
    public void Another_deck_fights_once_the_server_agrees()
    {
        var fighter = info.ColosseumDeck.DeckIds[RoleType.Fighter];
        info.ColosseumDeck.UpdateContentDeckId(RoleType.Fighter, fighter).Await();
        // Choosing the deck that is already set makes no call.
        Assert.Empty(Server.Calls);

        // ChangeDeckId has no answer yet, so the call fails and the old deck must stay.
        Assert.ThrowsAny<Exception>(() => info.ColosseumDeck.UpdateContentDeckId(RoleType.Fighter, 2).Await());
        Assert.Equal(fighter, info.ColosseumDeck.DeckIds[RoleType.Fighter]);

        Server.Answer("ChangeDeckId", Unit.Default);
        info.ColosseumDeck.UpdateContentDeckId(RoleType.Fighter, 2).Await();
        Assert.Equal(2, info.ColosseumDeck.DeckIds[RoleType.Fighter]);
    }

    /// <summary>
    /// The season runs from 12:00 to 11:59 the next day. Its first moment belongs to it, but 24
    /// hours later it is over by a minute; outside it the five battles in the response count as 0.
    /// </summary>
    [Theory]
    [InlineData(-1, ColosseumRankingBattleEventStatus.PastInfo, 0)]
    [InlineData(0, ColosseumRankingBattleEventStatus.Held, 5)]
    [InlineData(24, ColosseumRankingBattleEventStatus.PastInfo, 0)]
    public void Battles_are_left_only_during_the_season(int hoursAfterStart, ColosseumRankingBattleEventStatus status, int left)
    {
        var season = new ColosseumRankingBattle(new()
        {
            Event = new() { FromDate = seasonStart, ToDate = seasonStart.AddDays(1).AddMinutes(-1) },
            User = new() { RemainDailyBattleNum = 5 },
        });

        Now = seasonStart.AddHours(hoursAfterStart);

        Assert.Equal(status, season.EventStatus);
        Assert.Equal(left, season.GetRemainBattleNum());
    }

    /// <summary>
    /// Rewards exist for 1 and 2 wins. From 2 wins on the last one is offered again, until the
    /// day's maximum of 5 is reached and nothing is left.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 2)]
    [InlineData(4, 2)]
    [InlineData(5, null)]
    public void The_last_daily_reward_comes_again_until_the_day_s_battles_are_won(int wins, int? next)
    {
        var season = new ColosseumRankingBattle(new() { DailyBattleMaxNum = 5, DailyBattleInfo = new() { Rewards = [new() { RequireWinNum = 1 }, new() { RequireWinNum = 2 }] } });

        Assert.Equal(next, season.NextDailyReward(wins)?.RequireWinNum);
    }

    [Theory]
    [InlineData("11:59:59", null)]
    [InlineData("12:00:00", 1)]
    [InlineData("13:00:00", 1)]
    [InlineData("20:30:00", 2)]
    public void Opponents_are_sought_at_certain_hours(string time, int? schedule)
    {
        var season = new ColosseumRankingBattle(new()
        {
            MatchingScheduleTimes =
            [
                new() { ScheduleId = 1, FromTime = TimeSpan.FromHours(12), ToTime = TimeSpan.FromHours(13) },
                new() { ScheduleId = 2, FromTime = TimeSpan.FromHours(20), ToTime = TimeSpan.FromHours(21) },
            ],
        });

        // The 900 milliseconds show that whole seconds are compared: 13:00:00.9 still belongs to
        // the period ending at 13:00, and 11:59:59.9 isn't rounded up to 12:00.
        Assert.Equal(schedule, season.CanMatchingTime(seasonStart.Date + TimeSpan.Parse(time) + TimeSpan.FromMilliseconds(900))?.ScheduleId);
    }
}
