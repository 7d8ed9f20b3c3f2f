namespace Engine;

/// <summary>Some bars in which every part has its own; shorter ones go round until the longest is through.</summary>
internal sealed class Section
{
    private readonly Dictionary<int, List<IReadOnlyList<WrittenNote>>> bars = [];
    private readonly Dictionary<int, float> heights = [];

    /// <summary>The chords of each bar, which share it evenly.</summary>
    public IReadOnlyList<string[]> Chords { get; set; } = [];

    public IEnumerable<int> Parts => bars.Keys;

    public int BarCount => Math.Max(Chords.Count, bars.Values.Select(each => each.Count).DefaultIfEmpty().Max());

    public void Add(int part, IEnumerable<IReadOnlyList<WrittenNote>> more)
    {
        if (!bars.TryGetValue(part, out var own))
        {
            bars[part] = own = [];
        }

        own.AddRange(more);
    }

    public IReadOnlyList<WrittenNote> GetBar(int part, int number) => bars[part][number % bars[part].Count];

    /// <summary>How high a part's written tones lie on average, in semitones above the key; those of a chord don't count.</summary>
    public float HeightOf(int part)
    {
        if (!heights.TryGetValue(part, out var height))
        {
            var tones = bars[part].SelectMany(bar => bar).SelectMany(note => note.Pitches).Where(pitch => !pitch.IsChordTone);
            heights[part] = height = tones.Select(pitch => (float)pitch.Semitones).DefaultIfEmpty().Average();
        }

        return height;
    }
}

/// <summary>A section as it is played: the order of a piece may give each of them a key.</summary>
/// <param name="Tonic">The first step of the scale, where C4 is 60.</param>
internal readonly record struct PlacedSection(Section Section, float Tonic)
{
    public int BarCount => Section.BarCount;
}

