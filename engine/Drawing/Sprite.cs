using Engine.Drawing;

namespace Engine;

/// <summary>A picture that is part of a texture, with what is needed to place and stretch it.</summary>
public sealed class Sprite : EngineObject
{
    private readonly Picture? picture;
    private byte[]? alphas;

    static Sprite() => ContentFolder.AddLoader(static file => FromFile(file.FullPath, file.Part), ".svg", ".png", ".jpg");

    /// <param name="texture">Where the pixels are.</param>
    /// <param name="rect">Which part of the texture, in its pixels.</param>
    /// <param name="pivot">The point that stands on an object's position, as a fraction of the size.</param>
    /// <param name="pixelsPerUnit">How many pixels of the sprite make one unit of the world.</param>
    /// <param name="border">What keeps its size when the sprite is stretched, in pixels: left, bottom, right, top.</param>
    public Sprite(Texture texture, Rect rect, Vector2 pivot, float pixelsPerUnit = 100, Vector4 border = default)
    {
        Texture = texture;
        Rect = rect;
        Pivot = pivot;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        base.Name = texture.Name;
        UvRect = new(rect.X / texture.Width, rect.Y / texture.Height, rect.Width / texture.Width, rect.Height / texture.Height);
        Uv = [UvRect.Min, new(UvRect.X, UvRect.Max.Y), UvRect.Max, new(UvRect.Max.X, UvRect.Y)];
    }

    private Sprite(Picture picture)
        : this(picture.Texture, picture.Place, picture.Pivot, border: picture.Border)
    {
        this.picture = picture;
        base.Name = picture.Name;
    }

    // A sprite that nobody refers to any more leaves its place to others.
    ~Sprite()
    {
        if (picture is { Texture.IsShared: true })
        {
            Pictures.Abandon(picture);
        }
    }

    public Texture Texture { get; }

    /// <summary>Place and size in the texture, in its pixels.</summary>
    public Rect Rect { get; }

    public Vector2 Size => Rect.Size;

    /// <summary>The point that stands on an object's position, as a fraction of the size.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>Left, bottom, right and top, in pixels.</summary>
    public Vector4 Border { get; }

    /// <summary>Whether the picture says that it may lose its proportions.</summary>
    internal bool IsElastic => picture?.IsElastic == true;

    /// <summary>The place in the texture as fractions of its size. It never changes, even when the window does.</summary>
    public Rect UvRect { get; }

    /// <summary>The corners of <see cref="UvRect"/>: lower left, upper left, upper right, lower right.</summary>
    public IReadOnlyList<Vector2> Uv { get; }

    /// <summary>The box that the sprite fills around its pivot, in units of the world.</summary>
    public Bounds Bounds
    {
        get
        {
            var size = Size / PixelsPerUnit;
            var min = -Pivot * size;
            return new(new(min, 0), new(min + size, 0));
        }
    }

    /// <summary>False while the picture is still being drawn on another thread; it then shows as nothing.</summary>
    public bool IsReady => picture?.IsReady ?? Texture.IsReady;

    /// <summary>
    /// Loads a picture file, or the part of an SVG file that has this id. The size is known at once, the picture follows.
    /// A file that can't be read is reported and replaced by a stand-in.
    /// </summary>
    public static Sprite FromFile(string path, string? part = null) => new(Pictures.Load(path, part));

    /// <summary>The same sprites on one texture, for whoever draws all of them at once. Those that were made of a texture stay as they are.</summary>
    public static Sprite[] OnOneTexture(Sprite[] sprites) =>
        Array.TrueForAll(sprites, sprite => sprite.Texture == sprites[0].Texture) || Array.Exists(sprites, static sprite => sprite.picture is null)
            ? sprites
            : Array.ConvertAll(Pictures.LoadTogether(Array.ConvertAll(sprites, static sprite => sprite.picture!)), static picture => new Sprite(picture));

    /// <summary>How opaque the sprite is at a place, given as a fraction of its size. The first question takes a moment.</summary>
    public float AlphaAt(Vector2 place)
    {
        alphas ??= ReadAlphas();
        var pixel = Vector2.Clamp(place * Size, Vector2.Zero, Size - Vector2.One);
        return alphas[((int)pixel.Y * (int)Size.X) + (int)pixel.X] / 255f;
    }

    protected override void Release()
    {
        picture?.Free();
        GC.SuppressFinalize(this);
    }

    private byte[] ReadAlphas()
    {
        if (picture is null)
        {
            return ReadAlphas(Texture.GetPixels(), Texture.Width, Rect.Min);
        }

        using var block = picture.Render(1);
        return ReadAlphas(block.Pixels.Span, block.Width, new(block.Edge));
    }

    private byte[] ReadAlphas(ReadOnlySpan<Color32> pixels, int rowLength, Vector2 start)
    {
        var (width, height) = ((int)Size.X, (int)Size.Y);
        var read = new byte[width * height];
        for (var i = 0; i < read.Length; i++)
        {
            read[i] = pixels[(((int)start.Y + (i / width)) * rowLength) + (int)start.X + (i % width)].A;
        }

        return read;
    }
}
