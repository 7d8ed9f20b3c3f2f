/*
 * Plays made-up sounds through a real engine and checks the mixed samples and the state of the
 * voices. Clips are built in memory with known levels and frequencies, so each expected value can
 * be worked out by hand. Time moves only when a test moves it: Advance steps the engine without
 * rendering, while Listen steps and then renders, frame by frame, and returns the left channel.
 * Peak and LargestStep then reduce that sound to its loudness and its sharpest jump, which is how
 * clicks are found.
 */
namespace Engine.Tests;

public class SoundMixerTests
{
    private const int Rate = 48000;
    private const float Frame = 0.02f;

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so no voice, category or snapshot
    /// carries over from one test to another.
    /// </summary>
    private readonly SoundEngine engine = new();

    [Fact]
    public void A_voice_ends_on_the_engine_clock_though_nobody_hears_it()
    {
        // 24 steps of 0.02 s reach 0.48 s and two more reach 0.52 s, just past the clip's 0.5 s.
        // Nothing is rendered, so the end can't depend on samples having been mixed.
        var voice = engine.Play(Cue(Sine(seconds: 0.5f)));

        Advance(0.48f);
        Assert.True(voice.IsPlaying);
        Assert.Equal(0.48f, voice.Time, 0.001f);

        Advance(0.04f);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void A_missing_cue_has_ended_at_once_and_is_logged_once()
    {
        var warnings = 0;
        void Count(LogMessage message) => warnings += message.Text.Contains("SE_9876") ? 1 : 0;
        Log.MessageReceived += Count;

        var voices = new[] { engine.Play("SE_9876"), engine.Play("SE_9876") };

        // The handler comes off before the asserts, so a failing one can't leave it attached to
        // the static log.
        Log.MessageReceived -= Count;
        Assert.All(voices, voice => Assert.False(voice.IsPlaying));
        Assert.Equal(1, warnings);
    }

    [Fact]
    public void A_fade_out_falls_evenly_and_ends_the_voice()
    {
        var voice = engine.Play(Cue(Constant(0.5f, seconds: 3)));
        Assert.Equal(0.5f, Listen(0.2f)[^1], 0.01f);

        // Half of the one-second fade must leave half of 0.5, which is 0.25. A volume that moved
        // only once per 0.02 s frame would jump by 0.01, so the limit of 0.002 demands a change
        // within the frame. The 0.7 s that follow outlast the rest of the fade.
        voice.Stop(fadeSeconds: 1);
        var half = Listen(0.5f);
        Assert.True(voice.IsPlaying);
        Assert.Equal(0.25f, half[^1], 0.02f);
        Assert.True(LargestStep(half) < 0.002f);

        Assert.Equal(0, Listen(0.7f)[^1], 0.001f);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void A_stopped_voice_falls_silent_without_a_click()
    {
        var voice = engine.Play(Cue(Constant(0.5f, seconds: 3)));
        Listen(0.1f);

        voice.Stop();
        var rest = Listen(0.1f);

        // At less than 0.02 per sample, the fall from 0.5 has to be spread over more than 25
        // samples. The last sample must be exactly zero, not merely quiet.
        Assert.True(LargestStep(rest) < 0.02f);
        Assert.Equal(0, rest[^1]);
    }

    [Fact]
    public void A_loop_has_no_seam()
    {
        // Half a second of 440 Hz is 220 whole waves, so the clip ends where it begins. The sine
        // itself moves by at most 0.5 * 2π * 440 / 48000, about 0.029 per sample, and anything
        // above 0.035 would come from a seam. The seams lie at 0.5, 1 and 1.5 s.
        engine.Play(Cue(Sine(seconds: 0.5f)), new() { IsLooping = true });

        var sound = Listen(1.8f);

        Assert.True(LargestStep(sound) < 0.035f);
        Assert.InRange(Peak(sound.AsSpan(^9600..)), 0.45f, 0.55f);
    }

    [Fact]
    public async Task A_loop_whose_passage_is_missing_goes_on_where_the_engine_has_it()
    {
        // At tempo 20 a beat lasts 3 s, so each section takes 12 s and the tune 24 s.
        var clip = new SoundClip("tune", ScoreReader.Read(
            "tune", "tempo 20\npart tune string\nsection one\n  tune 1 1 1 1\nsection two\n  tune 5 5 5 5",
            ScoreReader.ReadInstruments("", "instrument string\n  string ring 3")));
        // Awaiting the preparation keeps the outcome from depending on when background work
        // finishes. Only the buffer located at 15 is prepared here.
        await clip.Locate(15, isLooping: true).Buffer!.Prepare();
        var mixer = new Mixer();
        // The mixer is driven without an engine and the list is published once. The silent first
        // second and the audible next one therefore come from the mixer's own progress through the
        // same voice.
        mixer.Publish([new() { Clip = clip, Serial = 1, Position = 15, Pitch = 1, Left = 1, Right = 1, Brightness = 1, IsLooping = true }]);
        var second = new float[Rate * 2];
        mixer.Render(second);
        Assert.Equal(0, Peak(second));

        mixer.Render(second);
        Assert.InRange(Peak(second), 0.01f, 1);
    }

    [Fact]
    public void A_category_turns_its_voices_down_and_holds_them_while_paused()
    {
        var music = engine.GetCategory("music");
        var voice = engine.Play(Cue(Constant(0.8f, seconds: 5), "music"));
        engine.Play(Cue(Constant(0.1f, seconds: 5), "other"));
        Listen(0.1f);

        // The music falls to 0.8 * 0.5 = 0.4, and the other category adds its untouched 0.1, which
        // makes 0.5. While the music is paused only that 0.1 is left.
        music.FadeTo(0.5f, 0.2f);
        Assert.Equal(0.5f, Listen(0.4f)[^1], 0.01f);

        music.IsPaused = true;
        var time = voice.Time;
        Assert.Equal(0.1f, Listen(0.4f)[^1], 0.01f);
        Assert.Equal(time, voice.Time);

        music.IsPaused = false;
        Assert.Equal(0.5f, Listen(0.2f)[^1], 0.01f);
    }

    /// <summary>
    /// Twelve sines in step would add up to a peak of 6. Cut off at the limit, they would still
    /// cross zero at about 0.35 per sample. A sine turned down to 0.95 moves by about 0.055, so the
    /// limit of 0.08 tells the two apart.
    /// </summary>
    [Fact]
    public void Many_loud_voices_are_turned_down_instead_of_clipped()
    {
        for (var i = 0; i < 12; i++)
        {
            engine.Play(Cue(Sine(seconds: 2)));
        }

        var sound = Listen(1);

        Assert.InRange(Peak(sound), 0.8f, 0.951f);
        Assert.True(LargestStep(sound) < 0.08f);
    }

    [Fact]
    public void Four_who_cry_out_at_once_are_hardly_louder_than_one()
    {
        // One cue is shared by all the voices, unlike in the test above, where each voice gets its
        // own. Four voices of 0.1 would add up to 0.4 but must stay within 0.2. A fifth, started
        // 0.1 s later, must still raise the level.
        var cry = Cue(Constant(0.1f, seconds: 2));
        for (var i = 0; i < 4; i++)
        {
            engine.Play(cry);
        }

        Assert.InRange(Listen(0.1f)[^1], 0.11f, 0.2f);

        engine.Play(cry);
        Assert.InRange(Listen(0.1f)[^1], 0.21f, 0.3f);
    }

    [Fact]
    public void A_sound_that_varies_is_never_quite_the_same_and_ends_when_it_should()
    {
        var score = ScoreReader.Read(
            "step", "tempo 60\nvary 0.03\npart foot sole\nsection one\n  foot 1 - - -",
            ScoreReader.ReadInstruments("", "instrument sole release 0.01\n  wave attack 0"));
        var cue = Cue(new("step", score));
        var heard = new List<(int Crossings, float Peak)>();
        for (var i = 0; i < 5; i++)
        {
            var voice = engine.Play(cue);
            var sound = Listen(1);
            // Upward zero crossings in one second give the pitch in hertz. The range of 252 to 272
            // lies within about 4% of 262. The lambda's i is a sample index and hides the loop's
            // i.
            heard.Add((Enumerable.Range(1, sound.Length - 1).Count(i => sound[i - 1] < 0 && sound[i] >= 0), Peak(sound)));
            Assert.Equal(1, voice.Time, 0.001f);
            // The old voice is stopped and given 0.1 s to fade, so that it doesn't leak into the
            // next measurement.
            voice.Stop();
            Listen(0.1f);
        }

        Assert.Equal(5, heard.Distinct().Count());
        Assert.All(heard, each => Assert.InRange(each.Crossings, 252, 272));
        Assert.InRange(heard.Max(each => each.Peak) / heard.Min(each => each.Peak), 1.02f, 1.3f);
    }

    [Fact]
    public void The_clips_of_a_cue_take_turns()
    {
        var sheet = SoundSheet.Read("test", "cue\tclip\tcategory\nouch\tVoices/Ouch#bright one|Voices/Ouch#bright two\tVoice");
        var cue = sheet.Find("ouch")!;

        var clips = Enumerable.Range(0, 4).Select(_ => engine.Play(cue).Clip!.Name).ToArray();

        Assert.Equal(["one", "two", "one", "two"], clips.Select(name => name[^3..]));
    }

    [Fact]
    public void Beyond_the_limit_the_least_important_voices_fall_silent_but_go_on()
    {
        var music = engine.Play(Cue(Constant(0.3f, seconds: 2)), new() { IsLooping = true });
        // The effects are silent clips, so the 0.3 heard can only be the music. Had the music lost
        // its place to one of the 60 newer voices, the level would be 0.
        var effects = Enumerable.Range(0, 60).Select(_ => engine.Play(Cue(Constant(0, seconds: 0.5f)))).ToArray();

        Assert.Equal(0.3f, Listen(0.1f)[^1], 0.01f);
        Assert.All(effects, effect => Assert.True(effect.IsPlaying));

        Listen(0.5f);
        Assert.All(effects, effect => Assert.False(effect.IsPlaying));
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void A_player_with_a_cross_fade_lets_the_next_sound_in_when_the_last_has_made_room()
    {
        // The second sound waits out the offset of 0.5 s. After 0.26 s the first has faded to 0.2
        // * (1 - 0.52), about 0.1, and the second still stands at time 0. After 0.66 s only the
        // second is left.
        var player = new SoundPlayer(engine) { CrossFade = new(FadeOut: 0.5f, FadeIn: 0, Offset: 0.5f) };
        var first = player.Play(Cue(Constant(0.2f, seconds: 9)));
        Assert.Equal(0.2f, Listen(0.1f)[^1], 0.01f);

        var second = player.Play(Cue(Constant(0.4f, seconds: 9)));
        Assert.Equal(0.1f, Listen(0.26f)[^1], 0.02f);
        Assert.Equal(0, second.Time);

        Assert.Equal(0.4f, Listen(0.4f)[^1], 0.01f);
        Assert.False(first.IsPlaying);

        player.Stop();
        Listen(0.6f);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_snapshot_dulls_the_categories_it_names()
    {
        engine.SetMix("category\tvolume\tSummon\nmusic\t1\techo 0 brightness 0.05\nvoice\t1\t");
        // A tone of 4000 Hz is high enough for a low brightness to take most of it away, which
        // makes the dulling visible as a lower peak.
        engine.Play(Cue(Sine(seconds: 5, frequency: 4000), "music"), new() { IsLooping = true });
        Assert.InRange(Peak(Listen(0.2f).AsSpan(^2000..)), 0.45f, 0.55f);

        engine.SetSnapshot("Summon", seconds: 0.1f);
        Listen(0.2f);
        Assert.InRange(Peak(Listen(0.1f)), 0, 0.1f);

        engine.SetSnapshot(null);
        Listen(0.1f);
        Assert.InRange(Peak(Listen(0.1f)), 0.45f, 0.55f);
    }

    [Fact]
    public void A_higher_pitch_is_over_sooner()
    {
        // At double pitch one second is over after 0.5 s, between the checks at 0.46 and 0.52 s.
        // The steepest step doubles as well, from about 0.029 to 0.058.
        var voice = engine.Play(Cue(Sine(seconds: 1)), new() { Pitch = 2 });

        var sound = Listen(0.46f);
        Assert.True(voice.IsPlaying);
        Assert.InRange(LargestStep(sound), 0.05f, 0.07f);

        Listen(0.06f);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void Mixing_and_stepping_allocate_nothing()
    {
        for (var i = 0; i < 16; i++)
        {
            engine.Play(Cue(Sine(seconds: 1)), new() { IsLooping = true, Echo = 0.3f });
        }

        // Voices, clips and the block are made before the measurement, so that only Step and
        // Render are counted.
        var block = new float[1024];
        Assert.Equal(0, Garbage.Of(() =>
        {
            engine.Step(Frame);
            engine.Render(block);
        }));
    }

    private static SoundCue Cue(SoundClip clip, string category = "") => new(clip.Name, clip, category);

    private static SoundClip Sine(float seconds, float frequency = 440) =>
        Clip(seconds, i => 0.5f * MathF.Sin(MathF.Tau * frequency * i / Rate));

    private static SoundClip Constant(float level, float seconds) => Clip(seconds, _ => level);

    /// <summary>
    /// Both channels get the same value, since i / 2 gives 0, 0, 1, 1 and so on. Reading the left
    /// channel alone therefore loses nothing.
    /// </summary>
    private static SoundClip Clip(float seconds, Func<int, float> sample)
    {
        var samples = new float[(int)(seconds * Rate) * 2];
        for (var i = 0; i < samples.Length; i++)
        {
            samples[i] = sample(i / 2);
        }

        return new("test", samples);
    }

    private static float Peak(ReadOnlySpan<float> sound)
    {
        var peak = 0f;
        foreach (var sample in sound)
        {
            peak = Math.Max(peak, MathF.Abs(sample));
        }

        return peak;
    }

    /// <summary>
    /// Needs at least two samples, since Max throws on an empty sequence. A jump between two
    /// separate calls of Listen isn't seen.
    /// </summary>
    private static float LargestStep(float[] sound) =>
        Enumerable.Range(1, sound.Length - 1).Max(i => MathF.Abs(sound[i] - sound[i - 1]));

    private void Advance(float seconds)
    {
        // Rounding keeps a quotient such as 23.999998 from costing a frame.
        for (var i = 0; i < MathF.Round(seconds / Frame); i++)
        {
            engine.Step(Frame);
        }
    }

    /// <summary>The left channel of the next seconds.</summary>
    private float[] Listen(float seconds)
    {
        var sound = new List<float>();
        // One frame is 960 samples per channel, so the interleaved block holds 1920 values, the
        // left ones at even indices. The block is used again in each round, and its left samples
        // are copied out before the next render.
        var block = new float[(int)(Frame * Rate) * 2];
        for (var i = 0; i < MathF.Round(seconds / Frame); i++)
        {
            engine.Step(Frame);
            engine.Render(block);
            sound.AddRange(block.Where((_, index) => index % 2 == 0));
        }

        return [.. sound];
    }
}
