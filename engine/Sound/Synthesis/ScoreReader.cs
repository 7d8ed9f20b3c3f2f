using System.Globalization;

namespace Engine;

/// <summary>
/// Reads a score. A line begins with what it sets; indented lines belong to the section or instrument above them,
/// and a line that begins with "//" is a remark.
/// </summary>
internal sealed class ScoreReader
{
    private readonly Dictionary<string, Instrument> instruments;
    private readonly Dictionary<string, int> partNumbers = [];
    private readonly List<ScorePart> parts = [];
    private readonly Dictionary<string, IReadOnlyList<WrittenPitch>> chords = [];
    private readonly Dictionary<string, Section> sections = [];
    private Section? section;
    private string instrumentName = "";
    private float instrumentRelease;
    private List<Layer>? layers;
    private string[]? order;
    private float beatSeconds = 0.5f;
    private int beatsPerBar = 4;
    private float tonic = 60;
    private float gain = 1;
    private float variety;
    private float roomSeconds = 1.5f;
    private float roomBrightness = 0.5f;

    private ScoreReader(IReadOnlyDictionary<string, Instrument> instruments) => this.instruments = new(instruments);

    /// <summary>Reads a whole score. Failures name the file and the line.</summary>
    /// <param name="choice">The instrument that takes the place of the first part's, the only section to play, the key, or several of them.</param>
    public static Score Read(string name, string text, IReadOnlyDictionary<string, Instrument> instruments, string choice = "")
    {
        var reader = new ScoreReader(instruments);
        reader.ReadLines(name, text);
        try
        {
            foreach (var word in choice.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                reader.Choose(word);
            }

            return reader.Arrange();
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{name}: {fault.Message}", fault);
        }
    }

    /// <summary>Reads a file of instruments that scores share.</summary>
    public static IReadOnlyDictionary<string, Instrument> ReadInstruments(string name, string text)
    {
        var reader = new ScoreReader(new Dictionary<string, Instrument>());
        reader.ReadLines(name, text);
        return reader.instruments;
    }

    private void ReadLines(string name, string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split([' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith("//", StringComparison.Ordinal))
            {
                continue;
            }

            try
            {
                if (char.IsWhiteSpace(line[0]))
                {
                    ReadDetail(words);
                }
                else
                {
                    ReadStatement(words);
                }
            }
            catch (Exception fault) when (fault is FormatException or KeyNotFoundException or IndexOutOfRangeException or ArgumentException)
            {
                throw new FormatException($"{name}, line {number}: {fault.Message}", fault);
            }
        }
    }

    private void ReadStatement(string[] words)
    {
        section = null;
        layers = null;
        switch (words[0])
        {
            case "tempo": beatSeconds = 60 / Number(words[1]); break;
            case "meter": beatsPerBar = (int)Number(words[1]); break;
            case "key": tonic = ReadKey(words[1]); break;
            case "gain": gain = Number(words[1]); break;
            case "vary": variety = Number(words[1]); break;
            case "room": (roomSeconds, roomBrightness) = (Number(words[1]), Number(words[2])); break;
            case "chord": chords[words[1]] = BarReader.Read(string.Concat("[", string.Concat(words[2..]), "]"), 1)[0][0].Pitches; break;
            case "order": order = words[1..]; break;
            case "part": ReadPart(words); break;
            case "section": section = sections[words[1]] = new(); break;
            case "instrument": ReadInstrument(words); break;
            default: throw new FormatException($"'{words[0]}' is nothing that a score sets.");
        }
    }

    private void ReadDetail(string[] words)
    {
        if (layers is not null)
        {
            var details = new ScoreWords(words.AsSpan(1));
            layers.Add(Layer.Create(words[0], details));
            details.End();
        }
        else if (section is null)
        {
            throw new FormatException("An indented line belongs to a section or an instrument.");
        }
        else if (words[0] == "chords")
        {
            section.Chords = [.. string.Join(' ', words[1..]).Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        }
        else
        {
            var part = partNumbers.TryGetValue(words[0], out var number) ? number : throw new FormatException($"There is no part '{words[0]}'.");
            section.Add(part, BarReader.Read(string.Join(' ', words[1..]), beatsPerBar));
        }
    }

    private void ReadPart(string[] words)
    {
        if (!instruments.TryGetValue(words[2], out var instrument))
        {
            throw new FormatException($"There is no instrument '{words[2]}'.");
        }

        var details = new ScoreWords(words.AsSpan(3));
        partNumbers.Add(words[1], parts.Count);
        parts.Add(new(
            instrument,
            details.Take("volume", 1),
            details.Take("pan", 0),
            details.Take("width", 0),
            details.Take("echo", 0.2f),
            (int)details.Take("octave", 0),
            details.Take("strum", 0)));
        details.End();
    }

    private void ReadInstrument(string[] words)
    {
        var details = new ScoreWords(words.AsSpan(2));
        layers = [];
        instrumentName = words[1];
        instrumentRelease = details.Take("release", 0);
        details.End();
        instruments[instrumentName] = new(instrumentName, instrumentRelease, layers);
    }

    private void Choose(string word)
    {
        if (instruments.TryGetValue(word, out var instrument))
        {
            parts[0] = parts[0] with { Instrument = instrument };
        }
        else if (IsKey(word))
        {
            tonic = ReadKey(word);
        }
        else
        {
            order = [word];
        }
    }

    private Score Arrange()
    {
        order ??= [.. sections.Keys];
        var loopMark = Array.IndexOf(order, ":");
        var arranger = new Arranger(parts, chords, beatSeconds, beatsPerBar, roomSeconds);
        Passage[] intro = [.. arranger.Arrange(Place(order[..Math.Max(0, loopMark)]))];
        Passage[] body = [.. arranger.Arrange(Place(order[(loopMark + 1)..]))];
        return new(parts, [.. intro, .. body], intro.Length, gain, roomSeconds, roomBrightness, variety);
    }

    /// <summary>Finds the sections that an order names. A key among them holds for those behind it.</summary>
    private IEnumerable<PlacedSection> Place(string[] names)
    {
        var key = tonic;
        foreach (var name in names)
        {
            if (sections.TryGetValue(name, out var found))
            {
                yield return new(found, key);
            }
            else if (IsKey(name))
            {
                key = ReadKey(name);
            }
            else
            {
                throw new FormatException($"There is no section '{name}'.");
            }
        }
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static bool IsKey(string word) => char.IsAsciiLetterUpper(word[0]) && char.IsAsciiDigit(word[^1]);

    /// <summary>Reads a tone like "D4" or "F#3" as semitones, where C4 is 60.</summary>
    private static float ReadKey(string word)
    {
        var sharps = word[1] == '#' ? 1 : 0;
        return new WrittenPitch("CDEFGAB".IndexOf(word[0]), false, word[^1] - '0' + 1, sharps).Semitones;
    }
}
