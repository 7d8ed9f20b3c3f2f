namespace Solvane.Quorin.Areas.Skill.Scripts;

public enum CommandSkillThumbnailSize
{
    Normal = 0,
    Mini = 1,
    Micro = 2,
}
