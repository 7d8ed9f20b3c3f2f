namespace Engine;

/// <summary>A sound under the name by which the game asks for it.</summary>
public sealed class SoundCue
{
    private readonly string clipPath = "";
    private SoundClip? clip;

    public SoundCue(string name, SoundClip clip, string category)
    {
        this.clip = clip;
        (Name, Category) = (name, category);
    }

    /// <summary>A cue whose clip is read from the resources when it is first needed.</summary>
    internal SoundCue(string name, string clipPath, string category)
    {
        this.clipPath = clipPath;
        (Name, Category) = (name, category);
    }

    public string Name { get; }

    /// <summary>None if its file can't be read.</summary>
    public SoundClip? Clip => clip ??= Resources.Load<SoundClip>(clipPath);

    /// <summary>In seconds; 0 for a cue without a sound.</summary>
    public float Length => Clip is { } own ? own.Length / Pitch : 0;

    public string Category { get; }

    /// <summary>Multiplies the volume that the game asks for.</summary>
    public float Volume { get; init; } = 1;

    public float Pitch { get; init; } = 1;

    /// <summary>Goes round until it is stopped, whatever the game asks for.</summary>
    public bool IsLooping { get; init; }
}
