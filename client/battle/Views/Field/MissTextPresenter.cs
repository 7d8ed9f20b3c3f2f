using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The word over a member whom a skill has missed.</summary>
public sealed class MissTextPresenter : ScriptComponent
{
    [Stored]
    private Text _text = null!;

    public void SetColor(CommandSkillCategory skillCategory) => _text.OutlineColor = SolvaneColor.CommandSkillNameDisplay.FromCategory(skillCategory);
}
