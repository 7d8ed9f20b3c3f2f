namespace Engine;

/// <summary>A sound under the name by which the game asks for it.</summary>
public sealed class SoundCue
{
    private readonly string[] clipPaths;
    private readonly SoundClip?[] clips;
    private int turn;

    public SoundCue(string name, SoundClip clip, string category)
        : this(name, [clip.Name], category) => clips[0] = clip;

    /// <summary>A cue whose clips take turns. Each is read from the resources when it is first needed.</summary>
    internal SoundCue(string name, string[] clipPaths, string category)
    {
        this.clipPaths = clipPaths;
        clips = new SoundClip?[clipPaths.Length];
        (Name, Category) = (name, category);
    }

    public string Name { get; }

    /// <summary>The one whose turn it is; none if its file can't be read.</summary>
    public SoundClip? Clip => clips[turn] ??= Resources.Load<SoundClip>(clipPaths[turn]);

    /// <summary>In seconds; 0 for a cue without a sound.</summary>
    public float Length => Clip is { } own ? own.Length / Pitch : 0;

    public string Category { get; }

    /// <summary>Multiplies the volume that the game asks for.</summary>
    public float Volume { get; init; } = 1;

    public float Pitch { get; init; } = 1;

    /// <summary>Goes round until it is stopped, whatever the game asks for.</summary>
    public bool IsLooping { get; init; }

    internal void GiveTurn() => turn = (turn + 1) % clips.Length;
}
