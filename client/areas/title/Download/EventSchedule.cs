using Solvane.Shared.Responses.Loading;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>One event in the schedule, or the gap where the other row has one.</summary>
public sealed class EventModel
{
    private EventModel() => IsEmpty = true;

    public EventModel(LoadingEventScheduleResponse response)
    {
        Icon = response.Icon.HasValue ? new(response.Icon.Value) : null;
        FromDateTime = response.FromDateTime;
        Name = response.Text;
    }

    public static EventModel Empty => new();

    public bool IsEmpty { get; }

    /// <summary>None for events that have none; they aren't shown.</summary>
    public AsyncSpriteCache? Icon { get; }

    public DateTime FromDateTime { get; }

    public string Name { get; } = "";
}

/// <summary>What begins soon, in two rows that read as one line of time.</summary>
public sealed class EventSchedule
{
    public const int MaxScheduleLength = 4;

    public ReactiveCollection<EventModel> UpperEvents { get; } = [];

    public ReactiveCollection<EventModel> LowerEvents { get; } = [];

    public ReactiveProperty<int> ScheduleLength { get; } = new(0);

    public void Reset(LoadingEventScheduleResponse[] responses)
    {
        var upper = ToQueue(responses, static type => type != EventType.Advent);
        var lower = ToQueue(responses, static type => type == EventType.Advent);
        UpperEvents.Clear();
        LowerEvents.Clear();
        var length = 0;
        for (; length < MaxScheduleLength && upper.Count + lower.Count > 0; length++)
        {
            AddColumn(upper, lower);
        }

        ScheduleLength.Value = length;
    }

    private static Queue<EventModel> ToQueue(LoadingEventScheduleResponse[] responses, Func<EventType, bool> belongs) => new(responses
        .Where(entry => belongs(entry.EventType))
        .OrderBy(static entry => entry.FromDateTime).ThenBy(static entry => entry.EventType).ThenBy(static entry => entry.Id)
        .Take(MaxScheduleLength)
        .Select(static entry => new EventModel(entry)));

    /// <summary>Takes the earliest event of each row; a row whose next one is later gets a gap, a row without one gets nothing.</summary>
    private void AddColumn(Queue<EventModel> upper, Queue<EventModel> lower)
    {
        var start = upper.Take(1).Concat(lower.Take(1)).Min(static entry => entry.FromDateTime);
        Add(UpperEvents, upper, start);
        Add(LowerEvents, lower, start);
    }

    private static void Add(ReactiveCollection<EventModel> row, Queue<EventModel> events, DateTime start)
    {
        if (events.TryPeek(out var next))
        {
            row.Add(next.FromDateTime == start ? events.Dequeue() : EventModel.Empty);
        }
    }
}
