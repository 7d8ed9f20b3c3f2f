using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Skill.Scripts;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

/// <summary>The name and kind of a featured character's skill.</summary>
public sealed class PickupCharacterSkillInfoPresenter : ScriptComponent
{
    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryImage { get; set; } = null!;

    [Stored]
    public ElementIconSetter ElementIcon { get; set; } = null!;

    [Stored]
    public TextElement SkillNameText { get; set; } = null!;

    [Stored]
    public UIElement IsSpecialSkillIcon { get; set; } = null!;

    /// <param name="skill">None while another character comes.</param>
    public void ShowSkill(CommandSkillMaster? skill)
    {
        SkillNameText.Text = skill?.Name ?? Term.Gacha.PickUpCharacterMovingName.GetTerm();
        SkillCategoryImage.ShowInPlace(skill is not null);
        ElementIcon.ShowInPlace(skill is not null);
        IsSpecialSkillIcon.Show(skill is { CommandSkillType: CommandSkillType.Spectacle });
        if (skill is not null)
        {
            SkillCategoryImage.Sprite = SkillCategoryAtlas.GetSprite(skill.CommandSkillCategory);
            ElementIcon.Element = skill.Element;
        }
    }
}

/// <summary>Says why a character is featured.</summary>
public sealed class GachaPickupCharacterRibbonTypePresenter : ScriptComponent
{
    [Stored]
    public UIElement FesRibbon { get; set; } = null!;

    [Stored]
    public UIElement RateUpRibbon { get; set; } = null!;

    public void ShowRibbon(GachaPickupCharacterRibbonType type)
    {
        FesRibbon.ShowInPlace(type == GachaPickupCharacterRibbonType.FestivalOnly);
        RateUpRibbon.ShowInPlace(type == GachaPickupCharacterRibbonType.RateUp);
    }
}
