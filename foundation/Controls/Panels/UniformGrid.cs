/*
 * Divides the room into equal cells whose number comes from Rows, Columns and the children that
 * aren't collapsed. MeasureOverride works out the counts and makes every cell as large as the
 * largest child; ArrangeOverride reuses those counts, so it relies on an earlier measure.
 */
using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Places its children in equal cells, row by row. Counts below 1 follow from the number of children.</summary>
[UnstyledMembers(nameof(IsLastRowCentered))]
public class UniformGrid : PanelBase
{
    private int computedRows;
    private int computedCols;
    /// <summary>
    /// The true number of children shown, possibly 0, while the computed rows and columns are based
    /// on at least 1.
    /// </summary>
    private int shownCount;

    [Stored]
    public IntReactiveProperty Rows { get; } = new(0);

    [Stored]
    public IntReactiveProperty Columns { get; } = new(0);

    /// <summary>The number of cells left empty at the start.</summary>
    [Stored]
    public IntReactiveProperty FirstColumn { get; } = new(0);

    /// <summary>Puts a last row that isn't full into the middle.</summary>
    [Stored]
    public bool IsLastRowCentered { get; set; }

    protected override void InitializePropertyCore()
    {
        base.InitializePropertyCore();
        SubscribeToMeasure(Rows);
        SubscribeToMeasure(Columns);
        SubscribeToMeasure(FirstColumn);
    }

    protected override Size MeasureOverride(Size constraint, MeasureContext context)
    {
        UpdateComputedValues();
        var cell = MeasureChildren(new(constraint.Width / computedCols, constraint.Height / computedRows), context);
        return new(cell.Width * computedCols, cell.Height * computedRows);
    }

    protected override Size ArrangeOverride(Size arrangeSize, ArrangeContext context)
    {
        var cell = new Size(arrangeSize.Width / computedCols, arrangeSize.Height / computedRows);
        // Only the first row is shifted by FirstColumn; later rows start at 0.
        var slot = new Rectangle(new(cell.Width * FirstColumn.Value, 0), cell);
        var rest = shownCount;
        foreach (var child in InternalChildren)
        {
            child.Arrange(slot, context);
            // A collapsed child is arranged but uses up no cell, so the next child gets the same
            // slot.
            if (child.Visibility.Value == UI.Visibility.Collapsed)
            {
                continue;
            }

            slot.X += cell.Width;

            // One less than the width, since the cells' widths may not add up to it.
            if (slot.X >= arrangeSize.Width - 1)
            {
                slot.Location = new(0, slot.Y + cell.Height);
            }

            rest--;
            // X is 0 here after a step into a new row, and rest is what remains to be placed. With
            // 5 children in 3 columns of 100, 2 remain after the first row, so the second starts
            // at 100 * (3 - 2) / 2 = 50.
            if (IsLastRowCentered && slot.X == 0 && rest < computedCols)
            {
                slot.X = cell.Width * (computedCols - rest) / 2;
            }
        }

        return arrangeSize;
    }

    private void UpdateComputedValues()
    {
        var count = 0;
        foreach (var child in InternalChildren)
        {
            count += child.Visibility.Value == UI.Visibility.Collapsed ? 0 : 1;
        }

        shownCount = count;
        // Keeps the computed counts above 0, as they serve as divisors. For 5 children, no counts
        // set give 3 by 3, since the root of 5 rounds up to 3. With 3 columns and a FirstColumn of
        // 1 there are (5 + 1 + 2) / 3 = 2 rows; with 2 rows there are (5 + 1) / 2 = 3 columns.
        // Negative settings count as 0.
        count = Math.Max(count, 1);
        (computedRows, computedCols) = (Math.Max(Rows.Value, 0), Math.Max(Columns.Value, 0)) switch
        {
            (0, 0) => ((int)Math.Ceiling(Math.Sqrt(count)), (int)Math.Ceiling(Math.Sqrt(count))),
            (0, var columns) => ((count + FirstColumn.Value + columns - 1) / columns, columns),
            (var rows, 0) => (rows, (count + rows - 1) / rows),
            var given => given,
        };
    }
}
