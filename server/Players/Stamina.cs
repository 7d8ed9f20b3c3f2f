using Solvane.Share.Logics;

namespace Solvane.Server;

/// <summary>Points that come back one by one, and the time at which they were counted.</summary>
public readonly record struct Stamina(int Points, DateTimeOffset Since)
{
    private static readonly TimeSpan perPoint = TimeSpan.FromSeconds(GameRules.SecondsPerStaminaPoint);

    /// <summary>The points now. Those above the maximum stay, but none comes back until there is room.</summary>
    public Stamina At(DateTimeOffset now, int maximum)
    {
        if (Points >= maximum)
        {
            return new(Points, now);
        }

        var gained = Math.Max(0, (now - Since).Ticks / perPoint.Ticks);
        return gained >= maximum - Points
            ? new(maximum, now)
            : new(Points + (int)gained, Since + (perPoint * gained));
    }
}
