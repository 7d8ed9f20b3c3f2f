/*
 * Lays out children in a grid of equal cells, in two passes that share their results through
 * IUniformWrapMeasure. MeasureHelper counts the visible children, measures them and notes the cell
 * size and the numbers of rows and columns in the element. ArrangeHelper reads these notes and
 * derives each child's cell from its running index, so a measure has to come first. Both are
 * static and know only the interface, and the panel passes itself to them.
 */
namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Places its children in equal cells, a fixed number to a line or as many as fit. It needs a limited extent along its
/// orientation or a number of cells.
/// </summary>
public class UniformWrapPanel : PanelBase, IUniformWrapMeasure
{
    /// <summary>The way in which a line fills.</summary>
    [Stored]
    public OrientationReactiveProperty Orientation { get; } = new(UI.Orientation.Horizontal);

    /// <summary>The number of cells in a line; as many as fit if it is below 1.</summary>
    [Stored]
    public IntReactiveProperty OrientationalCellCount { get; } = new(0);

    Orientation IUniformWrapMeasure.Orientation => Orientation.Value;

    int IUniformWrapMeasure.OrientationalCellCount => OrientationalCellCount.Value;

    int IUniformWrapMeasure.ComputedRows { get; set; }

    int IUniformWrapMeasure.ComputedColumns { get; set; }

    Size IUniformWrapMeasure.CellDesiredSize { get; set; }

    ReadOnlySpan<ILayoutable> IUniformWrapMeasure.InternalChildren => InternalChildren;

    /// <summary>
    /// A set number of cells divides the room along the line, while the room across stays whole:
    /// 300 by 200 with 3 horizontal cells gives 100 by 200. Without a set number the child sees all
    /// the room, because the number is only found from the measured cell.
    /// </summary>
    internal static Size GetChildConstraint(Orientation orientation, int orientationalCellCount, Size constraint) =>
        (orientation, orientationalCellCount) switch
        {
            (_, < 1) => constraint,
            (UI.Orientation.Horizontal, _) => new(constraint.Width / orientationalCellCount, constraint.Height),
            _ => new(constraint.Width, constraint.Height / orientationalCellCount),
        };

    /// <summary>Measures the children and notes how many rows and columns they fill.</summary>
    internal static Size MeasureHelper(IUniformWrapMeasure measureElement, Size constraint, MeasureContext context)
    {
        // Collapsed children take no cell. A count of 0 has to leave here, since CellsInLine could
        // then answer 0 and the division below would fail; the notes of the former measure stay as
        // they are.
        var count = CountVisible(measureElement.InternalChildren);
        if (count == 0)
        {
            return Size.Zero;
        }

        var childConstraint = GetChildConstraint(measureElement.Orientation, measureElement.OrientationalCellCount, constraint);
        var cell = MeasureAll(measureElement.InternalChildren, childConstraint, context);
        measureElement.CellDesiredSize = cell;
        if (measureElement.Orientation == UI.Orientation.Horizontal)
        {
            // The cells in a line come first and the number of lines follows, rounded up: 7
            // children in a width of 330 with cells of 100 give 3 columns and (7 + 3 - 1) / 3 = 3
            // rows.
            measureElement.ComputedColumns = CellsInLine(measureElement.OrientationalCellCount, constraint.Width, cell.Width, count);
            measureElement.ComputedRows = (count + measureElement.ComputedColumns - 1) / measureElement.ComputedColumns;
        }
        else
        {
            measureElement.ComputedRows = CellsInLine(measureElement.OrientationalCellCount, constraint.Height, cell.Height, count);
            measureElement.ComputedColumns = (count + measureElement.ComputedRows - 1) / measureElement.ComputedRows;
        }

        return new(cell.Width * measureElement.ComputedColumns, cell.Height * measureElement.ComputedRows);
    }

    /// <summary>Places the children; answers the size of a cell.</summary>
    internal static Size ArrangeHelper(IUniformWrapMeasure arrangeElement, Size arrangeSize, ArrangeContext context)
    {
        var isHorizontal = arrangeElement.Orientation == UI.Orientation.Horizontal;
        // The noted number is 0 until a measure has met a visible child, and the divisions below
        // need at least 1.
        var inLine = Math.Max(isHorizontal ? arrangeElement.ComputedColumns : arrangeElement.ComputedRows, 1);
        // Cells stretch along the line to use up the room but keep their measured size across it:
        // 3 columns in 330 become 110 wide, even if 100 was measured.
        var cell = isHorizontal
            ? new Size(arrangeSize.Width / inLine, arrangeElement.CellDesiredSize.Height)
            : new Size(arrangeElement.CellDesiredSize.Width, arrangeSize.Height / inLine);

        var index = 0;
        foreach (var child in arrangeElement.InternalChildren)
        {
            var (line, place) = Math.DivRem(index, inLine);
            var (column, row) = isHorizontal ? (place, line) : (line, place);
            child.Arrange(new(new(column * cell.Width, row * cell.Height), cell), context);
            // A collapsed child is arranged too but doesn't move the index on, so the next child
            // gets the same cell.
            index += child.Visibility == UI.Visibility.Collapsed ? 0 : 1;
        }

        return cell;
    }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        // Both settings enter the numbers that only MeasureHelper notes, so arranging alone
        // wouldn't show a change.
        SubscribeToMeasure(Orientation);
        SubscribeToMeasure(OrientationalCellCount);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context) => MeasureHelper(this, constraint, context);

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        ArrangeHelper(this, arrangeSize, context);
        return arrangeSize;
    }

    /// <summary>
    /// A set number wins, even if it is more than the children. Otherwise whole cells that fit are
    /// counted, at least one. Endless room or a cell without extent makes the quotient infinite or
    /// NaN; the comparison is then false, all visible children share one line, and no such value
    /// reaches the cast to int.
    /// </summary>
    private static int CellsInLine(int wanted, float room, float cell, int count)
    {
        const float Endless = 1e6f;
        var fitting = room / cell;
        return wanted >= 1 ? wanted : fitting < Endless ? Math.Max((int)fitting, 1) : count;
    }

    private static int CountVisible(ReadOnlySpan<ILayoutable> children)
    {
        var count = 0;
        foreach (var child in children)
        {
            count += child.Visibility == UI.Visibility.Collapsed ? 0 : 1;
        }

        return count;
    }
}

/// <summary>What is placed in cells: real children, or records that stand for them. The helpers note their results in it.</summary>
internal interface IUniformWrapMeasure
{
    Orientation Orientation { get; }

    int OrientationalCellCount { get; }

    /// <summary>
    /// ArrangeHelper reads only the number along the line, which is the columns if horizontal and
    /// the rows otherwise; the other one serves the measured size.
    /// </summary>
    int ComputedRows { get; set; }

    int ComputedColumns { get; set; }

    Size CellDesiredSize { get; set; }

    ReadOnlySpan<ILayoutable> InternalChildren { get; }
}
