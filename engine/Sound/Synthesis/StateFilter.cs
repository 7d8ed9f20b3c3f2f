namespace Engine;

/// <summary>Which tones a filter lets through.</summary>
internal enum FilterKind
{
    Low,
    Band,
    High,
}

/// <summary>A filter that may be turned while it runs.</summary>
internal struct StateFilter
{
    private float first;
    private float second;

    /// <summary>Filters the sound in place.</summary>
    /// <param name="resonance">0.7 is flat; more lifts the tones around the frequency.</param>
    public void Process(Span<float> sound, FilterKind kind, float frequency, float resonance)
    {
        var turn = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, Mixer.SampleRate * 0.45f) / Mixer.SampleRate);
        var damping = turn + (1 / resonance);
        var scale = 1 / (1 + (turn * damping));
        var (one, two) = (first, second);
        foreach (ref var sample in sound)
        {
            var high = (sample - (damping * one) - two) * scale;
            var band = (turn * high) + one;
            var low = (turn * band) + two;
            one = (turn * high) + band;
            two = (turn * band) + low;
            sample = kind == FilterKind.Low ? low : kind == FilterKind.Band ? band : high;
        }

        (first, second) = (one, two);
    }
}
