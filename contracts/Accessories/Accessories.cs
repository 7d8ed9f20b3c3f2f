using MessagePack;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Deck;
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

[MessagePackObject]
public class AccessoryCraftResultResponse
{
    /// <summary>The recipe crafted.</summary>
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>The new accessory.</summary>
    [Key(1)]
    public AccessoryResponse CraftedAccessory { get; set; } = null!;

    /// <summary>What the craft consumed.</summary>
    [Key(2)]
    public SolvaneObjectResponse[] UseMaterials { get; set; } = null!;

    /// <summary>Crafter that crafted it.</summary>
    [Key(3)]
    public CraftCategory CraftCategory { get; set; }

    [Key(4)]
    public int BeforeCrafterLevel { get; set; }

    /// <summary>Crafter experience within the level, before.</summary>
    [Key(5)]
    public long BeforeCrafterCurrentGaugeExp { get; set; }

    /// <summary>Experience that filled the gauge, before.</summary>
    [Key(6)]
    public long BeforeCrafterMaxGaugeExp { get; set; }

    [Key(7)]
    public int AfterCrafterLevel { get; set; }

    /// <summary>Crafter experience within the level, after.</summary>
    [Key(8)]
    public long AfterCrafterCurrentGaugeExp { get; set; }

    /// <summary>Experience that fills the gauge, after.</summary>
    [Key(9)]
    public long AfterCrafterMaxGaugeExp { get; set; }

    /// <summary>Highest crafter level.</summary>
    [Key(10)]
    public int MaxLevel { get; set; }

    /// <summary>Present when this craft earned a first-craft bonus.</summary>
    [Key(11)]
    public AccessoryRank? FirstBonus { get; set; }

