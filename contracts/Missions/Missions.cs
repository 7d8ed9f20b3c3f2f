using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Mission;

/// <summary>The mission badge of the home screen and the quest area map.</summary>
[MessagePackObject]
public class HomeMissionResponse
{
    [Key(0)]
    public int AchievedCount { get; set; }

    /// <summary>A mission is unseen.</summary>
    [Key(1)]
    public bool HasUnreadMission { get; set; }

    /// <summary>A daily or weekly mission is still open.</summary>
    [Key(2)]
    public bool HasNotAchievedLimitedMission { get; set; }

    /// <summary>An important mission is still open.</summary>
    [Key(3)]
    public bool HasNotAchievedImportantMission { get; set; }
}

/// <summary>One daily or weekly mission.</summary>
[MessagePackObject]
public class LimitedMissionResponse
{
    /// <summary>Daily or weekly.</summary>
    [Key(0)]
    public LimitedMissionType LimitedMissionType { get; set; }

    /// <summary>Start of the mission's period.</summary>
    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the mission's period.</summary>
    [Key(2)]
    public DateTime ToDate { get; set; }

    [Key(3)]
    public int MissionGroupId { get; set; }

    /// <summary>Shown as the mission's name.</summary>
    [Key(4)]
    public string GroupName { get; set; } = null!;

    /// <summary>Display order of the group.</summary>
    [Key(5)]
    public int GroupDispOrder { get; set; }

    /// <summary>Place of the mission within its group.</summary>
    [Key(6)]
    public int MissionOrder { get; set; }

    [Key(7)]
    public int MissionId { get; set; }

    [Key(8)]
    public string MissionConditionDesc { get; set; } = null!;

    /// <summary>Whether the progress gauge is shown.</summary>
    [Key(9)]
    public bool DisplayProgress { get; set; }

    /// <summary>Progress so far.</summary>
    [Key(10)]
    public long CurrentAccumulationValue { get; set; }

    /// <summary>Progress that achieves the mission.</summary>
    [Key(11)]
    public long AchievementAccumulationValue { get; set; }

    [Key(12)]
    public int FromAreaId { get; set; }

    /// <summary>Screen that following the mission opens.</summary>
    [Key(13)]
    public ConductingWire ConductingWire { get; set; }

    [Key(14)]
    public SolvaneObjectResponse MissionReward { get; set; } = null!;

    [Key(15)]
    public MissionStatus Status { get; set; }

    /// <summary>Whether the player has seen the mission.</summary>
    [Key(16)]
    public bool Visited { get; set; }

    /// <summary>When the mission was achieved.</summary>
    [Key(17)]
    public DateTime? AchievedDate { get; set; }

    /// <summary>When its reward was received.</summary>
    [Key(18)]
    public DateTime? OpenedDate { get; set; }

    /// <summary>The mission is marked important in the list.</summary>
    [Key(19)]
    public bool IsImportant { get; set; }
}

/// <summary>Everything the mission screen shows.</summary>
[MessagePackObject]
public class MissionResponse
{
    [Key(0)]
    public RecommendMissionResponse RecommendMission { get; set; } = null!;

    /// <summary>Normal and tutorial missions.</summary>
    [Key(1)]
    public NormalMissionResponse[] NormalMissions { get; set; } = null!;

    /// <summary>Daily and weekly missions.</summary>
    [Key(2)]
    public LimitedMissionResponse[] LimitedMissions { get; set; } = null!;

    [Key(3)]
    public GuildUnionMissionResponse[] GuildUnionMissions { get; set; } = null!;

    /// <summary>Whether the player belongs to a guild.</summary>
    [Key(4)]
    public bool IsJoinedGuild { get; set; }

    /// <summary>Rank and points of the player's guild union.</summary>
    [Key(5)]
    public GuildUnionInfoResponse GuildUnionInfo { get; set; } = null!;

    /// <summary>The effect template for finishing the last mission of a group.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse LastOrderMissionEffectAsset { get; set; } = null!;
}

/// <summary>One normal or tutorial mission.</summary>
[MessagePackObject]
public class NormalMissionResponse
{
    [Key(0)]
    public int MissionScheduleId { get; set; }

    [Key(1)]
    public int MissionGroupId { get; set; }

    /// <summary>Shown as the mission's name.</summary>
    [Key(2)]
    public string GroupName { get; set; } = null!;

    /// <summary>Display order of the group.</summary>
    [Key(3)]
    public int GroupDispOrder { get; set; }

