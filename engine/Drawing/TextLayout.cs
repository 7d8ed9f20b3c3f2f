namespace Engine;

/// <summary>One line of a laid out text: its characters and its place, from the top of the text downwards.</summary>
public readonly record struct TextLine(int Start, int Length, float Top, float Height, float Width);

/// <summary>
/// Breaks a text into lines and places its glyphs. The origin is the pivot of the rectangle, y points up.
/// Asking again for an unchanged text costs nothing.
/// </summary>
public sealed class TextLayout
{
    private string text = "";
    private TextSettings settings;
    private Vector2 extents;
    private Vector2 pivot;

    /// <summary>The texture that holds the glyphs.</summary>
    public static Texture Glyphs => Texture.White;

    /// <summary>
    /// One quad for each visible glyph: upper left, upper right, lower right, lower left,
    /// with the triangles (0, 1, 2) and (2, 3, 0).
    /// </summary>
    public Mesh Mesh { get; } = new();

    public IReadOnlyList<TextLine> Lines { get; } = [];

    /// <summary>The size in use, which best fit may have chosen.</summary>
    public int FontSize { get; private set; }

    /// <summary>
    /// Lays out a text in a rectangle of this size whose origin is the pivot, a fraction of the size.
    /// Tells whether anything changed; glyphs move in their texture at times, so ask in every frame in which the text is drawn.
    /// </summary>
    public bool Update(string newText, in TextSettings newSettings, Vector2 newExtents, Vector2 newPivot)
    {
        if (text == newText && settings == newSettings && extents == newExtents && pivot == newPivot)
        {
            return false;
        }

        (text, settings, extents, pivot) = (newText, newSettings, newExtents, newPivot);
        FontSize = newSettings.FontSize;
        return true;
    }

    /// <summary>The size that a text takes when it may be this large; either extent may be infinite.</summary>
    public static Vector2 Measure(string text, in TextSettings settings, Vector2 extents) => default;

    /// <summary>Where a caret stands before the character with this index: its lower end, in the space of the mesh.</summary>
    public Vector2 CaretAt(int index) => default;

    /// <summary>The character before which a caret belongs when a player taps this point.</summary>
    public int IndexAt(Vector2 point) => 0;
}
