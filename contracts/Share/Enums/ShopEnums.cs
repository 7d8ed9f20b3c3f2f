/*
 * Defines the fixed choices used by the accessory, cooking, gacha, bazaar and payment features;
 * there is no logic here, only names and numbers. Some members carry a Term key or a literal Label
 * as display text, and members without one have no text attached here. The numbers matter as much
 * as the names: AccessoryCategory and AgeRange, for example, are packed into service calls, so
 * both ends must agree on them. Enums marked Flags hold combinable bits, and the others hold one
 * choice at a time.
 */
namespace Solvane.Share.Enums;

public enum AccessoryBookViewType
{
    Unrestricted = 0,
    OwnedOnly = 1,
}

/// <summary>
/// Numbers run from 0 to 6 and then jump to 9, so a loop that counts through them meets 7 and 8,
/// which have no name. None has no Term.
/// </summary>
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
/// Starts at 1, so a field left at its default of 0 matches neither condition.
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

/// <summary>
/// Each source is one bit, so a material with several sources holds their sum: Quest and Shop give
/// 1 + 8 = 9. All is the sum of the six bits, 1 + 2 + 4 + 8 + 16 + 32 = 63, and a new source must
/// also be added to it.
/// </summary>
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
    All = 63,
}

/// <summary>
/// Bits for the crafts, with All = 1 + 2 + 4 + 8 = 15. CraftCategory numbers the same four names
/// differently (Smithing is 1 here and 100 there), so going between them needs a mapping, not a
/// cast.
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

/// <summary>
/// Higher numbers mean higher quality, so values can be compared directly, and the steps of ten
/// leave room between them. The lowest member is CQ here but C in CookingQuality, though both are
/// 10.
/// </summary>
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

/// <summary>
/// Has no zero member, so an unset value is not the same as AlreadyUnlocked, which is 1.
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

public enum BazaarCantChangeInfoReason
{
    TimeLimit = 1,
    ItemNotFound = 2,
}

public enum CookingEmotionType
{
    SoSo = 1,
    Ordinary = 2,
    Tasty = 3,
    VeryTasty = 4,
    Superb = 5,
}

/// <summary>
/// Running is 0 and each other state is 100 or more, so a single comparison with Running separates
/// the open event from the reasons it is closed.
/// </summary>
public enum CookingEventStatus
{
    Running = 0,
    OutOfEventPeriod = 100,
    NotInGuild = 101,
    DuringGuildBattle = 102,
    UnionInfoUpdating = 103,
    BeforeEventRelease = 200,
}

public enum CookingFacialExpressionType
{
    Normal = 1,
}

public enum CookingLogCategory
{
    IngredientAdded = 1,
    General = 99,
}

public enum CookingMaterialCategory
{
    [Term(Term.Cooking.CookingMaterialCategoryMeet)]
    Meat = 1,

    [Term(Term.Cooking.CookingMaterialCategoryFish)]
    Fish = 2,

    [Term(Term.Cooking.CookingMaterialCategoryVegetable)]
    Vegetable = 3,

    [Term(Term.Cooking.CookingMaterialCategoryMilk)]
    Dairy = 4,

    [Term(Term.Cooking.CookingMaterialCategoryGrain)]
    Grain = 5,

    [Term(Term.Cooking.CookingMaterialCategoryLiquor)]
    Liquor = 6,
}

/// <summary>
/// The first four bits equal those of AccessoryMaterialGetTypes, but All is 15 here and 63 there,
/// so a cast of All from one to the other does not give All.
/// </summary>
[Flags]
public enum CookingMaterialGetTypes
{
    None = 0,
    Quest = 1,
    MyTown = 2,
    Bazaar = 4,
    Shop = 8,
    All = 15,
}

[Flags]
public enum CookingMaterialUseTypes
{
    None = 0,
    Crafting = 1,
    CharacterEvolution = 2,
    DeckAccessorySlotUnlock = 4,
    All = 7,
}

public enum CookingPotType
{
    Iron = 1,
    Copper = 2,
    Silver = 3,
    Gold = 4,
}

