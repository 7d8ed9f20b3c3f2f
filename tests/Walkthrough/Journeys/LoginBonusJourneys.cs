/*
 * Drives a player through absences and day changes and checks which login bonus scenes turn up on
 * the way home. The long journey calls ReturnAfter repeatedly, which collects scene names in a
 * shared set that is compared once at the end. The other journeys steer the screens step by step,
 * so the order of their calls is the scenario itself.
 */
using Solvane.Server;

namespace Walkthrough;

/// <summary>What players get for coming back.</summary>
internal sealed class LoginBonusJourneys : Journeys
{
    private readonly HashSet<string> seen = [];

    private int Days => OnServer(static player => player.Logins.Days);

    [Journey(Traveller.Beginner)]
    public void Ten_days_in_a_row_and_a_long_absence_bring_every_kind_of_bonus()
    {
        // Starting at 2 gives nine one-day absences, the starting day being the first of the ten.
        for (var day = 2; day <= 10; day++)
        {
            ReturnAfter(TimeSpan.FromDays(1));
        }

        ReturnAfter(TimeSpan.FromDays(40));

        // Extra scenes are allowed; only a missing name fails.
        Assert.Superset(
            new HashSet<string> { "LoginBonus", "BeginnerLoginBonus", "ContinuousLoginBonus", "TotalLoginBonus", "LimitedTimeLoginBonus", "ComebackLoginBonus", "HomeLoginBonus" }, seen);
    }

    [Journey(Traveller.Beginner, At = "2026-03-20 10:00")]
    public void A_guest_brings_the_gift_of_the_moon_festival()
    {
        Restart(TimeSpan.FromDays(1));
        for (var tries = 0; tries < 30 && !Shows("紅線"); tries++)
        {
            GoOn();
            Wait(1);
        }

        Wait(2);
        Read("月圓祭賀禮");
        Look("guest");
        ComeHome();
        Look("festival");
    }

    [Journey(Traveller.Beginner)]
    public void The_bonus_of_the_third_day_leads_to_the_missions()
    {
        Restart(TimeSpan.FromDays(1));
        ComeHome();
        Restart(TimeSpan.FromDays(1));
        ComeHome("TotalLoginBonus");
        Tap("ok");
        Wait(2);
        Look("next");
        Tap("missions");
        ComeHome("Mission");
        TapFooter("home");
        ComeHome();
    }

    [Journey(Traveller.Beginner)]
    public void A_day_that_begins_during_the_game_counts_and_is_greeted_at_home()
    {
        // Read before the skip, since the wait below compares against it: from 1, it waits for 2.
        var days = Days;
        Tap("gift");
        Reach("GiftBox");
        Skip(TimeSpan.FromDays(1));
        Until(() => Days == days + 1);
        Escape();
        ComeHome();
        TapFooter("home");
        Reach("BeginnerLoginBonus");
        ComeHome();
    }

    private void ReturnAfter(TimeSpan absence)
    {
        Restart(absence);
        for (var tries = 0; tries < 60 && !Eyes.See("HomeMain", 2); tries++)
        {
            // An unsettled screen or unnamed scene uses up a try without any input.
            if (!Eyes.IsCalm || Eyes.Scene?.SceneName is not { } scene)
            {
                continue;
            }

            // Add is false for a repeated scene, so each bonus is looked at only once.
            if (scene.EndsWith("LoginBonus", StringComparison.Ordinal) && seen.Add(scene))
            {
                Wait(2);
                Look();
            }

            GoOn();
        }

        Reach("HomeMain");
    }
}
