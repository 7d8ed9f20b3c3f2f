using Solvane.Share.Responses.GuildUnion;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Cooking;

[MessagePackObject]
public class CookingDailyMissionResponse
{
    [Key(0)]
    public int MissionId { get; set; }

    [Key(1)]
    public CookingRank Rank { get; set; }

    [Key(2)]
    public string Title { get; set; } = null!;

    [Key(3)]
    public string Desc { get; set; } = null!;

    /// <summary>Progress so far.</summary>
    [Key(4)]
    public int CurrentGaugeValue { get; set; }

    /// <summary>Progress needed.</summary>
    [Key(5)]
    public int MaxGaugeValue { get; set; }

    /// <summary>Deadline.</summary>
    [Key(6)]
    public DateTime LimitDate { get; set; }
}

/// <summary>The reply that opens the cooking screens.</summary>
[MessagePackObject]
public class CookingHomeResponse
{
    [Key(0)]
    public long EventId { get; set; }

    /// <summary>State of the event for this player.</summary>
    [Key(1)]
    public CookingEventStatus EventStatus { get; set; }

    /// <summary>Start of the event period.</summary>
    [Key(2)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the event period.</summary>
    [Key(3)]
    public DateTime ToDate { get; set; }

    /// <summary>The members of the player's guild and of the union's other guilds, with their points.</summary>
    [Key(4)]
    public CookingUnionUserResponse[] UnionUsers { get; set; } = null!;

    /// <summary>The current real-time state.</summary>
    [Key(5)]
    public CookingRealTimeResponse RealTime { get; set; } = null!;

    /// <summary>The cooking tutorial is shown when the screens open.</summary>
    [Key(6)]
    public bool IsTutorialUser { get; set; }

    /// <summary>Reward ladder of the user points.</summary>
    [Key(7)]
    public CookingRewardMasterResponse[] UserRewardMasters { get; set; } = null!;

    /// <summary>Reward ladder of the guild points.</summary>
    [Key(8)]
    public CookingRewardMasterResponse[] GuildRewardMaster { get; set; } = null!;

    /// <summary>Reward ladder of the union points.</summary>
    [Key(9)]
    public CookingRewardMasterResponse[] UnionRewardMaster { get; set; } = null!;

    [Key(10)]
    public GuildUnionRankMasterResponse UnionRankMaster { get; set; } = null!;
}

/// <summary>One entry of a pot's log.</summary>
[MessagePackObject]
public class CookingLogResponse
{
    /// <summary>Kind of entry.</summary>
    [Key(0)]
    public CookingLogCategory LogCategory { get; set; }

    /// <summary>The member who put materials in.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The material put in.</summary>
    [Key(2)]
    public int CookingMaterialId { get; set; }

    /// <summary>How many pieces.</summary>
    [Key(3)]
    public int Num { get; set; }

    /// <summary>A text of the entry.</summary>
    [Key(4)]
    public string Message { get; set; } = null!;
}

[MessagePackObject]
public class CookingPopUpInfoResponse
{
    /// <summary>A food was finished and eaten.</summary>
    [Key(0)]
    public CookingEatInfoResponse EatInfo { get; set; } = null!;

    /// <summary>User and guild rewards reached.</summary>
    [Key(1)]
    public CookingRewardInfoResponse RewardInfo { get; set; } = null!;

    /// <summary>The pot went up a level or a rank.</summary>
    [Key(2)]
    public CookingLevelUpInfoResponse LevelUpInfo { get; set; } = null!;

    /// <summary>Rewards shared out to guilds.</summary>
    [Key(3)]
    public CookingShareInfoResponse[] ShareInfo { get; set; } = null!;
}

/// <summary>The reply of GetCookingRealTimeAsync and CookingFoodAsync.</summary>
[MessagePackObject]
public class CookingRealTimeResponse
{
    /// <summary>State of the event.</summary>
    [Key(0)]
    public CookingEventStatus EventStatus { get; set; }

    /// <summary>The player's state.</summary>
    [Key(1)]
    public CookingUserResponse CookingUser { get; set; } = null!;

    /// <summary>The state of the pot of the requested guild.</summary>
    [Key(2)]
    public CookingPotResponse CookingPot { get; set; } = null!;

    /// <summary>Notices to show.</summary>
    [Key(3)]
    public CookingPopUpInfoResponse CookingPopUpInfo { get; set; } = null!;
}

[MessagePackObject]
public class CookingShareInfoResponse
{
    /// <summary>The guild the reward went to.</summary>
    [Key(0)]
    public long GuildId { get; set; }

    [Key(1)]
    public string GuildName { get; set; } = null!;

    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Shares are listed in descending order of it.</summary>
    [Key(3)]
    public int Priority { get; set; }

    [Key(4)]
    public long Id { get; set; }
}

[MessagePackObject]
public class CookingUnionUserResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The member's points.</summary>
    [Key(1)]
    public int Point { get; set; }

    [Key(2)]
    public long GuildId { get; set; }

    [Key(3)]
    public string GuildName { get; set; } = null!;

    [Key(4)]
    public GuildRank GuildRank { get; set; }
}

[MessagePackObject]
public class CookingUserRankingResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The materials the user put in.</summary>
    [Key(1)]
    public int UseMaterialNum { get; set; }
}

[MessagePackObject]
public class CookingUserResponse
{
    [Key(0)]
    public UserResponse User { get; set; } = null!;

    /// <summary>The cooking materials the player holds.</summary>
    [Key(1)]
    public CookingMaterialResponse[] Materials { get; set; } = null!;

    /// <summary>The player's points, measured against the user reward ladder.</summary>
    [Key(2)]
    public int UserPoint { get; set; }

    /// <summary>The guild's points, measured against the guild reward ladder.</summary>
    [Key(3)]
    public int GuildPoint { get; set; }

    [Key(4)]
    public int UnionPoint { get; set; }

    /// <summary>The player's daily cooking missions.</summary>
    [Key(5)]
    public CookingDailyMissionResponse[] DailyMissions { get; set; } = null!;
}
