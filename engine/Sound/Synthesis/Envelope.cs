namespace Engine;

/// <summary>The loudness of a tone over time: a rise, then a fall to the level at which it is held.</summary>
internal struct Envelope(float attack, float decay, float sustain)
{
    /// <summary>A fall by 60 dB takes this many times as long as one to a third.</summary>
    private const float FallTimes = 6.9f;

    private readonly float rise = 1 / Math.Max(1, attack * Mixer.SampleRate);
    private readonly float fall = FallTimes / Math.Max(FallTimes, decay * Mixer.SampleRate);
    private bool isFalling;

    public float Value { get; private set; }

    /// <summary>Multiplies the sound by the next values.</summary>
    public void Apply(Span<float> sound)
    {
        var value = Value;
        foreach (ref var sample in sound)
        {
            if (isFalling)
            {
                value += (sustain - value) * fall;
            }
            else
            {
                value = Math.Min(1, value + rise);
                isFalling = value >= 1;
            }

            sample *= value;
        }

        Value = value;
    }
}
