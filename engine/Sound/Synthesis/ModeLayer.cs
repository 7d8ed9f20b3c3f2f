namespace Engine;

/// <summary>
/// A struck body: drums, wood and bells. Each of its modes is a tone with a frequency relative to the note's,
/// a level, and the seconds until it has fallen silent.
/// </summary>
internal sealed class ModeLayer : Layer
{
    private readonly Mode[] modes;

    /// <summary>Semitones by which the strike lifts the pitch, as on a soft drumhead.</summary>
    private readonly float drop;

    private readonly float dropTime;

    public ModeLayer(ScoreWords words)
        : base(words)
    {
        var numbers = words.TakeAll("tones");
        if (numbers.Length is 0 || numbers.Length % 3 != 0)
        {
            throw new FormatException("'tones' takes a ratio, a level and seconds for each tone.");
        }

        modes = [.. numbers.Chunk(3).Select(mode => new Mode(mode[0], mode[1], mode[2]))];
        drop = words.Take("drop", 0);
        dropTime = words.Take("over", 0.05f);
    }

    public override float RingTime(in Note note) => modes.Max(mode => mode.Seconds);

    protected override LayerTone Create(in Note note, Random random) => new Tone(this, note);

    private readonly record struct Mode(float Ratio, float Level, float Seconds);

    private sealed class Tone : LayerTone
    {
        private readonly ModeLayer layer;
        private readonly Note note;
        private readonly Vector2[] arms;
        private readonly Vector2[] turns;

        public Tone(ModeLayer layer, in Note note)
        {
            (this.layer, this.note) = (layer, note);
            arms = new Vector2[layer.modes.Length];
            turns = new Vector2[layer.modes.Length];
            for (var i = 0; i < arms.Length; i++)
            {
                arms[i] = new(layer.modes[i].Level * note.Loudness * layer.Level * 0.4f, 0);
            }
        }

        protected override void AddStep(Span<float> target, float seconds)
        {
            if (seconds == 0 || layer.drop != 0 || note.From != note.Frequency)
            {
                Tune(seconds);
            }

            for (var i = 0; i < arms.Length; i++)
            {
                if (seconds < layer.modes[i].Seconds)
                {
                    arms[i] = Turn(target, arms[i], turns[i]);
                }
            }
        }

        /// <summary>Each tone is an arm that turns and shrinks; its height is the sound.</summary>
        private static Vector2 Turn(Span<float> target, Vector2 arm, Vector2 turn)
        {
            var (x, y, cosine, sine) = (arm.X, arm.Y, turn.X, turn.Y);
            foreach (ref var sample in target)
            {
                (x, y) = ((x * cosine) - (y * sine), (x * sine) + (y * cosine));
                sample += y;
            }

            return new(x, y);
        }

        private void Tune(float seconds)
        {
            var bend = MathF.Pow(2, layer.drop * MathF.Exp(-seconds / layer.dropTime) / 12);
            for (var i = 0; i < turns.Length; i++)
            {
                var mode = layer.modes[i];
                var frequency = note.FrequencyAt(seconds) * bend * mode.Ratio;
                var shrink = frequency > Mixer.SampleRate * 0.45f ? 0 : MathF.Pow(10, -3 / (mode.Seconds * Mixer.SampleRate));
                var (sine, cosine) = MathF.SinCos(MathF.Tau * frequency / Mixer.SampleRate);
                turns[i] = new Vector2(cosine, sine) * shrink;
            }
        }
    }
}
