using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>Which parts of the screen something touches, on a grid of 32 by 64 cells. Two that share no cell can be drawn in any order.</summary>
internal struct Coverage
{
    private const int Columns = 32;

    private Cells rows;

    /// <summary>The cells that a box touches.</summary>
    public static Footprint Of(in ScreenBox box)
    {
        var (left, right) = (Cell(box.Min.X, Columns), Cell(box.Max.X, Columns));
        var columns = (2ul << right) - (1ul << left);
        return new((uint)columns, Cell(box.Min.Y, Cells.Length), Cell(box.Max.Y, Cells.Length));
    }

    public readonly bool Touches(Footprint footprint)
    {
        for (var row = footprint.Bottom; row <= footprint.Top; row++)
        {
            if ((rows[row] & footprint.Columns) != 0)
            {
                return true;
            }
        }

        return false;
    }

    public void Add(Footprint footprint)
    {
        for (var row = footprint.Bottom; row <= footprint.Top; row++)
        {
            rows[row] |= footprint.Columns;
        }
    }

    private static int Cell(float position, int count) => (int)Math.Clamp((position + 1) / 2 * count, 0, count - 1);

    public readonly record struct Footprint(uint Columns, int Bottom, int Top);

    [InlineArray(Length)]
    private struct Cells
    {
        public const int Length = 64;

        private uint first;
    }
}
