/*
 * Defines the numeric codes shared by battle code: field states, sync points, action states,
 * effects and their presentation. Each member has an explicit number, and MessagePack's standard
 * enum formatters write that number rather than the name, so renumbering a member changes what
 * exchanged values mean. Enums marked Flags hold combinable bits; the others hold one value at a
 * time. Some members also carry attributes with a text term, an animation state name or a label,
 * which code can read by reflection. Similar enums for different battle modes do not always share
 * numbers, so convert between them by name and not by cast.
 */
namespace Solvane.Share.Enums;

/// <summary>
/// The values are 0 to 2 and then 9999, so they cannot be looped over as a range. The default value
/// 0 is a real strategy, so an unset field reads as ColosseumDebuffFocused.
/// </summary>
public enum AutoOperationStrategyType
{
    [Term(Term.Battle.AutoOperationType1)]
    ColosseumDebuffFocused = 0,

    [Term(Term.Battle.AutoOperationType2)]
    ColosseumOffensive = 1,

    [Term(Term.Battle.AutoOperationType3)]
    ColosseumDefensive = 2,

    [Term(Term.Battle.AutoOperationType9999)]
    QuestDefault = 9999,
}

/// <summary>
/// Numbering starts at 1, so a default value of 0 matches no member and can be told apart from a
/// real activity.
/// </summary>
public enum BattleActivityType
{
    DamageHp = 1,
    HealHp = 2,
    DamageMp = 3,
    ReduceMp = 4,
    HealMp = 5,
    ReduceTp = 6,
    HealTp = 7,
    AddStatusEffect = 8,
    RemoveStatusEffect = 9,
    AddStatusEffectCount = 10,
    ReduceStatusEffectCount = 11,
    Dead = 12,
    Resurrection = 13,
    AutoResurrection = 14,
    ResurrectionIgnoreEffect = 15,
    AvoidInstantDeath = 16,
    PoisonDeath = 17,
    ChangeTarget = 18,
    Miss = 19,
    SkillStatusChanged = 20,
    Leave = 21,
}

public enum BattleEpisodeCharacterPositionType
{
    Right = 0,
    Left = 1,
}

public enum BattleEpisodeMessageFrameType
{
    Normal = 0,
    Jagged = 1,
}

/// <summary>
/// None is the default, so an unset side is neither A nor B and needs its own branch.
/// </summary>
public enum BattleFieldSide
{
    None = 0,
    A = 1,
    B = 2,
}

/// <summary>
/// There is no member for 0, so a switch over an unset reason reaches only its default branch.
/// </summary>
public enum BattleLeaveReason
{
    Retire = 1,
    ContinueTimedOut = 2,
    ContinueGiveup = 3,
    KickedByOther = 4,
    Disband = 5,
    BattleTimedOut = 6,
    ReconnectTimedOut = 7,
    HostLeaveGameOver = 8,
}

public enum BattleMemberType
{
    None = 0,

    Player = 1,

    /// <summary>
    /// Obsolete without the error flag gives a compiler warning, not an error. The member keeps 2
    /// reserved, so Enemy stays at 3.
    /// </summary>
    [Obsolete("Players and CPU players are not told apart.")]
    CpuPlayer = 2,

    Enemy = 3,
}

/// <summary>
/// The number is not the multiplier: x1 is 0 and x2 is 1. Multiplying by the cast value would turn
/// normal speed into zero.
/// </summary>
public enum BattleSpeedType
{
    x1 = 0,
    x2 = 1,
}

public enum BattleSuspendTimerStatus
{
    Off = 0,
    On = 1,
    Timeout = 2,
}

public enum BuffDebuffEffect
{
    Beneficial = 1,
    Harmful = 2,
}

/// <summary>
/// Buff and Debuff share the numbers 1 and 2 with Beneficial and Harmful in BuffDebuffEffect, but
/// Other (0) has no counterpart there.
/// </summary>
public enum BuffDebuffType
{
    Other = 0,
    Buff = 1,
    Debuff = 2,
}