public enum CookingQuality
{
    [Term(Term.Cooking.CookingQualityN)]
    C = 10,

    [Term(Term.Cooking.CookingQualityHQ)]
    HQ = 20,

    [Term(Term.Cooking.CookingQualitySHQ)]
    SHQ = 30,
}

public enum CookingRank
{
    [Term(Term.Cooking.CookingRankN)]
    N = 100,

    [Term(Term.Cooking.CookingRankR)]
    R = 200,

    [Term(Term.Cooking.CookingRankSR)]
    SR = 300,

    [Term(Term.Cooking.CookingRankSSR)]
    SSR = 400,
}

public enum CookingRewardType
{
    User = 10,
    Guild = 20,
    Union = 30,
}

/// <summary>
/// These are single choices, not bits: adding Smithing and Sewing gives 300, which is Craftwork.
/// </summary>
public enum CraftCategory
{
    Smithing = 100,
    Sewing = 200,
    Craftwork = 300,
    Alchemy = 400,
    Initial = 10100,
}

public enum GachaDrawDetailRankGroup
{
    [Term(Term.Gacha.ItemName)]
    Item = 1,

    [Term(Term.Gacha.NormalCharacterName)]
    NormalCharacter = 2,

    [Term(Term.Gacha.RareCharacterName)]
    RareCharacter = 3,

    [Term(Term.Gacha.SRareCharacterName)]
    SRareCharacter = 4,

    [Term(Term.Gacha.SSRareCharacterName)]
    SSRareCharacter = 5,
}

/// <summary>
/// None is 1, not 0, so a default value is not None. For the assist characters, the exit number is
/// the enter number plus 100: AssistCharacter2Enter is 302 and AssistCharacter2Exit is 402.
/// </summary>
public enum GachaEffectDetailType
{
    None = 1,
    SE = 101,
    Voice = 102,
    SlowMotionCutIn = 201,
    AssistCharacter1Enter = 301,
    AssistCharacter2Enter = 302,
    AssistCharacter3Enter = 303,
    AssistCharacter4Enter = 304,
    AssistCharacter1Exit = 401,
    AssistCharacter2Exit = 402,
    AssistCharacter3Exit = 403,
    AssistCharacter4Exit = 404,
    Vibration = 501,
    ScreenGlassBreakMovie = 601,
    SlowMotionMovie = 602,
    GateOverwriteMovie = 603,
    GateEffect1 = 701,
}

public enum GachaEffectGateRank
{
    Bronze = 100,
    Silver = 200,
    Gold = 300,
    Purple = 400,
}

public enum GachaEffectGateStepType
{
    DoorOpen = 1,
    FirstChange = 2,
    SecondChange = 3,
    FinalChange = 4,
    SuddenChange = 5,
}

public enum GachaEffectLoopEffectTime
{
    OnDoorChange = 100,
    Loop1 = 200,
    Loop2 = 300,
    Loop3 = 400,
    Loop4 = 500,
    Loop5 = 600,
    Loop6 = 700,
    SlowMotionOmen = 1000,
    SlowMotion = 1100,
    JustBeforeDoorChange = 10000,
}

public enum GachaPickupCharacterRibbonType
{
    None = 0,
    FestivalOnly = 1,
    RateUp = 2,
}

/// <summary>
/// One tab at a time, with the same numbers as the bits in GachaPlaces. A cast to GachaPlaces
/// therefore gives a mask to test with: HunterTab is 4 in both. None is 0 and matches no bit.
/// </summary>
public enum GachaPlace : long
{
    None = 0,
    FighterTab = 1,
    SorcererTab = 2,
    HunterTab = 4,
    HealerTab = 8,
    FriendTab = 16,
}

[Flags]
public enum GachaPlaces : long
{
    FighterTab = 1,
    SorcererTab = 2,
    HunterTab = 4,
    HealerTab = 8,
    FriendTab = 16,
    /// <summary>
    /// The largest long, which sets bits 0 to 62 and not just the five named ones (their sum is
    /// 31). A new tab bit such as 32 is already inside it.
    /// </summary>
    All = 9223372036854775807,
}

