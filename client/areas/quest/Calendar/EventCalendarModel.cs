using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Features.UI.Controls;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventCalendar;

/// <summary>The coming events: a day on each page, or all days of one event on a single page.</summary>
public sealed class EventCalendarModel() : Paging<EventCalendarOfDay>([])
{
    /// <summary>From Sunday on.</summary>
    private static readonly string[] dayColors = ["#f89a35", "#ffffff", "#ff8d7a", "#3bdcfe", "#44ed22", "#ffea5a", "#a3b5ff"];

    /// <summary>At least 1.</summary>
    public ReactiveProperty<int> CountOfItemsInPage { get; } = new(1);

    public static string GetColorCode(DateTime dateTime) => dayColors[(int)dateTime.DayOfWeek];

    /// <summary>Words in the colour of a day's weekday.</summary>
    public static string Tint(DateTime date, string text) => $"<color={GetColorCode(date)}>{text}</color>";

    public IObservable<Unit> ResetAsync(EventCalendarSceneArgs args) => new SolvaneClient().Quest.GetEventCalendarAsync().Do(entries =>
    {
        EventCalendarOfDay[] days =
        [
            .. entries.Where(entry => entry.EventId == (args.EventId ?? entry.EventId)).GroupBy(static entry => entry.From.Date, static (date, day) => new EventCalendarOfDay(date, day)),
        ];
        CountOfItemsInPage.Value = args.EventId is null ? 1 : Math.Max(1, days.Length);
        AllItems.ReplaceAll(days);
        CurrentPageNumber.SetValueAndForceNotify(1);
    }).ToUnit();
}

public sealed class EventCalendarOfDay(DateTime date, IEnumerable<EventCalendarResponse> responses)
{
    public ReactiveCollection<EventCalendarElement> Events { get; } = [.. responses.OrderBy(static entry => entry.From).Select(static entry => new EventCalendarElement(entry))];

    public string DateText => date.To月日(withWeekday: true);
}
