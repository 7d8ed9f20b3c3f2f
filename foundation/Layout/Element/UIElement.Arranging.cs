namespace Talmet.Quorin.Components.UI;

/// <summary>Which place an element takes in the slot it is given.</summary>
public partial class UIElement
{
    /// <summary>The slot of the last arrange, in the parent's layout space; none before the first.</summary>
    public Rectangle? FinalRect { get; private set; }

    public ArrangeContext? LastArrangeContext { get; private set; }

    /// <summary>The top left corner in the parent's layout space.</summary>
    internal Vector ArrangeOffset { get; private set; }

    /// <summary>The margin in pixels, as the last layout used it.</summary>
    internal Thickness RenderMargin => settings.Margin;

    internal (HorizontalAlignment Across, VerticalAlignment Down) AdjustedAlignments => (AdjustedHorizontalAlignment, AdjustedVerticalAlignment);

    /// <summary>The alignment in effect: an element of a set width doesn't stretch, but stands in the middle.</summary>
    protected HorizontalAlignment AdjustedHorizontalAlignment =>
        HorizontalAlignment.Value == UI.HorizontalAlignment.Stretch && !Width.Value.IsAuto
            ? UI.HorizontalAlignment.Center
            : HorizontalAlignment.Value;

    /// <summary>The alignment in effect: an element of a set height doesn't stretch, but stands in the middle.</summary>
    protected VerticalAlignment AdjustedVerticalAlignment =>
        VerticalAlignment.Value == UI.VerticalAlignment.Stretch && !Height.Value.IsAuto
            ? UI.VerticalAlignment.Center
            : VerticalAlignment.Value;

    /// <summary>Whether an element that keeps its proportions takes the room that it could fill in at least one direction.</summary>
    private protected bool IsStretched =>
        AdjustedHorizontalAlignment == UI.HorizontalAlignment.Stretch || AdjustedVerticalAlignment == UI.VerticalAlignment.Stretch;

    /// <summary>Whether an element that keeps its proportions asks for as much room as its content needs, not as it could fill.</summary>
    private protected bool IsSizedByContent =>
        (AdjustedHorizontalAlignment != UI.HorizontalAlignment.Stretch || !Height.Value.IsAuto)
        && (AdjustedVerticalAlignment != UI.VerticalAlignment.Stretch || !Width.Value.IsAuto);

    public static float Absolute(float length, float renderValueBasis) => length * renderValueBasis;

    /// <summary>The length in pixels, a relative one being a share of the basis.</summary>
    public static float Absolute(Length length, float renderValueBasis) => length.Resolve(renderValueBasis);

    public static float Absolute(LengthReactiveProperty property, float renderValueBasis) => property.Value.Resolve(renderValueBasis);

    public static Thickness Absolute(Thickness thickness, Size renderValueBasis) => thickness.ToAbsolute(renderValueBasis);

    public static Thickness Absolute(ThicknessReactiveProperty property, Size renderValueBasis) => property.Value.ToAbsolute(renderValueBasis);

    /// <summary>The sum of the left and top margins of the element and all above it.</summary>
    public static Vector OffsetToAncestor(UIElement? element)
    {
        var sum = Vector.Zero;
        for (var level = element; level is not null; level = level.VisualParent)
        {
            sum += new Vector(level.RenderMargin.Left, level.RenderMargin.Top);
        }

        return sum;
    }

    public static Vector OffsetToRelative(UIElement? from, UIElement? to) => OffsetToAncestor(to) - OffsetToAncestor(from);

    /// <summary>Finds <see cref="RenderSize"/> and the place. Costs next to nothing while neither the element nor the slot has changed.</summary>
    public void Arrange(Rectangle finalRect, ArrangeContext parentContext)
    {
        InitializeProperty();
        var context = GetArrangeContext(parentContext);
        if (!ArrangeDirty && !context.Force && FinalRect == finalRect && LastArrangeContext == context)
        {
            return;
        }

        // Whoever was invalidated again since the measure stays dirty.
        ArrangeDirty = MeasureDirty;
        (FinalRect, LastArrangeContext) = (finalRect, context);
        if (Visibility.Value != UI.Visibility.Collapsed)
        {
            if (BypassLayoutPolicies)
            {
                RenderSize.Value = ArrangeOverride(finalRect.Size, context);
                return;
            }

            ArrangeInMargin(finalRect, context);
        }

        RegisterSharedSize();
    }

    /// <summary>Places the content; answers the size that it takes.</summary>
    protected virtual Size ArrangeOverride(Size finalSize, ArrangeContext context) => finalSize;

    /// <summary>The context for this element and all below it.</summary>
    protected virtual ArrangeContext GetArrangeContext(ArrangeContext parentContext) => parentContext;

    private void ArrangeInMargin(Rectangle slot, ArrangeContext context)
    {
        var limits = GetSettings(context.RenderValueBasis);
        var margin = limits.Margin;
        var (across, down) = (margin.Left + margin.Right, margin.Top + margin.Bottom);
        var desired = DesiredSize.Value;
        var unclipped = UnclippedDesiredSize is { } wanted
            ? WithoutMargin(wanted, margin)
            : new Size(Math.Max(0, desired.Width - across), Math.Max(0, desired.Height - down));

        var size = new Size(
            Fit(slot.Width - across, desired.Width - across, limits.Across == UI.HorizontalAlignment.Stretch, Math.Max(unclipped.Width, limits.MaxWidth)),
            Fit(slot.Height - down, desired.Height - down, limits.Down == UI.VerticalAlignment.Stretch, Math.Max(unclipped.Height, limits.MaxHeight)));

        RenderSize.Value = ArrangeOverride(size, context);
        Place(new(
            Align(slot.X, slot.Width, RenderSize.Value.Width, margin.Left, margin.Right, (int)limits.Across),
            Align(slot.Y, slot.Height, RenderSize.Value.Height, margin.Top, margin.Bottom, (int)limits.Down)));
    }

    /// <summary>What is left of a size that includes a margin. A negative margin takes nothing away.</summary>
    private protected static Size WithoutMargin(Size outer, Thickness margin) => new(
        Math.Max(0, outer.Width - Math.Max(0, margin.Left + margin.Right)),
        Math.Max(0, outer.Height - Math.Max(0, margin.Top + margin.Bottom)));

    private static float Fit(float room, float desired, bool stretches, float most)
    {
        desired = Math.Max(0, desired);
        return Math.Max(0, Math.Min(stretches && room >= desired ? room : desired, most));
    }

    /// <summary>Where an extent starts in its slot. Both alignments count start, end, middle and stretch in this order.</summary>
    private static float Align(float start, float room, float extent, float lead, float trail, int alignment)
    {
        switch ((HorizontalAlignment)alignment)
        {
            case UI.HorizontalAlignment.Left:
                return start + lead;
            case UI.HorizontalAlignment.Right:
                return start + room - (extent + trail);
            default:
                // A negative leading margin moves the element without widening the room in which it is centred.
                var space = Math.Max(lead, 0);
                return Math.Min(lead, 0) + (start + space + (Math.Max(0, room - extent - space - trail) * 0.5f));
        }
    }

    private void Place(Vector offset)
    {
        if (ArrangeOffset != offset)
        {
            ArrangeOffset = offset;
            InvalidateConvert();
        }
    }
}
