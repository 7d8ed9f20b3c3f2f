/*
 * Checks how repeating events are worked out from a few rules, each with a first start, a period
 * and a length. xUnit builds the class anew for each case, so a clock set by one case does not
 * reach another. The rules are in local time, and the expected starts are too.
 */
using System.Globalization;
using Solvane.Server;
using Tests;

namespace Server.Tests;

public sealed class CalendarTests
{
    private readonly TestClock clock = new();
    private readonly Solvane.Server.Calendar calendar;

    public CalendarTests() => calendar = new(
        new()
        {
            Calendar =
            [
                new() { Kind = "Fair", Id = 1, First = At("2024-01-01 05:00"), Every = 7.Days(), Lasts = 2.Days() },
                new() { Kind = "Drill", Id = 1, First = At("2024-01-01 12:00"), Every = 1.Days(), Lasts = 1.Hours() },
                new() { Kind = "Drill", Id = 1, First = At("2024-01-01 21:00"), Every = 1.Days(), Lasts = 1.Hours() },
            ],
        },
        clock);

    /// <summary>
    /// A start belongs to its occasion and an end does not: Fair is on at 05:00 on the 16th and
    /// over at 05:00 on the 18th. The 2001 cases lie before First, exactly 1200 weeks earlier for
    /// 2001-01-01, so the pattern also runs backwards.
    /// </summary>
    [Theory]
    [InlineData("2026-03-16 04:59", null, "2026-03-16 05:00")]
    [InlineData("2026-03-16 05:00", "2026-03-16 05:00", "2026-03-23 05:00")]
    [InlineData("2026-03-18 04:59", "2026-03-16 05:00", "2026-03-23 05:00")]
    [InlineData("2026-03-18 05:00", null, "2026-03-23 05:00")]
    [InlineData("2001-01-02 00:00", "2001-01-01 05:00", "2001-01-08 05:00")]
    [InlineData("2001-01-04 00:00", null, "2001-01-08 05:00")]
    public void An_event_repeats_on_any_date(string now, string? since, string next)
    {
        clock.Now = clock.FromLocal(At(now));

        Assert.Equal(since is null ? null : At(since), calendar.On("Fair", 1)?.From);
        // Latest is the last start up to now even if that occasion is over, and Next is strictly
        // later, so they lie one period apart.
        Assert.Equal((At(next), At(next).AddDays(-7)), (calendar.Next("Fair", 1).From, calendar.Latest("Fair", 1).From));
    }

    [Fact]
    public void The_rules_of_an_event_take_turns()
    {
        // The drill of 12:00 is still running at 12:30 and is found; the one that starts exactly
        // at the closing 21:00 is not.
        var found = calendar.Between("Drill", At("2026-03-14 12:30"), At("2026-03-15 21:00"));

        Assert.Equal([At("2026-03-14 12:00"), At("2026-03-14 21:00"), At("2026-03-15 12:00")], found.Select(occasion => occasion.From));
        // No time is set here, so this relies on the test clock starting between 12:00 and 21:00
        // on 2026-03-14.
        Assert.Equal((At("2026-03-14 12:00"), At("2026-03-14 21:00")), (calendar.Latest("Drill", 1).From, calendar.Next("Drill", 1).From));
    }

    private static DateTime At(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}
