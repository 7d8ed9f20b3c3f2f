/*
 * Sizes a raw image by the ratio of WidthRatio to HeightRatio, not by its texture. MeasureOverride
 * answers the fitted or the covering size, ArrangeOverride settles the final size and keeps the
 * excess over the room, and ConvertOverride uses that excess to move the image to the middle.
 */
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Shows a texture in fixed proportions: as large as fits, or as small as covers the room.</summary>
[RequiresComponent(typeof(RawImage))]
public sealed class RawImageElement : UIElement
{
    private RawImage? source;
    /// <summary>
    /// Written by ArrangeOverride and read by ConvertOverride, so arranging has to come first.
    /// </summary>
    private Size excess;

    [Stored]
    public float WidthRatio
    {
        get;
        set => SetMeasured(ref field, value);
    } = 1;

    [Stored]
    public float HeightRatio
    {
        get;
        set => SetMeasured(ref field, value);
    } = 1;

    /// <summary>Covers the room instead of fitting into it; what lies outside is cut only by masks above.</summary>
    [Stored]
    public bool IsUniformToFill
    {
        get;
        set => SetMeasured(ref field, value);
    }

    [Stored]
    [TemplateReference]
    public GraphicInjector? Injector { get; set; }

    public float AspectRatio => HeightRatio == 0 ? 0 : WidthRatio / HeightRatio;

    public RawImage? Source => source.Alive() ?? (source = ImageMeasures.FindSource<RawImage>(this, Injector));

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        // A ratio without a positive width and height gives no shape, so the element takes no
        // room.
        if (WidthRatio <= 0 || HeightRatio <= 0)
        {
            return Size.Zero;
        }

        var fitted = Util.GetInternalAdjustedSize(constraint, AspectRatio, false, false);
        if (!IsUniformToFill)
        {
            return fitted;
        }

        // Enlarges the fitted size until it covers the room: with a ratio of 1 in 200 by 100, the
        // fitted 100 by 100 grows to 200 by 200.
        var scale = Util.ComputeScaleFactor(constraint, fitted, Stretch.UniformToFill, StretchDirection.UpOnly);
        return new(fitted.Width * scale.Width, fitted.Height * scale.Height);
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        // When covering, takes the size wanted in measuring, before clipping, less the margin.
        // Without such a size it falls back to fitting, even if IsUniformToFill is set.
        var size = IsUniformToFill && UnclippedDesiredSize is { } wanted
            ? WithoutMargin(wanted, Absolute(Margin, context.RenderValueBasis))
            : Util.GetInternalAdjustedSize(arrangeSize, AspectRatio, false, false);
        SetExcess(ref excess, size, arrangeSize);
        return size;
    }

    protected override RectTransformSettings ConvertOverride(ConvertContext parentContext)
    {
        var settings = base.ConvertOverride(parentContext);
        MoveToMiddle(ref settings, excess);
        return settings;
    }
}
