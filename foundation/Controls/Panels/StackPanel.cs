using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Places its children one after another. A collapsed child keeps the gaps on both sides of it.</summary>
[UnstyledMembers(nameof(Padding))]
public class StackPanel : Panel, IStackMeasure
{
    [Stored]
    public OrientationReactiveProperty Orientation { get; } = new(UI.Orientation.Vertical);

    /// <summary>The gap between two children. Read with the next layout; changing it asks for none.</summary>
    [Stored]
    public BoundedLengthReactiveProperty Spacing { get; } = new(Length.RelativeZero);

    /// <summary>Read with the next layout; changing it asks for none.</summary>
    [Stored]
    public ThicknessReactiveProperty Padding { get; } = new(Thickness.RelativeZero);

    Orientation IStackMeasure.Orientation => Orientation.Value;

    ReadOnlySpan<ILayoutable> IStackMeasure.InternalChildren => InternalChildren;

    /// <summary>What a child may take: endless along the stack.</summary>
    internal static Size GetChildConstraint(Orientation orientation, Size constraint) => orientation == UI.Orientation.Vertical
        ? new(constraint.Width, float.PositiveInfinity)
        : new(float.PositiveInfinity, constraint.Height);

    internal static float GetSpacing(Length spacing, Orientation orientation, Size basis) =>
        spacing.Resolve(orientation == UI.Orientation.Vertical ? basis.Height : basis.Width);

    internal static Size StackMeasureHelper(IStackMeasure measureElement, Size constraint, float spacing, Thickness padding, MeasureContext context)
    {
        var isVertical = measureElement.Orientation == UI.Orientation.Vertical;
        var (across, down) = (padding.Left + padding.Right, padding.Top + padding.Bottom);
        var childConstraint = GetChildConstraint(
            measureElement.Orientation, new(Math.Max(constraint.Width - across, 0), Math.Max(constraint.Height - down, 0)));

        var (width, height, gap) = (0f, 0f, 0f);
        foreach (var child in measureElement.InternalChildren)
        {
            child.Measure(childConstraint, context);
            var desired = child.DesiredSize.Value;
            (width, height) = isVertical
                ? (Math.Max(width, desired.Width), height + gap + desired.Height)
                : (width + gap + desired.Width, Math.Max(height, desired.Height));
            gap = spacing;
        }

        // Children may overlap by more than they take.
        return new(Math.Max(width + across, 0), Math.Max(height + down, 0));
    }

    /// <summary>Adds the extent of each child, the gap before it included, to the list if there is one.</summary>
    internal static void StackArrangeHelper(
        IStackMeasure arrangeElement, Size arrangeSize, float spacing, Thickness padding, ArrangeContext context, List<float>? lineSizes = null)
    {
        var isVertical = arrangeElement.Orientation == UI.Orientation.Vertical;
        var width = Math.Max(arrangeSize.Width - (padding.Left + padding.Right), 0);
        var height = Math.Max(arrangeSize.Height - (padding.Top + padding.Bottom), 0);
        var (x, y, gap) = ((float)padding.Left, (float)padding.Top, 0f);
        foreach (var child in arrangeElement.InternalChildren)
        {
            var desired = child.DesiredSize.Value;
            if (isVertical)
            {
                y += gap;
                child.Arrange(new(x, y, Math.Max(width, desired.Width), desired.Height), context);
                y += desired.Height;
                lineSizes?.Add(gap + desired.Height);
            }
            else
            {
                x += gap;
                child.Arrange(new(x, y, desired.Width, Math.Max(height, desired.Height)), context);
                x += desired.Width;
                lineSizes?.Add(gap + desired.Width);
            }

            gap = spacing;
        }
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        Orientation.SubscribeAndForget(this);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        var basis = context.RenderValueBasis;
        return StackMeasureHelper(this, constraint, GetSpacing(Spacing.Value, Orientation.Value, basis), Absolute(Padding, basis), context);
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var basis = context.RenderValueBasis;
        StackArrangeHelper(this, arrangeSize, GetSpacing(Spacing.Value, Orientation.Value, basis), Absolute(Padding, basis), context);
        return arrangeSize;
    }
}

/// <summary>What is stacked, and which way: real children, or records that stand for them.</summary>
internal interface IStackMeasure
{
    Orientation Orientation { get; }

    ReadOnlySpan<ILayoutable> InternalChildren { get; }
}
