namespace Engine.Drawing;

/// <summary>The pixels of a sheet on one graphics card, at one scale. They take room only from the first picture on.</summary>
internal sealed class SheetStorage(GraphicsCard card, int width, int height, float scale)
{
    private (FilterMode Filter, WrapMode Wrap)? sampling;
    private bool hasSmallerCopies;
    private uint handle;

    public GraphicsCard Card => card;

    public float Scale => scale;

    /// <param name="place">In pixels of the game.</param>
    /// <param name="block">What is seen there.</param>
    public void Put(Vector2 place, PixelBlock block)
    {
        var isWhole = block.Width == width && block.Height == height;
        if (handle == 0)
        {
            handle = card.CreateTexture();
            if (!isWhole)
            {
                card.AllocateEmpty(handle, width, height);
            }
        }

        if (!isWhole)
        {
            card.FillPart(handle, (int)(place.X * scale) - block.Edge, (int)(place.Y * scale) - block.Edge, block.Width, block.Height, block.Pixels.Span);
            return;
        }

        card.Allocate(handle, block);
        (hasSmallerCopies, sampling) = (block.SmallerCopies.Length > 0, null);
    }

    /// <summary>Wipes out what stood there before, so that nobody sees it in the place of a picture that is still to come.</summary>
    /// <param name="place">In pixels of the game.</param>
    public void Clear(Rect place)
    {
        if (handle != 0 && card == GraphicsCard.Current)
        {
            var (rows, columns) = ((int)MathF.Ceiling(place.Height * scale), (int)MathF.Ceiling(place.Width * scale));
            card.FillPart(handle, (int)(place.X * scale), (int)(place.Y * scale), columns, rows, new Color32[rows * columns]);
        }
    }

    /// <summary>The texture's number; that of a transparent one while no picture has come.</summary>
    public uint HandleFor(FilterMode filter, WrapMode wrap)
    {
        if (handle == 0)
        {
            return Texture.Transparent.HandleOn(card);
        }

        if (sampling != (filter, wrap))
        {
            sampling = (filter, wrap);
            card.SetSampling(handle, filter, wrap, hasSmallerCopies);
        }

        return handle;
    }

    /// <summary>Any thread may call it.</summary>
    public void Drop() => card.Forget(Interlocked.Exchange(ref handle, 0));
}
