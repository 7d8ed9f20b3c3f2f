namespace Engine;

/// <summary>Filtered noise: breath, brushes, wind and the click of a stick.</summary>
internal sealed class NoiseLayer : Layer
{
    private readonly float attack;
    private readonly float decay;
    private readonly float sustain;
    private readonly float from;
    private readonly float to;
    private readonly float sweep;
    private readonly float follow;
    private readonly float resonance;
    private readonly FilterKind kind;

    public NoiseLayer(ScoreWords words)
        : base(words)
    {
        attack = words.Take("attack", 0.001f);
        decay = words.Take("decay", 0.1f);
        sustain = words.Take("sustain", 0);
        from = words.Take("from", 1000);
        to = words.Take("to", from);
        sweep = words.Take("sweep", decay);
        follow = words.Take("follow", 0);
        resonance = words.Take("resonance", 0.7f);
        kind = words.TakeFlag("low") ? FilterKind.Low : words.TakeFlag("high") ? FilterKind.High : FilterKind.Band;
    }

    public override float RingTime(in Note note) => sustain > 0 ? float.PositiveInfinity : attack + decay;

    protected override LayerTone Create(in Note note, Random random) => new Tone(this, note, random);

    /// <summary>The less of the noise a filter leaves, the more it is lifted, so that a sweep keeps its loudness.</summary>
    private float Balance(float frequency)
    {
        const float All = Mixer.SampleRate / 2f;
        var width = kind switch
        {
            FilterKind.Low => frequency,
            FilterKind.Band => frequency / resonance,
            _ => All - frequency,
        };
        return MathF.Sqrt(All / Math.Clamp(width, 200, All));
    }

    private sealed class Tone(NoiseLayer layer, Note note, Random random) : LayerTone
    {
        private Envelope envelope = new(layer.attack, layer.decay, layer.sustain);
        private StateFilter filter;
        private uint state = (uint)random.Next() | 1;

        protected override void AddStep(Span<float> target, float seconds)
        {
            Span<float> sound = stackalloc float[target.Length];
            Fill(sound);
            var frequency = FrequencyAt(seconds);
            filter.Process(sound, layer.kind, frequency, layer.resonance);
            envelope.Apply(sound);
            var level = note.Loudness * layer.Level * layer.Balance(frequency) * 0.4f;
            for (var i = 0; i < target.Length; i++)
            {
                target[i] += sound[i] * level;
            }
        }

        private void Fill(Span<float> noise)
        {
            var next = state;
            foreach (ref var sample in noise)
            {
                next ^= next << 13;
                next ^= next >> 17;
                next ^= next << 5;
                sample = (int)next * (1f / int.MaxValue);
            }

            state = next;
        }

        /// <summary>Sweeps by equal intervals, as the ear hears it.</summary>
        private float FrequencyAt(float seconds) => layer.follow > 0
            ? note.Frequency * layer.follow
            : layer.from * MathF.Pow(layer.to / layer.from, Math.Min(1, seconds / layer.sweep));
    }
}
