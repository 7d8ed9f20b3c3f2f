/*
 * Measures the sound engine's mixing, the rendering of clips, and the main thread's share in each
 * frame. MixVoices and StepVoices both start 16 looping voices, which don't run out however many
 * runs follow, but one times Render and the other Step.
 */
using Engine;

namespace Benchmarks;

internal static class Sound
{
    private const int Rate = 48000;

    [Benchmark("Sound: one second of 16 voices, mixed")]
    private static Action MixVoices()
    {
        var engine = new SoundEngine();
        var clip = new SoundClip("noise", [.. Enumerable.Range(0, Rate * 2).Select(i => MathF.Sin(i * 0.05f) * 0.1f)]);
        for (var i = 0; i < 16; i++)
        {
            // The pitches go from 1 to 1.15, so the voices read the same clip at different speeds.
            engine.Play(new SoundCue("noise", clip, ""), new() { IsLooping = true, Pitch = 1 + (i * 0.01f), Echo = 0.2f });
        }

        // One second at 48,000 a second, with two values each, makes 96,000 values.
        var second = new float[Rate * 2];
        engine.Step(0.01f);
        return () => engine.Render(second);
    }

    [Benchmark("Sound: the longest piece of music, rendered")]
    private static Action RenderMusic()
    {
        // Loads all the clips to find the longest, which stays out of the time.
        var clip = Resources.Folder.PathsFor(typeof(SoundClip)).Select(path => Resources.Load<SoundClip>(path)!).MaxBy(clip => clip.Length)!;
        return () =>
        {
            // Drops the result of the run before, so that Render has the whole work to do again.
            clip.Discard();
            clip.Render();
        };
    }

    [Benchmark("Sound: a tap, rendered")]
    private static Action RenderTap()
    {
        var clip = Resources.Load<SoundClip>("Sounds/Effects/Tap")!;
        return () =>
        {
            clip.Discard();
            clip.Render();
        };
    }

    [Benchmark("Sound: a frame of the main thread with 16 voices")]
    private static Action StepVoices()
    {
        var engine = new SoundEngine();
        var clip = new SoundClip("silence", new float[Rate * 2]);
        for (var i = 0; i < 16; i++)
        {
            engine.Play(new SoundCue("silence", clip, ""), new() { IsLooping = true });
        }

        return () => engine.Step(0.02f);
    }
}
