namespace Solvane.Server;

/// <summary>Counts what players do: ever, today and this week.</summary>
internal sealed class Deeds(Calendar calendar, Hooks hooks)
{
    /// <param name="player">Who did it.</param>
    /// <param name="deed">What was done.</param>
    /// <param name="amount">How often or how much.</param>
    /// <param name="subject">What it was done to, if missions can ask for that. It counts for the deed as a whole too.</param>
    public void Report(Player player, Deed deed, long amount = 1, int subject = 0)
    {
        if (amount <= 0)
        {
            return;
        }

        Change(player, deed, 0, count => count + amount);
        if (subject != 0)
        {
            Change(player, deed, subject, count => count + amount);
        }

        hooks.Tell(new DeedDone(player, deed, amount, subject));
    }

    /// <summary>For deeds that are a height and no sum: the highest counts.</summary>
    public void Reach(Player player, Deed deed, long height)
    {
        if (height > Count(player, deed))
        {
            Change(player, deed, 0, _ => height);
            hooks.Tell(new DeedDone(player, deed, height, 0));
        }
    }

    public long Count(Player player, Deed deed, DeedSpan span = DeedSpan.Ever, int subject = 0) =>
        player.Section<DeedCounts>().Tallies.GetValueOrDefault(span) is { } tally && tally.Since >= BeginningOf(span)
            ? tally.Counts.GetValueOrDefault(deed)?.GetValueOrDefault(subject) ?? 0
            : 0;

    private void Change(Player player, Deed deed, int subject, Func<long, long> change)
    {
        var tallies = player.Section<DeedCounts>().Tallies;
        foreach (var span in Enum.GetValues<DeedSpan>())
        {
            // A clock that is set back begins no new day.
            if (!tallies.TryGetValue(span, out var tally) || tally.Since < BeginningOf(span))
            {
                tallies[span] = tally = new(BeginningOf(span), []);
            }

            var counts = tally.Counts.GetValueOrDefault(deed) ?? (tally.Counts[deed] = []);
            counts[subject] = change(counts.GetValueOrDefault(subject));
        }
    }

    private DateOnly BeginningOf(DeedSpan span) => span switch
    {
        DeedSpan.Today => calendar.Today,
        DeedSpan.ThisWeek => calendar.Monday,
        _ => DateOnly.MinValue,
    };

    private sealed class DeedCounts
    {
        public Dictionary<DeedSpan, Tally> Tallies { get; } = [];
    }

    private sealed record Tally(DateOnly Since, Dictionary<Deed, Dictionary<int, long>> Counts);
}

public enum DeedSpan
{
    Ever,
    Today,
    ThisWeek,
}

/// <summary>A deed has been counted.</summary>
internal sealed record DeedDone(Player Player, Deed Deed, long Amount, int Subject);
