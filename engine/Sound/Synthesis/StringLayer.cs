namespace Engine;

/// <summary>A plucked string: a wave that runs round in a delay line and grows softer and darker with each round.</summary>
internal sealed class StringLayer(ScoreWords words) : Layer(words)
{
    private const int HarmonicLimit = 40;

    private readonly float ring = words.Take("ring", 3);

    /// <summary>How much of the high tones is lost in a round, for a string of 220 Hz.</summary>
    private readonly float damping = words.Take("damping", 0.2f);

    /// <summary>The frequency above which the pluck grows weak.</summary>
    private readonly float brightness = words.Take("brightness", 4000);

    /// <summary>Where the string is plucked, as a share of its length.</summary>
    private readonly float place = words.Take("place", 0.13f);

    /// <summary>In semitones, as a hand on the string gives it once the tone stands.</summary>
    private readonly float vibrato = words.Take("vibrato", 0);

    /// <summary>High strings are short and fall silent sooner.</summary>
    public override float RingTime(in Note note) => ring * MathF.Pow(220 / Math.Max(110, note.Frequency), 0.45f);

    protected override LayerTone Create(in Note note, Random random) => new Tone(this, note, random);

    private sealed class Tone : LayerTone
    {
        private const float VibratoSpeed = 5.2f * MathF.Tau;
        private const float VibratoWait = 0.25f;

        private readonly StringLayer layer;
        private readonly Note note;
        private readonly float[] line;
        private readonly int mask;
        private readonly float feedback;
        private readonly float damping;
        private readonly float vibratoPhase;
        private int position;
        private float dark;

        public Tone(StringLayer layer, in Note note, Random random)
        {
            (this.layer, this.note) = (layer, note);
            vibratoPhase = random.NextSingle() * MathF.Tau;
            damping = Math.Clamp(layer.damping * 220 / note.Frequency, 0.005f, 0.7f);
            feedback = MathF.Pow(10, -3 / (note.Frequency * layer.RingTime(note)));

            var period = Mixer.SampleRate / note.FrequencyAt(0);
            var longest = (int)Math.Max(period, Mixer.SampleRate / note.Frequency) + 16;
            line = new float[(int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)longest)];
            mask = line.Length - 1;
            position = line.Length;
            Pluck(period);
        }

        protected override void AddStep(Span<float> target, float seconds)
        {
            // Between two samples, the string is read on a curve through four: a straight line would dull the tone.
            var delay = Delay(seconds);
            var whole = (int)delay;
            var d = 1 - (delay - whole);
            var w0 = -d * (d - 1) * (d - 2) / 6;
            var w1 = (d + 1) * (d - 1) * (d - 2) / 2;
            var w2 = -(d + 1) * d * (d - 2) / 2;
            var w3 = (d + 1) * d * (d - 1) / 6;
            var (samples, wrap, to, last) = (line, mask, position, dark);
            var from = to - whole - 1;
            foreach (ref var sample in target)
            {
                var sound = (samples[(from - 1) & wrap] * w0) + (samples[from & wrap] * w1) + (samples[(from + 1) & wrap] * w2) + (samples[(from + 2) & wrap] * w3);
                last = sound + ((last - sound) * damping);
                samples[to & wrap] = last * feedback;
                sample += sound * layer.Level;
                from++;
                to++;
            }

            (position, dark) = (to, last);
        }

        /// <summary>The samples that a round takes in the line; the filter adds the rest of the period.</summary>
        private float Delay(float seconds)
        {
            var frequency = note.FrequencyAt(seconds);
            if (layer.vibrato > 0 && seconds > VibratoWait)
            {
                var depth = layer.vibrato * Math.Min(1, (seconds - VibratoWait) * 3);
                frequency *= 1 + (depth * 0.0578f * MathF.Sin((seconds * VibratoSpeed) + vibratoPhase));
            }

            return (Mixer.SampleRate / frequency) - (damping / (1 - damping));
        }

        /// <summary>Fills one period with the wave of a string that was drawn aside at one place and let go.</summary>
        private void Pluck(float period)
        {
            var length = (int)period;
            var wave = line.AsSpan(line.Length - length, length);
            var cutoff = layer.brightness * (0.5f + (0.7f * note.Loudness));
            var energy = 0f;
            for (var harmonic = 1; harmonic <= HarmonicLimit && harmonic * note.Frequency < 14000; harmonic++)
            {
                var share = harmonic * note.Frequency / cutoff;
                var level = MathF.Sin(MathF.PI * harmonic * layer.place) / (harmonic * (1 + (share * share)));
                energy += level * level;
                AddSine(wave, level, MathF.Tau * harmonic / period);
            }

            var scale = note.Loudness * 0.4f / MathF.Sqrt(energy);
            foreach (ref var sample in wave)
            {
                sample *= scale;
            }
        }

        private static void AddSine(Span<float> wave, float level, float step)
        {
            var (sine, cosine) = MathF.SinCos(step);
            var (height, width) = (0f, level);
            foreach (ref var sample in wave)
            {
                sample += height;
                (height, width) = ((height * cosine) + (width * sine), (width * cosine) - (height * sine));
            }
        }
    }
}
