using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.LoginBonus;

/// <summary>The beginner bonus and the comeback bonus.</summary>
[MessagePackObject]
public class BeginnerLoginBonusResponse
{
    /// <summary>Page of the slot unlocked by this login.</summary>
    [Key(0)]
    public int UnlockedBonusPageNo { get; set; }

    [Key(1)]
    public int UnlockedBonusOrder { get; set; }

    [Key(2)]
    public string Discription { get; set; } = null!;

    /// <summary>Every slot of every page of the bonus.</summary>
    [Key(4)]
    public LoginBonusMasterResponse[] AllItems { get; set; } = null!;
}

/// <summary>The guest presentation of a joint special bonus.</summary>
[MessagePackObject]
public class CollaborationLoginBonusResponse
{
    /// <summary>Header picture of the bonus screen.</summary>
    [Key(0)]
    public QuorinAssetSourceResponse HeaderImage { get; set; } = null!;

    /// <summary>Background picture of the bonus screen.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse BackGroundImage { get; set; } = null!;

    /// <summary>The guest navigation character's line for the bonus.</summary>
    [Key(2)]
    public string Serif { get; set; } = null!;

    /// <summary>Name of the guest navigation character.</summary>
    [Key(3)]
    public string NaviCharaName { get; set; } = null!;

    /// <summary>Key of the guest character's skeletal figure.</summary>
    [Key(4)]
    public string NaviCharaSpine { get; set; } = null!;
}

/// <summary>The beginner bonus and the comeback bonus.</summary>
[MessagePackObject]
public class ComebackLoginBonusResponse
{
    /// <summary>Page of the slot unlocked by this login.</summary>
    [Key(0)]
    public int UnlockedBonusPageNo { get; set; }

    [Key(1)]
    public int UnlockedBonusOrder { get; set; }

    [Key(2)]
    public string Discription { get; set; } = null!;

    /// <summary>Every slot of every page of the bonus.</summary>
    [Key(4)]
    public LoginBonusMasterResponse[] AllItems { get; set; } = null!;
}

[MessagePackObject]
public class ContinuousLoginBonusResponse
{
    [SerializationConstructor]
    public ContinuousLoginBonusResponse(int continuousDays, int remainingDays, LoginBonusRewardResponse reward, bool isUnlocked)
    {
        ContinuousDays = continuousDays;
        RemainingDays = remainingDays;
        Reward = reward;
        IsUnlocked = isUnlocked;
    }

    /// <summary>Days logged in without a break.</summary>
    [Key(0)]
    public int ContinuousDays { get; }

    /// <summary>Days still needed for the reward.</summary>
    [Key(1)]
    public int RemainingDays { get; }

    [Key(2)]
    public LoginBonusRewardResponse Reward { get; } = null!;

    /// <summary>Whether this login unlocked the reward.</summary>
    [Key(3)]
    public bool IsUnlocked { get; }
}

[MessagePackObject]
public class DailyLoginBonusResponse
{
    [Key(0)]
    public int UnlockedBonusPageNo { get; set; }

    /// <summary>Order of the slot unlocked by this login.</summary>
    [Key(1)]
    public int UnlockedBonusOrder { get; set; }

    /// <summary>The slots of the current page.</summary>
    [Key(2)]
    public LoginBonusMasterResponse[] CurrentPageItems { get; set; } = null!;

    /// <summary>The slots of the following page.</summary>
    [Key(3)]
    public LoginBonusMasterResponse[] NextPageItems { get; set; } = null!;

    /// <summary>Lap number of the current page.</summary>
    [Key(4)]
    public int CurrentNumberOfLaps { get; set; }

    /// <summary>Lap number of the following page.</summary>
    [Key(5)]
    public int NextNumberOfLaps { get; set; }
}

/// <summary>One limited-time bonus of a time of day.</summary>
[MessagePackObject]
public class LimitedTimeLoginBonusResponse
{
    [SerializationConstructor]
    public LimitedTimeLoginBonusResponse(LimitedTimeLoginBonusKind kind, LoginBonusMasterResponse[] rewards, int index, bool isUnlocked)
    {
        Kind = kind;
        Rewards = rewards;
        Index = index;
        IsUnlocked = isUnlocked;
    }

    /// <summary>Time of day of the bonus.</summary>
    [Key(0)]
    public LimitedTimeLoginBonusKind Kind { get; }

    /// <summary>The slots of the bonus.</summary>
    [Key(1)]
    public LoginBonusMasterResponse[] Rewards { get; } = null!;

    /// <summary>Progress index.</summary>
    [Key(2)]
    public int Index { get; }

    /// <summary>Whether this login unlocked a slot of this bonus.</summary>
    [Key(3)]
    public bool IsUnlocked { get; }
}

/// <summary>One bonus slot of a bonus calendar.</summary>
[MessagePackObject]
public class LoginBonusMasterResponse
{
    /// <summary>Id of the bonus calendar that the slot belongs to.</summary>
    [Key(0)]
    public int BonusId { get; set; }

