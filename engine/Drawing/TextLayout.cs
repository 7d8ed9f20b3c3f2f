using Engine.Drawing;

namespace Engine;

/// <summary>One line of a laid out text: its characters and its place, from the top of the text downwards.</summary>
public readonly record struct TextLine(int Start, int Length, float Top, float Height, float Width);

/// <summary>
/// Breaks a text into lines and places its glyphs. The origin is the pivot of the rectangle, y points up.
/// Asking again for an unchanged text costs nothing.
/// </summary>
public sealed class TextLayout
{
    private static readonly TextFlow Ruler = new();

    private readonly TextFlow flow = new();
    private string text = "";
    private TextSettings settings;
    private Vector2 extents;
    private Vector2 pivot;
    private GlyphSheet? sheet;
    private Vector2 shift;

    /// <summary>
    /// One quad for each visible glyph: upper left, upper right, lower right, lower left,
    /// with the triangles (0, 1, 2) and (2, 3, 0).
    /// </summary>
    public Mesh Mesh { get; } = new();

    /// <summary>The texture that <see cref="Mesh"/> was built for.</summary>
    public Texture Texture => sheet ?? Texture.White;

    /// <summary>The lines that are shown; start and length count characters without tags.</summary>
    public IReadOnlyList<TextLine> Lines => flow.Lines;

    /// <summary>The size in use, which best fit may have chosen.</summary>
    public int FontSize { get; private set; }

    /// <summary>The room that the shown lines take.</summary>
    public Vector2 Size => flow.Size;

    /// <summary>All characters without tags, also those of lines that are left out.</summary>
    internal IReadOnlyList<StyledCharacter> Characters => flow.Characters;

    /// <summary>The size that a text takes when it may be this large; either extent may be infinite.</summary>
    public static Vector2 Measure(string text, in TextSettings settings, Vector2 extents)
    {
        Ruler.Fill(text, settings with { VerticalOverflow = VerticalOverflow.Overflow }, extents);
        return Ruler.Size;
    }

    /// <summary>
    /// Lays out a text in a rectangle of this size whose origin is the pivot, a fraction of the size.
    /// Tells whether the mesh changed. Glyphs move at times, for example with the window's size, so ask in every frame that shows the text.
    /// </summary>
    public bool Update(string newText, in TextSettings newSettings, Vector2 newExtents, Vector2 newPivot)
    {
        var isSame = text == newText && extents == newExtents && pivot == newPivot && settings == newSettings;
        if (isSame && sheet == GlyphSheet.Current)
        {
            return false;
        }

        if (!isSame)
        {
            (text, settings, extents, pivot) = (newText, newSettings, newExtents, newPivot);
            FontSize = flow.Fill(text, settings, extents);
        }

        // A full sheet is replaced by a larger one, for which everything is placed again.
        const int attempts = 3;
        for (var attempt = 0; attempt < attempts && !TryBuild(GlyphSheet.Current); attempt++)
        {
        }

        return true;
    }

    /// <summary>Where a caret stands before the character with this index, tags counted: its lower end, in the space of the mesh.</summary>
    public Vector2 CaretAt(int index)
    {
        var number = 0;
        while (number < flow.Lines.Count - 1 && IndexOf(flow.Lines[number + 1].Start) <= index)
        {
            number++;
        }

        var line = flow.Lines[number];
        var x = StartOf(line);
        for (var place = line.Start; place < line.Start + line.Length && IndexOf(place) < index; place++)
        {
            x += flow.Characters[place].Advance;
        }

        return new(x, TopOf(line) - line.Height);
    }

    /// <summary>The character before which a caret belongs when a player taps this point.</summary>
    public int IndexAt(Vector2 point)
    {
        for (var i = 0; i < flow.Lines.Count; i++)
        {
            var line = flow.Lines[i];
            if (i < flow.Lines.Count - 1 && point.Y < TopOf(line) - line.Height)
            {
                continue;
            }

            var x = StartOf(line);
            for (var place = line.Start; place < line.Start + line.Length; place++)
            {
                var advance = flow.Characters[place].Advance;
                if (point.X < x + (advance / 2))
                {
                    return IndexOf(place);
                }

                x += advance;
            }

            return IndexOf(line.Start + line.Length);
        }

        return 0;
    }

