namespace Engine;

/// <summary>
/// Stereo samples that may still be in the making. What lies behind <see cref="Length"/> is the sound ringing out,
/// over whatever follows.
/// </summary>
internal sealed class SoundBuffer(int length, int fullLength, SoundBuffer? next = null)
{
    private short[] samples = [];
    private int ready;

    /// <summary>Frames until the next part, or the next round, sets in.</summary>
    public int Length { get; } = length;

    /// <summary>Frames until silence.</summary>
    public int FullLength { get; } = fullLength;

    /// <summary>Frames that can be played already.</summary>
    public int Ready => Volatile.Read(ref ready);

    /// <summary>Left and right in turn, two for each frame.</summary>
    public ReadOnlySpan<short> Samples => samples;

    /// <summary>What sets in at the end: the part that was given, or this one again in a loop.</summary>
    public SoundBuffer? Follower(bool isLooping) => next ?? (isLooping ? this : null);

    /// <summary>Adds finished frames, given as interleaved samples from -1 to 1.</summary>
    public void Append(ReadOnlySpan<float> frames)
    {
        if (samples.Length == 0)
        {
            // One silent frame more, so that the last one has a neighbour to blend with.
            samples = new short[(FullLength + 1) * 2];
        }

        var target = samples.AsSpan(ready * 2, frames.Length);
        for (var i = 0; i < frames.Length; i++)
        {
            target[i] = (short)Math.Clamp(MathF.Round(frames[i] * short.MaxValue), short.MinValue, short.MaxValue);
        }

        Volatile.Write(ref ready, ready + (frames.Length / 2));
    }
}
