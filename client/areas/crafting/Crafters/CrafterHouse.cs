using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A crafter's house, with his level on its doorstep.</summary>
public sealed class CrafterHouse : ScriptComponent
{
    [Stored]
    public ImageElement Building { get; set; } = null!;

    [Stored]
    public CrafterLevelPlate Plate { get; set; } = null!;

    [Stored]
    public CraftWorkShopSpriteSelector CraftWorkShopSpriteSelector { get; set; } = null!;

    public void ShowCrafter(CraftCategory category, int level)
    {
        Building.Sprite = CraftWorkShopSpriteSelector.GetCrafterBuildingSprite(category);
        Plate.ShowCrafter(category, level);
    }
}
