namespace Engine;

/// <summary>
/// A sound or a piece of music, for any number of voices. One made from a score is rendered when it is first heard,
/// by a worker that stays ahead of the mixer; its intro is left out when it loops.
/// </summary>
public sealed class SoundClip : EngineObject
{
    private readonly Lock gate = new();
    private readonly Score? score;
    private readonly int introFrames;

    /// <summary>Until a loop begins its next round.</summary>
    private readonly int frames;

    private SoundBuffer[] passages;
    private Task? rendering;

    static SoundClip() => ContentFolder.AddLoader(Load, ".score");

    /// <summary>A clip of given samples: left and right in turn, 48,000 frames a second.</summary>
    public SoundClip(string name, ReadOnlySpan<float> samples)
    {
        Name = name;
        frames = samples.Length / 2;
        passages = [new(frames, frames)];
        passages[0].Append(samples);
        SoundBuffer.Join(passages, loopStart: 0);
        rendering = Task.CompletedTask;
    }

    internal SoundClip(string name, Score score)
    {
        Name = name;
        this.score = score;
        introFrames = score.Passages.Take(score.LoopStart).Sum(static passage => passage.Length);
        frames = score.Passages.Sum(static passage => passage.Length);
        passages = CreatePassages(score);
    }

    /// <summary>Seconds from the first sample until the last has rung out, played once.</summary>
    public float Length => (float)(frames - passages[^1].Length + passages[^1].FullLength) / Mixer.SampleRate;

    /// <summary>Whether it has a beginning that a loop leaves out.</summary>
    public bool HasIntro => introFrames > 0;

    /// <summary>The memory that the samples take once they are rendered.</summary>
    internal int Bytes => (frames - passages[^1].Length + passages[^1].FullLength) * 2 * sizeof(short);

    /// <summary>Starts the rendering unless it has begun, with the passage that is heard so many seconds into the clip. The task ends with the last sample.</summary>
    internal Task Prepare(double seconds = 0)
    {
        lock (gate)
        {
            return rendering ?? Start(Locate(seconds, isLooping: true).Buffer);
        }
    }

    /// <summary>Frees the samples of a score. Voices that still play them keep theirs.</summary>
    internal void Discard()
    {
        lock (gate)
        {
            if (score is not null && rendering is { IsCompleted: true })
            {
                passages = CreatePassages(score);
                rendering = null;
            }
        }
    }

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

    private static SoundBuffer[] CreatePassages(Score score)
    {
        SoundBuffer[] passages = [.. score.Passages.Select(static passage => new SoundBuffer(passage.Length, passage.FullLength))];
        SoundBuffer.Join(passages, score.LoopStart);
        return passages;
    }

    private static SoundClip Load(ContentFile file) =>
        new(file.Path, ScoreReader.Read(file.Path, file.ReadText(), InstrumentSet.Of(file.Folder).Instruments, file.Part ?? ""));

    private Task Start(SoundBuffer? first)
    {
        var (all, start) = (passages, Math.Max(0, Array.IndexOf(passages, first)));
        return rendering = Task.Run(() => Render(all, start));
    }

    private void Render(SoundBuffer[] all, int start)
    {
        try
        {
            for (var i = 0; i < all.Length; i++)
            {
                var number = (start + i) % all.Length;
                ScoreRenderer.Render(score!, score!.Passages[number], all[number]);
            }
        }
        catch (Exception fault)
        {
            Log.Error($"The sound '{Name}' can't be rendered and stays silent.");
            Log.Exception(fault, this);
        }
    }
}
