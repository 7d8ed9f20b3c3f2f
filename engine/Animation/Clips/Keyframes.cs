/*
 * Evaluates a curve through keys. The constructor works out one slope per key; At finds the two
 * keys around a time and blends them by the ease of the later one, using the slopes for Smooth
 * alone. The arrays are kept as given and not copied, so changing a time or value afterwards would
 * leave the slopes stale.
 */
namespace Engine;

/// <summary>Up to four numbers that change over time, passing through keys.</summary>
public sealed class Keyframes
{
    private readonly float[] times;
    private readonly Vector4[] values;
    private readonly Vector4[] slopes;
    private readonly Ease[] eases;

    /// <param name="times">In rising order.</param>
    /// <param name="isLoop">Whether the last key runs into the first.</param>
    public Keyframes(float[] times, Vector4[] values, Ease[]? eases = null, bool isLoop = false)
    {
        this.times = times;
        this.values = values;
        // New elements are 0, which is Ease.Smooth.
        this.eases = eases ?? new Ease[times.Length];
        slopes = new Vector4[times.Length];
        for (var i = 0; i < times.Length; i++)
        {
            slopes[i] = SlopeAt(i, isLoop && times.Length > 2 && values[0] == values[^1]);
        }
    }

    /// <summary>The time of the last key.</summary>
    public float Length => times.Length == 0 ? 0 : times[^1];

    public Vector4 At(float time)
    {
        var next = 0;
        while (next < times.Length && times[next] <= time)
        {
            next++;
        }

        if (next == 0 || next == times.Length)
        {
            return times.Length == 0 ? default : values[next == 0 ? 0 : ^1];
        }

        var last = next - 1;
        var span = times[next] - times[last];
        var share = (time - times[last]) / span;
        // Slopes are per unit of time while share runs from 0 to 1, hence the factor span: a slope
        // of 2 over a span of .5 becomes 1.
        return eases[next] == Ease.Smooth
            ? Hermite(values[last], slopes[last] * span, values[next], slopes[next] * span, share)
            : values[last] + ((values[next] - values[last]) * eases[next].Apply(share));
    }

    private static Vector4 Hermite(Vector4 from, Vector4 fromSlope, Vector4 to, Vector4 toSlope, float t)
    {
        var (t2, t3) = (t * t, t * t * t);
        return (from * ((2 * t3) - (3 * t2) + 1)) + (fromSlope * (t3 - (2 * t2) + t)) + (to * ((3 * t2) - (2 * t3))) + (toSlope * (t3 - t2));
    }

    /// <summary>Flat where the value turns round; otherwise such that it never passes a key's value on the way to it.</summary>
    private Vector4 SlopeAt(int key, bool wraps)
    {
        var last = times.Length - 1;
        if ((key == 0 || key == last) && !wraps)
        {
            return default;
        }

        // At the seam of a loop, the span that ends at the last key meets the one that starts at
        // key 0.
        var (before, after) = key == 0 || key == last ? (last, 0) : (key, key);
        var span = times[before] - times[before - 1];
        var nextSpan = times[after + 1] - times[after];
        var rise = (values[before] - values[before - 1]) / span;
        var nextRise = (values[after + 1] - values[after]) / nextSpan;
        var slope = default(Vector4);
        for (var i = 0; i < 4; i++)
        {
            if (rise[i] * nextRise[i] > 0)
            {
                // A weighted harmonic mean, which stays below three times the smaller rise so that
                // the curve can't overshoot. Spans of 1 with rises of 1 and 3 give 6 / (3 / 1 + 3
                // / 3) = 1.5.
                slope[i] = 3 * (span + nextSpan) / ((((2 * nextSpan) + span) / rise[i]) + ((nextSpan + (2 * span)) / nextRise[i]));
            }
        }

        return slope;
    }
}
