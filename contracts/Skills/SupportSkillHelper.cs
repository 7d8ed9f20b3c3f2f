namespace Solvane.Share.Logics.Skill;

public static class SupportSkillHelper
{
    /// <summary>How a resistance in basis points is named on screen.</summary>
    public static SupportSkillEffectiveParameter GetResistanceParameter(int value) => value switch
    {
        < 0 => SupportSkillEffectiveParameter.Effective,
        0 => SupportSkillEffectiveParameter.Normal,
        < 5000 => SupportSkillEffectiveParameter.Mitigation,
        5000 => SupportSkillEffectiveParameter.Half,
        < 10000 => SupportSkillEffectiveParameter.NotEffective,
        _ => SupportSkillEffectiveParameter.DontAffect,
    };
}
