using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A crafter's badge and level.</summary>
public sealed class CrafterLevelPlate : ScriptComponent
{
    [Stored]
    public ImageElement CrafterIcon { get; set; } = null!;

    [Stored]
    public TextElement CrafterLevelLabel { get; set; } = null!;

    [Stored]
    public TextElement CrafterLevel { get; set; } = null!;

    [Stored]
    public AccessorySpriteSelector SpriteSelector { get; set; } = null!;

    public void ShowCrafter(Crafter crafter) => ShowCrafter(crafter.CraftCategory, crafter.CrafterLevel);

    public void ShowCrafter(CraftCategory category, int level)
    {
        CrafterIcon.Sprite = SpriteSelector.GetCrafterSprite(category);
        CrafterLevelLabel.Text = Term.Shared.StatusLevel.GetTerm().ToEnclosedInColorTag(Color.Lerp(SolvaneColor.CrarfterColor.GetColor(category), Color.White, 0.4f));
        CrafterLevel.Text = $"{level}";
    }
}
