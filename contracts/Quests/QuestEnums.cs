/*
 * Defines the numeric codes and bit flags that the quest contracts and their extension methods
 * share. MessagePack writes an enum as its number by default, so renumbering a member changes what
 * already serialized data means. Enums marked Flags use one bit per member and are combined with
 * OR; the others hold one value at a time. An unset non-nullable field reads as 0, which some of
 * these enums do not name.
 */
namespace Solvane.Share.Enums;

[Flags]
public enum BattleQuestFlags
{
    None = 0,
    CanDelayedJoin = 1,
    CanRecommendedMatching = 2,
    CanCreatableLobby = 4,
    NoDropsAndBonuses = 8,
    NotAllowHostChangingOnLobby = 16,
    CannotFriendMatching = 32,
    EnableLuckBoost = 64,
    IgnoreDropBoost = 128,
}

/// <summary>
/// Zero is NotEnterable, so a value that was never set reads as closed rather than open.
/// </summary>
public enum EventQuestAvailableType
{
    NotEnterable = 0,
    Hidden = 1,
    EnterableByEvent = 10,
    EnterableByTicket = 11,
    EventOutOfHoursEnterableByTicket = 12,
    EventOutOfListingEnterableByTicket = 13,
    EventHiddenButEnterable = 15,
    EventOverCountLimit = 20,
    NotSelectedForDailyEvent = 30,
}

/// <summary>
/// Starts at 1, so 0 names no class; BattleQuestMasterRawResponse holds it as nullable and can
/// express "no class" with null.
/// </summary>
public enum EventQuestDifficulty
{
    Beginner = 1,
    Intermediate = 2,
    Advanced = 3,
    Ultimate = 4,
}

[Flags]
public enum EventQuestFlags
{
    None = 0,
    IsShowHomeBanner = 1,
    IsAutoOpenUnlockedQuest = 2,
    IsShowHomeLeftIcon = 4,
    IsShowHomeRightIcon = 8,
    IsShowAreaMapIcon = 16,
    IsGroupingLobbySelection = 32,
    IsNotApFreeAtFirstChallenge = 64,
}

public enum EventQuestReservationResultCode
{
    ReserveSucceeded = 10,
    CancelSucceeded = 11,
    ScheduleMismatch = 20,
}

public enum EventQuestType
{
    Advent = 200,
    LimitedTime = 300,
    MaterialGathering = 400,
    Surprise = 500,
    Lottery = 600,
}

public enum MainQuestAreaSymbolType
{
    Public = 0,
    Secret = 1,
}

/// <summary>
/// Bits, not EventQuestDifficulty numbers: Advanced is 3 there but 4 here, and casting 3 would give
/// Beginner and Intermediate together. The plain bit is 1 shifted left by difficulty minus 1, so 3
/// gives 4.
/// </summary>
[Flags]
public enum PowerBoostFlags
{
    None = 0,
    Beginner = 1,
    Intermediate = 2,
    Advanced = 4,
    Ultimate = 8,
    CollabBeginner = 16,
    CollabIntermediate = 32,
    CollabAdvanced = 64,
    CollabUltimate = 128,
}

public enum QuestApStatus
{
    Enough = 0,
    NotEnougthAp = 1,
    IrrecoverableAndNotEnougthAp = 2,
    NotEnougthTickets = 3,
    ClosedEventQuest = 4,
    ReachingCountLimitation = 5,
    ChangingRequiredCost = 6,
}

public enum QuestBattleContinueType
{
    ContinueItem = 1,
}

/// <summary>
/// Flags add up: a first clear with a reward is 1 + 2 + 4 = 7, so test single bits instead of
/// comparing the whole value.
/// </summary>
[Flags]
public enum QuestBattleResultFlags
{
    None = 0,
    IsCleared = 1,
    IsFirstClear = 2,
    HasReward = 4,
    IsHostUser = 8,
    OverUseContinueItem = 16,
    HasHostReward = 32,
}

/// <summary>
/// None is -1, so an unset value reads as BronzeChest; "no box" has to be assigned explicitly.
/// </summary>
public enum QuestBattleRewardBoxType
{
    None = -1,
    BronzeChest = 0,
    SilverChest = 1,
    GoldChest = 2,
}