    /// <summary>The reels of the effect roulette.</summary>
    [Key(12)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelList { get; set; } = null!;

    /// <summary>Cells, reel by reel.</summary>
    [Key(13)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyNQ { get; set; } = null!;

    /// <summary>Cells, reel by reel.</summary>
    [Key(14)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyHQ { get; set; } = null!;

    /// <summary>Crafting the same recipe again is offered.</summary>
    [Key(15)]
    public bool CanRepeat { get; set; }
}

/// <summary>The result of dissolving accessories.</summary>
[MessagePackObject]
public class AccessoryDissolutionResultResponse
{
    /// <summary>What the dissolution gave for certain.</summary>
    [Key(0)]
    public SolvaneObjectResponse[] DissolutionFixObjectResponses { get; set; } = null!;

    /// <summary>What it gave by chance.</summary>
    [Key(1)]
    public SolvaneObjectResponse[] DissolutionRandomObjectResponses { get; set; } = null!;

    /// <summary>All of the player's material stacks after the dissolution.</summary>
    [Key(2)]
    public AccessoryMaterialResponse[] AfterMaterialResponses { get; set; } = null!;

    /// <summary>Recipes that the dissolution released.</summary>
    [Key(3)]
    public int[] ReleasedRecipeIds { get; set; } = null!;
}

/// <summary>One cell of a roulette reel.</summary>
[MessagePackObject]
public class AccessoryEffectReelElementResponse
{
    /// <summary>Support skill of the cell.</summary>
    [Key(0)]
    public int SupportSkillId { get; set; }

    /// <summary>Text shown as the cell's effect name.</summary>
    [Key(1)]
    public string EffectName { get; set; } = null!;

    /// <summary>Text shown as the cell's rate.</summary>
    [Key(2)]
    public string EffectRate { get; set; } = null!;

    /// <summary>The reel stops on this cell.</summary>
    [Key(3)]
    public bool IsSelected { get; set; }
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

/// <summary>One event whose quests drop the material.</summary>
[MessagePackObject]
public class AccessoryMaterialEventQuestListResponse
{
    [Key(0)]
    public int EventId { get; set; }
}

/// <summary>One quest that drops the material.</summary>
[MessagePackObject]
public class AccessoryMaterialQuestListResponse
{
    /// <summary>Difficulty of the quest.</summary>
    [Key(0)]
    public QuestDifficulty Difficulty { get; set; }

    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public bool IsTicketQuest { get; set; }

    /// <summary>Priority of the entry in the list.</summary>
    [Key(3)]
    public int Priority { get; set; }

    /// <summary>The quest costs no stamina.</summary>
    [Key(4)]
    public bool IsApFree { get; set; }

    /// <summary>Number of tries left.</summary>
    [Key(5)]
    public int? ChallengableRestCount { get; set; }

    /// <summary>The list shows a warning text with the quest.</summary>
    [Key(6)]
    public bool IsShowWarningText { get; set; }
}

/// <summary>Where an accessory material can be obtained in quests.</summary>
[MessagePackObject]
public class AccessoryMaterialQuestSearchingResultResponse
{
    /// <summary>Events whose quests drop the material.</summary>
    [Key(0)]
    public AccessoryMaterialEventQuestListResponse[] EventQuestList { get; set; } = null!;

    /// <summary>Quests that drop the material.</summary>
    [Key(1)]
    public AccessoryMaterialQuestListResponse[] QuestList { get; set; } = null!;

    /// <summary>The result of a search without hits.</summary>
    [IgnoreMember]
    public static readonly AccessoryMaterialQuestSearchingResultResponse Default = new() { EventQuestList = [], QuestList = [] };
}

/// <summary>One stack of an accessory material that the player holds.</summary>
[MessagePackObject]
public class AccessoryMaterialResponse
{
    [Key(0)]
    public int AccessoryMaterialId { get; set; }

    /// <summary>User id of the owner.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>Number held.</summary>
    [Key(2)]
    public int Num { get; set; }

    /// <summary>When the player obtained it.</summary>
    [Key(3)]
    public DateTime GetDate { get; set; }
}

[MessagePackObject]
public class AccessoryMixResultResponse
{
    /// <summary>The base accessory after mixing.</summary>
    [Key(0)]
    public AccessoryResponse AfterBaseAccessory { get; set; } = null!;

    [Key(1)]
    public int BeforeLuck { get; set; }

    /// <summary>Materials received from the mix.</summary>
    [Key(2)]
    public AccessoryMaterialResponse[] MixRewardMaterialResponse { get; set; } = null!;

    /// <summary>Decks that the mix changed.</summary>
    [Key(3)]
    public DeckResponse[] Decks { get; set; } = null!;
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

/// <summary>The end of a remake.</summary>
[MessagePackObject]
public class AccessoryRemakeFinishedResponse
{
    /// <summary>The new effects were taken.</summary>
    [Key(0)]
    public bool IsChanged { get; set; }

    /// <summary>The accessory as it now is.</summary>
    [Key(1)]
    public AccessoryResponse RemadeAccessory { get; set; } = null!;
}

/// <summary>The accessories that can be remade.</summary>
[MessagePackObject]
public class AccessoryRemakeListResponse
{
    /// <summary>One entry per accessory that can be remade.</summary>
    [Key(0)]
    public AccessoryRemakeResponse[] AccessoryRemakeResponses { get; set; } = null!;
}

/// <summary>The cost of remaking one owned accessory.</summary>
[MessagePackObject]
public class AccessoryRemakeResponse
{
    /// <summary>The owned accessory.</summary>
    [Key(0)]
    public long UserAccessoryId { get; set; }

    /// <summary>Item that a remake consumes.</summary>
    [Key(1)]
    public int RequireItemId { get; set; }

    [Key(2)]
    public int RequireItemNum { get; set; }
}

[MessagePackObject]
public class AccessoryRemakeResultResponse
{
    /// <summary>Recipe of the accessory.</summary>
    [Key(0)]
    public int RecipeId { get; set; }

    /// <summary>The accessory with the newly rolled effects.</summary>
    [Key(1)]
    public AccessoryResponse RemadeAccessory { get; set; } = null!;

    /// <summary>What the remake consumed.</summary>
    [Key(2)]
    public SolvaneObjectResponse[] UseMaterials { get; set; } = null!;

    [Key(3)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelList { get; set; } = null!;

    [Key(4)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyNQ { get; set; } = null!;

    [Key(5)]
    public List<AccessoryEffectReelElementResponse[]> EffectReelListDummyHQ { get; set; } = null!;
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

/// <summary>The crafter change screen.</summary>
[MessagePackObject]
public class CrafterChangeTopResponse
{
    [Key(0)]
    public CrafterResponse ActiveCrafterResponse { get; set; } = null!;

    /// <summary>The crafters the player can change to.</summary>
    [Key(1)]
    public CrafterResponse[] TargetCrafterResponses { get; set; } = null!;

    /// <summary>Number of crafter-change items the player holds.</summary>
    [Key(2)]
    public int ItemHasNum { get; set; }
}

/// <summary>The active crafter in detail.</summary>
[MessagePackObject]
public class CrafterDetailResponse
{
    [Key(0)]
    public string Name { get; set; } = null!;

    [Key(1)]
    public CraftCategory CraftCategory { get; set; }

    [Key(2)]
    public int CrafterLevel { get; set; }

    /// <summary>Experience within the current level.</summary>
    [Key(3)]
    public long CrafterCurrentGaugeExp { get; set; }

    /// <summary>Experience that fills the current level's gauge.</summary>
    [Key(4)]
    public long CrafterMaxGaugeExp { get; set; }

    [Key(5)]
    public CrafterSkillResponse[] CrafterSkillResponses { get; set; } = null!;
}

[MessagePackObject]
public class CrafterResponse
{
    [Key(0)]
    public CraftCategory CraftCategory { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public int CrafterLevel { get; set; }

    [Key(3)]
    public string ShortName { get; set; } = null!;

    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>The crafter's guide message.</summary>
    [Key(5)]
    public string NaviMessage { get; set; } = null!;

    /// <summary>This is the player's active crafter.</summary>
    [Key(6)]
    public bool IsActive { get; set; }

    /// <summary>First example accessory of the crafter.</summary>
    [Key(7)]
    public string ExampleAccessory1 { get; set; } = null!;

    /// <summary>Second example accessory.</summary>
    [Key(8)]
    public string ExampleAccessory2 { get; set; } = null!;

    /// <summary>Third example accessory.</summary>
    [Key(9)]
    public string ExampleAccessory3 { get; set; } = null!;
}

[MessagePackObject]
public class CrafterSkillResponse
{
    [Key(0)]
    public int CrafterSkillId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;

    [Key(3)]
    public int SkillLevel { get; set; }

    /// <summary>Crafter level at which the skill becomes available.</summary>
    [Key(4)]
    public int RequireLevel { get; set; }

    /// <summary>The skill is available now.</summary>
    [Key(5)]
    public bool IsAvailable { get; set; }

    [Key(6)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>The crafter top screen.</summary>
[MessagePackObject]
public class CrafterTopResponse
{
    /// <summary>The active crafter.</summary>
    [Key(0)]
    public CrafterResponse CrafterResponse { get; set; } = null!;

    /// <summary>Recipes newly unlocked for the player.</summary>
    [Key(1)]
    public int[] UnlockRecipeIds { get; set; } = null!;
}

/// <summary>An object id with a required count.</summary>
[MessagePackObject]
public class ObjectIdWithNumResponse
{
    [Key(0)]
    public int Id { get; set; }

    /// <summary>Required count.</summary>
    [Key(1)]
    public int RequireNum { get; set; }
}
