namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The houses that crafters work in.</summary>
public sealed class CraftWorkShopSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite InitialSprite { get; set; } = null!;

    [Stored]
    public Sprite BlacksmithSprite { get; set; } = null!;

    [Stored]
    public Sprite SewingSprite { get; set; } = null!;

    [Stored]
    public Sprite WorkmanshipSprite { get; set; } = null!;

    [Stored]
    public Sprite AlchemySprite { get; set; } = null!;

    public Sprite? GetCrafterBuildingSprite(CraftCategory category) => category switch
    {
        CraftCategory.Initial => InitialSprite,
        CraftCategory.Smithing => BlacksmithSprite,
        CraftCategory.Sewing => SewingSprite,
        CraftCategory.Craftwork => WorkmanshipSprite,
        CraftCategory.Alchemy => AlchemySprite,
        _ => null,
    };
}
