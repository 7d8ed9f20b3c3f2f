using Solvane.Quorin.Areas.Quest.Scenes;

namespace Walkthrough;

internal sealed class CalendarJourneys : Journeys
{
    [Journey(At = "2026-03-20 12:00")]
    public void A_weekend_event_is_reserved_and_given_up()
    {
        Open(new EventCalendarSceneArgs());
        See("EventCalendar");
        Read("1/7");
        Tap("next");
        Read("3/21(六)");
        Tap("reserve", 2);
        Reach("EventCalendar");
        Look("reserved");
        Assert.Equal([10], ReservedEvents());
        Escape();
        Reach("HomeMain");

        Open(new EventCalendarSceneArgs(10));
        See("EventCalendar");
        Read("1/1");
        Tap("reserve");
        Reach("EventCalendar");
        Assert.Empty(ReservedEvents());
        Escape();
        Reach("HomeMain");

        Open(new EventCalendarSceneArgs(4));
        Reach("EventCalendar");
        Tap("detail");
        Reach("HelpPopup");
        Read("異常狀態和抗性");
        Escape();
        Reach("EventCalendar");
        Look("explained");
        Escape();
        Reach("HomeMain");

        Open(new EventCalendarSceneArgs(999));
        Reach("EventCalendar");
        Assert.False(Offers("reserve"));
    }

    [Journey(At = "2026-03-20 23:58")]
    public void The_calendar_begins_with_the_new_day_at_midnight()
    {
        Open(new EventCalendarSceneArgs());
        Reach("EventCalendar");
        Read("3/20(五)");
        Skip(TimeSpan.FromMinutes(3));
        Read("3/21(六)");
    }

    private static int[] ReservedEvents() => [.. Await(new SolvaneClient().Quest.GetEventCalendarAsync()).Where(static entry => entry.IsReserved).Select(static entry => entry.EventId)];
}
