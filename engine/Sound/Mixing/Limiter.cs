namespace Engine;

/// <summary>
/// Turns loud moments down before they clip. It holds each block back for one block's time, so that it knows
/// what comes and can move the volume along a slope.
/// </summary>
internal sealed class Limiter
{
    /// <summary>Leaves room for the curve between two samples, which may rise above both.</summary>
    private const float Ceiling = 0.88f;

    /// <summary>How far the volume comes back in one block, as a share of what is missing.</summary>
    private const float Recovery = 0.02f;

    private float[] held = new float[Mixer.BlockFrames * 2];
    private float[] coming = new float[Mixer.BlockFrames * 2];
    private float heldLimit = 1;
    private float gain = 1;

    /// <summary>Replaces the block by the one before it, made to fit.</summary>
    public void Process(Span<float> block)
    {
        block.CopyTo(coming);
        var comingLimit = Math.Min(1, Ceiling / Peak(block));
        var next = Math.Min(gain + ((1 - gain) * Recovery), Math.Min(heldLimit, comingLimit));
        var step = (next - gain) / Mixer.BlockFrames;
        for (var i = 0; i < block.Length; i += 2)
        {
            gain += step;
            block[i] = held[i] * gain;
            block[i + 1] = held[i + 1] * gain;
        }

        gain = next;
        heldLimit = comingLimit;
        (held, coming) = (coming, held);
    }

    private static float Peak(ReadOnlySpan<float> block)
    {
        var peak = 1e-6f;
        foreach (var sample in block)
        {
            peak = Math.Max(peak, MathF.Abs(sample));
        }

        return peak;
    }
}