    /// <summary>Place of the mission within its group.</summary>
    [Key(4)]
    public int MissionOrder { get; set; }

    [Key(5)]
    public int MissionId { get; set; }

    [Key(6)]
    public string MissionConditionDesc { get; set; } = null!;

    /// <summary>Whether the progress gauge is shown.</summary>
    [Key(7)]
    public bool DisplayProgress { get; set; }

    /// <summary>Progress so far.</summary>
    [Key(8)]
    public long CurrentAccumulationValue { get; set; }

    /// <summary>Progress that achieves the mission.</summary>
    [Key(9)]
    public long AchievementAccumulationValue { get; set; }

    [Key(10)]
    public bool IsTutorial { get; set; }

    /// <summary>Screen that following the mission opens.</summary>
    [Key(11)]
    public ConductingWire ConductingWire { get; set; }

    [Key(12)]
    public SolvaneObjectResponse MissionReward { get; set; } = null!;

    /// <summary>Whether the player has already been shown the notice that the mission's group opened.</summary>
    [Key(13)]
    public bool Notified { get; set; }

    [Key(14)]
    public MissionStatus Status { get; set; }

    /// <summary>Whether the player has seen the mission.</summary>
    [Key(15)]
    public bool Visited { get; set; }

    /// <summary>When the mission was achieved.</summary>
    [Key(16)]
    public DateTime? AchievedDate { get; set; }

    /// <summary>When its reward was received.</summary>
    [Key(17)]
    public DateTime? OpenedDate { get; set; }
}

/// <summary>The result of receiving a normal or tutorial mission's reward.</summary>
[MessagePackObject]
public class NormalMissionRewardResultResponse : IGotItemsResponse
{
    /// <summary>Characters obtained through the reward.</summary>
    [Key(0)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;

    /// <summary>Changes of the player's data.</summary>
    [Key(1)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Number of received objects beyond the possession limit.</summary>
    [Key(2)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>The objects received.</summary>
    [Key(3)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Accessory recipes that the reward unlocked.</summary>
    [Key(4)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>Missions that the reward opened.</summary>
    [Key(5)]
    public NormalMissionResponse[] NewNormalMissionResponses { get; set; } = null!;

    [Key(6)]
    public bool IsGuildUnionMember { get; set; }

    /// <summary>The rewarded mission was the last of its group.</summary>
    [Key(7)]
    public bool IsLastMissionOrder { get; set; }
}

/// <summary>The missions whose rewards the player has received.</summary>
[MessagePackObject]
public class OpenedMissionResponse
{
    /// <summary>Received normal and tutorial missions.</summary>
    [Key(0)]
    public NormalMissionResponse[] NormalMissions { get; set; } = null!;

    /// <summary>Received daily and weekly missions.</summary>
    [Key(1)]
    public LimitedMissionResponse[] LimitedMissions { get; set; } = null!;

    /// <summary>Received guild-union missions.</summary>
    [Key(2)]
    public GuildUnionMissionResponse[] GuildUnionMissions { get; set; } = null!;
}

[MessagePackObject]
public class RecommendMissionResponse
{
    /// <summary>Schedule that the mission belongs to.</summary>
    [Key(0)]
    public int MissionScheduleId { get; set; }

    /// <summary>Group of missions that the mission belongs to.</summary>
    [Key(1)]
    public int MissionGroupId { get; set; }

    /// <summary>Shown as the mission's name.</summary>
    [Key(2)]
    public string GroupName { get; set; } = null!;

    /// <summary>Place of the mission within its group.</summary>
    [Key(3)]
    public int MissionOrder { get; set; }

    [Key(4)]
    public int MissionId { get; set; }

    [Key(5)]
    public string MissionConditionDesc { get; set; } = null!;

    /// <summary>Whether the progress gauge is shown.</summary>
    [Key(6)]
    public bool DisplayProgress { get; set; }

    /// <summary>Progress so far.</summary>
    [Key(7)]
    public long CurrentAccumulationValue { get; set; }

    /// <summary>Progress that achieves the mission.</summary>
    [Key(8)]
    public long AchievementAccumulationValue { get; set; }

    /// <summary>Screen that following the mission opens.</summary>
    [Key(9)]
    public ConductingWire ConductingWire { get; set; }

    [Key(10)]
    public SolvaneObjectResponse MissionReward { get; set; } = null!;

    [Key(11)]
    public MissionStatus Status { get; set; }

    /// <summary>Whether the player has seen the mission.</summary>
    [Key(12)]
    public bool Visited { get; set; }
}
