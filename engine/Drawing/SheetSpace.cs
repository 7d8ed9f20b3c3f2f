namespace Engine.Drawing;

/// <summary>Finds room for rectangles on a square of 128 by 128 cells, and again where some have gone.</summary>
internal sealed class SheetSpace
{
    public const int Side = 128;

    /// <summary>A bit for each cell that is taken.</summary>
    private readonly UInt128[] rows = new UInt128[Side];

    /// <summary>Takes the lowest place, and there the leftmost; false if there is none.</summary>
    public bool TryTake(int width, int height, out int x, out int y)
    {
        for (y = 0; y + height <= Side; y++)
        {
            var taken = UInt128.Zero;
            for (var i = 0; i < height; i++)
            {
                taken |= rows[y + i];
            }

            var beginnings = RunsOf(width, ~taken);
            if (beginnings != 0)
            {
                x = (int)UInt128.TrailingZeroCount(beginnings);
                Flip(x, y, width, height);
                return true;
            }
        }

        x = y = 0;
        return false;
    }

    /// <summary>Gives back what was taken.</summary>
    public void Give(int x, int y, int width, int height) => Flip(x, y, width, height);

    /// <summary>The cells at which so many free ones begin.</summary>
    private static UInt128 RunsOf(int length, UInt128 free)
    {
        for (var known = 1; known < length;)
        {
            var step = Math.Min(known, length - known);
            free &= free >> step;
            known += step;
        }

        return free;
    }

    private void Flip(int x, int y, int width, int height)
    {
        var cells = (width == Side ? UInt128.MaxValue : (UInt128.One << width) - 1) << x;
        for (var i = 0; i < height; i++)
        {
            rows[y + i] ^= cells;
        }
    }
}
