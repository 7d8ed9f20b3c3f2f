using Solvane.Share.Responses.Skill;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Accessory;

[MessagePackObject]
public class AccessoryCommonInfoResponse
{
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>Accessory that represents the recipe.</summary>
    [Key(1)]
    public int BaseAccessoryId { get; set; }

    /// <summary>Base effects per quality.</summary>
    [Key(2)]
    public Dictionary<AccessoryQuality, SupportSkillMasterResponse[]> BaseSkills { get; set; } = null!;

    /// <summary>Possible extra effects per quality and slot.</summary>
    [Key(3)]
    public Dictionary<AccessoryQuality, List<SupportSkillMasterResponse[]>> ExtraSkills { get; set; } = null!;

    /// <summary>Objects the recipe consumes.</summary>
    [Key(4)]
    public SolvaneObjectResponse[] RequireObjectResponses { get; set; } = null!;

    /// <summary>Luck-bonus steps of the recipe's accessories.</summary>
    [Key(5)]
    public AccessoryLuckBonusResponse[] LuckBonusResponses { get; set; } = null!;

    /// <summary>Base effects per quality.</summary>
    [Key(6)]
    public Dictionary<AccessoryQuality, AccessorySupportSkillResponse[]> BaseSkills2 { get; set; } = null!;

    /// <summary>Per quality, one array per extra-effect slot with the effects that the slot can roll.</summary>
    [Key(7)]
    public Dictionary<AccessoryQuality, List<AccessorySupportSkillResponse[]>> ExtraSkills2 { get; set; } = null!;
}

/// <summary>The player's accessories.</summary>
[MessagePackObject]
public class AccessoryListResponse
{
    /// <summary>Every accessory the player holds.</summary>
    [Key(0)]
    public AccessoryResponse[] AccessoryResponses { get; set; } = null!;

    /// <summary>Maximum number of accessories the player may hold.</summary>
    [Key(1)]
    public int MaxHasNum { get; set; }
}

/// <summary>The result of locking or unlocking an accessory.</summary>
[MessagePackObject]
public class AccessoryLockResultResponse
{
    /// <summary>When the accessory was locked.</summary>
    [Key(0)]
    public DateTime? LockedDatetime { get; set; }
}

/// <summary>One luck-bonus step of an accessory or of a recipe's common info.</summary>
[MessagePackObject]
public class AccessoryLuckBonusResponse
{
    /// <summary>Luck-bonus group.</summary>
    [Key(0)]
    public int LuckBonusId { get; set; }

    /// <summary>The step is in force when the accessory's luck is at least this value.</summary>
    [Key(1)]
    public int LuckFrom { get; set; }

    /// <summary>Support skill granted by the step.</summary>
    [Key(2)]
    public int SupportSkillId { get; set; }

    [Key(3)]
    public int SupportSkillTypeId { get; set; }

    /// <summary>Rate of the step's effect.</summary>
    [Key(4)]
    public int Rate { get; set; }
}

/// <summary>A recipe named by its accessory, with its crafter kind.</summary>
[MessagePackObject]
public class AccessoryNameWithCraftCategoryResponse
{
    /// <summary>Name of the recipe's base accessory.</summary>
    [Key(0)]
    public string Name { get; set; } = null!;

    /// <summary>Crafter kind of the recipe.</summary>
    [Key(1)]
    public CraftCategory CraftCategory { get; set; }
}

/// <summary>The player's recipes.</summary>
[MessagePackObject]
public class AccessoryRecipeListResponse
{
    /// <summary>The player's recipes.</summary>
    [Key(0)]
    public AccessoryRecipeResponse[] AccessoryRecipeResponses { get; set; } = null!;
}

[MessagePackObject]
public class AccessoryRecipeResponse
{
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>Crafter kind of the recipe.</summary>
    [Key(1)]
    public CraftCategory CraftCategory { get; set; }

    /// <summary>Crafter level the recipe requires.</summary>
    [Key(2)]
    public int RequireLevel { get; set; }

    /// <summary>The recipe must be released by a key.</summary>
    [Key(3)]
    public bool IsNeedReleaseKey { get; set; }

    /// <summary>Accessory that represents the recipe.</summary>
    [Key(4)]
    public int BaseAccessoryId { get; set; }

    /// <summary>What the recipe's accessories have in common.</summary>
    [Key(5)]
    public AccessoryCommonInfoResponse BaseAccessoryCommonInfo { get; set; } = null!;

    /// <summary>The recipe is new to the player.</summary>
    [Key(6)]
    public bool IsNew { get; set; }

    /// <summary>Start of availability.</summary>
    [Key(7)]
    public DateTime ReleaseDatetime { get; set; }

    /// <summary>End of availability.</summary>
    [Key(8)]
    public DateTime CloseDatetime { get; set; }

    /// <summary>The recipe has been released by its key.</summary>
    [Key(9)]
    public bool IsAvailableByReleaseKey { get; set; }

    /// <summary>The player marked the recipe as a favourite.</summary>
    [Key(10)]
    public bool IsFavorite { get; set; }
}

/// <summary>One accessory the player holds.</summary>
[MessagePackObject]
public class AccessoryResponse
{
    /// <summary>Id of this owned accessory.</summary>
    [Key(0)]
    public long UserAccessoryId { get; set; }

    /// <summary>User id of the owner.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    [Key(2)]
    public int AccessoryId { get; set; }

    /// <summary>When the accessory was locked.</summary>
    [Key(3)]
    public DateTime? LockedDateTime { get; set; }

    /// <summary>When the player obtained it.</summary>
    [Key(4)]
    public DateTime GetDateTime { get; set; }

    [Key(5)]
    public AccessorySupportSkillResponse[] BaseSkills { get; set; } = null!;

    [Key(6)]
    public AccessorySupportSkillResponse[] ExtraSkills { get; set; } = null!;

    /// <summary>What dissolving it always gives.</summary>
    [Key(7)]
    public SolvaneObjectResponse[] DissolutionFixObjectResponses { get; set; } = null!;

    /// <summary>What dissolving it may give.</summary>
    [Key(8)]
    public SolvaneObjectResponse[] DissolutionRandomObjectResponses { get; set; } = null!;

    [Key(9)]
    public int Luck { get; set; }

    /// <summary>Luck-bonus effects in force at its current luck.</summary>
    [Key(10)]
    public AccessorySupportSkillResponse[] ActiveLuckBonusSkills { get; set; } = null!;

    [Key(11)]
    public AccessoryLuckBonusResponse[] LuckBonusResponses { get; set; } = null!;

    /// <summary>The accessory has been put into a deck.</summary>
    [Key(12)]
    public bool IsUsed { get; set; }

    /// <summary>Crafter name recorded on the accessory.</summary>
    [Key(13)]
    public string CrafterName { get; set; } = null!;
}
