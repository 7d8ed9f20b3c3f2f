namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Places the items of a long list in lines that break where the room ends.</summary>
public sealed class VirtualizedWrapPanel : VirtualizedPanelBase, IWrapMeasure
{
    private readonly WrapArrangeResult lines = new();

    /// <summary>The width of every item's slot; automatic to go by the item.</summary>
    [Stored]
    public FiniteLengthReactiveProperty ItemWidth { get; } = new(Length.Auto);

    /// <summary>The height of every item's slot; automatic to go by the item.</summary>
    [Stored]
    public FiniteLengthReactiveProperty ItemHeight { get; } = new(Length.Auto);

    /// <summary>The way in which a line fills; the list scrolls the other way.</summary>
    [Stored]
    public OrientationReactiveProperty Orientation { get; } = new(UI.Orientation.Horizontal);

    public override IReadOnlyReactiveProperty<Orientation> VirtuallizeOrientation => field ??= Across(Orientation);

    float IWrapMeasure.ItemWidth => ItemWidth.Value;

    float IWrapMeasure.ItemHeight => ItemHeight.Value;

    Orientation IWrapMeasure.Orientation => Orientation.Value;

    ReadOnlySpan<ILayoutable> IWrapMeasure.InternalChildren => MixedChildren;

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(ItemWidth);
        SubscribeToMeasure(ItemHeight);
        SubscribeToMeasure(Orientation);
    }

    protected override Size GetChildConstraint(Size constraint) => WrapPanel.GetChildConstraint(ItemWidth.Value, ItemHeight.Value, constraint);

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        GetMixedChildren();
        var desired = WrapPanel.WrapMeasureHelper(this, constraint, context);
        KeepMeasuredSizes();
        return desired;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        GetMixedChildren();
        lines.Clear();
        WrapPanel.WrapArrangeHelper(this, arrangeSize, context, lines);
        for (var i = 0; i < VirtualChildren.Count; i++)
        {
            VirtualChildren[i].LineIndex = lines.LineIndexByChildIndexes[i];
        }

        UpdateLineSizes(lines.LineSizes);
        return arrangeSize;
    }
}