/// <summary>
/// Numbers do not give a strict order of progress. WaitingForSync is 8, above Finished at 7, so a
/// test such as state &gt;= Finished would also accept a field that is waiting for sync.
/// </summary>
public enum ColosseumEnemyBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    BattleEnding = 3,
    Winning = 4,
    Losing = 5,
    FinishWait = 6,
    Finished = 7,
    WaitingForSync = 8,
}

/// <summary>
/// Values 7 and 8 are unused, which puts SpecialSkill at 9, the same number it has in
/// QuestBattleSyncType.
/// </summary>
public enum ColosseumEnemyBattleSyncType
{
    None = 0,
    BattleStart = 1,
    BattleAfter = 2,
    Winning = 3,
    Won = 4,
    Losing = 5,
    Lost = 6,
    SpecialSkill = 9,
}

/// <summary>
/// Bits combine: Dead with ReserveResurrectAction is 1 + 8 = 9. Test single bits with a mask,
/// because comparing 9 with Dead for equality fails. None is 0, so HasFlag(None) is true for any
/// value; compare with == instead.
/// </summary>
[Flags]
public enum DeadType
{
    None = 0,
    Dead = 1,
    ResurrectedIn = 2,
    ReserveDyingAction = 4,
    ReserveResurrectAction = 8,
    ReserveResurrectIgnoreEffect = 16,
}

/// <summary>
/// ActionState ties each member to an animation state name, so renaming a string breaks the link
/// even though the code still compiles. The numbers fall into ranges: 101 to 107 are the members
/// marked IsDefault, 211 to 241 attacks, magic and support, 301 to 312 damage, and 401 to 403
/// unique actions.
/// </summary>
public enum EnemyActionState
{
    [ActionState("")]
    None = 0,

    /// <summary>
    /// The message says that this state changes with the situation, so consider the Default method
    /// of IBattleAction instead of using the member directly. The same message is on all members
    /// from 101 to 107.
    /// </summary>
    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait", IsDefault = true)]
    Wait = 101,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_skill", IsDefault = true)]
    WaitSkill = 102,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("badstatus", IsDefault = true)]
    BadStatus = 103,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("badstatus_skill", IsDefault = true)]
    BadStatusWaitSkill = 104,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("dancing", IsDefault = true)]
    Dance = 105,

    /// <summary>
    /// Has two state names: the main one and an OptionStateName ending in _begin. Changing one
    /// without the other can leave the pair mismatched.
    /// </summary>
    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("wait_skill_after", OptionStateName = "wait_skill_after_begin", IsDefault = true)]
    SpecialWaitSkill = 106,

    [Obsolete("状態によって変化するので、直接の使用ではなくIBattleActionのDefaultメソッドを使用を検討してください")]
    [ActionState("badstatus_skill_after", OptionStateName = "badstatus_skill_after_begin", IsDefault = true)]
    BadStatusSpecialWaitSkill = 107,

    [ActionState("attack_s")]
    AttackNormal = 211,

    [ActionState("attack_l")]
    AttackLarge = 212,

    [ActionState("magic_s")]
    Magic = 221,

    [ActionState("magic_l")]
    MagicLarge = 222,

    [ActionState("support")]
    Support = 231,

    [ActionState("special")]
    AttackSpecial = 241,

    [ActionState("damage")]
    DamageNormal = 301,

    [ActionState("damage_start")]
    DamageStart = 311,

    [ActionState("damage_stop")]
    DamageStop = 312,

    [ActionState("unique_1")]
    Unique1 = 401,

    [ActionState("unique_2")]
    Unique2 = 402,

    [ActionState("unique_3")]
    Unique3 = 403,

    /// <summary>
    /// The only negative value, so a check for values above 0 drops both None and Other, while a
    /// check for != None keeps Other.
    /// </summary>
    [ActionState("__other__")]
    Other = -1,
}

