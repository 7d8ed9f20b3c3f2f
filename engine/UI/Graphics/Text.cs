namespace Engine;

/// <summary>Shows a text.</summary>
public class Text : MaskableGraphic, ILayoutElement
{
    private TextLayout? layout;

    [Stored]
    public virtual string text
    {
        get;
        set
        {
            value ??= "";
            if (field != value)
            {
                field = value;
                SetAllDirty();
            }
        }
    } = "";

    [Stored]
    public Font? Font { get; set => Set(ref field, value); }

    [Stored]
    public int FontSize { get; set => Set(ref field, value); } = 18;

    [Stored]
    public FontStyle FontStyle { get; set => Set(ref field, value); }

    [Stored]
    public TextAnchor Alignment { get; set => Set(ref field, value); }

    /// <summary>Centres what is seen of the glyphs instead of the room that the font gives them.</summary>
    [Stored]
    public bool AlignByGeometry { get; set => Set(ref field, value); }

    [Stored]
    public HorizontalOverflow HorizontalOverflow { get; set => Set(ref field, value); }

    [Stored]
    public VerticalOverflow VerticalOverflow { get; set => Set(ref field, value); } = VerticalOverflow.Overflow;

    /// <summary>The distance between lines, as a multiple of the font's own.</summary>
    [Stored]
    public float LineSpacing { get; set => Set(ref field, value); } = 1;

    /// <summary>Whether tags in the text count.</summary>
    [Stored]
    public bool SupportRichText { get; set => Set(ref field, value); } = true;

    /// <summary>Takes the largest font size between the two below at which the text fits.</summary>
    [Stored]
    public bool ResizeTextForBestFit { get; set => Set(ref field, value); }

    [Stored]
    public int ResizeTextMinSize { get; set => Set(ref field, value); } = 10;

    [Stored]
    public int ResizeTextMaxSize { get; set => Set(ref field, value); } = 40;

    /// <summary>The width of the line that is drawn around the letters first, as a share of the font size. The look's has 0.22.</summary>
    [Stored]
    public float OutlineWidth { get; set => Set(ref field, value); }

    [Stored]
    public Color OutlineColor { get; set => Set(ref field, value); } = UIColors.Ink;

    public override Texture? MainTexture => Layout.Texture;

    /// <summary>All that <see cref="TextLayout.Measure"/> needs to know of the look.</summary>
    public TextSettings Settings => new()
    {
        Font = Font.Alive() ?? Font.Default,
        FontSize = FontSize,
        FontStyle = FontStyle,
        Color = Color,
        Alignment = Alignment,
        HorizontalOverflow = HorizontalOverflow,
        VerticalOverflow = VerticalOverflow,
        LineSpacing = LineSpacing,
        IsRichText = SupportRichText,
        IsTyped = IsTyped,
        IsBestFit = ResizeTextForBestFit,
        BestFitMinSize = ResizeTextMinSize,
        BestFitMaxSize = ResizeTextMaxSize,
        IsAlignedByGeometry = AlignByGeometry,
        OutlineWidth = OutlineWidth * FontSize / 2,
    };

    public float PreferredWidth => TextLayout.Measure(text, Settings, new(float.PositiveInfinity)).X;

    public float PreferredHeight => TextLayout.Measure(text, Settings, new(RectTransform.Size.X, float.PositiveInfinity)).Y;

    /// <summary>Whether it shows what somebody is writing.</summary>
    internal bool IsTyped { get; set => Set(ref field, value); }

    /// <summary>Where each letter stands.</summary>
    internal TextLayout Layout => layout ??= new();

    /// <summary>Glyphs move to another texture when the window changes its size or the old one is full.</summary>
    internal override void Refresh()
    {
        if (UpdateLayout())
        {
            SetVerticesDirty();
        }
    }

    protected override void FillMesh(VertexHelper helper)
    {
        UpdateLayout();
        helper.Add(Layout.Mesh);
        if (CanvasRenderer is { } renderer)
        {
            renderer.Outline = OutlineColor;
            renderer.IsOnPixels = true;
        }
    }

    private bool UpdateLayout() => Layout.Update(text, Settings, RectTransform.Size, RectTransform.Pivot);

    private void Set<T>(ref T member, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(member, value))
        {
            member = value;
            SetAllDirty();
        }
    }
}
