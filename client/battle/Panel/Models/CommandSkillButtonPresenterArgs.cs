using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A skill for a button, and who uses it.</summary>
public sealed class CommandSkillButtonPresenterArgs
{
    public required CurrentPlayer CurrentPlayer { get; set; }

    public required CommandSkill CommandSkill { get; set; }
}
