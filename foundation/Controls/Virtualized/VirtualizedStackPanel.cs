/*
 * Lays out a long list by passing itself, as IStackMeasure, to the measure and arrange helpers of
 * StackPanel, so that the stacking rules stay in one place. Both passes call GetMixedChildren
 * first, then resolve the spacing against the context's basis. Measuring ends with
 * KeepMeasuredSizes; arranging numbers the lines and hands their sizes to UpdateLineSizes.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Places the items of a long list one after another; each is a line.</summary>
public sealed class VirtualizedStackPanel : VirtualizedPanelBase, IStackMeasure
{
    /// <summary>
    /// Kept between arranges to reuse its memory, so it must be cleared before the helper gets it
    /// again, or old sizes would remain in front of the new ones.
    /// </summary>
    private readonly List<float> lineSizes = [];

    [Stored]
    public OrientationReactiveProperty Orientation { get; } = new(UI.Orientation.Vertical);

    [Stored]
    public BoundedLengthReactiveProperty Spacing { get; } = new(Length.RelativeZero);

    /// <summary>
    /// Lines follow one another along Orientation itself, whereas the wrap panels answer the
    /// direction across it.
    /// </summary>
    public override IReadOnlyReactiveProperty<Orientation> VirtuallizeOrientation => Orientation;

    Orientation IStackMeasure.Orientation => Orientation.Value;

    ReadOnlySpan<ILayoutable> IStackMeasure.InternalChildren => MixedChildren;

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(Orientation);
    }

    protected override Size GetChildConstraint(Size constraint) => StackPanel.GetChildConstraint(Orientation.Value, constraint);

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        GetMixedChildren();
        var spacing = StackPanel.GetSpacing(Spacing.Value, Orientation.Value, context.RenderValueBasis);
        var desired = StackPanel.StackMeasureHelper(this, constraint, spacing, Thickness.AbsoluteZero, context);
        KeepMeasuredSizes();
        return desired;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        GetMixedChildren();
        lineSizes.Clear();
        var spacing = StackPanel.GetSpacing(Spacing.Value, Orientation.Value, context.RenderValueBasis);
        StackPanel.StackArrangeHelper(this, arrangeSize, spacing, Thickness.AbsoluteZero, context, lineSizes);
        // With one item to a line, the third child (i = 2) simply has line index 2.
        for (var i = 0; i < VirtualChildren.Count; i++)
        {
            VirtualChildren[i].LineIndex = i;
        }

        UpdateLineSizes(lineSizes);
        return arrangeSize;
    }
}
