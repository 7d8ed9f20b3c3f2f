namespace Solvane.Share.Responses.Battle.Quest;

/// <summary>The enemy masters of one tutorial quest.</summary>
[MessagePackObject]
public class EnemyInitializationMastersResponse
{
    /// <summary>One per enemy.</summary>
    [Key(0)]
    public EnemyMasterResponse[] EnemyMasters { get; set; } = null!;

    /// <summary>Level ranges.</summary>
    [Key(1)]
    public EnemyLevelMasterResponse[] EnemyLevelMasters { get; set; } = null!;

    [Key(2)]
    public EnemyPartMasterResponse[] EnemyPartMasters { get; set; } = null!;
}

/// <summary>One level range of an enemy.</summary>
[MessagePackObject]
public class EnemyLevelMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public int LevelFrom { get; set; }

    [Key(2)]
    public int LevelTo { get; set; }

    [Key(3)]
    public int AutoOperationStrategyId { get; set; }

    [Key(4)]
    public int CharacterExpFrom { get; set; }

    [Key(5)]
    public int CharacterExpTo { get; set; }

    [Key(6)]
    public int GilFrom { get; set; }

    [Key(7)]
    public int GilTo { get; set; }

    [Key(8)]
    public int HpFrom { get; set; }

    [Key(9)]
    public int HpTo { get; set; }

    [Key(10)]
    public int MpFrom { get; set; }

    [Key(11)]
    public int MpTo { get; set; }

    [Key(12)]
    public int OffenseFrom { get; set; }

    [Key(13)]
    public int OffenseTo { get; set; }

    [Key(14)]
    public int PhysicalDefenseFrom { get; set; }

    [Key(15)]
    public int PhysicalDefenseTo { get; set; }

    [Key(16)]
    public int DexterityFrom { get; set; }

    [Key(17)]
    public int DexterityTo { get; set; }

    [Key(18)]
    public int HealFrom { get; set; }

    [Key(19)]
    public int HealTo { get; set; }

    [Key(20)]
    public int HateRatePhysicsSkill { get; set; }

    [Key(21)]
    public int HateRateSupportSkill { get; set; }

    [Key(22)]
    public int HateRateWeakeningSkill { get; set; }

    [Key(23)]
    public int HateRateHealSkill { get; set; }

    [Key(24)]
    public int HateRateFighterJob { get; set; }

    [Key(25)]
    public int HateRateHunterJob { get; set; }

    [Key(26)]
    public int HateRateSorcererJob { get; set; }

    [Key(27)]
    public int HateRateHealerJob { get; set; }
}

[MessagePackObject]
public class EnemyMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public int EnemyCategoryId { get; set; }

    [Key(2)]
    public int EnemyClassId { get; set; }

    [Key(3)]
    public EnemyGrade Grade { get; set; }

    [Key(4)]
    public string Name { get; set; } = null!;

    [Key(5)]
    public int Element { get; set; }

    [Key(6)]
    public int SkillCountPatternId { get; set; }
}

[MessagePackObject]
public class EnemyPartMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public int PartId { get; set; }

    [Key(2)]
    public int PartGroupId { get; set; }

    /// <summary>Skill count at the start of the battle.</summary>
    [Key(3)]
    public int InitialSkillCount { get; set; }

    [Key(4)]
    public int SkillCount { get; set; }

    [Key(5)]
    public bool IsSpecialSkillPart { get; set; }

    [Key(6)]
    public int Priority { get; set; }

    [Key(7)]
    public int EnemyCommandSelectorType { get; set; }

    /// <summary>First parameter of the selector.</summary>
    [Key(8)]
    public int EnemyCommandSelectorRate1 { get; set; }

    /// <summary>Second parameter of the selector.</summary>
    [Key(9)]
    public int EnemyCommandSelectorRate2 { get; set; }

    /// <summary>Third parameter of the selector.</summary>
    [Key(10)]
    public int EnemyCommandSelectorRate3 { get; set; }

    [Key(11)]
    public EnemyPartSkillMasterResponse[] Skills { get; set; } = null!;

    /// <summary>Skill category at the start of the battle.</summary>
    [Key(12)]
    public int InitialSkillCategory { get; set; }
}

[MessagePackObject]
public class EnemyPartSkillMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public int PartId { get; set; }

    /// <summary>The command skill used.</summary>
    [Key(2)]
    public int EnemyCommandSkillId { get; set; }

    [Key(3)]
    public int SkillLevel { get; set; }

    /// <summary>Condition under which the skill is chosen.</summary>
    [Key(4)]
    public int EnemyAutoOperationConditionType { get; set; }

    /// <summary>First parameter of the condition.</summary>
    [Key(5)]
    public int ConditionRate1 { get; set; }

    /// <summary>Second parameter of the condition.</summary>
    [Key(6)]
    public int ConditionRate2 { get; set; }

    /// <summary>Third parameter of the condition.</summary>
    [Key(7)]
    public int ConditionRate3 { get; set; }

    /// <summary>Selection rate of the skill.</summary>
    [Key(8)]
    public int SelectRate { get; set; }

    /// <summary>Lower bound of the extra idle time after the skill, in milliseconds.</summary>
    [Key(9)]
    public int IdleDuration { get; set; }

    [Key(10)]
    public int IdleDurationTo { get; set; }

    [Key(11)]
    public int? MessageId { get; set; }
}
