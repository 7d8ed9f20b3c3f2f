namespace Solvane.Server;

/// <summary>The date here, and which events are on. Events repeat by rules, so there are some on any date. Times are those of the wall clock.</summary>
internal sealed class Calendar(CalendarTables tables, TimeProvider time)
{
    private readonly ILookup<string, CalendarRow> byKind = tables.Calendar.ToLookup(static rule => rule.Kind);

    public DateTime Now => time.GetLocalNow().DateTime;

    public DateOnly Today => DateOnly.FromDateTime(Now);

    /// <summary>The day on which this week began.</summary>
    public DateOnly Monday => Today.AddDays(-(((int)Today.DayOfWeek + 6) % 7));

    /// <summary>The events of a kind that are on now.</summary>
    public IEnumerable<Occasion> On(string kind) => Between(kind, Now, Now.AddTicks(1));

    /// <summary>None while the event is off.</summary>
    public Occasion? On(string kind, int id) => On(kind).FirstOrDefault(occasion => occasion.Id == id);

    /// <summary>The next time that an event begins.</summary>
    public Occasion Next(string kind, int id) => RulesOf(kind, id).Select(rule => rule.Occasion(rule.NumberAt(Now) + 1)).MinBy(static next => next.From)!;

    /// <summary>The last time that an event began. It may be over.</summary>
    public Occasion Latest(string kind, int id) => RulesOf(kind, id).Select(rule => rule.Occasion(rule.NumberAt(Now))).MaxBy(static last => last.From)!;

    /// <summary>Whatever of a kind is on at some time from one moment until before another, by its beginning.</summary>
    public IEnumerable<Occasion> Between(string kind, DateTime from, DateTime to) =>
        byKind[kind].SelectMany(rule => Between(rule, from, to)).OrderBy(static occasion => occasion.From).ThenBy(static occasion => occasion.Id);

    private static IEnumerable<Occasion> Between(CalendarRow rule, DateTime from, DateTime to)
    {
        for (var next = rule.Occasion(rule.NumberAt(from - rule.Lasts) + 1); next.From < to; next = rule.Occasion(next.Number + 1))
        {
            yield return next;
        }
    }

    private CalendarRow[] RulesOf(string kind, int id) =>
        byKind[kind].Where(rule => rule.Id == id).ToArray() is [_, ..] rules ? rules : throw new KeyNotFoundException($"The calendar has no {kind} {id}.");
}

/// <summary>One time that an event is on, until before <paramref name="To"/>.</summary>
/// <param name="Id">The event among those of its kind.</param>
/// <param name="Number">How often its rule has repeated; negative before the rule's first date.</param>
/// <param name="From">Its beginning.</param>
/// <param name="To">Its end.</param>
internal sealed record Occasion(int Id, int Number, DateTime From, DateTime To);
