using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture file and its place in a sheet of textures.</summary>
internal sealed class Picture(string name, PictureFile file)
{
    private const int FramesToKeep = 120;

    /// <summary>Large copies have a texture each, which goes once it wasn't shown for so long, though the picture itself may stay.</summary>
    private const int FramesToKeepLarge = 900;

    private static readonly List<Picture> WithLargeCopies = [];

    private List<SizedCopy>? copies;

    public string Name => name;

    public Vector2 Pivot => file.Pivot;

    public Vector4 Border => file.Border;

    public Vector2 Size => file.Size;

    public bool IsElastic => file.IsElastic;

    public bool IsDrawnSmall => file.IsDrawnSmall;

    public PictureSheet Texture { get; set; } = null!;

    /// <summary>In pixels of the game, from the lower left of the sheet.</summary>
    public Rect Place { get; set; }

    /// <summary>The place as fractions of the sheet.</summary>
    public Rect UvRect => new(Place.X / Texture.Width, Place.Y / Texture.Height, Place.Width / Texture.Width, Place.Height / Texture.Height);

    /// <summary>The graphics card's texture that it was last drawn into.</summary>
    public SheetStorage? Storage { get; set; }

    public bool IsReady
    {
        get
        {
            Texture.Want(this);
            return GraphicsCard.Current is null || Texture.Shows(this);
        }
    }

    /// <summary>True for one that was loaded while nobody looked, until somebody needs it.</summary>
    public bool IsPostponed { get; set; }

    /// <summary>The same picture without a place.</summary>
    public Picture Copy() => new(name, file);

    /// <summary>Gives back the textures of large copies that nobody has seen for a while.</summary>
    public static void DropUnusedLarge()
    {
        for (var i = WithLargeCopies.Count - 1; i >= 0; i--)
        {
            var picture = WithLargeCopies[i];
            picture.DropUnused(FramesToKeepLarge);
            if (!picture.copies!.Exists(static copy => copy.IsLarge))
            {
                WithLargeCopies.RemoveAt(i);
            }
        }
    }

    public void Free()
    {
        Texture.Free(this);
        copies?.ForEach(copy => copy.Picture?.Free());
    }

    /// <summary>Any thread may call it.</summary>
    public void AbandonCopies() => copies?.ForEach(static copy => Pictures.Abandon(copy.Picture));

    /// <summary>The same picture drawn at another size, once it is ready. The first size is taken for the lasting one, and so is any while time stands still.</summary>
    public Picture? SizedTo(float size)
    {
        var copy = CopyOf(size);
        var now = Time.FrameCount;
        copy.FirstFrame = copy.LastFrame < now - 1 ? now : copy.FirstFrame;
        copy.LastFrame = now;
        if (copy.Picture is null && (copies!.Count == 1 || Time.UnscaledDeltaTime == 0 || now - copy.FirstFrame >= SizedPictures.FramesToWait))
        {
            copy.Picture = Pictures.Load(new(name, new ScaledFile(file, size)));
            if (copy.IsLarge && !WithLargeCopies.Contains(this))
            {
                WithLargeCopies.Add(this);
            }
        }

        return copy.Picture is { IsReady: true } ? copy.Picture : null;
    }

    /// <summary>
    /// Draws the picture at this scale, the lowest row first and its alpha multiplied in. Any thread may call it.
    /// In a shared sheet its edge is drawn twice, so that stretching it shows no seam.
    /// </summary>
    public unsafe PixelBlock Render(float scale)
    {
        var edge = Texture is { IsShared: true } ? 1 : 0;
        var (width, height) = ((int)MathF.Ceiling(Size.X * scale) + (2 * edge), (int)MathF.Ceiling(Size.Y * scale) + (2 * edge));
        var block = new PixelBlock(width, height, edge);
        using var surface = SKSurface.Create(block.Format, block.Pixels.Start, width * sizeof(Color32));
        surface.Canvas.Translate(edge, edge);
        surface.Canvas.Scale(scale, -scale);
        surface.Canvas.Translate(0, -Size.Y);
        surface.Canvas.ClipRect(new(0, 0, Size.X, Size.Y));
        file.Draw(surface.Canvas);
        surface.Canvas.Flush();

        if (edge > 0)
        {
            RepeatEdges(block.Pixels.Span, width, height);
        }

        return block;
    }

    private SizedCopy CopyOf(float size)
    {
        copies ??= [];
        foreach (var copy in copies)
        {
            if (copy.Size == size)
            {
                return copy;
            }
        }

        DropUnused(FramesToKeep);
        copies.Add(new(size));
        return copies[^1];
    }

    private void DropUnused(int framesToKeep)
    {
        for (var i = copies!.Count - 1; i >= 0; i--)
        {
            if (copies[i].LastFrame < Time.FrameCount - framesToKeep)
            {
                copies[i].Picture?.Free();
                copies.RemoveAt(i);
            }
        }
    }

    private static void RepeatEdges(Span<Color32> pixels, int width, int height)
    {
        for (var row = 1; row < height - 1; row++)
        {
            pixels[row * width] = pixels[(row * width) + 1];
            pixels[(row * width) + width - 1] = pixels[(row * width) + width - 2];
        }

        pixels.Slice(width, width).CopyTo(pixels);
        pixels.Slice((height - 2) * width, width).CopyTo(pixels[((height - 1) * width)..]);
    }
}

/// <summary>A picture at another size, and since when it has been asked for in every frame.</summary>
internal sealed class SizedCopy(float size)
{
    public float Size => size;

    public Picture? Picture { get; set; }

    /// <summary>Whether it has a texture for itself.</summary>
    public bool IsLarge => Picture is { Texture.IsShared: false };

    public int FirstFrame { get; set; }

    public int LastFrame { get; set; } = int.MinValue / 2;
}
