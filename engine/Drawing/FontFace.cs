using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One installed font file in one style, with what it says about its glyphs.</summary>
internal sealed class FontFace
{
    private const float ItalicSlant = -0.22f;

    /// <summary>"CBDT", "COLR", "sbix" and "SVG ".</summary>
    private static readonly uint[] PictureTables = [0x43424454, 0x434F4C52, 0x73626978, 0x53564720];

    private readonly SKFont font;

    /// <summary>The size at which one unit of the font file is one pixel. Advances are exact there and scale from it, so that lines break alike at every resolution.</summary>
    private readonly float unitSize;

    /// <summary>The outlines of the glyphs at that size; none for those that are pictures or blank.</summary>
    private readonly Dictionary<ushort, SKPath?> paths = [];

    private readonly SKPaint fill = new() { IsAntialias = true, Color = SKColors.White };
    private readonly SKPaint stroke = new()
    {
        IsAntialias = true,
        Color = SKColors.Black,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    public FontFace(SKTypeface typeface, bool isBold, bool isItalic)
    {
        unitSize = Math.Max(1, typeface.UnitsPerEm);
        IsColored = Array.Exists(PictureTables, table => typeface.GetTableSize(table) > 0);
        font = new(typeface, unitSize)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
            Embolden = isBold && typeface.FontWeight < 600,
            SkewX = isItalic && !typeface.IsItalic ? ItalicSlant : 0,
        };
    }

    /// <summary>Whether its glyphs are pictures with colours of their own.</summary>
    public bool IsColored { get; }

    public ushort GlyphOf(int character) => font.GetGlyph(character);

    /// <summary>How far the next glyph stands, for a font size of 1.</summary>
    public float AdvanceOf(ushort glyph)
    {
        Span<float> widths = stackalloc float[1];
        font.Size = unitSize;
        font.GetGlyphWidths(new ReadOnlySpan<ushort>(in glyph), widths, default, null);
        return MathF.Round(widths[0]) / unitSize;
    }

    /// <summary>The whole pixels that a glyph touches at this size, outline included; y points down from the base line.</summary>
    public SKRectI BoundsOf(ushort glyph, float size, float outline)
    {
        var bounds = PathOf(glyph) is { } path ? SKMatrix.CreateScale(size / unitSize, size / unitSize).MapRect(path.Bounds) : BitmapBoundsOf(glyph, size);
        if (bounds.IsEmpty)
        {
            return default;
        }

        bounds.Inflate(outline + 0.5f, outline + 0.5f);
        return SKRectI.Ceiling(bounds, outwards: true);
    }

    /// <summary>Draws the outline in black, then the glyph over it in white. The base line starts at the origin.</summary>
    public void Draw(SKCanvas canvas, ushort glyph, float size, float outline)
    {
        if (PathOf(glyph) is not { } path)
        {
            DrawBitmap(canvas, glyph, size);
            return;
        }

        canvas.Scale(size / unitSize);
        if (outline > 0)
        {
            stroke.StrokeWidth = outline * 2 * unitSize / size;
            canvas.DrawPath(path, stroke);
        }

        canvas.DrawPath(path, fill);
    }

    private SKPath? PathOf(ushort glyph)
    {
        if (!paths.TryGetValue(glyph, out var path))
        {
            font.Size = unitSize;
            paths[glyph] = path = !IsColored && font.GetGlyphPath(glyph) is { IsEmpty: false } found ? found : null;
        }

        return path;
    }

    private SKRect BitmapBoundsOf(ushort glyph, float size)
    {
        Span<float> widths = stackalloc float[1];
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.Size = size;
        font.GetGlyphWidths(new ReadOnlySpan<ushort>(in glyph), widths, bounds, null);
        return bounds[0];
    }

    /// <summary>Coloured glyphs such as emoji have no path.</summary>
    private void DrawBitmap(SKCanvas canvas, ushort glyph, float size)
    {
        font.Size = size;
        using var builder = new SKTextBlobBuilder();
        builder.AddRun(new ReadOnlySpan<ushort>(in glyph), font, SKPoint.Empty);
        using var blob = builder.Build();
        if (blob is not null)
        {
            canvas.DrawText(blob, 0, 0, fill);
        }
    }
}

/// <summary>A character's glyph and the font that has it. The advance is for a font size of 1.</summary>
internal readonly record struct Glyph(FontFace Face, ushort Id, float Advance);
