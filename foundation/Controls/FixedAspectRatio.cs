using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Keeps its content in proportion, and relative lengths inside grow with it from screen to screen. Settings are read
/// with the next layout; changing one asks for none. The padding isn't used.
/// </summary>
public class FixedAspectRatio : ContentControl
{
    [Stored]
    public float WidthRatio { get; set; } = 1;

    [Stored]
    public float HeightRatio { get; set; } = 1;

    /// <summary>Keeps the full width where the ratio would have less.</summary>
    [Stored]
    public bool IsAllowedLongerWidth { get; set; }

    /// <summary>Keeps the full height where the ratio would have less.</summary>
    [Stored]
    public bool IsAllowedLongerHeight { get; set; }

    public float AspectRatio => HeightRatio == 0 ? 0 : WidthRatio / HeightRatio;

    private Fitting Fitting => new(Width.Value, Height.Value, AspectRatio, IsAllowedLongerWidth, IsAllowedLongerHeight);

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        if (Content is not { } content)
        {
            return Size.Zero;
        }

        var fitted = Fit(constraint);
        content.Measure(fitted, context);
        return IsSizedByContent ? Util.GetExternalAdjustedSize(content.DesiredSize.Value, AspectRatio) : fitted;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var size = IsStretched ? Fit(arrangeSize) : arrangeSize;
        Content?.Arrange(new(size), context);
        return size;
    }

    protected override MeasureContext GetMeasureContext(MeasureContext parentContext) =>
        parentContext with { RenderValueBasis = Fitting.GetBasis(parentContext.RenderValueBasis) };

    protected override ArrangeContext GetArrangeContext(ArrangeContext parentContext) =>
        parentContext with { RenderValueBasis = Fitting.GetBasis(parentContext.RenderValueBasis) };

    private Size Fit(Size size) => Util.GetInternalAdjustedSize(size, AspectRatio, IsAllowedLongerWidth, IsAllowedLongerHeight);
}
