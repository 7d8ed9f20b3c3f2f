using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The name of a skill on a ribbon in the colour of its category. The ribbon is as long as the name.</summary>
public class SkillNameBanner : ScriptComponent
{
    private const float OutlineShade = 0.65f;

    /// <summary>What the ribbon is longer than the name.</summary>
    [Stored]
    private float Margin { get; set; }

    [Stored]
    public Text CommandSkillNameText { get; private set; } = null!;

    [Stored]
    public Image CommandSkillNameBack { get; private set; } = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    public void ShowCommandSkillName(string commandSkillName, CommandSkillCategory skillCategory)
    {
        (CommandSkillNameBack.Color, CommandSkillNameText.OutlineColor) = ColorsOf(skillCategory);
        CommandSkillNameText.text = commandSkillName;
        RectTransform.SetWidth(CommandSkillNameText.PreferredWidth + Margin);
        SceneObject.SetActive(true);
    }

    protected virtual (Color Ribbon, Color Outline) ColorsOf(CommandSkillCategory category) => (
        SolvaneColor.CommandSkillBackgroundMultiply.FromCategory(category),
        (category == CommandSkillCategory.Weakening ? SolvaneColor.CommandSkillBackgroundOverlay.MagicalAttack : SolvaneColor.CommandSkillBackgroundOverlay.FromCategory(category))
            * new Color(OutlineShade, OutlineShade, OutlineShade));
}

/// <summary>Names the secret art of a player while the field is dark.</summary>
public sealed class RoleSkillNamePresenter : SkillNameBanner
{
    /// <summary>The ribbon has to be as long as its name already.</summary>
    public void SetCommandSkillNamePosition(float x, float y) => RectTransform.AnchoredPosition = FieldUIPlaces.KeepInside(new(x, y), RectTransform.Size);
}

/// <summary>Names the skill that a part of an enemy counts down to.</summary>
public sealed class SkillCountSkillNamePresenter : SkillNameBanner
{
    protected override (Color Ribbon, Color Outline) ColorsOf(CommandSkillCategory category) =>
        (SolvaneColor.CommandSkillNameDisplay.FromCategory(category), SolvaneColor.CommandSkillNameDisplay.FromCategory(category));
}
