namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The icons of the five elements.</summary>
public class ElementIconSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite FireSprite { get; set; } = null!;

    [Stored]
    public Sprite ThunderSprite { get; set; } = null!;

    [Stored]
    public Sprite WaterSprite { get; set; } = null!;

    [Stored]
    public Sprite LightSprite { get; set; } = null!;

    [Stored]
    public Sprite DarkSprite { get; set; } = null!;

    public Sprite? GetSprite(Elements element) => element switch
    {
        Elements.Fire => FireSprite,
        Elements.Thunder => ThunderSprite,
        Elements.Water => WaterSprite,
        Elements.Light => LightSprite,
        Elements.Dark => DarkSprite,
        _ => null,
    };
}
