namespace Solvane.Server;

/// <summary>The days on which a player came, as far as bonuses need to know.</summary>
public sealed class LoginRecord
{
    /// <summary>Whoever stays away for so many days is welcomed back.</summary>
    private const int LongAbsence = 14;

    /// <summary>The last day that counted.</summary>
    public DateOnly? LastDay { get; set; }

    public int Days { get; set; }

    /// <summary>Days without a break, up to the last one.</summary>
    public int DaysInARow { get; set; }

    /// <summary>Days since the player came back after a long absence; 0 if there was none.</summary>
    public int DaysBack { get; set; }

    /// <summary>How often the player came in the morning, by day and at night.</summary>
    public Dictionary<LimitedTimeLoginBonusKind, int> TimesOfDay { get; set; } = [];

    /// <summary>The last time of day that counted, and its day.</summary>
    public TimeOfDay? LastTimeOfDay { get; set; }

    /// <summary>The days on which the player came during an event, by its bonus. The next time it begins anew.</summary>
    public Dictionary<int, EventVisits> Events { get; set; } = [];

    /// <summary>Counts a day. A day counts once, and none before the last one, so that a clock set back brings nothing.</summary>
    public bool Count(DateOnly day)
    {
        if (day <= LastDay)
        {
            return false;
        }

        DaysBack = day >= LastDay?.AddDays(LongAbsence) ? 1 : DaysBack > 0 ? DaysBack + 1 : 0;
        DaysInARow = day == LastDay?.AddDays(1) ? DaysInARow + 1 : 1;
        LastDay = day;
        Days++;
        return true;
    }

    /// <summary>Counts a day of an event.</summary>
    /// <param name="bonusId">The event's bonus.</param>
    /// <param name="number">How often the event has come.</param>
    /// <returns>The day's number, from 1.</returns>
    public int CountEvent(int bonusId, int number)
    {
        var days = Events.TryGetValue(bonusId, out var last) && last.Number == number ? last.Days + 1 : 1;
        Events[bonusId] = new(number, days);
        return days;
    }

    /// <summary>Counts a time of day, by the same rules.</summary>
    public bool Count(TimeOfDay time)
    {
        if (LastTimeOfDay is { } last && (time.Day, time.Kind).CompareTo((last.Day, last.Kind)) <= 0)
        {
            return false;
        }

        LastTimeOfDay = time;
        TimesOfDay[time.Kind] = TimesOfDay.GetValueOrDefault(time.Kind) + 1;
        return true;
    }
}

/// <param name="Number">How often the event had come.</param>
/// <param name="Days">The days on which the player came.</param>
public sealed record EventVisits(int Number, int Days);

/// <summary>What a player has read on the home screen.</summary>
internal sealed class Readings
{
    public List<int> News { get; set; } = [];

    /// <summary>News whose reward the player has.</summary>
    public List<int> RewardedNews { get; set; } = [];

    public List<string> Letters { get; set; } = [];

    /// <summary>An older state has come back, and the player hasn't been told yet.</summary>
    public bool MissesPages { get; set; }
}

internal static class PlayerHome
{
    extension(Player player)
    {
        public LoginRecord Logins => player.Section<LoginRecord>();

        public Readings Readings => player.Section<Readings>();
    }
}

/// <summary>The morning of a day, the day itself, or its night, which lasts until the next morning.</summary>
public readonly record struct TimeOfDay(DateOnly Day, LimitedTimeLoginBonusKind Kind)
{
    private const int Dawn = 5;
    private const int Noon = 11;
    private const int Dusk = 18;

    public static TimeOfDay At(DateTime now)
    {
        var sinceDawn = now.AddHours(-Dawn);
        var kind = sinceDawn.Hour < Noon - Dawn ? LimitedTimeLoginBonusKind.Morning
            : sinceDawn.Hour < Dusk - Dawn ? LimitedTimeLoginBonusKind.Daytime
            : LimitedTimeLoginBonusKind.Night;
        return new(DateOnly.FromDateTime(sinceDawn), kind);
    }
}
