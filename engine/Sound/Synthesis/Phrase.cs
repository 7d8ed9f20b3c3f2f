namespace Engine;

/// <summary>
/// How loud a player makes the notes of a bar. Four bars swell and sink together, first beats weigh more than those between,
/// and a tune grows as it climbs.
/// </summary>
internal readonly struct Phrase(Section section, int part, int bar, int beatsPerBar)
{
    private const int Bars = 4;

    // In decibels.
    private const float Swell = 5;
    private const float Weight = 1.2f;
    private const float Climb = 0.4f;
    private const float MostClimb = 3;

    /// <summary>What a written loudness is multiplied by.</summary>
    public float Shape(WrittenNote note, int tone)
    {
        if (beatsPerBar == 0 || note.IsDrum)
        {
            return 1;
        }

        var first = bar / Bars * Bars;
        var length = Math.Min(Bars, section.BarCount - first);
        var way = (bar - first + (note.Start / beatsPerBar)) / length;

        // Highest a little behind the middle. What is taken off keeps a piece as loud as it is written.
        var decibels = Swell * (MathF.Sin(MathF.PI * MathF.Pow(way, 1.2f)) - 0.75f);
        decibels += note.Start == 0 ? Weight : note.Start % 1 == 0 ? 0 : -Weight;
        if (note.Pitches[tone] is { IsChordTone: false } pitch)
        {
            decibels += Math.Clamp(Climb * (pitch.Semitones - section.HeightOf(part)), -MostClimb, MostClimb);
        }

        return MathF.Pow(10, decibels / 20);
    }
}
