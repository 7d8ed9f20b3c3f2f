/*
 * Fixes the codes that the job contracts share: activation outcomes, node kinds, routes, mastery,
 * tree slots and roles. MessagePack writes enums as their numbers by default, so renumbering a
 * member changes what the other end reads.
 */
namespace Solvane.Share.Enums;

public enum JobBoardActivationResultCode
{
    CompleteActivation = 0,
    LackOfJobPoints = 1,
    Branch = 2,
    CompleteMainRoute = 3,
    CompleteSubRoute = 4,
    NeedNotActivate = 5,
    Locked = 6,
}

[Flags]
public enum JobBoardNodeType
{
    None = 0,
    StartPoint = 1,
    AdvancedJobEvolution = 2,
    JobSkillLevelUp = 4,
    SpSkill = 8,
    /// <summary>
    /// 24 is 16 + 8 and 40 is 32 + 8, so a test for the SpSkill bit also matches RoleSpSkill and
    /// JobSpSkill, while an equality test with SpSkill matches neither.
    /// </summary>
    RoleSpSkill = 24,
    JobSpSkill = 40,
    Key = 64,
    JobSkillEffectLevelUp = 128,
}

public enum JobBoardRouteType
{
    MainRoute = 1,
    SideRoute = 2,
}

public enum JobMasterLevel
{
    [Label("未精通")]
    NotMastered = 0,

    [Label("精通")]
    Mastered = 1,

    [Label("完全精通")]
    FullyMastered = 2,
}

public enum JobTreeDispSeq
{
    None = 0,
    UpperOrSingle = 1,
    Lower = 2,
}

public enum RoleType
{
    None = 0,

    [Label("戰士"), Term(Term.Shared.RoleFighter)]
    Fighter = 1,

    [Label("魔法師"), Term(Term.Shared.RoleSorcerer)]
    Sorcerer = 2,

    [Label("獵人"), Term(Term.Shared.RoleSupporter)]
    Hunter = 3,

    [Label("治癒師"), Term(Term.Shared.RoleHealer)]
    Healer = 4,
}
