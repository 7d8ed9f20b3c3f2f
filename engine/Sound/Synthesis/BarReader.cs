namespace Engine;

/// <summary>A pitch as it is written: a step of the scale, or a tone of the chord in force.</summary>
internal readonly record struct WrittenPitch(int Step, bool IsChordTone, int Octave, int Sharps)
{
    private static readonly int[] Scale = [0, 2, 4, 5, 7, 9, 11];

    /// <summary>Above the first step of the scale.</summary>
    public int Semitones => Scale[Step] + Sharps + (12 * Octave);
}

/// <summary>What sounds together from one place in a bar on. Beats count from the bar's start.</summary>
internal sealed record WrittenNote(float Start, IReadOnlyList<WrittenPitch> Pitches)
{
    public float Beats { get; set; }

    public float Loudness { get; init; } = 0.75f;

    /// <summary>Slides in from just below, unless <see cref="From"/> says from where.</summary>
    public bool IsSlide { get; init; }

    public WrittenPitch? From { get; init; }

    public bool IsTremolo { get; init; }

    /// <summary>Written as a drum's step, with a loudness that is meant as it stands.</summary>
    public bool IsDrum { get; init; }
}

/// <summary>
/// Reads notes, bar by bar. Digits are steps of the scale and letters tones of the chord, "'" and "," change the octave,
/// "_" halves a beat, "." adds half, "-" holds on, 0 rests, alone for a whole bar; "%" repeats the last bar. "3/5" slides from 3 to 5.
/// Drums may fill a bar with "x", "X", "o" and "." of equal length. Without a meter, a bar is as long as what stands in it.
/// </summary>
internal static class BarReader
{
    private const string DrumMarks = "xXo.";

    public static IReadOnlyList<IReadOnlyList<WrittenNote>> Read(string text, int beatsPerBar)
    {
        var bars = new List<IReadOnlyList<WrittenNote>>();
        foreach (var bar in text.Trim().Trim('|').Split('|', StringSplitOptions.TrimEntries))
        {
            bars.Add(bar switch
            {
                "%" => bars[^1],
                "0" => [],
                _ when bar.All(mark => mark == ' ' || DrumMarks.Contains(mark)) => ReadDrums(bar.Replace(" ", ""), beatsPerBar),
                _ => ReadNotes(bar, beatsPerBar),
            });
        }

        return bars;
    }

    private static List<WrittenNote> ReadDrums(string marks, int beatsPerBar)
    {
        var beats = beatsPerBar == 0 ? 1 : (float)beatsPerBar / marks.Length;
        var notes = new List<WrittenNote>();
        for (var i = 0; i < marks.Length; i++)
        {
            if (marks[i] != '.')
            {
                var loudness = marks[i] switch { 'X' => 1f, 'x' => 0.75f, _ => 0.45f };
                notes.Add(new(i * beats, [new(0, false, 0, 0)]) { Beats = beats, Loudness = loudness, IsDrum = true });
            }
        }

        return notes;
    }

    private static List<WrittenNote> ReadNotes(string bar, int beatsPerBar)
    {
        var notes = new List<WrittenNote>();
        var time = 0f;
        foreach (var word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var note = ReadNote(word, time);
            if (word[0] != '-')
            {
                notes.Add(note);
            }
            else if (notes.Count > 0)
            {
                notes[^1].Beats += note.Beats;
            }

            time += note.Beats;
        }

        if (beatsPerBar > 0 && MathF.Abs(time - beatsPerBar) > 0.01f)
        {
            throw new FormatException($"The bar '{bar}' has {time} beats instead of {beatsPerBar}.");
        }

        notes.RemoveAll(note => note.Pitches.Count == 0);
        return notes;
    }

    private static WrittenNote ReadNote(string word, float start)
    {
        var beats = 1f;
        var loudness = 0.75f;
        var (isSlide, isTremolo) = (false, false);
        WrittenPitch? from = null;
        var pitches = new List<WrittenPitch>();
        var sharps = 0;
        foreach (var mark in word)
        {
            switch (mark)
            {
                case '_': beats /= 2; break;
                case '.': beats *= 1.5f; break;
                case '>': loudness = 1; break;
                case '<': loudness = 0.5f; break;
                case '/':
                    isSlide = true;
                    from = pitches.Count > 0 ? pitches[0] : null;
                    pitches.Clear();
                    break;
                case '~': isTremolo = true; break;
                case '#': sharps++; break;
                case '\'': pitches[^1] = pitches[^1] with { Octave = pitches[^1].Octave + 1 }; break;
                case ',': pitches[^1] = pitches[^1] with { Octave = pitches[^1].Octave - 1 }; break;
                case >= '1' and <= '7': pitches.Add(new(mark - '1', false, 0, sharps)); sharps = 0; break;
                case >= 'a' and <= 'h': pitches.Add(new(mark - 'a', true, 0, sharps)); sharps = 0; break;
                case '[' or ']' or '0' or '-': break;
                default: throw new FormatException($"'{mark}' in '{word}' is no note.");
            }
        }

        return new(start, pitches) { Beats = beats, Loudness = loudness, IsSlide = isSlide, From = from, IsTremolo = isTremolo };
    }
}
