using Engine.Drawing;

namespace Engine;

/// <summary>A texture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    private Framebuffer framebuffer;
    private GraphicsCard? owner;

    /// <summary>What was drawn last; transparent while there is nothing to draw on.</summary>
    public override Color32[] GetPixels() =>
        GraphicsCard.Current is { } card ? card.Read(FramebufferOn(card)) : new Color32[Width * Height];

    internal Framebuffer FramebufferOn(GraphicsCard card)
    {
        var texture = HandleOn(card);
        if (owner != card)
        {
            owner = card;
            framebuffer = card.CreateFramebuffer(texture, Width, Height);
        }

        return framebuffer;
    }

    protected override void Release()
    {
        if (owner is not null && owner == GraphicsCard.Current)
        {
            owner.Delete(framebuffer);
        }

        owner = null;
        base.Release();
    }
}
