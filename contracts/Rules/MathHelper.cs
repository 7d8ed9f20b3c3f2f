namespace Solvane.Share.Logics;

public static class MathHelper
{
    /// <summary>Wraps a value around into a range, so that the index before the first is the last.</summary>
    public static int RoundBetween(int value, int minMoreEquals, int maxLessThan)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(minMoreEquals, maxLessThan);
        var count = (long)maxLessThan - minMoreEquals;
        var offset = ((long)value - minMoreEquals) % count;
        return (int)(minMoreEquals + (offset < 0 ? offset + count : offset));
    }
}
