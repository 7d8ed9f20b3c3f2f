/*
 * Classifies command skills: their kind, category, cost, limits and state, and the features they
 * consist of with the conditions that trigger them. The skill contracts carry several of these
 * enums, which MessagePack by default writes as numbers, so a member's number must stay as it is
 * even when its name changes. Label and Term attach display wording to members, while code should
 * compare the members themselves.
 */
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

/// <summary>
/// Previous and Specified conditions come in pairs that test the outcome of another feature. The
/// withdrawn members keep 1 and 2, since reusing those numbers would give old data a new meaning.
/// </summary>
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

/// <summary>
/// Numbers are grouped by hundreds, for example 3xx for healing HP and 7xx for attaching status
/// effects. Members do not stand in numeric order (708 comes before 704), so search the whole group
/// before taking a number.
/// </summary>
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

/// <summary>
/// Job, Limitation and JobOugi share one term, so the displayed word cannot tell them apart.
/// </summary>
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

/// <summary>
/// Each member is one bit, so Mp | Tp is 3 and a further cost type would need 4.
/// </summary>
[Flags]
public enum CostTypes
{
    None = 0,
    Mp = 1,
    Tp = 2,
}

/// <summary>
/// Numbered apart from CommandSkillType: ForceAction is 3 here but 5 there, so never cast between
/// them.
/// </summary>
public enum ExecutableSkillType
{
    CommandSkill = 1,
    ModeSkill = 2,
    ForceAction = 3,
}
