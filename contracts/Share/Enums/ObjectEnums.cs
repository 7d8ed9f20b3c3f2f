/*
 * Classifies the things a player can own, buy or use, and how they are acquired or shown.
 * ObjectCategory is the central type: its number says what kind of object is meant, and its Term
 * attribute gives the localised category name. The other enums cover narrower questions such as
 * the outcome of an exchange or the effect of an item. Their numbers are sparse, so use them as
 * keys rather than array indexes.
 */
namespace Solvane.Share.Enums;

public enum AvatarPartAcquireType
{
    Initial = 0,
    Default = 1,
    Individual = 2,
}

public enum EmotionAcquireType
{
    Initial = 0,
    Default = 1,
    Individual = 2,
}

/// <summary>
/// Zero is the only success; failures start at 100.
/// </summary>
public enum ExchangeResultType
{
    Purchased = 0,
    PurchaseFailed = 100,
    OutOfPeriod = 101,
    PurchaseLimit = 102,
    NotEnoughExchangeMaterial = 103,
    PossessionLimit = 104,
}

/// <summary>
/// CrafterChange is 100000, too large for a 16-bit integer, so keep the full int when storing or
/// sending these values.
/// </summary>
public enum ItemEffectType
{
    None = 0,
    ApRecovery = 1000,
    BattleContinue = 2000,
    FreeVoucher = 3000,
    DropBoost = 4000,
    PowerBoost = 4500,
    Remake = 5000,
    CrafterChange = 100000,
}

public enum ObjectCategory
{
    /// <summary>
    /// The only category without a Term, so name lookups must handle it separately.
    /// </summary>
    None = 0,

    [Term(Term.Shared.CategoryGem)]
    Jewel = 101,

    /// <summary>
    /// Paid jewels are a category of their own, numbered 90000 above Jewel (101). Code that totals
    /// jewels has to consider both.
    /// </summary>
    [Term(Term.Shared.CategoryPayGem)]
    PaidJewel = 90101,

    [Term(Term.Shared.CategoryMoney)]
    Gil = 201,

    [Term(Term.Shared.CategoryMedal)]
    RareMedal = 202,

    [Term(Term.Shared.CategoryGachaPoint)]
    FriendPoint = 203,

    [Term(Term.Shared.CategoryGoisuPoint)]
    GoisuPoint = 204,

    [Term(Term.Shared.CategoryJobPoint)]
    JobPoint = 301,

    [Term(Term.Shared.CategoryCharacter)]
    Character = 401,

    [Term(Term.Shared.CategoryCharacterGrowMaterial)]
    CharacterGrowMaterial = 501,

    [Term(Term.Shared.CategoryAccessory)]
    Accessory = 601,

    [Term(Term.Shared.CategoryAccessoryMaterial)]
    AccessoryMaterial = 603,

    [Term(Term.Shared.CategoryCollectingBall)]
    GatherBoostItem = 702,

    [Term(Term.Shared.CategoryUsableItem)]
    ConsumableItem = 801,

    [Term(Term.Shared.CategoryItemSet)]
    ItemSet = 802,

    [Term(Term.Shared.CategoryGachaTicket)]
    GachaTicket = 803,

    [Term(Term.Shared.CategoryQuestTicket)]
    QuestTicket = 804,

    [Term(Term.Shared.CategoryEmotion)]
    Emotion = 901,

    [Term(Term.Shared.CategoryVoice)]
    Voice = 902,

    [Term(Term.Shared.CategoryStamp)]
    Stamp = 903,

    [Term(Term.Shared.CategoryDeckNumExtension)]
    DeckSlotExtension = 904,

    [Term(Term.Shared.CategoryApBoost)]
    StaminaBoostCount = 905,

    [Term(Term.Shared.CategorySkillReserveCount)]
    SkillReserveCount = 906,

    [Term(Term.Shared.CategoryFriendNum)]
    FriendSlot = 907,

    [Term(Term.Shared.CategoryAdditionalCrafterMaxLevel)]
    CrafterMaxLevelExtension = 908,

    [Term(Term.Shared.CategoryAccessoryRemakeBonusOpen)]
    RemakeBonusRelease = 909,

    [Term(Term.Shared.CategoryAvatarPartHair)]
    Hairstyle = 911,

    [Term(Term.Shared.CategoryAvatarPartFace)]
    AvatarFace = 912,

    [Term(Term.Shared.CategoryAvatarClothe)]
    Costume = 913,

    [Term(Term.Shared.CategoryAvatarWeapon)]
    AvatarWeapon = 914,

    [Term(Term.Shared.CategoryTitle)]
    Title = 10101,

    [Term(Term.Shared.CategoryCookingMaterial)]
    PotIngredient = 20101,

    [Term(Term.Shared.CategoryPassport)]
    Passport = 30101,
}

public enum ShowItemCount
{
    None = 0,
    CurrentValue = 1,
    Cost = 2,
}

public enum TreasureBoxBalloonType
{
    NoBalloon = 0,
    SRareCharacter = 1,
    SRareEvolutionMaterial = 2,
    RareGachaSingle = 3,
    RareGachaFive = 4,
    RareAccessory = 5,
    HighMetalSpiritTicket = 6,
    Jewel50 = 7,
    Jewel100 = 8,
    Jewel = 9,
}

public enum VoiceAcquireType
{
    Initial = 0,
    Default = 1,
    Individual = 2,
}