public enum EnemyCreateType
{
    Normal = 1,
    Summon = 2,
    OtherSelf = 3,
}

/// <summary>
/// Escape is 90 here but 2 in EnemyLeavePattern, so map between the two by name.
/// </summary>
public enum EnemyDestructionType
{
    Normal = 1,
    Boss = 2,
    StoryBoss = 3,
    Escape = 90,
}

public enum EnemyEntranceType
{
    Stay = 0,
    Run = 1,
    Summon = 2,
}

public enum EnemyGrade
{
    None = 0,
    Regular = 1,
    Deluxe = 2,
    SuperDeluxe = 3,
}

public enum EnemyLeavePattern
{
    None = 0,
    Double = 1,
    Escape = 2,
}

public enum EnemyType
{
    Normal = 1,
    Boss = 2,
}

public enum GoisuEvaluationType
{
    AllTargets = 0,
    MaxOfTargets = 1,
    CommandSkillUseCount = 2,
    ThresholdBySpecificCommand = 3,
    ThresholdReached = 4,
    SumOfTargets = 5,
    WhileSpecificCommandActive = 6,
}

/// <summary>
/// Bad is -1 and Good is 0, so an unset grade reads as Good. The values rise with quality, so grade
/// &gt;= Great selects Great, Excellent and Perfect.
/// </summary>
public enum GoisuGrade
{
    Bad = -1,
    Good = 0,
    Great = 1,
    Excellent = 2,
    Perfect = 3,
}

/// <summary>
/// Ids form two blocks, 1 to 38 and 1000 to 1013, so the count of members is not the highest id.
/// Label holds the display text in Chinese, which is independent of the member name.
/// </summary>
public enum GoisuId
{
    [Label("差強人意挑釁")]
    ClutchProvoke = 1,

    [Label("優秀挑釁")]
    NiceProvoke = 2,

    [Label("優秀之魂")]
    NiceSoul = 3,

    [Label("裏復活")]
    SecretRevive = 4,

    [Label("優秀復活")]
    NiceRevive = 5,

    [Label("差強人意回復")]
    ClutchHeal = 6,

    [Label("優秀回復")]
    NiceHeal = 7,

    [Label("優秀加護")]
    NiceBlessing = 8,

    [Label("差強人意破壞屏障")]
    ClutchBarrierBreak = 9,

    [Label("優秀破壞屏障")]
    NiceBarrierBreak = 10,

    [Label("優秀魔力汲取")]
    NiceManaDrain = 11,

    [Label("必殺暈眩")]
    SpecialStun = 12,

    [Label("優秀暈眩")]
    NiceStun = 13,

    [Label("優秀亂舞")]
    NiceFlurry = 14,

    [Label("優秀無雙")]
    NiceRampage = 15,

    [Label("裏全體淨化")]
    SecretCleanse = 16,

    [Label("優秀全體淨化")]
    NiceCleanse = 17,

    [Label("差強人意防護罩")]
    ClutchBarrier = 18,

    [Label("優秀防護罩")]
    NiceBarrier = 19,

    [Label("差強人意增益更新")]
    ClutchBuffRenewal = 20,

    [Label("增益反轉")]
    BuffReversal = 21,

    [Label("差強人意減益更新")]
    ClutchDebuffRenewal = 22,

    [Label("減益反轉")]
    DebuffReversal = 23,

    [Label("全體殺")]
    Overkill = 24,

    [Label("夥伴掃蕩")]
    MinionSweep = 25,

    [Label("復活成功")]
    ResurrectionSuccess = 26,

    [Label("差強人意協助1")]
    ClutchAssist1 = 27,

    [Label("差強人意協助2")]
    ClutchAssist2 = 28,

    [Label("弱点屬性擊殺")]
    WeaknessFinish = 29,

