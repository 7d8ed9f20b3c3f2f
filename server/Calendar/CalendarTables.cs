namespace Solvane.Server;

internal sealed class CalendarTables : ITables
{
    public CalendarRow[] Calendar { get; set; } = [];

    public void Complete(GameTables tables)
    {
        if (Calendar.FirstOrDefault(static rule => rule.Every <= TimeSpan.Zero || rule.Lasts <= TimeSpan.Zero) is { } rule)
        {
            throw new FormatException($"Calendar.tsv: {rule.Kind} {rule.Id} must repeat and last for some time.");
        }
    }
}

/// <summary>An event that comes again and again, before its first date too. An event may have several rules.</summary>
internal sealed class CalendarRow
{
    /// <summary>A name that the area chooses for its events.</summary>
    public string Kind { get; set; } = "";

    public int Id { get; set; }

    /// <summary>One of its beginnings.</summary>
    public DateTime First { get; set; }

    public TimeSpan Every { get; set; }

    public TimeSpan Lasts { get; set; }

    /// <summary>The number of the last beginning up to a moment.</summary>
    public int NumberAt(DateTime moment)
    {
        var (number, rest) = Math.DivRem((moment - First).Ticks, Every.Ticks);
        return (int)(rest < 0 ? number - 1 : number);
    }

    public Occasion Occasion(int number)
    {
        var from = First.AddTicks(Every.Ticks * number);
        return new(Id, number, from, from + Lasts);
    }
}
