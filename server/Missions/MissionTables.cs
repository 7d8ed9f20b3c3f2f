using Solvane.Share.Responses.Asset;

namespace Solvane.Server;

internal sealed class MissionTables : ITables
{
    public NormalMissionRow[] NormalMission { get; set; } = [];

    public LimitedMissionRow[] LimitedMission { get; set; } = [];

    public UnionMissionRow[] UnionMission { get; set; } = [];

    public MissionBoardRow[] MissionBoard { get; set; } = [];

    public MissionCellRow[] MissionCell { get; set; } = [];
}

/// <summary>A deed that is to be done some number of times, and what it pays.</summary>
internal abstract class MissionRowBase
{
    public int Id { get; set; }

    public string Name { get; set; } = "";

    public string Desc { get; set; } = "";

    public Deed Deed { get; set; }

    public int Target { get; set; }

    public ConductingWire Wire { get; set; }

    public Reward Reward { get; set; }
}

/// <summary>A step of a group. Its id is the group's × 10 + its place in it, from 1.</summary>
internal sealed class NormalMissionRow : MissionRowBase
{
    /// <summary>The mission that has to be paid before this one shows, or 0.</summary>
    public int AfterId { get; set; }

    public int Group => Id / 10;

    public int Step => Id % 10;
}

internal sealed class LimitedMissionRow : MissionRowBase
{
    public LimitedMissionType Type { get; set; }

    public bool IsImportant { get; set; }
}

internal sealed class UnionMissionRow : MissionRowBase
{
    /// <summary>Its value is the number of days after which the mission begins anew.</summary>
    public GuildUnionMissionTermCategory Term { get; set; }

    public int Point { get; set; }

    public string RewardName { get; set; } = "";
}

internal sealed class MissionBoardRow
{
    public int Id { get; set; }

    public QuorinAssetSourceResponse Banner { get; set; } = null!;

    /// <summary>What the cells cover.</summary>
    public QuorinAssetSourceResponse Picture { get; set; } = null!;

    public Reward Reward { get; set; }
}

/// <summary>Its id is the board's × 10 + its number, from 1 to 9.</summary>
internal sealed class MissionCellRow : MissionRowBase
{
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    public int Board => Id / 10;

    public int Number => Id % 10;
}
