/*
 * Plays a held tone by reading a precomputed table of one period at the speed of the note's
 * frequency. The layer takes its settings from the score words once and keeps a table per harmonic
 * count, which its tones share. A tone keeps its own phases, filter and envelope from step to
 * step, so its steps must run in order. In a step the detuned voices are summed into a buffer,
 * which is filtered, shaped by the envelope and then added to the target.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>A held tone of fixed harmonics: winds, bowed strings and soft backgrounds.</summary>
internal sealed class WaveLayer : Layer
{
    private const int TableLength = 2048;

    /// <summary>
    /// Keyed by harmonic count, so notes with the same count share a table. Two threads may fill
    /// the same one at once, but the results are equal and one is kept. Tones only read it.
    /// </summary>
    private readonly ConcurrentDictionary<int, float[]> tables = [];
    private readonly float[] harmonics;
    private readonly int voices;
    private readonly float detune;
    private readonly float attack;
    private readonly float decay;
    private readonly float sustain;
    private readonly float cutoff;
    private readonly float opening;
    private readonly float resonance;
    private readonly FilterKind kind;

    /// <summary>What the filter's frequency is multiplied by, one tone after the other.</summary>
    private readonly float[] vowels;

    private readonly float vibrato;
    private readonly float vibratoSpeed;
    private readonly float vibratoWait;

    public WaveLayer(ScoreWords words)
        : base(words)
    {
        harmonics = words.TakeAll("harmonics") is { Length: > 0 } levels ? levels : [1];
        // A count here replaces the harmonics above: 3 gives 1, 1/2 and 1/3. Both words are taken
        // either way, so End finds neither left over.
        if (words.Take("saw", 0) is > 0 and var count)
        {
            harmonics = [.. Enumerable.Range(1, (int)count).Select(number => 1f / number)];
        }

        voices = (int)words.Take("voices", 1);
        detune = words.Take("detune", 0);
        attack = words.Take("attack", 0.01f);
        decay = words.Take("decay", 0.5f);
        sustain = words.Take("sustain", 1);
        cutoff = words.Take("cutoff", 0);
        opening = words.Take("opening", 0);
        resonance = words.Take("resonance", 0.7f);
        kind = words.TakeFlag("band") ? FilterKind.Band : FilterKind.Low;
        vowels = words.TakeAll("vowels") is { Length: > 0 } shapes ? shapes : [1];
        vibrato = words.Take("vibrato", 0);
        vibratoSpeed = words.Take("speed", 5) * MathF.Tau;
        vibratoWait = words.Take("wait", 0.2f);
    }

    public override float RingTime(in Note note) => sustain > 0 ? float.PositiveInfinity : attack + decay;

    protected override LayerTone Create(in Note note, Random random) => new Tone(this, note, random);

    /// <summary>One period with as many harmonics as can be heard at this frequency.</summary>
    private float[] GetTable(float frequency) =>
        tables.GetOrAdd(Math.Clamp((int)(16000 / frequency), 1, harmonics.Length), FillTable);

    private float[] FillTable(int harmonicCount)
    {
        // The extra entry closes the period, so that AddWave can read index + 1 at the last index
        // without a wrap.
        var table = new float[TableLength + 1];
        for (var harmonic = 1; harmonic <= harmonicCount; harmonic++)
        {
            for (var i = 0; i < table.Length; i++)
            {
                table[i] += harmonics[harmonic - 1] * MathF.Sin(MathF.Tau * harmonic * i / TableLength);
            }
        }

        // Sums over the layer's whole list, not only the harmonics in this table, so a harmonic
        // keeps the same strength in high notes that have room for fewer.
        var energy = MathF.Sqrt(harmonics.Sum(level => level * level));
        foreach (ref var sample in table.AsSpan())
        {
            sample /= energy;
        }

        return table;
    }

    private sealed class Tone : LayerTone
    {
        private readonly WaveLayer layer;
        private readonly Note note;
        private readonly float[] table;
        private readonly float[] phases;
        private readonly float[] detunes;
        private readonly float vibratoPhase;
        private readonly float vowel;
        private Envelope envelope;
        /// <summary>
        /// A mutable struct that carries its state between steps; as a readonly field, Process
        /// would change a copy and the state would be lost.
        /// </summary>
        private StateFilter filter;

        public Tone(WaveLayer layer, in Note note, Random random)
        {
            (this.layer, this.note) = (layer, note);
            // Chosen once from the note's base frequency; vibrato changes the reading speed, not
            // the table.
            table = layer.GetTable(note.Frequency);
            envelope = new(layer.attack, layer.decay, layer.sustain);
            vibratoPhase = random.NextSingle() * MathF.Tau;
            vowel = layer.vowels[note.Number % layer.vowels.Length];
            phases = new float[layer.voices];
            detunes = new float[layer.voices];
            for (var i = 0; i < phases.Length; i++)
            {
                phases[i] = random.NextSingle() * TableLength;
                // Spreads the voices evenly from -detune to +detune: three voices at 10 get -10, 0
                // and 10 cents. A single voice is handled apart, as the division would be 0 / 0.
                var cents = phases.Length == 1 ? 0 : layer.detune * ((2f * i / (phases.Length - 1)) - 1);
                detunes[i] = MathF.Pow(2, cents / 1200);
            }
        }

        protected override void AddStep(Span<float> target, float seconds)
        {
            var step = FrequencyAt(seconds) * TableLength / Mixer.SampleRate;
            // A buffer of its own, because target already holds other sound that this filter and
            // envelope must not touch.
            Span<float> sound = stackalloc float[target.Length];
            sound.Clear();
            for (var voice = 0; voice < phases.Length; voice++)
            {
                phases[voice] = AddWave(sound, phases[voice], step * detunes[voice]);
            }

            if (layer.cutoff > 0)
            {
                // The envelope is read before Apply runs below. With cutoff 500, opening 2000,
                // envelope 0.5, loudness 0.5 and vowel 1, the frequency is 1000.
                filter.Process(sound, layer.kind, vowel * (layer.cutoff + (layer.opening * envelope.Value * note.Loudness)), layer.resonance);
            }

            envelope.Apply(sound);
            // Voices at random phases add up by power, so four are divided by 2, not by 4.
            var level = note.Loudness * layer.Level * 0.4f / MathF.Sqrt(phases.Length);
            for (var i = 0; i < target.Length; i++)
            {
                target[i] += sound[i] * level;
            }
        }

        private float AddWave(Span<float> sound, float phase, float step)
        {
            var wave = table;
            foreach (ref var sample in sound)
            {
                var index = (int)phase;
                sample += wave[index] + ((wave[index + 1] - wave[index]) * (phase - index));
                phase += step;
                // Takes off one period at most, which suffices while step is below TableLength,
                // that is, while the frequency is below the sample rate.
                phase -= phase >= TableLength ? TableLength : 0;
            }

            return phase;
        }

        private float FrequencyAt(float seconds)
        {
            var frequency = note.FrequencyAt(seconds);
            if (layer.vibrato == 0 || seconds <= layer.vibratoWait)
            {
                return frequency;
            }

            // The depth grows from 0 to full within a quarter second after the wait: with a wait
            // of 0.2, it is half at 0.325 seconds.
            var depth = layer.vibrato * Math.Min(1, (seconds - layer.vibratoWait) * 4);
            return frequency * (1 + (depth * 0.0578f * MathF.Sin((seconds * layer.vibratoSpeed) + vibratoPhase)));
        }
    }
}
