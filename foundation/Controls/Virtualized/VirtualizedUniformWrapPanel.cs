namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Places the items of a long list in equal cells, with a fixed number to a line or as many as fit.</summary>
public sealed class VirtualizedUniformWrapPanel : VirtualizedPanelBase, IUniformWrapMeasure
{
    private readonly List<float> lineSizes = [];

    /// <summary>The way in which a line fills; the list scrolls the other way.</summary>
    [Stored]
    public OrientationReactiveProperty Orientation { get; } = new(UI.Orientation.Horizontal);

    /// <summary>The number of cells in a line; as many as fit if it is below 1.</summary>
    [Stored]
    public IntReactiveProperty OrientationalCellCount { get; } = new(0);

    public override IReadOnlyReactiveProperty<Orientation> VirtuallizeOrientation => field ??= Across(Orientation);

    Orientation IUniformWrapMeasure.Orientation => Orientation.Value;

    int IUniformWrapMeasure.OrientationalCellCount => OrientationalCellCount.Value;

    int IUniformWrapMeasure.ComputedRows { get; set; }

    int IUniformWrapMeasure.ComputedColumns { get; set; }

    Size IUniformWrapMeasure.CellDesiredSize { get; set; }

    ReadOnlySpan<ILayoutable> IUniformWrapMeasure.InternalChildren => MixedChildren;

    private IUniformWrapMeasure Results => this;

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(Orientation);
        SubscribeToMeasure(OrientationalCellCount);
    }

    protected override Size GetChildConstraint(Size constraint) =>
        UniformWrapPanel.GetChildConstraint(Orientation.Value, OrientationalCellCount.Value, constraint);

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        GetMixedChildren();
        var desired = UniformWrapPanel.MeasureHelper(this, constraint, context);
        KeepMeasuredSizes();
        return desired;
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        GetMixedChildren();
        var cell = UniformWrapPanel.ArrangeHelper(this, arrangeSize, context);
        var (lines, inLine, length) = Orientation.Value == UI.Orientation.Vertical
            ? (Results.ComputedColumns, Results.ComputedRows, cell.Width)
            : (Results.ComputedRows, Results.ComputedColumns, cell.Height);
        for (var i = 0; i < VirtualChildren.Count; i++)
        {
            VirtualChildren[i].LineIndex = i / Math.Max(inLine, 1);
        }

        lineSizes.Clear();
        lineSizes.AddRange(Enumerable.Repeat(length, lines));
        UpdateLineSizes(lineSizes);
        return arrangeSize;
    }
}
