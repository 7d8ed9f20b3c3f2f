namespace Solvane.Share.Enums;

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

public enum StatusEffectVisualType
{
    None = 0,
    VisualEffect = 1,
    Motion = 2,
    VisualEffectOnExecution = 3,
    VisualEffectOnDamaged = 4,
    VisualEffectOnEnd = 5,
}
