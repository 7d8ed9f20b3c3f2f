using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The texture that glyphs are drawn into when a text first needs them, at the window's real pixels, each with its outline.
/// A full sheet makes way for one of twice its size; meshes that were built for the old one keep it until they are built again.
/// </summary>
internal sealed class GlyphSheet : Texture
{
    private const int SmallestSize = 1024;
    private const int LargestSize = 4096;
    private const int LargestGlyph = 512;

    private static readonly Color32[] Scratch = new Color32[LargestGlyph * LargestGlyph];

    private readonly Dictionary<(FontFace Face, ushort Glyph, float Size, float Outline), GlyphPlace> places = [];
    private readonly GraphicsCard? card = GraphicsCard.Current;
    private readonly float scale = Screen.PixelScale;
    private int x = 1;
    private int y = 1;
    private int rowHeight;

    private GlyphSheet(int width, int height)
        : base(width, height) => Name = "Glyphs";

    /// <summary>The sheet for new meshes: it belongs to the surface and scale in use.</summary>
    public static GlyphSheet Current
    {
        get
        {
            if (field is null || field.card != GraphicsCard.Current || field.scale != Screen.PixelScale)
            {
                field = new(SmallestSize, SmallestSize);
            }

            return field;
        }

        private set;
    }

    internal override bool HoldsGlyphs => true;

    /// <summary>Finds or draws a glyph. Sizes are real pixels. False when a new sheet has taken over, and the mesh has to be begun anew.</summary>
    public bool TryPlace(FontFace face, ushort glyph, float size, float outline, out GlyphPlace place)
    {
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(places, (face, glyph, size, outline), out var isKnown);
        if (!isKnown)
        {
            var bounds = face.BoundsOf(glyph, size, outline);
            if (bounds.Width > LargestGlyph || bounds.Height > LargestGlyph)
            {
                bounds = default;
            }

            if (!TryFindRoom(bounds.Width, bounds.Height))
            {
                places.Remove((face, glyph, size, outline));
                Current = new(Height, Math.Min(Width * 2, LargestSize));
                place = default;
                return false;
            }

            known = new(bounds.Left, bounds.Top, bounds.Width, bounds.Height, new(x / (float)Width, y / (float)Height, bounds.Width / (float)Width, bounds.Height / (float)Height));
            Draw(face, glyph, size, outline, bounds);
            x += bounds.Width + 1;
        }

        place = known;
        return true;
    }

    private bool TryFindRoom(int width, int height)
    {
        if (x + width + 1 > Width)
        {
            x = 1;
            y += rowHeight + 1;
            rowHeight = 0;
        }

        rowHeight = Math.Max(rowHeight, height);
        return y + height + 1 <= Height;
    }

    private unsafe void Draw(FontFace face, ushort glyph, float size, float outline, SKRectI bounds)
    {
        if (card is null || bounds.IsEmpty)
        {
            return;
        }

        var pixels = Scratch.AsSpan(0, bounds.Width * bounds.Height);
        pixels.Clear();
        fixed (Color32* data = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(bounds.Width, bounds.Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)data, bounds.Width * sizeof(Color32));

            // The lowest row comes first, as in every texture.
            surface.Canvas.Scale(1, -1);
            surface.Canvas.Translate(-bounds.Left, -bounds.Bottom);
            face.Draw(surface.Canvas, glyph, size, outline);
            surface.Canvas.Flush();
        }

        card.FillPart(HandleOn(card), x, y, bounds.Width, bounds.Height, pixels);
    }
}

/// <summary>Where a glyph is in its sheet, and where it lies around the pen, in real pixels; y points down from the base line.</summary>
internal readonly record struct GlyphPlace(int Left, int Top, int Width, int Height, Rect Uv);
