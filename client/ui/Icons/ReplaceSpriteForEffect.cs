namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>A part of an effect that shows a sprite of the game's choice.</summary>
public class ReplaceSpriteForEffect : ScriptComponent
{
    [Stored]
    public SpriteRenderer Renderer { get; set; } = null!;

    /// <summary>Tells the parts of one effect apart.</summary>
    [Stored]
    public int Index { get; set; }

    public void ReplaceSprite(Sprite? sprite) => Renderer.Sprite = sprite;
}
