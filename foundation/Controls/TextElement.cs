using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>By which side of the basis a font size grows with the screen.</summary>
public enum FontSizeManageMode
{
    /// <summary>It doesn't; the text keeps its own font size.</summary>
    None,
    Width,
    Height,

    /// <summary>The smaller result of the two sides.</summary>
    Min,

    /// <summary>The larger result of the two sides.</summary>
    Max,
}

/// <summary>
/// Shows a text and asks for the room it needs. The text's own settings can stand beside the element's in content files:
/// <c>&lt;TextElement Text="茶山" Text.FontSize="24" Alignment="MiddleCenter"/&gt;</c>.
/// </summary>
[RequiresComponent(typeof(Text))]
public class TextElement : UIElement
{
    private Text? source;

    public Text? Source => source.Alive() ?? (source = GetComponent<Text>());

    public string Text
    {
        get => Source!.text;
        set
        {
            if (Source!.text != value)
            {
                Source.text = value;
                InvalidateMeasure();
            }
        }
    }

    /// <summary>Takes effect with the next layout or change of the font size.</summary>
    [Stored]
    public FontSizeManageMode FontSizeManageMode { get; set; }

    /// <summary>The font size at the design's screen size. Counts only with a mode; without one the text's own does.</summary>
    [Stored]
    public int FontSize
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                if (ManageFontSize((LastMeasureContext ?? MeasureContext.Default).RenderValueBasis))
                {
                    InvalidateMeasure();
                }
            }
        }
    } = 14;

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        if (Source is not { } text)
        {
            return Size.Zero;
        }

        ManageFontSize(context.RenderValueBasis);
        return Util.Ceil((Size)TextLayout.Measure(text.text, text.Settings, (Vector2)constraint));
    }

    private bool ManageFontSize(Size basis)
    {
        if (FontSizeManageMode == FontSizeManageMode.None || Source is not { } text)
        {
            return false;
        }

        var byWidth = (int)MathF.Round(FontSize / UIScreen.DefaultWidth * basis.Width);
        var byHeight = (int)MathF.Round(FontSize / UIScreen.DefaultHeight * basis.Height);
        text.FontSize = FontSizeManageMode switch
        {
            FontSizeManageMode.Width => byWidth,
            FontSizeManageMode.Height => byHeight,
            FontSizeManageMode.Min => Math.Min(byWidth, byHeight),
            _ => Math.Max(byWidth, byHeight),
        };
        return true;
    }
}
