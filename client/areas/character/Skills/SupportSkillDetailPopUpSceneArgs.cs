using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Skill.Scenes;

/// <param name="lockedSkills">Those very objects among the skills that aren't reached yet.</param>
public sealed class SupportSkillDetailPopUpSceneArgs(ISupportSkill[] skills, ISupportSkill[]? lockedSkills = null)
    : PopupSceneArgsBase(SceneNames.SupportSkillDetailPopUp)
{
    public ISupportSkill[] Skills { get; set; } = skills;

    public ISupportSkill[] LockedSkills { get; set; } = lockedSkills ?? [];
}
