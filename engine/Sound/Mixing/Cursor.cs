namespace Engine;

/// <summary>A place in a buffer that moves on as it is read.</summary>
internal struct Cursor(SoundBuffer buffer, double frame)
{
    /// <summary>None before the start and after the last frame.</summary>
    public SoundBuffer? Buffer { get; private set; } = buffer;

    public double Frame { get; private set; } = frame;

    /// <summary>
    /// Adds the next frames to the target, up to the end of the buffer's own length or of its tail.
    /// Returns how many; none while the buffer isn't ready that far.
    /// </summary>
    public int Read(Span<float> target, float pitch, bool isTail)
    {
        if (Buffer is null)
        {
            return 0;
        }

        var end = isTail ? Buffer.FullLength : Buffer.Length;
        var count = Math.Min(target.Length / 2, (int)Math.Ceiling((end - Frame) / pitch));
        var samples = Buffer.Samples;
        if (samples.Length == 0 || Math.Min(Frame + (count * pitch) + 1, Buffer.FullLength) > Buffer.Ready)
        {
            return 0;
        }

        Add(target[..(count * 2)], samples, pitch);
        Frame += count * (double)pitch;
        if (Frame >= Buffer.FullLength)
        {
            Buffer = null;
        }

        return count;
    }

    private readonly void Add(Span<float> target, ReadOnlySpan<short> samples, float pitch)
    {
        const float Scale = 1f / short.MaxValue;
        for (var i = 0; i < target.Length; i += 2)
        {
            var at = Frame + ((i >> 1) * (double)pitch);
            var index = (int)at * 2;
            var share = (float)(at - (int)at);
            target[i] += (samples[index] + ((samples[index + 2] - samples[index]) * share)) * Scale;
            target[i + 1] += (samples[index + 1] + ((samples[index + 3] - samples[index + 1]) * share)) * Scale;
        }
    }
}
