namespace Engine;

/// <summary>Where a text lies in its rectangle.</summary>
public enum TextAnchor
{
    UpperLeft = 0,
    UpperCenter = 1,
    UpperRight = 2,
    MiddleLeft = 3,
    MiddleCenter = 4,
    MiddleRight = 5,
    LowerLeft = 6,
    LowerCenter = 7,
    LowerRight = 8,
}

/// <summary>What a text does when a line is wider than its rectangle.</summary>
public enum HorizontalOverflow
{
    Wrap = 0,
    Overflow = 1,
}

/// <summary>What a text does when its lines are taller than its rectangle.</summary>
public enum VerticalOverflow
{
    /// <summary>Leaves out the lines that don't fit.</summary>
    Truncate = 0,
    Overflow = 1,
}

/// <summary>Everything but the words that decides how a text looks.</summary>
public readonly record struct TextSettings()
{
    public Font? Font { get; init; } = Font.Default;

    public int FontSize { get; init; } = 18;

    public FontStyle FontStyle { get; init; }

    public Color32 Color { get; init; } = new(255, 255, 255);

    public TextAnchor Alignment { get; init; }

    public HorizontalOverflow HorizontalOverflow { get; init; }

    public VerticalOverflow VerticalOverflow { get; init; }

    /// <summary>The distance between lines, as a multiple of the font's own.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Whether tags such as &lt;color=#FF0000&gt;, &lt;size=30&gt;, &lt;b&gt; and &lt;i&gt; count.</summary>
    public bool IsRichText { get; init; } = true;

    /// <summary>Whether somebody is writing it: then a line keeps its end while the next ones grow.</summary>
    public bool IsTyped { get; init; }

    /// <summary>Takes the largest size between the two below at which the text fits.</summary>
    public bool IsBestFit { get; init; }

    public int BestFitMinSize { get; init; } = 10;

    public int BestFitMaxSize { get; init; } = 40;

    /// <summary>Centres what is seen of the glyphs instead of the room that the font gives them.</summary>
    public bool IsAlignedByGeometry { get; init; }

    /// <summary>How far an outline reaches beyond the letters, in pixels; its colour is given when drawing.</summary>
    public float OutlineWidth { get; init; }
}
