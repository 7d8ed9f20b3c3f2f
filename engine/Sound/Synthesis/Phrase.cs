namespace Engine;

/// <summary>
/// How a player shapes the notes of a bar. Within four bars a tune swells and sinks, so that its last tone dies away, while the chords
/// below it hardly move; first beats weigh more than those between, a tune grows as it climbs, and it breathes after a long tone.
/// </summary>
internal readonly struct Phrase(Section section, int part, int bar, int beatsPerBar)
{
    private const int Bars = 4;

    // In decibels.
    private const float TuneSwell = 5;
    private const float ChordSwell = 1.5f;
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

        var decibels = note.Start == 0 ? Weight : note.Start % 1 == 0 ? 0 : -Weight;
        var way = (bar % Bars) + ((note.Start + (note.Beats / 2)) / beatsPerBar);
        var pitch = note.Pitches[tone];
        if (pitch.IsChordTone)
        {
            decibels += ChordSwell * Swell(way);
        }
        else
        {
            decibels += TuneSwell * Swell(IsUpbeat(note) ? 0 : way);
            decibels += Math.Clamp(Climb * (pitch.Semitones - section.HeightOf(part)), -MostClimb, MostClimb);
        }

        return MathF.Pow(10, decibels / 20);
    }

    /// <summary>The beats for which a tone is held: a little less than written where a long one ends its bar.</summary>
    public float Hold(WrittenNote note, int tone) =>
        note.Beats >= LongTone && note.Start + note.Beats == beatsPerBar && !note.Pitches[tone].IsChordTone ? note.Beats - Breath : note.Beats;

    /// <summary>
    /// Highest a little behind the middle, and softer at the end than at the beginning. A call of two or three bars ends at its height.
    /// What is taken off keeps a piece as loud as it is written.
    /// </summary>
    private static float Swell(float way) => MathF.Sin(MathF.PI * (0.15f + (0.85f * MathF.Pow(way / Bars, 1.5f)))) - 0.85f;

    /// <summary>The last tones of four bars belong to the next ones if a rest parts them from what was before.</summary>
    private bool IsUpbeat(WrittenNote note)
    {
        if (bar % Bars != Bars - 1)
        {
            return false;
        }

        var notes = section.GetBar(part, bar);
        var start = (float)beatsPerBar;
        for (var i = notes.Count - 1; i >= 0 && notes[i].Start + notes[i].Beats == start; i--)
        {
            start = notes[i].Start;
        }

        return start >= beatsPerBar / 2f && note.Start >= start;
    }
}