    /// <summary>Where a laid out character stands in the text as it was given.</summary>
    private int IndexOf(int place) => place < flow.Characters.Count ? flow.Characters[place].Index : text.Length;

    private float StartOf(in TextLine line)
    {
        var column = (int)settings.Alignment % 3;
        var room = float.IsFinite(extents.X) ? extents.X : flow.Size.X;
        return ((room - line.Width) * column / 2) - (room * pivot.X) + shift.X;
    }

    private float TopOf(in TextLine line)
    {
        var row = (int)settings.Alignment / 3;
        var room = float.IsFinite(extents.Y) ? extents.Y : flow.Size.Y;
        return (room * (1 - pivot.Y)) - ((room - flow.Size.Y) * row / 2) - line.Top + shift.Y;
    }

    private bool TryBuild(GlyphSheet target)
    {
        sheet = target;
        shift = default;
        Mesh.Clear();
        foreach (var line in flow.Lines)
        {
            if (!TryBuildLine(target, line))
            {
                return false;
            }
        }

        if (settings.IsAlignedByGeometry && Mesh.VertexCount > 0)
        {
            AlignByGeometry();
        }

        return true;
    }

    private bool TryBuildLine(GlyphSheet target, in TextLine line)
    {
        var scale = Screen.PixelScale;
        var outline = settings.OutlineWidth * scale;
        var pen = StartOf(line);
        var size = line.Height / (TextFlow.Ascent + TextFlow.Descent);
        var baseLine = MathF.Round((TopOf(line) - (size * TextFlow.Ascent)) * scale);
        for (var i = line.Start; i < line.Start + line.Length; i++)
        {
            var character = flow.Characters[i];
            if (!target.TryPlace(character.Glyph.Face, character.Glyph.Id, character.Size * scale, outline, out var place))
            {
                return false;
            }

            if (place.Width > 0)
            {
                AddGlyph(place, MathF.Round(pen * scale), baseLine, scale, character);
            }

            pen += character.Advance;
        }

        return true;
    }

    /// <summary>Glyphs stand on whole pixels, which keeps them sharp.</summary>
    private void AddGlyph(in GlyphPlace place, float x, float baseLine, float scale, in StyledCharacter character)
    {
        var (left, right) = ((x + place.Left) / scale, (x + place.Left + place.Width) / scale);
        var (top, bottom) = ((baseLine - place.Top) / scale, (baseLine - place.Top - place.Height) / scale);
        var (min, max) = (place.Uv.Min, place.Uv.Max);
        var corner = new Vertex(default, character.Color, default) { Uv1 = character.Glyph.Face.IsColored ? Vertex.Picture : default };
        Mesh.AddQuad(
            corner with { Position = new(left, top, 0), Uv0 = new(min.X, max.Y) },
            corner with { Position = new(right, top, 0), Uv0 = max },
            corner with { Position = new(right, bottom, 0), Uv0 = new(max.X, min.Y) },
            corner with { Position = new(left, bottom, 0), Uv0 = min });
    }

    private void AlignByGeometry()
    {
        var bounds = Mesh.Bounds;
        var free = extents - new Vector2(bounds.Size.X, bounds.Size.Y);
        var column = (int)settings.Alignment % 3;
        var row = (int)settings.Alignment / 3;
        var target = new Vector2(free.X * column / 2, free.Y * (2 - row) / 2) - (extents * pivot);
        shift = target - new Vector2(bounds.Min.X, bounds.Min.Y);
        shift = new(float.IsFinite(shift.X) ? shift.X : 0, float.IsFinite(shift.Y) ? shift.Y : 0);
        foreach (ref var vertex in Mesh.Vertices)
        {
            vertex.Position += new Vector3(shift, 0);
        }
    }
}
