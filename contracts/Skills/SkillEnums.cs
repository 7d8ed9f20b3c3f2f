namespace Solvane.Share.Enums;

public enum CommandSkillCategory
{
    [Label("")]
    None = 0,

    [Label("攻撃")]
    Attack = 1,

    [Label("強化")]
    Support = 2,

    [Label("弱体")]
    Weakening = 3,

    [Label("回復")]
    Heal = 4,
}

public enum CommandSkillEffectType
{
    Default = 0,
    Short = 1,
}

public enum CommandSkillFeatureConditionType
{
    Always = 0,

    [Obsolete("Withdrawn: a test of the target's state cannot be a trigger condition.")]
    TargetHasBadStatus = 1,

    [Obsolete("Withdrawn: a test of the target's state cannot be a trigger condition.")]
    TargetIsDead = 2,

    PreviousFeatureSucceeded = 3,

    SpecifiedFeatureSucceeded = 4,

    PreviousFeatureFailed = 5,

    SpecifiedFeatureFailed = 6,

    Random = 7,

    PreviousFeatureExecuted = 8,

    SpecifiedFeatureExecuted = 9,

    PreviousFeatureNotExecuted = 10,

    SpecifiedFeatureNotExecuted = 11,

    EarlierFeatureKillsAtLeast = 12,
}

public enum CommandSkillFeatureType
{
    None = 0,

    NoOperation = 1,

    HpAttack = 101,

    HpAttackByMaxHpPercent = 102,

    HpOverWrite = 106,

    HpAttackByCurrentHpPercent = 107,

    ForceKill = 108,

    HealHp = 301,

    HealHpByPercent = 302,

    HealHpByDamage = 303,

    HealMp = 401,

    HealMpByPercent = 402,

    HealMpByDamage = 403,

    HealTp = 501,

    HealTpByPercent = 502,

    Resurrection = 601,

    ResurrectionByPercent = 602,

    AttachNegativeStatusEffect = 701,

    AttachPositiveStatusEffect = 702,

    AttachRemovedNegativeStatusEffect = 703,

    AttachRemovedPositiveStatusEffect = 708,

    [Obsolete("Withdrawn.")]
    AttachSelectedNegativeStatusEffect = 704,

    [Obsolete("Withdrawn.")]
    AttachSelectedPositiveStatusEffect = 705,

    [Obsolete("Withdrawn.")]
    AttachOrAddNegativeStatusEffect = 706,

    [Obsolete("Withdrawn.")]
    AttachOrAddPositiveStatusEffect = 707,

    FixAttachStatusEffect = 709,

    GradeUpStatusEffect = 710,

    ExtensionStatusEffect = 711,

    AddStatusEffectCount = 712,

    AddTimeStatusEffect = 713,

    RemoveBuff = 801,

    RemoveDebuff = 803,

    [Obsolete("To be withdrawn, since RemoveBuff does the same.")]
    RemoveBarrier = 802,

    MpAttack = 901,

    MpAttackByMaxMpPercent = 902,

    MpAttackByCurrentMpPercent = 903,

    Summon = 1001,

    OtherSelf = 1002,

    ChangeSkillCountGroup = 1010,

    CtReset = 1020,

    Escape = 1030,
}

public enum CommandSkillLevelType
{
    Base = 0,
    ExtraEffect = 1,
}

public enum CommandSkillLimitationType
{
    None = 0,
    Sucide = 1,
    ExecutionCountLimit = 2,
}

public enum CommandSkillStatusType
{
    None = 0,
    CtReset = 1,
    InActive = 2,
    StoneLock = 3,
}

public enum CommandSkillType
{
    None = 0,

    [Term(Term.Shared.CardSkill)]
    Normal = 1,

    [Term(Term.Shared.SpectacleSkill)]
    Spectacle = 2,

    [Term(Term.Shared.JobSkill)]
    Job = 3,

    ForceAction = 5,

    EnemySkill = 6,

