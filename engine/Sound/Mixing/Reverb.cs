using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>The echo of a room: eight delay lines that feed each other, behind some that blur the sound.</summary>
internal sealed class Reverb
{
    private const int LineCount = 8;

    /// <summary>Room for the longest line; a power of two, so that a mask wraps around.</summary>
    private const int StoredFrames = 4096;

    /// <summary>Far below hearing; keeps the fading echo from reaching numbers that are slow to reckon with.</summary>
    private const float Floor = 1e-15f;

    /// <summary>In frames, without common factors, so that no tone of the room's own stands out.</summary>
    private static readonly int[] LineLengths = [1867, 2203, 2543, 2879, 3209, 3541, 3793, 4001];

    private static readonly Vector256<float> LeftTaps = Vector256.Create(1f, 0, -1, 0, 1, 0, -1, 0);
    private static readonly Vector256<float> RightTaps = Vector256.Create(0, 1f, 0, -1, 0, 1, 0, -1);

    /// <summary>A frame of all lines side by side.</summary>
    private readonly float[] lines = new float[StoredFrames * LineCount];

    private readonly Blur[] blursLeft = [new(241), new(557), new(1021)];
    private readonly Blur[] blursRight = [new(263), new(587), new(983)];
    private readonly Vector256<float> feedback;
    private readonly float brightness;
    private Vector256<float> dark;
    private int position;

    /// <param name="seconds">Until the echo has faded by 60 dB.</param>
    /// <param name="brightness">From near 0, a cave hung with cloth, to 1, bare stone.</param>
    public Reverb(float seconds, float brightness)
    {
        this.brightness = brightness;
        feedback = Vector256.Create([.. LineLengths.Select(length => MathF.Pow(10, -3f * length / (seconds * Mixer.SampleRate)))]);
    }

    /// <summary>Adds the echo of the input to the output, both interleaved stereo.</summary>
    public void Process(ReadOnlySpan<float> input, Span<float> output, float level)
    {
        Span<float> taps = stackalloc float[LineCount];
        for (var i = 0; i < input.Length; i += 2)
        {
            var left = input[i] + Floor;
            var right = input[i + 1] + Floor;
            for (var blur = 0; blur < blursLeft.Length; blur++)
            {
                left = blursLeft[blur].Process(left);
                right = blursRight[blur].Process(right);
            }

            for (var line = 0; line < LineCount; line++)
            {
                taps[line] = lines[(((position - LineLengths[line]) & (StoredFrames - 1)) * LineCount) + line];
            }

            // Each line gets its own sound back less a quarter of everything: it never grows louder, and all lines mix.
            dark += (Vector256.Create<float>(taps) - dark) * brightness;
            var common = Vector256.Create(Vector256.Sum(dark) * 2 / LineCount);
            var next = ((dark - common) * feedback) + Vector256.Create(left, right, left, right, left, right, left, right);
            next.CopyTo(lines, position * LineCount);
            position = (position + 1) & (StoredFrames - 1);

            output[i] += Vector256.Sum(dark * LeftTaps) * level;
            output[i + 1] += Vector256.Sum(dark * RightTaps) * level;
        }
    }

    /// <summary>Smears a sound over time and leaves its tones as loud as they were.</summary>
    private sealed class Blur(int length)
    {
        private const float Amount = 0.6f;

        private readonly float[] samples = new float[length];
        private int position;

        public float Process(float sound)
        {
            var old = samples[position];
            var next = sound + (old * Amount);
            samples[position] = next;
            position = position + 1 == samples.Length ? 0 : position + 1;
            return old - (next * Amount);
        }
    }
}
