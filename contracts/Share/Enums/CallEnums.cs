/*
 * Defines plain value sets for cache clearing, shops, gacha effects, lobby operations, tutorial
 * progress and status codes. The types hold no logic; callers pass, compare or cast them. Numbers
 * are written out, so reordering members changes nothing, but renumbering one alters the meaning
 * of values already stored or sent as integers. Result types share names but not numbers: NotHost
 * is 2 when changing host and 3 when kicking.
 */
namespace Solvane.Share.Enums;

public enum AccessoryRecipeUnlockReadTriggerType
{
    None = 0,
    CrafterTop = 1,
    KeyMaterialObtained = 2,
    CrafterLevelReached = 3,
}

public enum BazaarType
{
    Accessory = 0,
    Material = 1,
    Ticket = 2,
}

public enum ChangeHostMemberResult
{
    Success = 0,
    RoomFetchFailed = 1,
    NotHost = 2,
    TargetNotInRoom = 3,
    UnknownError = 99,
}

public enum ChatRoomType
{
    Group = 1,
    Guild = 2,
    Peer = 3,
    GuildBattle = 4,
    GuildUnion = 5,
    CookingEvent = 6,
}

/// <summary>
/// Values are single bits that can be combined, though the type lacks the Flags attribute:
/// Preferences | MasterData is 3, which ToString prints as "3". All is 1 + 2 + 4 = 7, so a new bit
/// must be added there too.
/// </summary>
public enum ClearCacheType
{
    None = 0,
    Preferences = 1,
    MasterData = 2,
    AssetBundle = 4,
    All = 7,
}

public enum DeckAccessoryPriorityCategory
{
    Overall = 0,
    HP = 1,
    Attack = 2,
    Luck = 3,
    Dexterity = 4,
    Recovery = 5,
}

public enum DefaultShopIds
{
    GilShop = 1,
    MedalShop = 2,
    GoisuShop = 3,
    AvatarShop = 4,
}

public enum EventQuestReservationResultCode
{
    ReserveSucceeded = 10,
    CancelSucceeded = 11,
    ScheduleMismatch = 20,
}

public enum GachaEffectPushButtonType
{
    [Label("PushButton01")]
    Normal = 1,

    [Label("PushButton02")]
    Rare = 100,

    [Label("PushButton03")]
    SuperHot = 200,
}

public enum GachaEffectUnderViewObjectType
{
    /// <summary>
    /// None is 1 here, so a default-initialised value (0) matches no member.
    /// </summary>
    [Label("")]
    None = 1,

    [Label("UnderViewObject_Spriggans01")]
    SingleSpri = 100,

    [Label("UnderViewObject_Spriggans02")]
    TripleSpri = 200,

    [Label("UnderViewObject_Spriggans03")]
    SpriSwarm = 300,

    [Label("UnderViewObject_Spriggans04")]
    GiantSpri = 400,
}

public enum GuildScaleId
{
    Small = 0,
    Midium = 1,
    Large = 2,
}

public enum LobbyChangeDeckResult
{
    Success = 0,
    RoomNotFound = 1,
    MemberNotFound = 2,
    RoleLimitationViolation = 3,
    UnknownError = 99,
}

public enum LobbyChangeMemberStateResult
{
    Success = 0,
    RoomNotFound = 1,
    MemberNotFound = 2,
    UnknownError = 99,
}

public enum LobbyKickResult
{
    Success = 0,
    RoomFetchFailed = 1,
    MemberFetchFailed = 2,
    NotHost = 3,
    UnknownError = 99,
}

/// <summary>
/// Up to Mission, these steps are ten times those of MainTutorialStatus, for example Battle3 is
/// 1110 against 111. End breaks the ratio: 9999 against 999.
/// </summary>
public enum MainTutorialDetailStatus
{
    None = 0,
    AssetDownload1 = 100,
    OpningMovie = 200,
    AssetDownload2 = 300,
    ZeroChapterMovie1 = 400,
    Battle1 = 500,
    ZeroChapterMovie2 = 600,
    OneChapterOpen = 700,
    UserSetting = 800,
    OneChapterMovie = 900,
    FirstStory = 1000,
    Battle2 = 1100,
    Battle3 = 1110,
    Battle4 = 1120,
    FirstGacha = 1300,
    CharacterGrow = 1400,
    CharacterDeckEdit = 1500,
    JobGrow = 1600,
    Mission = 1700,
    End = 9999,
}

public enum NewsViewType
{
    Normal = 0,
    Movie = 1,
}

public enum OperationgSystemType
{
    IOS = 0,
    Android = 1,
    Other = 2,
}

public enum PaymentPackCategory
{
    LimitedTime = 100,
}

public enum QuestType
{
    Battle = 1,
    Story = 2,
    Movie = 3,
    Reference = 4,
}

/// <summary>
/// Has no zero member, so a default value is not a named status.
/// </summary>
public enum SolvaneStatusCode
{
    BattleError = 101,
    ForceReturnToTitle = 550,
    Maintenance = 551,
    NewClientReleased = 552,
    AuthenticationFailed = 553,
    BlacklistDetected = 554,
    ErrorMessageResponse = 555,
    PreventDoubleSubmit = 556,
    LostAuthentication = 557,
    CutomeError = 599,
}

public enum StoneLockReleaseLevelType
{
    Initial = 0,
    Level1 = 1,
    Level2 = 2,
    Level3 = 3,
    Release = 4,
}
