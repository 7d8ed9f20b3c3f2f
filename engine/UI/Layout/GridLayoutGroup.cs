/*
 * Lays out children in equal cells, ignoring the sizes they ask for. In a layout pass Measure
 * reports the wanted width, Arrange sets the columns, and then both run again for the height.
 * CountCells decides the number of columns and rows from the constraint, the member count and, if
 * flexible, the room, so the row count is only right once the width is set.
 */
namespace Engine;

/// <summary>The cell that the first child takes.</summary>
public enum GridCorner
{
    UpperLeft = 0,
    UpperRight = 1,
    LowerLeft = 2,
    LowerRight = 3,
}

/// <summary>Which way the cells are filled first.</summary>
public enum GridAxis
{
    Horizontal = 0,
    Vertical = 1,
}

/// <summary>What decides how many columns and rows there are.</summary>
public enum GridConstraint
{
    /// <summary>The room.</summary>
    Flexible = 0,
    FixedColumnCount = 1,
    FixedRowCount = 2,
}

/// <summary>Places children in cells of one size.</summary>
public sealed class GridLayoutGroup : LayoutGroup
{
    [Stored]
    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);

    [Stored]
    public Vector2 Spacing { get; set => Set(ref field, value); }

    [Stored]
    public GridCorner StartCorner { get; set => Set(ref field, value); }

    [Stored]
    public GridAxis StartAxis { get; set => Set(ref field, value); }

    [Stored]
    public GridConstraint Constraint { get; set => Set(ref field, value); }

    [Stored]
    public int ConstraintCount { get; set => Set(ref field, Math.Max(value, 1)); } = 2;

    protected override LayoutSizes Measure(int axis)
    {
        // The width is asked for before the room is known, so a flexible grid prefers a nearly
        // square shape: 10 children give 4 columns.
        var count = axis == 0
            ? Constraint switch
            {
                GridConstraint.FixedColumnCount => ConstraintCount,
                GridConstraint.FixedRowCount => Divide(Members.Count, ConstraintCount),
                _ => (int)MathF.Ceiling(MathF.Sqrt(Members.Count)),
            }
            : CountCells().Rows;
        // A flexible grid can shrink to a single column, so its minimum width is that of one cell.
        var smallest = axis == 0 && Constraint == GridConstraint.Flexible ? Math.Min(count, 1) : count;
        return new(LengthOf(smallest, axis) + Padding.Sum(axis), LengthOf(count, axis) + Padding.Sum(axis), -1);
    }

    protected override void Arrange(int axis)
    {
        var (columns, rows) = CountCells();
        var count = axis == 0 ? columns : rows;
        var start = AlignedStart(axis, LengthOf(count, axis));
        // The corner's numbers are read as two bits: odd ones start at the right, those from 2 up
        // start at the bottom.
        var isReversed = axis == 0 ? (int)StartCorner % 2 == 1 : (int)StartCorner / 2 == 1;
        for (var i = 0; i < Members.Count; i++)
        {
            var (column, row) = StartAxis == GridAxis.Horizontal ? (i % columns, i / columns) : (i / rows, i % rows);
            var cell = axis == 0 ? column : row;
            // Mirrors the index within the counted cells: in 4 columns, cell 0 becomes 3.
            cell = isReversed ? count - 1 - cell : cell;
            Place(Members[i], axis, start + (cell * (CellSize[axis] + Spacing[axis])), CellSize[axis]);
        }
    }

    /// <summary>
    /// Rounds up, so 7 children in 3 columns need 3 rows.
    /// </summary>
    private static int Divide(int count, int parts) => (count + parts - 1) / parts;

    /// <summary>
    /// There is one gap fewer than cells; the lower bound keeps zero cells from giving a negative
    /// length.
    /// </summary>
    private float LengthOf(int cells, int axis) => Math.Max((cells * (CellSize[axis] + Spacing[axis])) - Spacing[axis], 0);

    private (int Columns, int Rows) CountCells()
    {
        // Counting at least one child keeps the divisors below from becoming zero in an empty
        // grid.
        var count = Math.Max(Members.Count, 1);
        if (Constraint == GridConstraint.FixedRowCount)
        {
            return (Divide(count, ConstraintCount), Math.Min(ConstraintCount, count));
        }

        if (Constraint == GridConstraint.Flexible && StartAxis == GridAxis.Vertical)
        {
            var fitting = Math.Min(Fitting(1), count);
            return (Divide(count, fitting), fitting);
        }

        var columns = Math.Min(Constraint == GridConstraint.FixedColumnCount ? ConstraintCount : Fitting(0), count);
        return (columns, Divide(count, columns));
    }

    /// <summary>How many cells the room holds, but at least one.</summary>
    private int Fitting(int axis)
    {
        var step = CellSize[axis] + Spacing[axis];
        // Adding one spacing makes up for the last cell having no gap after it: 320 wide with
        // cells of 100 and gaps of 10 gives 330 / 110, so 3. The small extra absorbs rounding.
        // Without a positive step the room sets no limit, and CountCells caps the result at the
        // child count.
        return step <= 0 ? int.MaxValue : Math.Max(1, (int)((RectTransform.Size[axis] - Padding.Sum(axis) + Spacing[axis] + 0.001f) / step));
    }
}
