namespace Engine;

/// <summary>How a voice starts.</summary>
public sealed record SoundSettings
{
    internal static readonly SoundSettings Default = new();

    public float Volume { get; init; } = 1;

    /// <summary>2 is an octave higher and twice as fast.</summary>
    public float Pitch { get; init; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>The share of the sound that also goes to the echo.</summary>
    public float Echo { get; init; }

    public bool IsLooping { get; init; }

    /// <summary>Seconds into the clip.</summary>
    public float StartTime { get; init; }

    /// <summary>Seconds to wait.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds until the full volume is reached.</summary>
    public float FadeIn { get; init; }

    /// <summary>Takes the place of the cue's own category.</summary>
    public string? Category { get; init; }

    /// <summary>
    /// When too many voices sound, those with the lowest priority fall silent first, among them the oldest.
    /// Sounds that go round, such as music, count one more.
    /// </summary>
    public int Priority { get; init; }
}
