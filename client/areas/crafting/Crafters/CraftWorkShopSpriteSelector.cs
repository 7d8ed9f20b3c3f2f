namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The crafters and the houses that they work in.</summary>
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

    /// <summary>In the order of the crafts.</summary>
    [Stored]
    public Sprite[] Figures { get; set; } = [];

    public Sprite GetCrafterSprite(CraftCategory category) => Figures[Array.IndexOf(Enum.GetValues<CraftCategory>(), category)];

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
