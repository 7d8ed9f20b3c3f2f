/*
 * Names the numbered choices for accessories and for their materials, recipes and crafting.
 * MessagePack writes an enum as its number by default, and responses carry some of these, such as
 * AccessoryQuality and CraftCategory, so renumbering a member changes what the other side reads.
 * The [Flags] enums hold sets, one bit per member, while the others hold a single choice.
 */
namespace Solvane.Share.Enums;

public enum AccessoryCategory
{
    None = 0,

    [Term(Term.Accessory.AccessoryCategoryHead)]
    Head = 1,

    [Term(Term.Accessory.AccessoryCategoryFace)]
    FaceEar = 2,

    [Term(Term.Accessory.AccessoryCategoryNeck)]
    Neck = 3,

    [Term(Term.Accessory.AccessoryCategoryBack)]
    Back = 4,

    [Term(Term.Accessory.AccessoryCategoryBody)]
    Body = 5,

    [Term(Term.Accessory.AccessoryCategoryHand)]
    Hand = 6,

    [Term(Term.Accessory.AccessoryCategoryOther)]
    Other = 9,
}

public enum AccessoryEffectCategory
{
    BaseEffect = 0,
    ExtraEffect = 1,
    LuckBonus = 2,
}

/// <summary>
/// No member is 0, so a value that was never set matches neither name.
/// </summary>
public enum AccessoryEquipConditionCategory
{
    RoleRestriction = 1,
    JobRestriction = 2,
}

public enum AccessoryMaterialCategory
{
    [Term(Term.Accessory.AccessoryMaterialCategoryStone)]
    Stone = 1,

    [Term(Term.Accessory.AccessoryMaterialCategoryNature)]
    Nature = 2,

    [Term(Term.Accessory.AccessoryMaterialCategoryCreature)]
    AnimalMaterial = 3,

    [Term(Term.Accessory.AccessoryMaterialCategoryLiquid)]
    Liquid = 4,

    [Term(Term.Accessory.AccessoryMaterialCategoryAntique)]
    Antique = 5,

    [Term(Term.Accessory.AccessoryMaterialCategoryMagic)]
    Magic = 6,

    [Term(Term.Accessory.AccessoryMaterialCategoryOther)]
    Other = 999,
}

[Flags]
public enum AccessoryMaterialGetTypes
{
    None = 0,
    Quest = 1,
    MyTown = 2,
    Bazaar = 4,
    Shop = 8,
    RareMedalShop = 16,
    GoisuShop = 32,
    /// <summary>
    /// The six bits above together: 1 + 2 + 4 + 8 + 16 + 32. A further source would take 64 and
    /// raise this to 127.
    /// </summary>
    All = 63,
}

/// <summary>
/// Shares four names with CraftCategory but not their numbers: Alchemy is 8 here and 400 there, so
/// a cast can't convert between them.
/// </summary>
[Flags]
public enum AccessoryMaterialSellRecommendCraftCategories
{
    None = 0,
    Smithing = 1,
    Sewing = 2,
    Craftwork = 4,
    Alchemy = 8,
    All = 15,
}

[Flags]
public enum AccessoryMaterialUseTypes
{
    None = 0,
    Crafting = 1,
    CharacterEvolution = 2,
    DeckAccessorySlotUnlock = 4,
    All = 7,
}

public enum AccessoryQuality
{
    [Term(Term.Accessory.AccessoryQualityN)]
    CQ = 10,

    [Term(Term.Accessory.AccessoryQualityHQ)]
    HQ = 20,

    [Term(Term.Accessory.AccessoryQualitySHQ)]
    SHQ = 30,
}

public enum AccessoryRank
{
    [Term(Term.Accessory.AccessoryRankN)]
    N = 100,

    [Term(Term.Accessory.AccessoryRankR)]
    R = 200,

    [Term(Term.Accessory.AccessoryRankSR)]
    SR = 300,

    [Term(Term.Accessory.AccessoryRankSSR)]
    SSR = 400,
}

public enum AccessoryRecipeUnlockReadTriggerType
{
    None = 0,
    CrafterTop = 1,
    KeyMaterialObtained = 2,
    CrafterLevelReached = 3,
}

/// <summary>
/// Numbered apart from AccessoryRecipeUnlockReadTriggerType: CrafterLevelReached is 7 here and 3
/// there.
/// </summary>
public enum AccessorySlotUnlockConditionType
{
    AlreadyUnlocked = 1,
    MaterialDelivery = 2,
    UserRankReached = 3,
    JobMasterCount = 4,
    AdventClearCount = 5,
    MainQuestProgress = 6,
    CrafterLevelReached = 7,
    CrafterLevelTotal = 8,
    FriendMeterMaxCount = 9,
    AwaitingUpdate = 99999,
}

public enum CraftCategory
{
    Smithing = 100,
    Sewing = 200,
    Craftwork = 300,
    Alchemy = 400,
    Initial = 10100,
}

/// <summary>
/// Counts from 0, so a value that was never set reads as Small.
/// </summary>
public enum JackpotType
{
    Small = 0,
    Middle = 1,
    Big = 2,
}

public enum StoneLockReleaseLevelType
{
    Initial = 0,
    Level1 = 1,
    Level2 = 2,
    Level3 = 3,
    Release = 4,
}
