namespace Engine;

/// <summary>
/// How a player shapes the notes of a bar. Four bars swell and sink together, so that their last tone dies away; first beats weigh
/// more than those between, a tune grows as it climbs, and it breathes after a long tone.
/// </summary>
internal readonly struct Phrase(Section section, int part, int bar, int beatsPerBar)
{
    private const int Bars = 4;

    // In decibels.
    private const float Swell = 8;
    private const float Weight = 1.5f;
    private const float Climb = 0.6f;
    private const float MostClimb = 3.5f;

    // In beats.
    private const float LongTone = 2;
    private const float Breath = 0.25f;

    /// <summary>What a written loudness is multiplied by.</summary>
    public float Shape(WrittenNote note, int tone)
    {
        if (beatsPerBar == 0 || note.IsDrum)
        {
            return 1;
        }

        // Highest a little behind the middle, and softer at the end than at the beginning. A call of two or three bars ends at its
        // height. What is taken off keeps a piece as loud as it is written.
        var way = ((bar % Bars) + ((note.Start + (note.Beats / 2)) / beatsPerBar)) / Bars;
        var decibels = Swell * (MathF.Sin(MathF.PI * (0.15f + (0.85f * MathF.Pow(way, 1.5f)))) - 0.85f);
        decibels += note.Start == 0 ? Weight : note.Start % 1 == 0 ? 0 : -Weight;
        if (note.Pitches[tone] is { IsChordTone: false } pitch)
        {
            decibels += Math.Clamp(Climb * (pitch.Semitones - section.HeightOf(part)), -MostClimb, MostClimb);
        }

        return MathF.Pow(10, decibels / 20);
    }

    /// <summary>The beats for which a tone is held: a little less than written where a long one ends its bar.</summary>
    public float Hold(WrittenNote note, int tone) =>
        note.Beats >= LongTone && note.Start + note.Beats == beatsPerBar && !note.Pitches[tone].IsChordTone ? note.Beats - Breath : note.Beats;
}
