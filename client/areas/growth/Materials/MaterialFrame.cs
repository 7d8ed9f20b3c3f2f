using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>The frame around a material, in the colour of its rank.</summary>
[RequiresComponent(typeof(ImageElement))]
public sealed class MaterialFrame : ScriptComponent
{
    [Stored]
    public AccessorySpriteSelector SpriteSelector { get; set; } = null!;

    public void ShowRank(int rank) => GetComponent<ImageElement>()!.Source!.Sprite = SpriteSelector.GetFrameSprite((AccessoryRank)rank);
}
