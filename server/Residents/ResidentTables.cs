namespace Solvane.Server;

internal sealed class ResidentTables : ITables
{
    public ResidentRow[] Resident { get; set; } = [];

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

    public FeelingType Feeling { get; set; }
}
