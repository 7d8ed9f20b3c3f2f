using System.ComponentModel;

namespace Solvane.Share.Enums;

public enum AudioCategory
{
    SoundEffect = 1,
    Music = 2,
    Voice = 3,
}

public enum ButtonSizeType
{
    Small = 1,
    Large = 2,
}

public enum ConductingWire
{
    None = 0,
    QuestTop = 1,
    GachaTop = 2,
    DackEdit = 3,
    CurrentJobTree = 4,
    CharacterGrow = 5,
    CharacterEvolution = 6,
    CharacterSkillGrow = 7,
    AccessoryMix = 8,
    MyTownTop = 9,
    AccessoryCraftTop = 10,
    ShopTop = 11,
    BazaarTop = 12,
    GuildSearchTop = 13,
    GuildPet = 14,
    GvGTop = 15,
    RagnarokTop = 16,
    ColosseumTop = 17,
    FriendTop = 18,
    AddFriendTop = 19,
    AvatarEdit = 20,
    CharacterGrowBulk = 21,
    JobBoardTop = 22,
    GuildTopOrIndependentTop = 23,
}

[Flags]
public enum Elements
{
    [Label("")]
    None = 0,

    [Label("炎"), Label("icon_element_01", 1)]
    Fire = 1,

    [Label("雷"), Label("icon_element_02", 1)]
    Thunder = 2,

    [Label("水"), Label("icon_element_03", 1)]
    Water = 4,

    [Label("光"), Label("icon_element_04", 1)]
    Light = 8,

    [Label("闇"), Label("icon_element_05", 1)]
    Dark = 16,

    [Label("無"), Label("", 1)]
    Neutral = 32,

    FiveElements = 31,

    All = 63,
}

public enum NumberPresentationType
{
    None = 0,
    DamageNormal = 1,
    DamageStrong = 2,
    DamageWeak = 3,
    Heal = 4,
    HealTp = 5,
    GainGpBlue = 6,
    GainGpRed = 7,
}

public enum ObjectCategory
{
    None = 0,

    [Term(Term.Shared.CategoryGem, Unit = Term.Shared.CategoryGemUnit), Description("可以用來回復體力或是轉蛋")]
    Jewel = 101,

    [Term(Term.Shared.CategoryPayGem, Unit = Term.Shared.CategoryGemUnit), Description("可以用來回復體力或是轉蛋")]
    PaidJewel = 90101,

    [Term(Term.Shared.CategoryMoney, Unit = Term.Shared.CategoryMoneyUnit), Description("可以在金幣商店購買各種道具\n或是用於市集交易時使用")]
    Gil = 201,

    [Term(Term.Shared.CategoryMedal, Unit = Term.Shared.CategoryMedalUnit), Description("可以在勳章商店購買各種道具")]
    RareMedal = 202,

    [Term(Term.Shared.CategoryGachaPoint, Unit = Term.Shared.CategoryGachaPointUnit), Description("可以用來轉友情轉蛋的點數")]
    FriendPoint = 203,

    [Term(Term.Shared.CategoryGoisuPoint, Unit = Term.Shared.CategoryGoisuPointUnit), Description("就是好棒棒點數")]
    GoisuPoint = 204,

    [Term(Term.Shared.CategoryJobPoint, Unit = Term.Shared.CategoryJobPointUnit), Description("強化職業盤需要的點數")]
    JobPoint = 301,

    [Term(Term.Shared.CategoryCharacter, Unit = Term.Shared.CategoryCharacterUnit)]
    Character = 401,

    [Term(Term.Shared.CategoryCharacterGrowMaterial, Unit = Term.Shared.CategoryCharacterGrowMaterialUnit)]
    CharacterGrowMaterial = 501,

    [Term(Term.Shared.CategoryAccessory, Unit = Term.Shared.CategoryAccessoryUnit)]
    Accessory = 601,

    [Term(Term.Shared.CategoryAccessoryMaterial, Unit = Term.Shared.CategoryAccessoryMaterialUnit)]
    AccessoryMaterial = 603,

    [Term(Term.Shared.CategoryCollectingBall, Unit = Term.Shared.CategoryCollectingBallUnit)]
    GatherBoostItem = 702,