    [Label("配合威力提升")]
    ProperCharge = 30,

    [Label("必殺忍耐")]
    SpecialEndured = 31,

    [Label("必殺睡眠")]
    SpecialSleep = 32,

    [Label("必殺之舞")]
    SpecialDance = 33,

    [Label("復活藥大臣")]
    RevivalPotionMaster = 34,

    [Label("優秀增益")]
    NiceBuff = 35,

    [Label("優秀減益")]
    NiceDebuff = 36,

    [Label("優秀異常狀態")]
    NiceAilment = 37,

    [Label("差強人意撃破")]
    ClutchDefeat = 38,

    /// <summary>
    /// Has no Label, like GuildBattleEnd at 1013, so code that reads labels must cope with a
    /// missing attribute. The two enclose the labelled ids 1001 to 1012.
    /// </summary>
    GuildBattleStart = 1000,

    [Label("豪勇挑釁大成功")]
    HeroicProvokeGreatSuccess = 1001,

    [Label("烈風暈眩大成功")]
    GaleStunGreatSuccess = 1002,

    [Label("神之手大成功")]
    GodHandGreatSuccess = 1003,

    [Label("魔導士勇智大成功")]
    MagicBrainGreatSuccess = 1004,

    [Label("大逆轉")]
    GreatComeback = 1005,

    [Label("超傷害")]
    SuperDamage = 1006,

    [Label("全員無雙")]
    AllRampage = 1007,

    [Label("王牌殺手")]
    AceKiller = 1008,

    [Label("狂舞")]
    DancingAll = 1009,

    [Label("團體殺")]
    TeamKill = 1010,

    [Label("連續殺")]
    ChainKill = 1011,

    [Label("優秀大聲")]
    NiceShout = 1012,

    GuildBattleEnd = 1013,
}

/// <summary>
/// Finished is 4 here, but 4 means Winning in the colosseum and training states and Battle in the
/// quest states.
/// </summary>
public enum GuildBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    Finishing = 3,
    Finished = 4,
    WaitingForSync = 5,
}

/// <summary>
/// SpecialSkill is 1 here and in RagnarokBattleSyncType, but 9 in the quest, colosseum and training
/// sync types. A raw number is meaningless without its enum.
/// </summary>
public enum GuildBattleSyncType
{
    None = 0,
    SpecialSkill = 1,
}

/// <summary>
/// Numbers are grouped with gaps: healing at 20 and 21, resurrection at 30 to 32, poison at 40, and
/// suicide and instant death at 50 and 51.
/// </summary>
public enum HpParameterChangeReason
{
    None = 0,
    Attack = 1,
    Heal = 20,
    Regene = 21,
    Resuscitation = 30,
    ReservedResurrction = 31,
    ReservedResurrctionIgnoreEffect = 32,
    Poison = 40,
    Suicide = 50,
    InstantDeath = 51,
}

public enum MessageConditionType
{
    HpAtOrBelowPercent = 1,
    MpAtOrBelowPercent = 2,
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

/// <summary>
/// Positions count from 1, so a zero-based index is the value minus 1: Three gives 2. Any gives -1
/// and must be handled first.
/// </summary>
public enum PlayerPosition
{
    Any = 0,
    One = 1,
    Two = 2,
    Three = 3,
    Four = 4,
}

/// <summary>
/// The wave states shift the later numbers: Battle is 4 here but 2 in the other field state enums.
/// WaitingForSync (12) again lies above Finished (11).
/// </summary>
public enum QuestBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    WaveBeforeEpisode = 2,
    EnemyReady = 3,
    Battle = 4,
    WaveEnding = 5,
    WaveChanging = 6,
    WaveAfterEpisode = 7,
    Winning = 8,
    Losing = 9,
    FinishWait = 10,
    Finished = 11,
    WaitingForSync = 12,
}

