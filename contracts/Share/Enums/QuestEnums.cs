/*
 * Covers quests, their rewards and missions, gathering and the tutorials. Three kinds of type
 * appear: flags that describe a quest or its result and are tested bit by bit, ordered states that
 * show progress, and plain categories. Many tutorial enums run from None (0) to End (99), with any
 * intermediate steps between, while MainTutorialStatus ends at 999. A few values depend on each
 * other across members, such as range markers and highlight pairs, so check the neighbours before
 * adding a number.
 */
namespace Solvane.Share.Enums;

public enum AccessoryDissolutionTutorialStatus
{
    None = 0,
    End = 99,
}

public enum AccessoryTutorialStatus
{
    None = 0,
    Mix = 1,
    DeckEdit = 2,
    End = 99,
}

/// <summary>
/// Some bits grant something and others forbid it, so None is not simply "everything off": it
/// disallows delayed joining yet leaves drops and bonuses in place. CanDelayedJoin |
/// NoDropsAndBonuses is 9.
/// </summary>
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

public enum ColosseumTutorialStatus
{
    None = 0,
    End = 99,
}

/// <summary>
/// Numbers are grouped, but not by a single threshold for entry. Values 10 to 13 and 15 are
/// enterable, whereas 20 and 30 lie higher and are not, so a check for &gt;= 10 would let too much
/// through.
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

/// <summary>
/// Numbered independently of EventType: Advent is 200 here and 300 there, where 200 means
/// GuildBattle. Do not cast between the two.
/// </summary>
public enum EventQuestType
{
    Advent = 200,
    LimitedTime = 300,
    MaterialGathering = 400,
    Surprise = 500,
    Lottery = 600,
}

public enum EventType
{
    Gacha = 100,
    GuildBattle = 200,
    Advent = 300,
}

public enum ExpeditionStatus
{
    Open = 0,
    Selected = 1,
    Closed = 2,
    UnselectedClosed = 3,
}

public enum GatherDrawType
{
    Normal = 10,
    Rare = 20,
}

/// <summary>
/// Each place has a name at label index 0, a two-digit string at index 1 and a localisation term.
/// </summary>
public enum GatherId
{
    [Label("鉱山"), Label("01", 1), Term(Term.Gather.Mountain)]
    Mine = 11000,

    [Label("遺跡"), Label("02", 1), Term(Term.Gather.Remains)]
    Ruins = 12000,

    [Label("森"), Label("03", 1), Term(Term.Gather.Forest)]
    Forest = 13000,

    [Label("湖畔"), Label("04", 1), Term(Term.Gather.Lakeside)]
    Lakeside = 14000,
}

public enum GatherTutorialStatus
{
    None = 0,
    Spri = 2,
    End = 99,
}

public enum GuildBattleTutorialStatus
{
    None = 0,
    End = 99,
}

public enum GuildTutorialStatus
{
    None = 0,
    AfterJoined = 10,
    GuildMaster = 20,
    End = 99,
}

public enum MainQuestAreaSymbolType
{
    Public = 0,
    Secret = 1,
}

public enum MainTutorialStatus
{
    None = 0,
    AssetDownload1AndRoleSelection = 10,
    InitialGacha = 20,
    AssetDownload2 = 30,
    ZeroChapterMovie1 = 40,
    Battle1 = 50,
    ZeroChapterMovie2 = 60,
    OneChapterOpen = 70,
    UserSetting = 80,
    OneChapterMovie = 90,
    FirstStory = 100,
    Battle2 = 110,
    Battle3 = 111,
    Battle4 = 112,
    FirstGacha = 130,
    CharacterGrow = 140,
    CharacterDeckEdit = 150,
    JobGrow = 160,
    Mission = 170,
    End = 999,
}

public enum MultiPlayTutorialStatus
{
    None = 0,
    End = 99,
}

/// <summary>
/// One bit per difficulty, with the Collab versions four bits higher. An EventQuestDifficulty maps
/// to 1 &lt;&lt; (difficulty - 1): Ultimate (4) gives 8, and shifting that by four more gives
/// CollabUltimate (128).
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
/// Several facts about one battle combined: a first clear with a reward is 1 + 2 + 4 = 7. Test the
/// bits separately, since an equality check with IsCleared fails as soon as another bit is set.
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
/// None is -1 because 0 is already the bronze chest. A field left at its default therefore reads as
/// BronzeChest, so set None explicitly when there is no box.
/// </summary>
public enum QuestBattleRewardBoxType
{
    None = -1,
    BronzeChest = 0,
    SilverChest = 1,
    GoldChest = 2,
}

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

/// <summary>
/// Label index 0 is the Japanese name, index 1 the Latin one and index 2 the short form, for
/// example "ハード", "HARD" and "H".
/// </summary>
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

