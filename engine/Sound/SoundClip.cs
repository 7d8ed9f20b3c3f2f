namespace Engine;

/// <summary>
/// A sound or a piece of music, for any number of voices. One made from a score is rendered passage by passage, each when
/// it is about to be heard, by a worker that stays ahead of the mixer; its intro is left out when it loops.
/// </summary>
public sealed class SoundClip : EngineObject
{
    private readonly SoundBuffer[] passages;
    private readonly int introFrames;

    /// <summary>Until a loop begins its next round.</summary>
    private readonly int frames;

    static SoundClip() => ContentFolder.AddLoader(Load, ".score");

    /// <summary>A clip of given samples: left and right in turn, 48,000 frames a second.</summary>
    public SoundClip(string name, ReadOnlySpan<float> samples)
        : this(name, [new(samples.Length / 2, samples.Length / 2)], loopStart: 0) => passages[0].Append(samples);

    internal SoundClip(string name, Score score)
        : this(name, [.. score.Passages.Select(passage => CreateBuffer(name, score, passage))], score.LoopStart) => Variety = score.Variety;

    private SoundClip(string name, SoundBuffer[] passages, int loopStart)
    {
        Name = name;
        this.passages = passages;
        introFrames = passages.Take(loopStart).Sum(static passage => passage.Length);
        frames = passages.Sum(static passage => passage.Length);
        SoundBuffer.Join(passages, loopStart);
    }

    /// <summary>Seconds from the first sample until the last has rung out, played once.</summary>
    public float Length => (float)(frames - passages[^1].Length + passages[^1].FullLength) / Mixer.SampleRate;

    /// <summary>By which share its pitch may differ each time, so that no two steps or blows are quite alike.</summary>
    internal float Variety { get; }

    /// <summary>Renders all of it, for those who can't wait for the clock.</summary>
    internal void Render()
    {
        foreach (var passage in passages)
        {
            passage.Prepare();
        }

        foreach (var passage in passages)
        {
            passage.Prepare().Wait();
        }
    }

    /// <summary>Frees the samples of a score.</summary>
    internal void Discard() => Array.ForEach(passages, static passage => passage.Discard());

    /// <summary>The place that a voice has reached after some seconds.</summary>
    internal Cursor Locate(double seconds, bool isLooping)
    {
        var frame = seconds * Mixer.SampleRate;
        if (isLooping && frame >= frames)
        {
            frame = introFrames + ((frame - introFrames) % (frames - introFrames));
        }

        foreach (var passage in passages)
        {
            if (frame < passage.Length || (passage == passages[^1] && frame < passage.FullLength))
            {
                return new(passage, frame);
            }

            frame -= passage.Length;
        }

        return default;
    }

    protected override void Release() => Discard();

    private static SoundClip Load(ContentFile file) =>
        new(file.Path, ScoreReader.Read(file.Path, file.ReadText(), InstrumentSet.Of(file.Folder).Instruments, file.Part ?? ""));

    private static SoundBuffer CreateBuffer(string name, Score score, Passage passage) => new(passage.Length, passage.FullLength, buffer =>
    {
        try
        {
            ScoreRenderer.Render(score, passage, buffer);
        }
        catch (Exception fault)
        {
            Log.Error($"The sound '{name}' can't be rendered and stays silent.");
            Log.Exception(fault);
        }
    });
}
