using System.Xml;
using Engine.Drawing;

namespace Engine;

/// <summary>What a texture shows between its pixels.</summary>
public enum FilterMode
{
    /// <summary>The nearest pixel.</summary>
    Point = 0,

    /// <summary>A mixture of the four nearest pixels.</summary>
    Bilinear = 1,
}

/// <summary>What a texture shows beyond its edges.</summary>
public enum WrapMode
{
    Repeat = 0,

    /// <summary>The pixels of the edge go on.</summary>
    Clamp = 1,
}

/// <summary>A picture made of pixels, the lowest row first. New ones are transparent.</summary>
public class Texture : EngineObject
{
    private Color32[]? pixels;
    private GraphicsCard? card;
    private uint handle;
    private bool isChanged;
    private bool isSampledAnew;

    static Texture() => ContentFolder.AddLoader(static file => FromFile(file.FullPath, file.Part), ".svg", ".png", ".jpg");

    public Texture(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
    }

    // Whoever drops a texture without destroying it must not lose memory of the graphics card.
    ~Texture() => Abandon();

    /// <summary>One white pixel, for shapes without a picture.</summary>
    public static Texture White { get; } = CreateWhite();

    internal static Texture Transparent { get; } = new(1, 1) { Name = "Transparent" };

    public int Width { get; }

    public int Height { get; }

    public FilterMode Filter
    {
        get;
        set
        {
            field = value;
            isSampledAnew = true;
        }
    } = FilterMode.Bilinear;

    public WrapMode Wrap
    {
        get;
        set
        {
            field = value;
            isSampledAnew = true;
        }
    } = WrapMode.Clamp;

    /// <summary>False while the picture is still being drawn on another thread. Without a surface nothing is, and nobody has to wait.</summary>
    public virtual bool IsReady => true;

    /// <summary>How many pixels the graphics card keeps.</summary>
    private protected virtual (int Width, int Height) RealSize => (Width, Height);

    /// <summary>True for glyphs, which shaders colour in two parts.</summary>
    internal virtual bool HoldsGlyphs => false;

    /// <summary>Loads a picture file, or a part of an SVG file, as a texture of its own. The size is known at once, the picture follows.</summary>
    public static Texture FromFile(string path, string? part = null) => Pictures.Load(path, part, isAlone: true).Texture;

    /// <summary>Shows a picture whose file is in memory: PNG, JPEG or SVG. The size is known at once, the picture follows.</summary>
    public static Texture FromEncoded(byte[] data, string name = "")
    {
        try
        {
            return Pictures.Load(new(name, PictureFile.Read(data)), isAlone: true).Texture;
        }
        catch (Exception fault) when (fault is InvalidDataException or XmlException)
        {
            throw new InvalidDataException($"'{name}' is no picture.", fault);
        }
    }

    public void SetPixels(ReadOnlySpan<Color32> values)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(values.Length, Width * Height, nameof(values));
        values.CopyTo(pixels ??= new Color32[Width * Height]);
    }

    public void SetPixel(int x, int y, Color32 value) => (pixels ??= new Color32[Width * Height])[(y * Width) + x] = value;

    /// <summary>The pixels, the lowest row first, with straight alpha.</summary>
    public virtual Color32[] GetPixels() => pixels is null ? new Color32[Width * Height] : [.. pixels];

    /// <summary>Shows what was set since the last call.</summary>
    public void Apply() => isChanged = true;

    public byte[] EncodePng() => Png.Encode(GetPixels(), Width, Height);

    /// <summary>The texture's number on the graphics card, brought up to date.</summary>
    internal virtual uint HandleOn(GraphicsCard current)
    {
        if (card == current && !isChanged && !isSampledAnew)
        {
            return handle;
        }

        if (card != current || isChanged)
        {
            handle = card == current ? handle : current.CreateTexture();
            card = current;
            Fill(current, handle);
        }

        current.SetSampling(handle, Filter, Wrap);
        isChanged = isSampledAnew = false;
        return handle;
    }

    /// <summary>Gives back what the garbage collector doesn't know. It calls this on a thread of its own.</summary>
    private protected virtual void Abandon() => card?.Forget(handle);

    private void Fill(GraphicsCard current, uint target)
    {
        if (pixels is null)
        {
            current.AllocateEmpty(target, RealSize.Width, RealSize.Height);
        }
        else
        {
            current.FillTexture(target, Width, Height, pixels);
        }
    }

    protected override void Release()
    {
        card?.Forget(handle);
        card = null;
        pixels = null;
        GC.SuppressFinalize(this);
    }

    private static Texture CreateWhite()
    {
        var white = new Texture(1, 1) { Name = "White" };
        white.SetPixel(0, 0, new(255, 255, 255));
        return white;
    }
}
