namespace Engine;

/// <summary>A way to make tones, put together from layers that sound at once.</summary>
internal sealed class Instrument(string name, float release, IReadOnlyList<Layer> layers)
{
    public string Name { get; } = name;

    /// <summary>Seconds in which a tone dies away when its time is over; 0 lets it ring.</summary>
    public float Release { get; } = release;

    public IReadOnlyList<Layer> Layers { get; } = layers;

    /// <summary>Seconds from a tone's start to silence.</summary>
    public float RingTime(in Note note) => Limit(LongestRing(note), note);

    /// <summary>Seconds until nobody hears the tone any more. Whoever waits for a sound to end waits so long.</summary>
    public float HeardTime(in Note note)
    {
        const float HeardShare = 0.7f;
        return Limit(LongestRing(note) * HeardShare, note);
    }

    private float LongestRing(in Note note)
    {
        var ring = 0f;
        foreach (var layer in Layers)
        {
            ring = Math.Max(ring, layer.RingTime(note));
        }

        return ring;
    }

    private float Limit(float ring, in Note note) => Release > 0 ? Math.Min(ring, note.Duration + Release) : ring;
}

/// <summary>Instruments that all scores of a folder may use: its file "Sounds/Orchestra".</summary>
internal sealed class InstrumentSet(IReadOnlyDictionary<string, Instrument> instruments)
{
    public static readonly InstrumentSet Empty = new(new Dictionary<string, Instrument>());

    static InstrumentSet() => ContentFolder.AddLoader(file => new InstrumentSet(ScoreReader.ReadInstruments(file.Path, file.ReadText())), ".instruments");

    public IReadOnlyDictionary<string, Instrument> Instruments { get; } = instruments;

    public static InstrumentSet Of(ContentFolder folder) => folder.Load<InstrumentSet>("Sounds/Orchestra") ?? Empty;
}