public enum QuestBattleSyncType
{
    None = 0,
    WaveStart = 1,
    WaveAfter = 2,
    Winning = 3,
    Won = 4,
    Losing = 5,
    Lost = 6,
    FriendlyJoin = 7,
    FriendlyLeave = 8,
    SpecialSkill = 9,
    WaveBeforeEpisodeEnd = 10,
    WaveAfterEpisodeEnd = 11,
    EnemyReadyEnd = 12,
}

/// <summary>
/// WaveInterval takes 3, which moves Finishing to 4 and Finished to 5, one higher than in
/// GuildBattleFieldState.
/// </summary>
public enum RagnarokBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    WaveInterval = 3,
    Finishing = 4,
    Finished = 5,
    WaitingForSync = 6,
}

public enum RagnarokBattleSegment
{
    None = 0,
    First = 1,
    Last = 2,
}

public enum RagnarokBattleSyncType
{
    None = 0,
    SpecialSkill = 1,
}

/// <summary>
/// All is the union 1 + 2 + 4 = 7. A new flag would take 8, and All would then have to become 15 to
/// include it.
/// </summary>
[Flags]
public enum SpectacleAnimationType
{
    None = 0,
    Wait = 1,
    Appeal = 2,
    Summon = 4,
    All = 7,
}

public enum SpectacleChildType
{
    Effect = 1,
    Option = 2,
}

public enum SpectacleLifeType
{
    Always = 1,
    Period = 2,
    Interval = 3,
}

/// <summary>
/// The two side bits add up to AlwaysReverse: 1 + 2 = 3. AlwaysNot has no bits, so test it with ==
/// and not HasFlag.
/// </summary>
[Flags]
public enum SpectacleSummonReversalType
{
    AlwaysNot = 0,
    ReverseOnFriendSide = 1,
    ReverseOnEnemySide = 2,
    AlwaysReverse = 3,
}

/// <summary>
/// Values 23 and 24 are not defined, so casting either gives a value with no name.
/// </summary>
public enum StatusEffectConditionCategory
{
    Undefined = 0,
    AttackBuffOrDebuff = 1,
    DexterityAndRecoveryBuffOrDebuff = 2,
    DamageTakenBuffOrDebuff = 3,
    WaitSpeedBuffOrDebuff = 4,
    MpRecoverySpeedBuffOrDebuff = 5,
    Regeneration = 6,
    Poison = 7,
    Confusion = 8,
    Paralysis = 9,
    Blindness = 10,
    Curse = 11,
    Sleep = 12,
    Dance = 13,
    Stun = 14,
    StunNullify = 15,
    Charge = 16,
    StunBarrier = 17,
    TargetLock = 18,
    DeathEvasion = 19,
    Resurrection = 20,
    MpRecoveryOnDamage = 21,
    AilmentResistanceBuffOrDebuff = 22,
    Petrification = 25,
    DeathSentence = 26,
}

