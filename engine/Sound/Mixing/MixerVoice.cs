namespace Engine;

/// <summary>One sound while the mixer plays it.</summary>
internal sealed class MixerVoice
{
    /// <summary>The share of the way to a new volume that one block covers: quick, and without a step that could be heard.</summary>
    private const float Approach = 0.25f;

    private const float Silence = 1e-4f;

    /// <summary>A sound that is still being rendered is there sooner.</summary>
    private const int LongestWait = Mixer.SampleRate / Mixer.BlockFrames;

    private readonly float[] sound = new float[Mixer.BlockFrames * 2];
    private VoiceState state;
    private Cursor current;
    private Cursor ringing;
    private float left;
    private float right;
    private float echo;
    private float darkLeft;
    private float darkRight;
    private int waited;

    public int Serial => state.Serial;

    public bool IsPlaying => current.Buffer is not null || ringing.Buffer is not null;

    public void Start(in VoiceState next, double position)
    {
        state = next;
        current = next.Clip!.Locate(position, next.IsLooping);
        ringing = default;
        darkLeft = darkRight = 0;
        waited = 0;

        // A sound taken up in the middle swells in, since its first sample may be far from zero.
        (left, right, echo) = position > 0 ? (0, 0, 0) : (next.Left, next.Right, next.Echo);
    }

    public void Update(in VoiceState next) => state = next;

    /// <summary>Goes on with another voice's sound, only to fade it out.</summary>
    public void TakeOver(MixerVoice other)
    {
        (state, current, ringing) = (other.state, other.current, other.ringing);
        (left, right, echo) = (other.left, other.right, other.echo);
        (darkLeft, darkRight) = (other.darkLeft, other.darkRight);
        (state.Left, state.Right, state.Clip) = (0, 0, null);
        other.Stop();
    }

    public void Stop()
    {
        current = ringing = default;
        state.Serial = 0;
    }

    /// <summary>Adds one block to the direct sound and to what the echo gets.</summary>
    public void Mix(Span<float> direct, Span<float> toEcho)
    {
        var (targetLeft, targetRight) = state.IsPaused ? (0, 0) : (state.Left, state.Right);
        var isSilent = left + right < Silence && targetLeft + targetRight < Silence;
        if (isSilent && state.Clip is null)
        {
            Stop();
            return;
        }

        if (isSilent && state.IsPaused)
        {
            return;
        }

        sound.AsSpan().Clear();
        Read();
        if (state.Brightness < 1)
        {
            Darken();
        }

        var (stepLeft, stepRight, stepEcho) = (Step(left, targetLeft), Step(right, targetRight), Step(echo, state.Echo));
        for (var i = 0; i < sound.Length; i += 2)
        {
            left += stepLeft;
            right += stepRight;
            echo += stepEcho;
            var (soundLeft, soundRight) = (sound[i] * left, sound[i + 1] * right);
            direct[i] += soundLeft;
            direct[i + 1] += soundRight;
            toEcho[i] += soundLeft * echo;
            toEcho[i + 1] += soundRight * echo;
        }
    }

    private static float Step(float value, float target) => (target - value) * Approach / Mixer.BlockFrames;

    private void Read()
    {
        ringing.Read(sound, state.Pitch, isTail: true);
        var rest = sound.AsSpan();
        while (rest.Length > 0 && current.Buffer is { } buffer)
        {
            var follower = buffer.Follower(state.IsLooping);
            var frames = current.Read(rest, state.Pitch, isTail: follower is null);
            rest = rest[(frames * 2)..];
            if (follower is not null && current.Frame >= buffer.Length)
            {
                ringing = current;
                current = new(follower, current.Frame - buffer.Length);
                ringing.Read(rest, state.Pitch, isTail: true);
            }
            else if (frames == 0)
            {
                Wait();
                return;
            }
        }

        waited = 0;
    }

    /// <summary>
    /// Speakers have a clock of their own, so after days a loop may have come to a passage that the engine doesn't render just now.
    /// It goes on where the engine has it.
    /// </summary>
    private void Wait()
    {
        if (++waited > LongestWait && state is { IsLooping: true, Clip: not null })
        {
            Start(state, state.Position);
        }
    }

    private void Darken()
    {
        for (var i = 0; i < sound.Length; i += 2)
        {
            sound[i] = darkLeft += (sound[i] - darkLeft) * state.Brightness;
            sound[i + 1] = darkRight += (sound[i + 1] - darkRight) * state.Brightness;
        }
    }
}
