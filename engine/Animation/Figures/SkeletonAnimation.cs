namespace Engine;

/// <summary>Moves a figure by the names of its movements, on numbered tracks. Higher tracks lie over lower ones.</summary>
public sealed class SkeletonAnimation : SkeletonDriver
{
    private readonly List<FigureTrack> tracks = [];
    private readonly Queue<TrackNotice> notices = new();
    private string? startedName;

    /// <summary>Told each time that a movement on a track came to its end, once in every round of a loop, with the number of rounds so far.</summary>
    public event Action<int, int>? Completed;

    /// <summary>Events that the movements tell, with their track.</summary>
    public event Action<int, ClipEvent>? AnimationEvent;

    /// <summary>What the first track plays from the start; setting it plays it.</summary>
    [Stored]
    public string AnimationName
    {
        get;
        set
        {
            field = value;
            StartNamed();
        }
    } = "";

    /// <summary>Whether <see cref="AnimationName"/> begins again at its end.</summary>
    [Stored]
    public bool IsLooping { get; set; } = true;

    [Stored]
    public float Speed { get; set; } = 1;

    /// <summary>The name of what a track plays, or none.</summary>
    public string? GetAnimation(int track) => track < tracks.Count ? tracks[track].Name : null;

    /// <summary>
    /// Plays a movement of the figure from its beginning. One that the figure doesn't know is reported and completes at once.
    /// </summary>
    public void SetAnimation(int track, string name, bool loop)
    {
        while (tracks.Count <= track)
        {
            tracks.Add(new(tracks.Count, notices));
        }

        var data = Skeleton?.Data;
        var clip = data?.FindAnimation(name);
        if (clip is null && data is not null)
        {
            Log.Error($"{data.Name} has no animation '{name}'.{Nearest.Hint(name, data.Animations.Select(known => known.Name))}", this);
        }

        var former = tracks[track].Name;
        tracks[track].Start(name, clip, loop, former is null || data is null ? 0 : data.GetMix(former, name));
    }

    private protected override void Restart(SkeletonData data)
    {
        foreach (var track in tracks)
        {
            track.Restart(data);
        }
    }

    private protected override void Mix(FigurePose figure, float delta)
    {
        if (startedName is null)
        {
            StartNamed();
        }

        foreach (var track in tracks)
        {
            if (track.Name is not null)
            {
                track.Advance(delta * Speed);
                track.Mix(figure);
            }
        }
    }

    private protected override void TellEvents()
    {
        while (notices.TryDequeue(out var notice))
        {
            if (notice.Event is { } entry)
            {
                AnimationEvent?.Invoke(notice.Track, entry);
            }
            else
            {
                Completed?.Invoke(notice.Track, notice.Round);
            }
        }
    }

    private void StartNamed()
    {
        startedName = AnimationName;
        if (AnimationName.Length > 0 && SkeletonData is not null)
        {
            SetAnimation(0, AnimationName, IsLooping);
        }
    }

    private SkeletonData? SkeletonData => SceneObject is null ? null : Renderer?.SkeletonData;
}