    /// <summary>Page of the calendar.</summary>
    [Key(1)]
    public int PageNo { get; set; }

    /// <summary>Position of the slot on its page.</summary>
    [Key(2)]
    public int Order { get; set; }

    /// <summary>Kind of the reward object.</summary>
    [Key(3)]
    public ObjectCategory Category { get; set; }

    /// <summary>Id of the reward object within its kind.</summary>
    [Key(4)]
    public int ObjectId { get; set; }

    /// <summary>Number of the reward object.</summary>
    [Key(5)]
    public int Num { get; set; }
}

/// <summary>The whole login bonus state of one login.</summary>
[MessagePackObject]
public class LoginBonusResponse
{
    /// <summary>Copied into the daily and special login bonus model of the login bonus screen.</summary>
    [Key(0)]
    public bool IsUnlockedAlready { get; set; }

    [Key(1)]
    public DailyLoginBonusResponse DailyLoginBonus { get; set; } = null!;

    /// <summary>The special bonuses running now.</summary>
    [Key(2)]
    public SpecialLoginBonusResponse[] SpecialLoginBonuses { get; set; } = null!;

    [Key(3)]
    public BeginnerLoginBonusResponse BeginnerLoginBonus { get; set; } = null!;

    [Key(4)]
    public ComebackLoginBonusResponse ComebackLoginBonus { get; set; } = null!;

    /// <summary>The total-login-days bonus.</summary>
    [Key(5)]
    public TotalLoginBonusResponse TotalLoginBonus { get; set; } = null!;

    [Key(6)]
    public LimitedTimeLoginBonusResponse[] LimitedTimeLoginBonuses { get; set; } = null!;

    [Key(7)]
    public ContinuousLoginBonusResponse ContinuousLoginBonus { get; set; } = null!;
}

/// <summary>A reward object.</summary>
[MessagePackObject]
public class LoginBonusRewardResponse
{
    [SerializationConstructor]
    public LoginBonusRewardResponse(ObjectCategory category, int objectId, int num)
    {
        Category = category;
        ObjectId = objectId;
        Num = num;
    }

    /// <summary>Kind of the reward object.</summary>
    [Key(0)]
    public ObjectCategory Category { get; }

    [Key(1)]
    public int ObjectId { get; }

    /// <summary>Number of the reward object.</summary>
    [Key(2)]
    public int Num { get; }
}

[MessagePackObject]
public class SpecialLoginBonusResponse
{
    [Key(0)]
    public int UnlockedBonusPageNo { get; set; }

    /// <summary>Order of the slot unlocked by this login within CurrentPageItems.</summary>
    [Key(1)]
    public int UnlockedBonusOrder { get; set; }

    /// <summary>Description text of the special bonus.</summary>
    [Key(2)]
    public string Discription { get; set; } = null!;

    [Key(3)]
    public bool OneByOne { get; set; }

    /// <summary>The slots of the current page.</summary>
    [Key(4)]
    public LoginBonusMasterResponse[] CurrentPageItems { get; set; } = null!;

    [Key(5)]
    public LoginBonusMasterResponse[] NextPageItems { get; set; } = null!;

    /// <summary>Present when the special bonus is a joint event with a guest navigation character.</summary>
    [Key(6)]
    public CollaborationLoginBonusResponse CollaboraionLoginBonusResponse { get; set; } = null!;
}

/// <summary>A total-login-days slot.</summary>
[MessagePackObject]
public class TotalLoginBonusMasterResponse
{
    [Key(0)]
    public int BonusId { get; set; }

    [Key(1)]
    public int PageNo { get; set; }

    [Key(2)]
    public int Order { get; set; }

    [Key(3)]
    public ObjectCategory Category { get; set; }

    [Key(4)]
    public int ObjectId { get; set; }

    [Key(5)]
    public int Num { get; set; }
}

/// <summary>The total-login-days bonus.</summary>
[MessagePackObject]
public class TotalLoginBonusResponse
{
    /// <summary>True when this bonus has already been received.</summary>
    [Key(0)]
    public bool IsUnlockedAlready { get; set; }

    /// <summary>One record with the current and the next reward.</summary>
    [Key(1)]
    public TotalLoginBonusRewardResponse Rewards { get; set; } = null!;
}

/// <summary>Current and next reward of the total-login-days bonus.</summary>
[MessagePackObject]
public class TotalLoginBonusRewardResponse
{
    /// <summary>Total login days reached by this login.</summary>
    [Key(0)]
    public long CurrentLoginDays { get; set; }

    /// <summary>Reward received for them.</summary>
    [Key(1)]
    public SolvaneObjectResponse CurrentItem { get; set; } = null!;

    [Key(2)]
    public long NextLoginDays { get; set; }

    [Key(3)]
    public SolvaneObjectResponse NextItem { get; set; } = null!;
}