/// <summary>
/// Several paired effects differ by 10000: AttackUpRate is 10010 and AttackDownRate is 20010. Do
/// not compute a counterpart this way, since the pattern has exceptions: Invincible (10080) has
/// none at 20080, and ResistanceDisease (30050) has its Down form at 30051.
/// </summary>
public enum StatusEffectFeatureType
{
    None = 0,
    NoOperation = 1,
    AttackUpRate = 10010,
    DexterityUpRate = 10030,
    RecoveryUpRate = 10040,
    MaxHpUpRate = 10050,
    MaxMpUpRate = 10060,
    WaitSpeedUpSeconds = 10070,
    Invincible = 10080,
    UseMpDown = 10090,
    ElementResistUpRate = 10100,
    AttackDownRate = 20010,
    DexterityDownRate = 20030,
    RecoveryDownRate = 20040,
    MaxHpDownRate = 20050,
    MaxMpDownRate = 20060,
    WaitSpeedDownSeconds = 20070,
    ElementResistDownRate = 20100,
    HealHpOverTime = 30010,
    ResurrectionOnDead = 30020,
    ResurrectionOnDeadIgnoreEffect = 30021,
    AvoidInstantDeath = 30030,
    AbsorptionHp = 30040,
    ResistanceDisease = 30050,
    ResistanceDiseaseDown = 30051,
    MpHealingSpeedUp = 30060,
    MpHealOnDamage = 30070,
    MpHealingSpeedDown = 30090,
    FixTarget = 30100,
    DamagedDownRate = 30110,
    DamagedDownRateWaitTiming = 30111,
    DamagedDownRateWaitTimingIgnore = 30112,
    DamagedUpRate = 30120,
    DamagedUpRateByElement = 30121,
    /// <summary>
    /// Differs by one letter from DamagedUpRate (30120), but is a separate feature with its own
    /// number.
    /// </summary>
    DamageUpRate = 30130,
    ResistDamage = 30140,
    HealUpRate = 30150,
    ResistanceStatusDebuff = 30160,
    ResistanceStatusDebuffDown = 30161,
    PanicByProbability = 40010,
    RestrictActionByProbability = 40020,
    Sleep = 40030,
    AttackHitRateDown = 40040,
    AllStatusDown = 40050,
    DanceTarget = 40060,
    DamageOverTime = 40070,
    DanceExecutor = 40080,
    InActiveSpecialSkill = 40090,
    StoneLock = 40100,
    DeathSentence = 40110,
    DamageLinkParent = 40120,
    DamageLinkChild = 40130,
    SpecialWaitSkill = 40140,
    Stunned = 50010,
    NonStun = 50011,
    StunBarrier = 50020,
    DamageCountToDeath = 60010,
    GrantChildEffectUnlessAffected = 60020,
    ExecuteSystemCommandByDamaged = 70010,
}

[Flags]
public enum StatusEffectFlags
{
    None = 0,
    Ailment = 1,
    ShowsResistance = 2,
    StatusDebuff = 4,
}

/// <summary>
/// Conditions can be combined: Time with ExecutorAlive is 1 + 16 = 17. Code handling a lifetime
/// should therefore check each bit instead of switching on the whole value. The next free bit is
/// 128.
/// </summary>
[Flags]
public enum StatusEffectLifetimeType
{
    None = 0,
    Time = 1,
    Count = 2,
    Value = 4,
    DuringCloneAlive = 8,
    ExecutorAlive = 16,
    OtherStatusEffectAlive = 32,
    EndsWhenLastAliveAfterDeath = 64,
}

public enum StatusEffectViewType
{
    None = 0,
    Positive = 1,
    Negative = 2,
    StunBarrier = 3,
}

/// <summary>
/// Not a flags enum: 3 is VisualEffectOnExecution, not VisualEffect combined with Motion.
/// </summary>
public enum StatusEffectVisualType
{
    None = 0,
    VisualEffect = 1,
    Motion = 2,
    VisualEffectOnExecution = 3,
    VisualEffectOnDamaged = 4,
    VisualEffectOnEnd = 5,
}

/// <summary>
/// Streamed by OnFieldStateChanged in the training battle client. Its names and numbers match
/// ColosseumEnemyBattleFieldState, but the types are separate, so a change to one does not carry
/// over to the other.
/// </summary>
public enum TrainingBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    BattleEnding = 3,
    Winning = 4,
    Losing = 5,
    FinishWait = 6,
    Finished = 7,
    WaitingForSync = 8,
}

/// <summary>
/// Matches ColosseumEnemyBattleSyncType member for member, including the jump from Lost at 6 to
/// SpecialSkill at 9.
/// </summary>
public enum TrainingBattleSyncType
{
    None = 0,
    BattleStart = 1,
    BattleAfter = 2,
    Winning = 3,
    Won = 4,
    Losing = 5,
    Lost = 6,
    SpecialSkill = 9,
}