    [Term(Term.Shared.CategoryUsableItem, Unit = Term.Shared.CategoryItemUnit)]
    ConsumableItem = 801,

    [Term(Term.Shared.CategoryItemSet, Unit = Term.Shared.CategoryItemSetUnit)]
    ItemSet = 802,

    [Term(Term.Shared.CategoryGachaTicket, Unit = Term.Shared.CategoryGachaTicketUnit)]
    GachaTicket = 803,

    [Term(Term.Shared.CategoryQuestTicket, Unit = Term.Shared.CategoryQuestTicketUnit)]
    QuestTicket = 804,

    [Term(Term.Shared.CategoryEmotion)]
    Emotion = 901,

    [Term(Term.Shared.CategoryVoice, Unit = Term.Shared.CategoryVoiceUnit)]
    Voice = 902,

    [Term(Term.Shared.CategoryStamp, Unit = Term.Shared.CategoryStampUnit)]
    Stamp = 903,

    [Term(Term.Shared.CategoryDeckNumExtension, Unit = Term.Shared.CategoryDeckNumExtensionUnit)]
    DeckSlotExtension = 904,

    [Term(Term.Shared.CategoryApBoost, Unit = Term.Shared.CategoryApBoostUnit)]
    StaminaBoostCount = 905,

    [Term(Term.Shared.CategorySkillReserveCount, Unit = Term.Shared.CategoryApBoostUnit)]
    SkillReserveCount = 906,

    [Term(Term.Shared.CategoryFriendNum, Unit = Term.Shared.CategoryAdditionalFriendNumUnit)]
    FriendSlot = 907,

    [Term(Term.Shared.CategoryAdditionalCrafterMaxLevel, Unit = Term.Shared.CategoryAdditionalCrafterMaxLevelUnit)]
    CrafterMaxLevelExtension = 908,

    [Term(Term.Shared.CategoryAccessoryRemakeBonusOpen)]
    RemakeBonusRelease = 909,

    [Term(Term.Shared.CategoryAvatarPartHair, Unit = Term.Shared.CategoryAvatarPartUnit)]
    Hairstyle = 911,

    [Term(Term.Shared.CategoryAvatarPartFace, Unit = Term.Shared.CategoryAvatarPartUnit)]
    AvatarFace = 912,

    [Term(Term.Shared.CategoryAvatarClothe, Unit = Term.Shared.CategoryAvatarPartUnit)]
    Costume = 913,

    [Term(Term.Shared.CategoryAvatarWeapon, Unit = Term.Shared.CategoryAvatarPartUnit)]
    AvatarWeapon = 914,

    [Term(Term.Shared.CategoryTitle)]
    Title = 10101,

    [Term(Term.Shared.CategoryCookingMaterial, Unit = Term.Shared.CategoryCookingMaterialUnit)]
    PotIngredient = 20101,

    [Term(Term.Shared.CategoryPassport)]
    Passport = 30101,
}

public enum PowerSavingMode
{
    None = 0,
    Saving = 1,
}

public enum RewardEventType
{
    None = 0,
    TowerEvent = 1,
}

public enum ShowItemCount
{
    None = 0,
    CurrentValue = 1,
    Cost = 2,
}

public enum TelemetryEventType
{
    None = 0,
    Interval = 1,
    GarbageCollect = 2,
    NavigateComplete = 3,
    BattleBegin = 1000,
    BattleWaveChanged = 1010,
    BattleEnd = 1020,
    InitialDataLoadBegin = 2000,
    InitialDataLoadEnd = 2001,
    InitialRegisterMasterBegin = 2002,
    InitialRegisterMasterEnd = 2003,
    InitialRegisterUserDataBegin = 2004,
    InitialRegisterUserDataEnd = 2005,
    LauncherOnCompletedLaunchBegin = 2006,
    LauncherOnCompletedLaunchStep = 2007,
    LauncherOnCompletedLaunchEnd = 2008,
    UpdateRequiredBegin = 2100,
    AssetManagerFetchManifestEnd = 2110,
    UpdateBundleManifestEnd = 2120,
    UpdateRequiredEnd = 2199,
}
