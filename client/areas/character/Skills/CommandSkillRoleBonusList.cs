namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>The bonuses that a skill shows for one role.</summary>
public sealed class CommandSkillRoleBonusList(CommandSkillMaster master, RoleType roleType, RoleType currentRoleType)
{
    public RoleType RoleType => roleType;

    public CommandSkillRoleBonusMaster[] RoleBonuses { get; } = [.. master.RoleBonuses[roleType].Where(bonus => bonus.IsViewable)];

    /// <summary>Whether the player has another role and goes without them.</summary>
    public bool IsExcludedBonus => currentRoleType != RoleType.None && currentRoleType != roleType;
}
