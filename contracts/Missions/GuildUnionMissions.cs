using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Mission;

[MessagePackObject]
public class GuildUnionInfoResponse
{
    [Key(0)]
    public int Rank { get; set; }

    /// <summary>Sprite of the rank's emblem.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse GuildUnionRankAsset { get; set; } = null!;

    [Key(2)]
    public long CurrentPointValue { get; set; }

    /// <summary>Points that the next rank requires.</summary>
    [Key(3)]
    public long NextRankRequirePont { get; set; }
}

[MessagePackObject]
public class GuildUnionMissionResponse
{
    [Key(0)]
    public int GuildUnionMissionId { get; set; }

    /// <summary>Length of the mission's term.</summary>
    [Key(1)]
    public GuildUnionMissionTermCategory TermCategory { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;

    /// <summary>Description of the mission.</summary>
    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>Union points that the mission gives.</summary>
    [Key(4)]
    public int Point { get; set; }

    /// <summary>Progress so far.</summary>
    [Key(5)]
    public long CurrentAccumulationValue { get; set; }

    [Key(6)]
    public GuildUnionMissionStatus Status { get; set; }

    /// <summary>Whether the player has seen the mission.</summary>
    [Key(7)]
    public bool Visited { get; set; }

    /// <summary>Progress that achieves the mission.</summary>
    [Key(8)]
    public long AchievementAccumulationValue { get; set; }

    /// <summary>Screen that following the mission opens.</summary>
    [Key(9)]
    public ConductingWire ConductingWire { get; set; }

    [Key(10)]
    public string RewardDrawGroupName { get; set; } = null!;

    /// <summary>Start of the mission's period.</summary>
    [Key(11)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the mission's period.</summary>
    [Key(12)]
    public DateTime ToDate { get; set; }

    /// <summary>Time left.</summary>
    [Key(13)]
    public TimeSpan RemainingTime { get; set; }
}