public enum QuestJoiningTutorialStatus
{
    None = 0,
    End = 99,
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

    /// <summary>
    /// Still defined, but using it gives a compiler warning. Chat invitations to a lobby are
    /// recorded as FromLobby (330).
    /// </summary>
    [Obsolete("Not used; a lobby invitation sent through chat uses FromLobby.")]
    FromChat = 320,

    FromLobby = 330,
}

/// <summary>
/// Numbers rise with progress, so &gt;= Clear covers both Clear (40) and Complete (50).
/// </summary>
public enum QuestState
{
    None = 0,
    Lock = 10,
    New = 20,
    InProgress = 30,
    Clear = 40,
    Complete = 50,
}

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
    /// Marks the start of the additional waves and shares the value 3 with AdditionalBonus. A check
    /// for &gt;= AdditionalBegin matches 3 to 6, so new additional kinds need higher numbers and
    /// ordinary ones must stay below. The two names cannot both be cases in one switch, and
    /// ToString may return either.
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

public enum ReviewTutorialStatus
{
    None = 0,
    End = 99,
}

public enum RewardEventType
{
    None = 0,
    TowerEvent = 1,
}

public enum ScenarioEffectType
{
    Normal = 0,
    Character = 1,
}

public enum TicketQuestTutorialStatus
{
    None = 0,
    End = 99,
}

public enum TreasureBoxType
{
    Normal = 1,
    Particle = 9,
}

/// <summary>
/// One bit per unlocked function. Gather | Guild is 5, and All (15) is the sum of the four, so it
/// must be extended with each new function.
/// </summary>
[Flags]
public enum TutorialOpenFunctionStatus
{
    None = 0,
    Gather = 1,
    Accessory = 2,
    Guild = 4,
    Colosseum = 8,
    All = 15,
}

public enum TutorialPlayerAppearanceType
{
    Unique = 1,
    CommonCpu = 2,
    User = 3,
}

public enum TutorialQuestBattleEventTriggerType
{
    Immediately = 1,
    WaveChanged = 2,
    MessageClick = 3,
    ExecuteCommandSkill = 11,
    PrepareCommandSkill = 12,
    ReadyModeSkill = 21,
    PrepareModeSkill = 22,
    SelectTarget = 31,
}

/// <summary>
/// Event kinds are numbered in blocks, with unused numbers between some of them. The numbers
/// identify the kind and do not give the order in which events run.
/// </summary>
public enum TutorialQuestBattleEventType
{
    None = 0,
    ChangeBattleState = 1,
    ShowMessage = 2,
    CloseMessage = 3,
    ShowImage = 4,
    SetMemberStatus = 5,
    BattleForceEnd = 6,
    WaitTime = 7,
    PrepareCommand = 11,
    CancelCommand = 12,
    SetTarget = 13,
    CommandForceCharge = 14,
    PrepareCommandImmediate = 15,
    UpdateHp = 21,
    UpdateMp = 22,
    UpdateTp = 23,
    StopExecuteSkill = 24,
    StartExecuteSkill = 25,
    SealedModeSkill = 26,
    ReleaseModeSkill = 27,
    ShowCommandMessage = 28,
    /// <summary>
    /// From here on, a Highlight value is even and its Clear counterpart is one higher, for example
    /// 36 and 37. The two Blink values, 50 and 51, interrupt the pattern: 51 blinks the cost and
    /// does not clear 50.
    /// </summary>
    HighlightCommandSkillButton = 30,
    ClearHighlightCommandSkillButton = 31,
    HighlightModeSkillButton = 32,
    ClearHighlightModeSkillButton = 33,
    HighlightWaitBar = 34,
    ClearHighlightWaitBar = 35,
    HighlightBattleMember = 36,
    ClearHighlightBattleMember = 37,
    HighlightTarget = 38,
    ClearHighlightTarget = 39,
    HighlightMpBar = 40,
    ClearHighlightMpBar = 41,
    HighlightTpBar = 42,
    ClearHighlightTpBar = 43,
    HighlightEnemyPart = 44,
    ClearHighlightEnemyPart = 45,
    HighlightOtherPlayerTarget = 46,
    ClearHighlightOtherPlayerTarget = 47,
    HighlightStunBarrear = 48,
    ClearHighlightStunBarrear = 49,
    BlinkCommandSkillButton = 50,
    BlinkCommandSkillButtonCost = 51,
    HighlightPositiveStatusEffects = 52,
    ClearHighlightPositiveStatusEffects = 53,
}

/// <summary>
/// Values rise from Locked to Opened, so &lt; Opened covers treasures not yet collected, including
/// locked ones.
/// </summary>
public enum UserMainQuestAreaMapTreasureStatus
{
    Locked = 0,
    Unseen = 1,
    Unopened = 2,
    Opened = 3,
}
