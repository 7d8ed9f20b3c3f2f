using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>A support skill and the character that has it.</summary>
public sealed class CharacterSupportSkill(SupportSkillMasterResponse master, Character character) : SupportSkill(master)
{
    public Character Character { get; set; } = character;
}
