/*
 * Plays one clip at a time and keeps the one before it while the two cross-fade. Start swaps the
 * clips, Advance moves the clocks and queues events and finished rounds as notices, and Mix hands
 * the current state to a FigurePose as a layer.
 */
namespace Engine;

/// <summary>Something that happened on a track: an event, or the end of a round.</summary>
internal readonly record struct TrackNotice(int Track, ClipEvent? Event, int Round);

/// <summary>One track: what it plays now, and what fades out below it.</summary>
internal sealed class FigureTrack
{
    private readonly Queue<TrackNotice> notices;
    private readonly Action<ClipEvent> tell;
    private AnimationClip? clip;
    private AnimationClip? former;
    private bool isLooping;
    private bool isFormerLooping;
    private double time;
    private double formerTime;
    private float mixLength;
    private float mixTime;
    private int rounds;

    public FigureTrack(int number, Queue<TrackNotice> notices)
    {
        (Number, this.notices) = (number, notices);
        tell = entry => notices.Enqueue(new(number, entry, 0));
    }

    public int Number { get; }

    public string? Name { get; private set; }

    public void Start(string name, AnimationClip? next, bool loop, float mix)
    {
        (former, formerTime, isFormerLooping) = (clip, time, isLooping);
        (Name, clip, isLooping, mixLength) = (name, next, loop, mix);
        (time, mixTime, rounds) = (AnimationClip.BeforeStart, 0, 0);
    }

    /// <summary>Plays the movement of the same name that another figure has.</summary>
    public void Restart(SkeletonData data)
    {
        if (Name is not null)
        {
            Start(Name, data.FindAnimation(Name), isLooping, 0);
            // The former clip was found for the other figure, so it mustn't fade out on this one.
            former = null;
        }
    }

    public void Advance(float delta)
    {
        var before = time;
        // The first step after Start lands on 0 whatever delta is, so no part of the clip is
        // skipped.
        time = time < 0 ? 0 : time + delta;
        formerTime += delta;
        mixTime += delta;
        var length = clip?.Length ?? 0;
        clip?.TellEvents(before, time, isLooping, tell);
        // No clip, or one without length, counts as one finished round, so its end is still
        // reported.
        var done = length > 0 ? (int)(time / length) : 1;
        // A long step queues a notice for each round it finishes; a clip that doesn't loop reports
        // its end once.
        for (var most = isLooping ? done : Math.Min(done, 1); rounds < most;)
        {
            notices.Enqueue(new(Number, null, ++rounds));
        }
    }

    public void Mix(FigurePose figure)
    {
        figure.BeginLayer();
        var weight = former is null || mixLength <= 0 ? 1 : Math.Min(mixTime / mixLength, 1);
        if (weight < 1)
        {
            // The former clip goes in at full weight, and the new one then draws the pose away
            // from it.
            figure.Mix(former!, former!.Wrap(formerTime, isFormerLooping), 1);
        }

        if (clip is not null)
        {
            figure.Mix(clip, clip.Wrap(time, isLooping), weight);
        }
    }
}