/// <summary>
/// These numbers are identities, not display order. A new category also needs an arm in
/// GetSortOrder, or it falls to the end of the sorting.
/// </summary>
public enum QuestBattleRewardCategory
{
    Drop = 0,
    Luck = 1,
    Host = 2,
    FirstClear = 3,
    BossDrop = 4,
    FirstClearSupport = 5,
    ChainOneStar = 6,
    ChainTwoStars = 7,
    ChainThreeStars = 8,
    TreasureHunt = 9,
    NoContinue = 10,
    QuestClearReward = 11,
    FreeDrop = 12,
    GuildAndUnionBonus = 13,
}

public enum QuestBattleRole
{
    Master = 1,
    Member = 2,
}

public enum QuestDifficulty
{
    [Label("なし"), Label("None", 1), Label("", 2)]
    None = 0,

    [Label("ノーマル"), Label("NORMAL", 1), Label("N", 2)]
    Normal = 1,

    [Label("ハード"), Label("HARD", 1), Label("H", 2)]
    Hard = 2,

    [Label("エクストラハード"), Label("ExHARD", 1), Label("Ex", 2)]
    Extra = 3,
}

public enum QuestGenre
{
    Main = 1,
    Event = 2,
    Ticket = 3,
}

public enum QuestMissionConditionCategory
{
    InflictStateOnEnemy = 1,
    AvoidStateOnSelf = 2,
    AvoidStateOnAllies = 3,
    FinishEnemyWithAction = 4,
    FinishEnemyInUltimateMode = 5,
    DefeatSpecificEnemy = 6,
    ObtainSpecificItem = 7,
    ClearWithoutDying = 8,
    ClearWithoutRevivalPotion = 9,
    ClearWithJobOrRole = 10,
    ClearWithSkillSet = 11,
    DealDamageInOneHit = 12,
    ClearWithChainFinish = 13,
    SpeedClear = 14,
    ClearUsingJobSkillsAtLeast = 15,
    ClearWithoutDefeatingEnemy = 16,
    ClearAfterBossSpecialsAtLeast = 17,
    ClearUsingSkillsInRampage = 18,
    ClearWithoutAutoMode = 19,
    ClearWithoutBossSpecial = 20,
    ClearUsingStamp = 21,
    ClearUsingTalk = 22,
}

public enum QuestMissionType
{
    Normal = 0,
    Hard = 1,
}

public enum QuestStartType
{
    None = 0,

    New = 100,

    FromAutoJoining = 200,

    FromFriendJoining = 300,

    FromRandomMatching = 310,

    [Obsolete("Not used; a lobby invitation sent through chat uses FromLobby.")]
    FromChat = 320,

    FromLobby = 330,
}

public enum QuestState
{
    None = 0,
    Lock = 10,
    New = 20,
    InProgress = 30,
    Clear = 40,
    Complete = 50,
}

public enum QuestType
{
    Battle = 1,
    Story = 2,
    Movie = 3,
    Reference = 4,
}

/// <summary>
/// Additional types must stay above Boss, because IsAdditionalBattle tests for values greater than
/// 2.
/// </summary>
public enum QuestWaveBattleType
{
    None = 0,
    Normal = 1,
    Boss = 2,
    AdditionalBonus = 3,
    AdditionalEncount = 4,
    AdditionalEventWinning = 5,
    AdditionalEventLosing = 6,
    /// <summary>
    /// Alias marking the start of the additional range. It equals AdditionalBonus, so a switch
    /// cannot have a case for both, and which of the two names ToString gives for 3 is not
    /// guaranteed.
    /// </summary>
    AdditionalBegin = 3,
}

public enum QuestWaveVictoryConditionType
{
    WipedOut = 1,
    BossSmashed = 2,
}

public enum ReferenceQuestType
{
    None = 0,
    RandomPickUpFromQuestGroup = 10,
    PickUpByRareMonster = 20,
}

/// <summary>
/// Normal is 0, so an effect whose type was never set reads as Normal.
/// </summary>
public enum ScenarioEffectType
{
    Normal = 0,
    Character = 1,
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

public enum TreasureBoxType
{
    Normal = 1,
    Particle = 9,
}

public enum UserMainQuestAreaMapTreasureStatus
{
    Locked = 0,
    Unseen = 1,
    Unopened = 2,
    Opened = 3,
}
