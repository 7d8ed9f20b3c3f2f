/*
 * Looks up the icon of a support skill by its type and tells whether two such skills are equal in
 * type and rate.
 */
using Solvane.Quorin.Data.Skill;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Skill.Scripts;

public static class SupportSkillExtensions
{
    public static AsyncSpriteCache GetIcon(this ISupportSkill skill) => new(SupportSkillTypeMasterCache.BySupportSkillTypeId[skill.SupportSkillTypeId].Icon);

    /// <summary>Of the same kind and strength, whoever has it.</summary>
    public static bool IsSameAs(this ISupportSkill skill, ISupportSkill other) => skill.SupportSkillTypeId == other.SupportSkillTypeId && skill.Rate == other.Rate;
}
