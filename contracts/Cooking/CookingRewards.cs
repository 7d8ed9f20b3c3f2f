using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Cooking;

[MessagePackObject]
public class CookingGuildRewardInfoResponse
{
    [Key(0)]
    public string GuildName { get; set; } = null!;

    /// <summary>The guild's points.</summary>
    [Key(1)]
    public int Point { get; set; }

    [Key(2)]
    public int NeedPoint { get; set; }

    /// <summary>The reward reached.</summary>
    [Key(3)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    [Key(4)]
    public SolvaneObjectResponse NextReward { get; set; } = null!;

    /// <summary>Id of this notice, compared as for the user reward.</summary>
    [Key(5)]
    public long Id { get; set; }
}

[MessagePackObject]
public class CookingLevelUpInfoResponse
{
    /// <summary>The pot went up a level.</summary>
    [Key(0)]
    public bool IsLevelUp { get; set; }

    /// <summary>The pot went up a rank.</summary>
    [Key(1)]
    public bool IsRankUp { get; set; }

    /// <summary>Id of this notice, compared as for the user reward.</summary>
    [Key(2)]
    public long Id { get; set; }
}

[MessagePackObject]
public class CookingRewardInfoResponse
{
    [Key(0)]
    public CookingUserRewardInfoResponse UserReward { get; set; } = null!;

    [Key(1)]
    public CookingGuildRewardInfoResponse GuildReward { get; set; } = null!;
}

[MessagePackObject]
public class CookingRewardItemResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>Whose points the reward counts.</summary>
    [Key(2)]
    public CookingRewardType RewardType { get; set; }

    [Key(3)]
    public int NeedPoint { get; set; }
}

/// <summary>One step of a ladder.</summary>
[MessagePackObject]
public class CookingRewardMasterResponse
{
    /// <summary>Id of the step.</summary>
    [Key(0)]
    public int RewardId { get; set; }

    /// <summary>Point total at which the step is reached.</summary>
    [Key(1)]
    public int Point { get; set; }

    [Key(2)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    /// <summary>The step repeats every Point points beyond the highest non-repeating step.</summary>
    [Key(3)]
    public bool IsLoop { get; set; }
}

[MessagePackObject]
public class CookingUserRewardInfoResponse
{
    [Key(0)]
    public string UserName { get; set; } = null!;

    [Key(1)]
    public RoleType UserRoleType { get; set; }

    /// <summary>Materials the player has put in.</summary>
    [Key(2)]
    public int UseMaterialCount { get; set; }

    [Key(3)]
    public int NeedMaterialNum { get; set; }

    /// <summary>The reward reached.</summary>
    [Key(4)]
    public SolvaneObjectResponse Reward { get; set; } = null!;

    [Key(5)]
    public SolvaneObjectResponse NextReward { get; set; } = null!;

    /// <summary>Id of this notice.</summary>
    [Key(6)]
    public long Id { get; set; }
}
