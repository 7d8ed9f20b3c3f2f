namespace Engine.Tests;

/// <summary>How loud a sound is for an ear, in decibels: low tones count less, high ones a little more, silence not at all.</summary>
internal readonly record struct SoundLoudness(double Decibels, double Peak)
{
    private const int Rate = 48000;

    /// <param name="seconds">The length of the stretches that are compared: short ones for a knock, long ones for music.</param>
    public static SoundLoudness Of(ReadOnlySpan<short> stereo, double seconds)
    {
        var length = (int)(seconds * Rate);
        var stretches = new double[(stereo.Length / 2 / length) + 1];
        var peak = 0;
        for (var channel = 0; channel < 2; channel++)
        {
            Filter lift = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            Filter cut = new(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = channel; i < stereo.Length; i += 2)
            {
                peak = Math.Max(peak, Math.Abs((int)stereo[i]));
                var heard = cut.Next(lift.Next(stereo[i] / 32768.0));
                stretches[i / 2 / length] += heard * heard / length;
            }
        }

        var quiet = stretches.Max() / 10;
        return new((10 * Math.Log10(stretches.Where(stretch => stretch > quiet).Average())) - 0.7, 20 * Math.Log10(peak / 32768.0));
    }

    /// <summary>Which share of a sound's energy lies above a frequency.</summary>
    public static double ShareAbove(ReadOnlySpan<short> stereo, double frequency)
    {
        var (sine, cosine) = Math.SinCos(2 * Math.PI * frequency / Rate);
        var width = sine / Math.Sqrt(2);
        var pass = (1 + cosine) / 2 / (1 + width);
        Filter cut = new(pass, -2 * pass, pass, -2 * cosine / (1 + width), (1 - width) / (1 + width));
        var (high, all) = (0.0, 0.0);
        for (var i = 0; i + 1 < stereo.Length; i += 2)
        {
            var sample = stereo[i] + (double)stereo[i + 1];
            var rest = cut.Next(sample);
            high += rest * rest;
            all += sample * sample;
        }

        return high / all;
    }

    /// <summary>How much louder the left side is than the right one, in decibels.</summary>
    public static double LeanOf(ReadOnlySpan<short> stereo)
    {
        var (left, right) = (0.0, 0.0);
        for (var i = 0; i + 1 < stereo.Length; i += 2)
        {
            left += (double)stereo[i] * stereo[i];
            right += (double)stereo[i + 1] * stereo[i + 1];
        }

        return 10 * Math.Log10(left / right);
    }

    private struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first;
        private double second;

        public double Next(double sample)
        {
            var result = (b0 * sample) + first;
            first = (b1 * sample) - (a1 * result) + second;
            second = (b2 * sample) - (a2 * result);
            return result;
        }
    }
}
