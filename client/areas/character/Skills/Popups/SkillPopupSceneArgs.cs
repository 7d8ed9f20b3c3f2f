/*
 * Carries what each skill popup needs when it is opened. Every class hands its scene's name to the
 * base class, and the matching scene reads the rest in Fill. Two of them take arrays and have a
 * second constructor that wraps a single item.
 */
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Skill.Scenes;

/// <param name="isViewDetailButton">Whether the popup leads on to the bonuses of the skill's levels.</param>
public sealed class SkillDetailPopUpSceneArgs(ViewableCommandSkill skill, bool isViewDetailButton = true) : PopupSceneArgsBase(SceneNames.SkillDetailPopUp)
{
    public ViewableCommandSkill Skill { get; set; } = skill;

    public bool IsViewDetailButton { get; set; } = isViewDetailButton;
}

/// <param name="lockedSkills">Those very objects among the skills that aren't reached yet.</param>
public sealed class SupportSkillDetailPopUpSceneArgs(ISupportSkill[] skills, ISupportSkill[]? lockedSkills = null)
    : PopupSceneArgsBase(SceneNames.SupportSkillDetailPopUp)
{
    /// <summary>
    /// Makes a list of one and leaves lockedSkills null, so nothing shows as locked.
    /// </summary>
    public SupportSkillDetailPopUpSceneArgs(ISupportSkill skill)
        : this([skill])
    {
    }

    public ISupportSkill[] Skills { get; set; } = skills;

    /// <summary>
    /// None given becomes an empty array, so the scene can search it without a null check.
    /// </summary>
    public ISupportSkill[] LockedSkills { get; set; } = lockedSkills ?? [];
}

public sealed class ModeSkillDetailPopUpSceneArgs(ModeSkillMasterResponse skill) : PopupSceneArgsBase(SceneNames.ModeSkillDetailPopUp)
{
    public ModeSkillMasterResponse Skill { get; set; } = skill;
}

public sealed class CpuPlayerSkillDetailPopUpSceneArgs(CpuPlayerProfileCommandSkill skill) : PopupSceneArgsBase(SceneNames.CpuPlayerSkillDetailPopUp)
{
    public CpuPlayerProfileCommandSkill Skill { get; set; } = skill;
}

public sealed class RoleBonusDetailPopupSceneArgs(CommandSkillRoleBonusMaster[] roleBonuses) : PopupSceneArgsBase(SceneNames.RoleBonusDetailPopup)
{
    public RoleBonusDetailPopupSceneArgs(CommandSkillRoleBonusMaster roleBonus)
        : this([roleBonus])
    {
    }

    public CommandSkillRoleBonusMaster[] RoleBonuses { get; set; } = roleBonuses;
}
