namespace Engine;

/// <summary>
/// Stereo samples that may still be in the making. What lies behind <see cref="Length"/> is the sound ringing out,
/// over whatever follows.
/// </summary>
/// <param name="render">Appends all frames, on a worker thread; none for samples that are given.</param>
internal sealed class SoundBuffer(int length, int fullLength, Action<SoundBuffer>? render = null)
{
    private readonly Lock gate = new();
    private Task? rendering;
    private short[] samples = [];
    private int ready;
    private SoundBuffer? next;
    private bool isEnd;

    /// <summary>Frames until the next part, or the next round, sets in.</summary>
    public int Length { get; } = length;

    /// <summary>Frames until silence.</summary>
    public int FullLength { get; } = fullLength;

    /// <summary>Frames that can be played already.</summary>
    public int Ready => Volatile.Read(ref ready);

    /// <summary>Left and right in turn, two for each frame.</summary>
    public ReadOnlySpan<short> Samples => samples;

    /// <summary>The memory that the samples take once they are there.</summary>
    public int Bytes => FullLength * 2 * sizeof(short);

    /// <summary>Joins the parts of one sound; a loop goes on after the last with one of them.</summary>
    public static void Join(SoundBuffer[] parts, int loopStart)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i].isEnd = i + 1 == parts.Length;
            parts[i].next = parts[i].isEnd ? parts[loopStart] : parts[i + 1];
        }
    }

    /// <summary>What sets in at the end.</summary>
    public SoundBuffer? Follower(bool isLooping) => isEnd && !isLooping ? null : next;

    /// <summary>Starts the rendering unless it has begun; the task ends with the last sample.</summary>
    public Task Prepare()
    {
        lock (gate)
        {
            return rendering ??= render is null ? Task.CompletedTask : Task.Run(() => render(this));
        }
    }

    /// <summary>Frees samples that can be rendered again.</summary>
    public void Discard()
    {
        lock (gate)
        {
            if (render is not null && rendering is { IsCompleted: true })
            {
                Volatile.Write(ref ready, 0);
                (samples, rendering) = ([], null);
            }
        }
    }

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
