namespace Solvane.Quorin.Features.Render;

/// <summary>
/// Tells the material of the sprite beside it where the sprite lies on its texture, for shaders that let it scroll, and goes.
/// </summary>
public sealed class UvScrollBase : ScriptComponent
{
    protected override void OnAwake()
    {
        if (GetComponent<SpriteRenderer>() is { Sprite.UvRect: var place } renderer)
        {
            renderer.Material.SetVector("_UvScaleOffset_ST", new(1 / place.Width, 1 / place.Height, -place.X, -place.Y));
        }

        Destroy(this);
    }
}
