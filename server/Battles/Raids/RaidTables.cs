namespace Solvane.Server.Battles;

internal sealed class RaidTables : ITables
{
    public RaidWaveRow[] RaidWave { get; set; } = [];
}

/// <summary>A monster of a raid. A boss has its wave's first place.</summary>
internal sealed class RaidWaveRow
{
    public int Wave { get; set; }

    /// <summary>The place in the wave's pattern, from 0.</summary>
    public int Position { get; set; }

    public int EnemyId { get; set; }

    public EnemyType EnemyType { get; set; }
}
