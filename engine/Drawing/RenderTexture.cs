using Engine.Drawing;

namespace Engine;

/// <summary>A texture that cameras draw into. On a large window it has more real pixels than its size says, so that it looks as sharp as the rest.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    private float scale = ScaleNow;
    private Framebuffer framebuffer;
    private GraphicsCard? owner;

    private static float ScaleNow => Math.Max(1, Screen.PixelScale);

    /// <summary>What was drawn last; transparent while there is nothing to draw on.</summary>
    public override Color32[] GetPixels() =>
        GraphicsCard.Current is { } card ? card.Read(FramebufferOn(card), Width, Height) : new Color32[Width * Height];

    private protected override (int Width, int Height) RealSize => ((int)MathF.Round(Width * scale), (int)MathF.Round(Height * scale));

    /// <summary>The place for a new drawing. It changes its size with the window, and is empty then.</summary>
    internal Framebuffer FitFramebufferOn(GraphicsCard card)
    {
        if (scale != ScaleNow)
        {
            scale = ScaleNow;
            owner?.Forget(framebuffer);
            owner = null;
            Apply();
        }

        return FramebufferOn(card);
    }

    internal Framebuffer FramebufferOn(GraphicsCard card)
    {
        var texture = HandleOn(card);
        if (owner != card)
        {
            owner = card;
            framebuffer = card.CreateFramebuffer(texture, RealSize.Width, RealSize.Height);
        }

        return framebuffer;
    }

    private protected override void Abandon()
    {
        owner?.Forget(framebuffer);
        base.Abandon();
    }

    protected override void Release()
    {
        owner?.Forget(framebuffer);
        owner = null;
        base.Release();
    }
}
