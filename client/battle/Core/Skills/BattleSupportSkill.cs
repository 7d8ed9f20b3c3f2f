/*
 * Joins a support skill's type and rate from the server's response to its battle member; Priority
 * stays 0 until set.
 */
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

public sealed class BattleSupportSkill(BattleMember member, SupportSkillResponse response) : SupportSkill(response.SupportSkillTypeId, response.Rate)
{
    public BattleMember Member => member;

    /// <summary>Skills that fire together are shown lowest first.</summary>
    public int Priority { get; set; }
}
