namespace Solvane.Server;

internal sealed class ResidentTables : ITables
{
    public ResidentRow[] Resident { get; set; } = [];

    public NeighbourBattleRow[] NeighbourBattle { get; set; } = [];

    public IReadOnlyDictionary<uint, ResidentRow> ByUid => field ??= Resident.ToDictionary(static row => row.Uid);
}

/// <summary>A neighbour whom the computer plays.</summary>
internal sealed class ResidentRow
{
    /// <summary>Below those of people.</summary>
    public uint Uid { get; set; }

    public string Name { get; set; } = "";

    public int Rank { get; set; }

    public CharacterSex Sex { get; set; }

    public RoleType Role { get; set; }

    /// <summary>The line of their profile.</summary>
    public string Message { get; set; } = "";
}

/// <summary>A resident who sets out to fight once every hour, and what players hear of it.</summary>
internal sealed class NeighbourBattleRow
{
    public uint Uid { get; set; }

    /// <summary>The minute of the hour.</summary>
    public int Minute { get; set; }

    public string Message { get; set; } = "";
}
