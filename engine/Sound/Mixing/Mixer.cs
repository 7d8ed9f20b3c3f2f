namespace Engine;

/// <summary>
/// Adds up the voices, block by block, on whatever thread asks for sound. It never waits for the main thread:
/// when that is just writing, the last known state serves for one block more.
/// </summary>
internal sealed class Mixer
{
    public const int SampleRate = 48000;
    public const int BlockFrames = 128;
    public const int VoiceLimit = 32;

    private const float EchoSeconds = 2.2f;

    private readonly Lock gate = new();
    private readonly VoiceState[] published = new VoiceState[VoiceLimit];
    private readonly VoiceState[] states = new VoiceState[VoiceLimit];
    private readonly MixerVoice[] voices = CreateVoices();
    private readonly MixerVoice[] endings = CreateVoices();
    private readonly float[] block = new float[BlockFrames * 2];
    private readonly float[] toEcho = new float[BlockFrames * 2];
    private readonly Reverb reverb = new(EchoSeconds, brightness: 0.45f);
    private readonly Limiter limiter = new();
    private int unread;
    private int echoFrames;
    private bool isCatchingUp;

    /// <summary>Tells the mixer what should sound from now on.</summary>
    public void Publish(ReadOnlySpan<VoiceState> next)
    {
        lock (gate)
        {
            next.CopyTo(published);
        }
    }

    /// <summary>Fills the buffer with the next interleaved stereo samples.</summary>
    public void Render(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            if (unread == 0)
            {
                RenderBlock();
                unread = block.Length;
            }

            var count = Math.Min(unread, stereo.Length);
            block.AsSpan(block.Length - unread, count).CopyTo(stereo);
            unread -= count;
            stereo = stereo[count..];
        }
    }

    /// <summary>Takes every voice up where it should be by now, as after a time without a device.</summary>
    public void CatchUp()
    {
        isCatchingUp = true;
        foreach (var voice in voices)
        {
            voice.Stop();
        }
    }

    private static MixerVoice[] CreateVoices() => [.. Enumerable.Range(0, VoiceLimit).Select(_ => new MixerVoice())];

    private void RenderBlock()
    {
        TakeStates();
        block.AsSpan().Clear();
        toEcho.AsSpan().Clear();
        for (var i = 0; i < VoiceLimit; i++)
        {
            Mix(endings[i]);
            Mix(voices[i]);
        }

        if (toEcho.AsSpan().ContainsAnyExcept(0f))
        {
            echoFrames = (int)(EchoSeconds * SampleRate);
        }

        if (echoFrames > 0)
        {
            echoFrames -= BlockFrames;
            reverb.Process(toEcho, block, level: 0.5f);
        }

        limiter.Process(block);
    }

    private void Mix(MixerVoice voice)
    {
        if (voice.IsPlaying)
        {
            voice.Mix(block, toEcho);
        }
    }

    private void TakeStates()
    {
        if (!gate.TryEnter())
        {
            return;
        }

        try
        {
            published.CopyTo(states, 0);
        }
        finally
        {
            gate.Exit();
        }

        for (var i = 0; i < VoiceLimit; i++)
        {
            TakeState(i, in states[i]);
        }

        isCatchingUp = false;
    }

    private void TakeState(int index, in VoiceState state)
    {
        var voice = voices[index];
        if (state.Clip is not null && state.Serial == voice.Serial)
        {
            voice.Update(state);
            return;
        }

        if (voice.IsPlaying)
        {
            endings[index].TakeOver(voice);
        }

        if (state.Clip is not null)
        {
            voice.Start(state, isCatchingUp ? state.Position : state.Start);
        }
    }
}
