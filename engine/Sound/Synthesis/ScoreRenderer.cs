namespace Engine;

/// <summary>Plays a passage into a buffer, block by block, so that its beginning can be heard while the rest is in the making.</summary>
internal sealed class ScoreRenderer
{
    private const int BlockFrames = 1024;

    /// <summary>The seconds, or the share of a short sound, over which the very end sinks to zero.</summary>
    private const float EndFade = 0.3f;

    private readonly Score score;
    private readonly Passage passage;
    private readonly Reverb room;
    private readonly List<Tone> tones = [];
    private readonly float[] sound = new float[BlockFrames];
    private readonly float[] mix = new float[BlockFrames * 2];
    private readonly float[] toRoom = new float[BlockFrames * 2];
    private int started;

    private ScoreRenderer(Score score, Passage passage)
    {
        (this.score, this.passage) = (score, passage);
        room = new(score.RoomSeconds, score.RoomBrightness);
    }

    public static void Render(Score score, Passage passage, SoundBuffer buffer)
    {
        var renderer = new ScoreRenderer(score, passage);
        for (var position = 0; position < passage.FullLength; position += BlockFrames)
        {
            var frames = Math.Min(BlockFrames, passage.FullLength - position);
            buffer.Append(renderer.RenderBlock(position, frames));
        }
    }

    private ReadOnlySpan<float> RenderBlock(int position, int frames)
    {
        mix.AsSpan().Clear();
        toRoom.AsSpan().Clear();
        while (started < passage.Notes.Count && passage.Notes[started].Start * Mixer.SampleRate < position + frames)
        {
            tones.Add(new(score.Parts[passage.Notes[started].Part], passage.Notes[started], seed: started));
            started++;
        }

        tones.RemoveAll(tone => tone.End <= position);
        foreach (var tone in tones)
        {
            Play(tone, position, frames);
        }

        room.Process(toRoom.AsSpan(0, frames * 2), mix.AsSpan(0, frames * 2), level: 0.35f);
        var fadeFrames = EndFade * Math.Min(Mixer.SampleRate, passage.FullLength);
        for (var i = 0; i < frames * 2; i++)
        {
            var left = (passage.FullLength - position - (i / 2f)) / fadeFrames;
            mix[i] *= score.Gain * Math.Min(1, left);
        }

        return mix.AsSpan(0, frames * 2);
    }

    private void Play(Tone tone, int position, int frames)
    {
        var first = Math.Max(0, tone.Start - position);
        var own = sound.AsSpan(first, frames - first);
        own.Clear();
        tone.Read(own, position + first);
        for (var i = 0; i < own.Length; i++)
        {
            var at = (first + i) * 2;
            var (left, right) = (own[i] * tone.Left, own[i] * tone.Right);
            mix[at] += left;
            mix[at + 1] += right;
            toRoom[at] += left * tone.Echo;
            toRoom[at + 1] += right * tone.Echo;
        }
    }

    /// <summary>A note while it sounds.</summary>
    private sealed class Tone
    {
        private readonly LayerTone[] layers;
        private readonly int[] layerEnds;
        private readonly int releaseStart;
        private readonly float releaseFrames;

        public Tone(ScorePart part, in Note note, int seed)
        {
            Start = (int)(note.Start * Mixer.SampleRate);
            End = Start + (int)(part.Instrument.RingTime(note) * Mixer.SampleRate);
            layers = new LayerTone[part.Instrument.Layers.Count];
            layerEnds = new int[layers.Length];
            for (var i = 0; i < layers.Length; i++)
            {
                var layer = part.Instrument.Layers[i];
                layers[i] = layer.Start(note, (seed * 31) + i);
                layerEnds[i] = (int)Math.Min(End, Start + (layer.RingTime(note) * Mixer.SampleRate));
            }

            releaseFrames = part.Instrument.Release * Mixer.SampleRate;
            releaseStart = releaseFrames > 0 ? Start + (int)(note.Duration * Mixer.SampleRate) : int.MaxValue;

            // Five octaves reach from the left edge to the right one; equal power wherever the tone stands.
            var pan = Math.Clamp(part.Pan + (part.Width * MathF.Log2(note.Frequency / 330) / 2.5f), -1, 1);
            Left = part.Volume * MathF.Cos((pan + 1) * MathF.PI / 4);
            Right = part.Volume * MathF.Sin((pan + 1) * MathF.PI / 4);
            Echo = part.Echo;
        }

        public int Start { get; }

        public int End { get; }

        public float Left { get; }

        public float Right { get; }

        public float Echo { get; }

        public void Read(Span<float> target, int position)
        {
            for (var i = 0; i < layers.Length; i++)
            {
                if (position < layerEnds[i])
                {
                    layers[i].Add(target);
                }
            }

            if (position + target.Length <= releaseStart)
            {
                return;
            }

            for (var i = Math.Max(0, releaseStart - position); i < target.Length; i++)
            {
                var rest = Math.Max(0, 1 - ((position + i - releaseStart) / releaseFrames));
                target[i] *= rest * rest;
            }
        }
    }
}
