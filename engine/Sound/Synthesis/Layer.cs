namespace Engine;

/// <summary>One ingredient of an instrument's sound.</summary>
internal abstract class Layer(ScoreWords words)
{
    protected float Level { get; } = words.Take("level", 1);

    /// <summary>The layer's own frequency, as drums have it; 0 follows the note.</summary>
    private readonly float tune = words.Take("tune", 0);

    public static Layer Create(string kind, ScoreWords words) => kind switch
    {
        "string" => new StringLayer(words),
        "wave" => new WaveLayer(words),
        "modes" => new ModeLayer(words),
        "noise" => new NoiseLayer(words),
        _ => throw new FormatException($"'{kind}' is no layer; there are string, wave, modes and noise."),
    };

    /// <summary>Seconds until the layer is silent by itself; infinite for one that is held.</summary>
    public abstract float RingTime(in Note note);

    /// <summary>Begins a tone. The seed makes each a little different, and the same in every rendering.</summary>
    public LayerTone Start(in Note note, int seed) =>
        Create(tune > 0 ? note with { Frequency = tune, From = tune } : note, new Random(seed));

    protected abstract LayerTone Create(in Note note, Random random);
}

/// <summary>One tone of one layer while it sounds. Its pitch and colour are set anew every few samples.</summary>
internal abstract class LayerTone
{
    private const int StepFrames = 32;

    private int position;

    /// <summary>Adds the next samples to the target.</summary>
    public void Add(Span<float> target)
    {
        while (target.Length > 0)
        {
            var frames = Math.Min(StepFrames, target.Length);
            AddStep(target[..frames], position / (float)Mixer.SampleRate);
            position += frames;
            target = target[frames..];
        }
    }

    protected abstract void AddStep(Span<float> target, float seconds);
}