    DefaultActionOfAI = 7,

    [Term(Term.Shared.JobSkill)]
    Limitation = 8,

    [Term(Term.Shared.JobSkill)]
    JobOugi = 9,
}

[Flags]
public enum CostTypes
{
    None = 0,
    Mp = 1,
    Tp = 2,
}

public enum ExecutableSkillType
{
    CommandSkill = 1,
    ModeSkill = 2,
    ForceAction = 3,
}

public enum SkillBonusTargetValue
{
    Value1 = 0,
    Value2 = 1,
    Value3 = 2,
}

public enum SkillBonusType
{
    [Label("威力増加"), TargetSkillRateTypes(SkillRateType.Potency)]
    Power = 100,

    [Label("威力(攻)増加"), TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    PowerAttack = 101,

    [Label("威力(巧)増加"), TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerDexterity = 102,

    [Label("威力(回)増加"), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerRecovery = 103,

    [Label("威力(攻・巧)増加")]
    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerAttackDexterity = 104,

    [Label("威力(攻・回)増加")]
    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerAttackRecovery = 105,

    [Label("威力(巧・回)増加")]
    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerDexterityRecovery = 106,

    [Label("効力増加"), TargetSkillRateTypes(SkillRateType.Efficacy)]
    Efficacy = 110,

    [Label("効力(攻)増加"), TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    EfficacyAttack = 111,

    [Label("効力(巧)増加"), TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyDexterity = 112,

    [Label("効力(回)増加"), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyRecovery = 113,

    [Label("効力(攻・巧)増加")]
    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyAttackDexterity = 114,

    [Label("効力(攻・回)増加")]
    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyAttackRecovery = 115,

    [Label("効力(巧・回)増加")]
    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyDexterityRecovery = 116,

    [Label("HP吸収率増加"), TargetSkillRateTypes(SkillRateType.HpDrainRate)]
    HpDrainRate = 117,

    [Label("MP吸収率増加"), TargetSkillRateTypes(SkillRateType.MpDrainRate)]
    MpDrainRate = 118,

    [Label("成功率増加"), TargetSkillRateTypes(SkillRateType.SuccessRate)]
    SuccessRate = 120,

    [Label("命中回數増加")]
    [TargetSkillRateTypes(SkillRateType.HitCount_From, SkillBonusTargetValue.Value1)]
    [TargetSkillRateTypes(SkillRateType.HitCount_To, SkillBonusTargetValue.Value2)]
    AttackCount = 130,

    [Label("消費MP軽減"), TargetSkillRateTypes(SkillRateType.Cost)]
    MpCostReduction = 140,

    [Label("消費TP軽減"), TargetSkillRateTypes(SkillRateType.Cost)]
    TpCostReduction = 141,

    [Label("CT軽減"), TargetSkillRateTypes(SkillRateType.CT)]
    CtReduction = 150,

    [Label("初期CT軽減"), TargetSkillRateTypes(SkillRateType.InitialCt)]
    InitialCtReduction = 160,

    [Label("Wait軽減"), TargetSkillRateTypes(SkillRateType.WaitTime)]
    WaitTimeReduction = 170,

    [Label("効果段階増加"), TargetSkillRateTypes(SkillRateType.GrantedEffectLevel)]
    GrantedEffectLevelUp = 220,

    [Label("効果数増加"), TargetSkillRateTypes(SkillRateType.GrantedEffectCount)]
    GrantedEffectCountUp = 250,

    [Label("効果時間延長"), TargetSkillRateTypes(SkillRateType.GrantedEffectDuration)]
    GrantedEffectDurationUp = 280,

    [Label("効果追加")]
    EffectAdded = 300,

    [Label("攻撃值")]
    AttackUp = 501,

    [Label("靈巧值")]
    DexterityUp = 502,

    [Label("回復值")]
    RecoveryUp = 503,

    [Label("HP值")]
    HpUp = 504,

    [Label("攻撃上升、靈巧下降")]
    AttackUpDexterityDown = 601,

    [Label("攻撃上升、回復下降")]
    AttackUpRecoveryDown = 602,

    [Label("攻撃上升、HP下降")]
    AttackUpHpDown = 603,

    [Label("靈巧上升、攻撃下降")]
    DexterityUpAttackDown = 610,

    [Label("靈巧上升、回復下降")]
    DexterityUpRecoveryDown = 612,

    [Label("靈巧上升、HP下降")]
    DexterityUpHpDown = 613,

    [Label("回復上升、攻撃下降")]
    RecoveryUpAttackDown = 620,

    [Label("回復上升、靈巧下降")]
    RecoveryUpDexterityDown = 621,

    [Label("回復上升、HP下降")]
    RecoveryUpHpDown = 623,

    [Label("HP上升、攻撃下降")]
    HpUpAttackDown = 630,

    [Label("HP上升、靈巧下降")]
    HpUpDexterityDown = 631,

    [Label("HP上升、回復下降")]
    HpUpRecoveryDown = 632,

    [TargetSkillRateTypes(SkillRateType.Potency)]
    PowerFlatAdd = 1100,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    PowerAttackFlatAdd = 1101,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerDexterityFlatAdd = 1102,

    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerRecoveryFlatAdd = 1103,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerAttackDexterityFlatAdd = 1104,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerAttackRecoveryFlatAdd = 1105,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerDexterityRecoveryFlatAdd = 1106,

    [TargetSkillRateTypes(SkillRateType.Efficacy)]
    EfficacyFlatAdd = 1110,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    EfficacyAttackFlatAdd = 1111,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyDexterityFlatAdd = 1112,

    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyRecoveryFlatAdd = 1113,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyAttackDexterityFlatAdd = 1114,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyAttackRecoveryFlatAdd = 1115,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyDexterityRecoveryFlatAdd = 1116,

    [TargetSkillRateTypes(SkillRateType.Potency)]
    PowerFlatMultiply = 2100,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack)]
    PowerAttackFlatMultiply = 2101,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerDexterityFlatMultiply = 2102,

    [TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerRecoveryFlatMultiply = 2103,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyDexterity)]
    PowerAttackDexterityFlatMultiply = 2104,

    [TargetSkillRateTypes(SkillRateType.PotencyAttack), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerAttackRecoveryFlatMultiply = 2105,

    [TargetSkillRateTypes(SkillRateType.PotencyDexterity), TargetSkillRateTypes(SkillRateType.PotencyRecovery)]
    PowerDexterityRecoveryFlatMultiply = 2106,

    [TargetSkillRateTypes(SkillRateType.Efficacy)]
    EfficacyFlatMultiply = 2110,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack)]
    EfficacyAttackFlatMultiply = 2111,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyDexterityFlatMultiply = 2112,

    [TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyRecoveryFlatMultiply = 2113,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyDexterity)]
    EfficacyAttackDexterityFlatMultiply = 2114,

    [TargetSkillRateTypes(SkillRateType.EfficacyAttack), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyAttackRecoveryFlatMultiply = 2115,

    [TargetSkillRateTypes(SkillRateType.EfficacyDexterity), TargetSkillRateTypes(SkillRateType.EfficacyRecovery)]
    EfficacyDexterityRecoveryFlatMultiply = 2116,
}

public enum SkillRateType
{
    Potency = 100,
    PotencyAttack = 101,
    PotencyDexterity = 102,
    PotencyRecovery = 103,
    Efficacy = 110,
    EfficacyAttack = 111,
    EfficacyDexterity = 112,
    EfficacyRecovery = 113,
    HpDrainRate = 117,
    MpDrainRate = 118,
    SuccessRate = 120,
    HitCount_From = 130,
    HitCount_To = 131,
    Cost = 140,
    CT = 150,
    InitialCt = 160,
    WaitTime = 170,
    GrantedEffectLevel = 220,
    GrantedEffectCount = 250,
    GrantedEffectDuration = 280,
}

[Flags]
public enum SkillTargetSideType
{
    [Label("味方")]
    Friends = 1,

    [Label("敵")]
    Enemies = 2,
}

public enum SkillTimelineDisplayType
{
    Always = 0,
    PowerSavingOnly = 1,
    NotPowerSavingOnly = 2,
}

public enum SupportSkillEffectiveParameter
{
    None = 0,
    Effective = 1,
    Normal = 2,
    Mitigation = 3,
    Half = 4,
    NotEffective = 5,
    DontAffect = 6,
}

public enum SupportSkillFeatureType
{
    DamageDealtUp = 101,
    DamageTakenDown = 102,
    HealingDealtUp = 103,
    MpCostDown = 104,
    TpCostDown = 105,
    HealingReceivedUp = 106,
    DeathEvasion = 107,
    BuffGrant = 108,
    DamageAndHealingDealtUp = 109,
    HpRecovery = 113,
    MpRecovery = 114,
    TpRecovery = 115,
    DebuffRemoval = 116,
    BuffDurationUp = 122,
    DebuffSuccessRateUp = 123,
    LowMpCostPowerUp = 124,
    HighMpCostPowerUp = 125,
    PowerUpVsAilingTarget = 126,
    TpGainOnDamage = 127,
    TpGainOnStun = 128,
    CommandSkillBonusBySpSkillParams = 201,
    CommandSkillFeatureCondition = 202,
    CommandSkillBonusByStackedRate = 203,
    StatusUp = 401,
    StatusDown = 402,
    DebuffResistancePassive = 403,
    DamageDealtUpPassive = 404,
    HealingDealtUpPassive = 405,
    StatusEffectPowerUpPassive = 406,
    ReviveHealingUpPassive = 407,
    MpDrainUpPassive = 408,
    DropRateUpPassive = 409,
    HealingReceivedUpPassive = 410,
    DebuffSuccessRateUpPassive = 411,
    ChanceDebuffNullify = 500,
}

public enum SupportSkillFireTiming
{
    AlwaysStatusUp = 1,
    AlwaysInBattle = 2,
    BattleStart = 11,
    WaveStart = 12,
    BeforeCommandSkill = 21,
    AfterCommandSkill = 22,
    BeforeSkillFeature = 23,
    AfterSkillFeature = 24,
    BeforeSkillFeatureCount = 31,
    AfterSkillFeatureCount = 32,
    BeforeReceivingSkillFeature = 41,
    AfterReceivingSkillFeature = 42,
}

public enum SupportSkillRateCalculateType
{
    Normal = 1,
    AccessorySubSlot = 2,
}

public enum SupportSkillRateType
{
    FireRate = 1,
    Value = 2,
    DisableStatusEffect = 3,
    SkillRate = 4,
}

public enum TimelineType
{
    SourceEffect = 1,
    TargetEffect = 2,
    ScreenCenterEffect = 3,
    HitEffect = 4,
    NumberDisplay = 5,
    SingleDamageMotionStart = 6,
    ContinuousDamageMotionStart = 7,
    ContinuousDamageMotionEnd = 8,
    StagingSoundPlay = 9,
    HitSoundPlay = 10,
    CameraStaging = 11,
    ApplyEffect = 12,
    SkillMotion = 13,
    TargetToSourceEffect = 16,
    ShakeMotionStart = 17,
    ShakeMotionEnd = 18,
    ForegroundBackgroundFadeIn = 19,
    ForegroundBackgroundFadeOut = 20,
    BackgroundFadeIn = 21,
    BackgroundFadeOut = 22,
    SummonSkillStaging = 23,
    SelfDestructPrep = 24,
    DeathStaging = 25,
    SourceToTargetEffect = 26,
    RoleUltimateFadeOut = 27,
    RoleUltimateFadeIn = 28,
    RoleUltimateAction = 29,
    StatusEffectExecution = 30,
    AllStagingEnd = 99,
}
