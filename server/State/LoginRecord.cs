namespace Solvane.Server;

/// <summary>The days on which a player came, as far as bonuses need to know.</summary>
public sealed class LoginRecord
{
    /// <summary>The last day that counted.</summary>
    public DateOnly? LastDay { get; set; }

    public int Days { get; set; }

    /// <summary>Days without a break, up to the last one.</summary>
    public int DaysInARow { get; set; }

    /// <summary>Counts a day. A day counts once, and none before the last one, so that a clock set back brings nothing.</summary>
    public bool Count(DateOnly day)
    {
        if (day <= LastDay)
        {
            return false;
        }

        DaysInARow = day == LastDay?.AddDays(1) ? DaysInARow + 1 : 1;
        LastDay = day;
        Days++;
        return true;
    }
}