/// <summary>Turns written bars into notes with times and frequencies, phrased as a player would, and a little uneven.</summary>
internal sealed class Arranger(
    IReadOnlyList<ScorePart> parts,
    IReadOnlyDictionary<string, IReadOnlyList<WrittenPitch>> chords,
    float beatSeconds,
    int beatsPerBar,
    float roomSeconds)
{
    private const float TremoloSeconds = 0.075f;
    private const float TremoloUnevenness = 0.008f;

    /// <summary>Longer than any tone rings, so that a passage never meets the rest of the last but one.</summary>
    private const float ShortestPassage = 10;

    /// <summary>The share of the room's echo that is still heard.</summary>
    private const float HeardEcho = 0.35f;

    /// <summary>Divides the sections into passages, since a long piece isn't needed all at once.</summary>
    public IEnumerable<Passage> Arrange(IEnumerable<PlacedSection> sections)
    {
        var rest = sections.ToArray();
        for (var count = 1; count <= rest.Length; count++)
        {
            if (count == rest.Length || (IsPassage(rest[..count]) && IsPassage(rest[count..])))
            {
                yield return ArrangePassage(rest[..count]);
                (rest, count) = (rest[count..], 0);
            }
        }
    }

    private bool IsPassage(PlacedSection[] sections) => sections.Sum(section => section.BarCount) * beatsPerBar * beatSeconds >= ShortestPassage;

    private Passage ArrangePassage(PlacedSection[] sections)
    {
        var notes = new List<Note>();
        var random = new Random(7);
        var bar = 0;
        foreach (var (section, tonic) in sections)
        {
            for (var number = 0; number < section.BarCount; number++, bar++)
            {
                foreach (var part in section.Parts)
                {
                    var phrase = new Phrase(section, part, number, beatsPerBar);
                    foreach (var written in section.GetBar(part, number))
                    {
                        Add(notes, part, written, bar, new(tonic, ChordAt(section, number, written.Start), phrase), random);
                    }
                }
            }
        }

        if (beatsPerBar == 0 && bar > 1)
        {
            throw new FormatException("Without a meter there can be only one bar.");
        }

        notes.Sort((left, right) => left.Start.CompareTo(right.Start));
        var seconds = bar * beatsPerBar * (double)beatSeconds;
        var end = notes.Count == 0 ? seconds : notes.Max(note => note.Start + parts[note.Part].Instrument.HeardTime(note));
        if (!double.IsFinite(end))
        {
            throw new FormatException("An instrument whose tones are held needs a release.");
        }

        var echo = parts.Any(part => part.Echo > 0) ? roomSeconds * HeardEcho : 0;
        var fullLength = Frames(Math.Max(seconds, end + echo));
        return new(notes, beatsPerBar == 0 ? fullLength : Frames(seconds), fullLength);
    }

    private static int Frames(double seconds) => (int)Math.Round(seconds * Mixer.SampleRate);

    private IReadOnlyList<WrittenPitch> ChordAt(Section section, int bar, float beat)
    {
        if (section.Chords.Count == 0)
        {
            return [];
        }

        var names = section.Chords[bar % section.Chords.Count];
        var name = names[beatsPerBar == 0 ? 0 : (int)(beat / beatsPerBar * names.Length)];
        return chords.TryGetValue(name, out var chord) ? chord : throw new FormatException($"There is no chord '{name}'.");
    }

    private void Add(List<Note> notes, int part, WrittenNote written, int bar, in Place place, Random random)
    {
        var start = ((bar * beatsPerBar) + written.Start) * (double)beatSeconds;
        var strum = parts[part].Strum;
        for (var i = 0; i < written.Pitches.Count; i++)
        {
            var frequency = Frequency(written.Pitches[i], place, parts[part].Octave);
            var loudness = written.Loudness * place.Phrase.Shape(written, i) * Touch(written.Pitches[i], random);
            var late = (i * strum) + (0.006 * random.NextDouble());
            var from = written.From is { } origin ? Frequency(origin, place, parts[part].Octave)
                : written.IsSlide ? frequency * MathF.Pow(2, -2 / 12f) : frequency;
            var duration = place.Phrase.Hold(written, i) * beatSeconds;
            var note = new Note(part, notes.Count, start + late, duration, frequency, from, loudness);
            if (written.IsTremolo)
            {
                AddTremolo(notes, note, random);
            }
            else
            {
                notes.Add(note);
            }
        }
    }

    /// <summary>No two tones are struck alike. Accompaniments repeat their figures for so long that with a singer's even touch they would sound like a machine.</summary>
    private static float Touch(WrittenPitch pitch, Random random) => 1 + ((pitch.IsChordTone ? 0.16f : 0.07f) * ((2 * random.NextSingle()) - 1));

    /// <summary>
    /// Many short tones that swell and fall back, as fingers roll over a string. In even time, each would meet the last one's wave at
    /// the same place, which makes some pitches twice as loud as others.
    /// </summary>
    private static void AddTremolo(List<Note> notes, in Note note, Random random)
    {
        var count = Math.Max(2, (int)(note.Duration / TremoloSeconds));
        for (var i = 0; i < count; i++)
        {
            var swell = i == 0 ? 1 : 0.5f + (0.3f * MathF.Sin(MathF.PI * i / count));
            notes.Add(note with
            {
                Start = note.Start + (i * note.Duration / count) + (i == 0 ? 0 : TremoloUnevenness * random.NextDouble()),
                Duration = note.Duration / count,
                Loudness = note.Loudness * swell,
                From = i == 0 ? note.From : note.Frequency,
            });
        }
    }

    private static float Frequency(WrittenPitch pitch, in Place place, int octave)
    {
        if (pitch.IsChordTone)
        {
            var chord = place.Chord;
            if (chord.Count == 0)
            {
                throw new FormatException("A chord tone needs the section's chords.");
            }

            var tone = chord[pitch.Step % chord.Count];
            pitch = tone with { Octave = tone.Octave + pitch.Octave + (pitch.Step / chord.Count), Sharps = tone.Sharps + pitch.Sharps };
        }

        return 440 * MathF.Pow(2, (place.Tonic + pitch.Semitones + (12 * octave) - 69) / 12);
    }

    /// <summary>What surrounds a note: the key, the chord and the phrase.</summary>
    private readonly record struct Place(float Tonic, IReadOnlyList<WrittenPitch> Chord, Phrase Phrase);
}
