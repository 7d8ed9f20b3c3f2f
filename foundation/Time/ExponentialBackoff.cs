/*
 * Computes each delay as the minimum plus (2^n - 1) times a random spread, capped at the maximum;
 * n lives in the instance, so a new series needs a new instance.
 */
namespace Talmet.Quorin.Diagnostics;

/// <summary>Waiting times between retries, which double from try to try with some chance in them, up to a maximum.</summary>
public class ExponentialBackoff(TimeSpan minBackoff, TimeSpan maxBackoff, TimeSpan deltaBackoff)
{
    private readonly Random random = new();
    private readonly double min = minBackoff.TotalMilliseconds;
    private readonly double max = maxBackoff.TotalMilliseconds;
    private readonly double delta = deltaBackoff.TotalMilliseconds;
    private int currentPower;

    public TimeSpan GetNextDelay()
    {
        // With Background the spread is 24 to 36 s, giving 30 s, then 54 to 66 s, then 102 to 138
        // s.
        var spread = random.Next((int)(delta * 0.8), (int)(delta * 1.2));
        var growth = (long)((Math.Pow(2, currentPower) - 1) * spread);
        var delay = (long)Math.Min(min + growth, max);
        // At the cap the power stops rising, which keeps Math.Pow bounded.
        if (delay < max)
        {
            currentPower++;
        }

        return TimeSpan.FromMilliseconds(delay);
    }

    public static class Preset
    {
        public static ExponentialBackoff Background() =>
            new(TimeSpan.FromSeconds(30), TimeSpan.FromMinutes(5), TimeSpan.FromSeconds(30));

        public static ExponentialBackoff StandardOperation() =>
            new(TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(10), TimeSpan.FromSeconds(1));
    }
}
