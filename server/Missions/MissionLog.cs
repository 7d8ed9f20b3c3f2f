namespace Solvane.Server;

/// <summary>Which missions a player was paid for, and which they have seen.</summary>
internal sealed class MissionLog
{
    public HashSet<int> Paid { get; set; } = [];

    public HashSet<int> Seen { get; set; } = [];

    /// <summary>The first steps of groups whose opening the player was told of.</summary>
    public HashSet<int> Announced { get; set; } = [];

    /// <summary>The first day of the period in which each limited mission was last paid.</summary>
    public Dictionary<int, DateOnly> LimitedPaid { get; set; } = [];

    /// <inheritdoc cref="LimitedPaid"/>
    public Dictionary<int, DateOnly> UnionPaid { get; set; } = [];

    public DateOnly LimitedSeen { get; set; }

    public DateOnly UnionSeen { get; set; }

    public int BoardId { get; set; } = 1;

    public HashSet<int> PaidCells { get; set; } = [];
}

internal static class PlayerMissions
{
    extension(Player player)
    {
        public MissionLog Missions => player.Section<MissionLog>();
    }
}
