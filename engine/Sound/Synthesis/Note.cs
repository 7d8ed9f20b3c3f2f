namespace Engine;

/// <summary>One tone of a score, in seconds and hertz.</summary>
/// <param name="Number">Counts the notes of a passage.</param>
/// <param name="From">The frequency from which the tone slides to its own.</param>
internal readonly record struct Note(int Part, int Number, double Start, float Duration, float Frequency, float From, float Loudness)
{
    /// <summary>Seconds that a slide takes.</summary>
    public const float SlideTime = 0.09f;

    /// <summary>The frequency some seconds after the start.</summary>
    public float FrequencyAt(float seconds) => seconds >= SlideTime || From == Frequency
        ? Frequency
        : Frequency * MathF.Pow(From / Frequency, 0.5f + (0.5f * MathF.Cos(MathF.PI * seconds / SlideTime)));
}
