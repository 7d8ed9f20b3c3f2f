namespace Engine;

/// <summary>
/// A sound or a piece of music, for any number of voices. One made from a score is rendered when it is first heard,
/// by a worker that stays ahead of the mixer; its intro is left out when it loops.
/// </summary>
public sealed class SoundClip : EngineObject
{
    private readonly Lock gate = new();
    private readonly Score? score;
    private SoundBuffer? intro;
    private SoundBuffer body;
    private Task? rendering;

    static SoundClip() => ContentFolder.AddLoader(Load, ".score");

    /// <summary>A clip of given samples: left and right in turn, 48,000 frames a second.</summary>
    public SoundClip(string name, ReadOnlySpan<float> samples)
    {
        Name = name;
        body = new(samples.Length / 2, samples.Length / 2);
        body.Append(samples);
        rendering = Task.CompletedTask;
    }

    internal SoundClip(string name, Score score)
    {
        Name = name;
        this.score = score;
        (intro, body) = CreateBuffers(score);
    }

    /// <summary>Seconds from the first sample until the last has rung out, played once.</summary>
    public float Length => (float)(IntroFrames + body.FullLength) / Mixer.SampleRate;

    /// <summary>The memory that the samples take once they are rendered.</summary>
    internal int Bytes => ((intro?.FullLength ?? 0) + body.FullLength) * 2 * sizeof(short);

    private int IntroFrames => intro?.Length ?? 0;

    /// <summary>Starts the rendering unless it has begun; the task ends with the last sample.</summary>
    internal Task Prepare()
    {
        lock (gate)
        {
            return rendering ??= Task.Run(Render);
        }
    }

    /// <summary>Frees the samples of a score. Voices that still play them keep theirs.</summary>
    internal void Discard()
    {
        lock (gate)
        {
            if (score is not null && rendering is { IsCompleted: true })
            {
                (intro, body) = CreateBuffers(score);
                rendering = null;
            }
        }
    }

    /// <summary>The place that a voice has reached after some seconds.</summary>
    internal Cursor Locate(double seconds, bool isLooping)
    {
        var frame = seconds * Mixer.SampleRate;
        if (intro is not null && frame < intro.Length)
        {
            return new(intro, frame);
        }

        frame -= IntroFrames;
        if (isLooping)
        {
            frame %= body.Length;
        }

        return frame < body.FullLength ? new(body, frame) : default;
    }

    protected override void Release() => Discard();

    private static (SoundBuffer? Intro, SoundBuffer Body) CreateBuffers(Score score)
    {
        var body = new SoundBuffer(score.Body.Length, score.Body.FullLength);
        return (score.Intro is { } intro ? new(intro.Length, intro.FullLength, next: body) : null, body);
    }

    private static SoundClip Load(ContentFile file) =>
        new(file.Path, ScoreReader.Read(file.Path, file.ReadText(), InstrumentSet.Of(file.Folder).Instruments));

    private void Render()
    {
        try
        {
            if (intro is not null)
            {
                ScoreRenderer.Render(score!, score!.Intro!, intro);
            }

            ScoreRenderer.Render(score!, score!.Body, body);
        }
        catch (Exception fault)
        {
            Log.Error($"The sound '{Name}' can't be rendered and stays silent.");
            Log.Exception(fault, this);
        }
    }
}