public enum GachaResultStatus
{
    Ok = 0,
    NotOpened = 1,
    CostShortage = 2,
    NoMoreDrawables = 3,
}

public enum HomeGachaBalloonType
{
    Normal = 0,
    SelectionGacha = 1000,
    TreasureGacha = 2000,
    DivineGachaFestival = 11000,
    InfernalGachaFestival = 12000,
    NewYearSpecialGacha = 21000,
}

/// <summary>
/// Has the same names and numbers as HomeGachaBalloonType, so a cast between the two keeps the
/// member only while both are changed together.
/// </summary>
public enum HomeGachaViewType
{
    Normal = 0,
    SelectionGacha = 1000,
    TreasureGacha = 2000,
    DivineGachaFestival = 11000,
    InfernalGachaFestival = 12000,
    NewYearSpecialGacha = 21000,
}

public enum JackpotType
{
    Small = 0,
    Middle = 1,
    Big = 2,
}

public enum MyTownBadgeType
{
    ShopEvent = 1,
    BazzarEvent = 2,
    BazzarSellIn = 3,
    GatherEvent = 4,
    AvailableCoupon = 5,
}

public enum PaymentResultStatus
{
    Finished = 0,
    ResendReceipt = 1,
    Error = 2,
}

/// <summary>
/// Zero is a real reason, so an unset field reads as AppleServiceNotAvailable; look at the reason
/// only once a failure is known.
/// </summary>
public enum PaymentTransactionFaileReason
{
    AppleServiceNotAvailable = 0,
    StatusUnknown = 1,
    ReceiptDataBroken = 2,
    ReceiptDataNotfound = 3,
    InAppDataNotFound = 4,
    InAppDataEmpty = 5,
    SignatureVerifyError = 6,
    OrderIdNotfound = 7,
    AppleiTunesStoreNotResponse = 8,
    LimitedItemOverBought = 9,
    AmazonInternalServerError = 10,
    InvalidTransaction = 11,
    InvalidPlatformUserId = 12,
    InvalidKey = 13,
}

/// <summary>
/// The numbers do not follow price order: Below is 1 and Above is 2, with Reasonable at 0, so do
/// not sort by them.
/// </summary>
public enum ReasonablePriceType
{
    Reasonable = 0,
    Below = 1,
    Above = 2,
}

public enum ShopItemTabCategory
{
    Unspecified = 0,
    Item = 1,
    Character = 2,
    AccessoryMaterial = 3,
    Sale = 99,
}

/// <summary>
/// Only Purchased is 0, and the refusals start at 100, so any named value other than 0 means
/// nothing was bought.
/// </summary>
public enum ShopPaymentResultType
{
    Purchased = 0,
    PurchaseFailed = 100,
    OutOfPeriod = 101,
    PurchaseLimit = 102,
    NotEnoughMoney = 103,
    PossessionLimit = 104,
}

/// <summary>
/// Jewel (9) and PaidJewel (99) are separate ways to pay, so code that handles jewels must decide
/// on both. No member is 0.
/// </summary>
public enum ShopPaymentType
{
    [Label("金幣")]
    Gil = 1,

    [Label("稀有勳章")]
    Medal = 2,

    [Label("好友P")]
    GachaPoint = 3,

    [Label("轉蛋券")]
    GachaTicket = 4,

    [Label("好棒棒P")]
    GoisuPoint = 5,

    [Label("魔寶石")]
    Jewel = 9,

    [Label("有償魔寶石")]
    PaidJewel = 99,
}

public enum ShopRestockType
{
    None = 0,
    UpdatePrice = 1,
    Reset = 2,
}

public enum ShpoItemDisplayCategory
{
    Normal = 0,
    Sale = 1,
    LimitedTime = 2,
}

/// <summary>
/// Picks the age group in the payment calls of IShop and is the key of its monthly limits. An unset
/// value is 0, which reads as Under16.
/// </summary>
public enum AgeRange
{
    Under16 = 0,
    Between16And19 = 1,
    Over20 = 2,
}
