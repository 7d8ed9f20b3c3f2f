/*
 * Checks how written scores become notes and how those notes sound. Most tests read a short text
 * through Read, which adds a common set of instruments, and look at the start, length, frequency
 * and loudness of the notes. The others render: Render draws a single passage straight into a
 * buffer, while Play and the loop test go through an engine, where passages and rounds are joined.
 * Strength, Difference, Energy and Roughness turn the samples into numbers for tuning, likeness,
 * ringing and clicks.
 */
namespace Engine.Tests;

public class SoundScoreTests
{
    private const int Rate = 48000;

    /// <summary>
    /// Scores in these tests refer to the instruments by these names. A score may also define its
    /// own, as some of the faulty texts do.
    /// </summary>
    private const string Instruments = """
        instrument string
          string ring 3
        instrument wave release 0.1
          wave saw 8 attack 0.01
        instrument bar
          modes tones 1 1 1.5 4 0.2 0.3
        """;

    [Fact]
    public void Written_beats_and_steps_become_times_and_frequencies()
    {
        // A beat lasts 1 s and each underscore halves it, so the tones start at 0, 1, 1.5 and
        // 1.75. The rest fills 2 to 3, and d_ -_ joins two halves into one beat. An apostrophe
        // lifts the fifth by an octave to 659.26 Hz and a comma lowers it to 164.81 Hz. The letter
        // d goes one past the chord's three tones, to its root an octave higher, 440 Hz.
        var notes = Read("""
            tempo 60
            key A3
            part tune string
            chord I 1 3 5
            section one
              chords I
              tune 1 3_ 5'__ >5,__ 0 d_ -_
            """).Passages[0].Notes;

        // Starts are rounded to quarters, so a tone may lie slightly off its written time.
        // Durations have to match exactly.
        Assert.Equal([0, 1, 1.5, 1.75, 3], notes.Select(note => Math.Round(note.Start * 4) / 4));
        Assert.Equal([1, 0.5f, 0.25f, 0.25f, 1], notes.Select(note => note.Duration));
        Assert.Equal([220, 277.18f, 659.26f, 164.81f, 440], notes.Select(note => MathF.Round(note.Frequency, 2)));
    }

    [Fact]
    public void A_tune_swells_within_four_bars_leans_on_first_beats_and_grows_as_it_climbs()
    {
        var notes = Read("""
            part tune string
            section one
              tune 3 3 3 3 | 3 3 3 3 | 3 3 >3 3 | 3 5 1 3
            """).Passages[0].Notes;
        // All tones but those of the last bar have the same pitch, so the difference between bars
        // one and three comes from the swell and the accent. Index 4 is the first beat of bar two,
        // 10 the accented tone, and 13 and 14 the high and the low tone of the last bar.
        var bars = notes.Chunk(4).Select(bar => bar.Average(note => note.Loudness)).ToArray();

        Assert.True(bars[2] > bars[0] * 1.25f);
        Assert.True(bars[2] > bars[3] * 1.25f);
        Assert.True(notes[4].Loudness > notes[5].Loudness);
        Assert.True(notes[10].Loudness > notes[9].Loudness * 1.15f);
        Assert.True(notes[13].Loudness > notes[14].Loudness);
    }

    [Fact]
    public void Chords_stay_calm_while_the_tune_above_them_swells()
    {
        var notes = Read("""
            chord I 1 3 5
            part tune string
            part harp string
            section one
              chords I
              tune 3 3 3 3 | 3 3 3 3 | 3 3 3 3 | 3 3 3 3
              harp a a a a
            """).Passages[0].Notes;
        // Parts are numbered in the order they are declared. The harp's single bar goes round four
        // times, so both parts yield four bars to compare.
        var (tune, harp) = (SpreadOf(part: 0), SpreadOf(part: 1));

        Assert.True(tune > 1.25f);
        Assert.True(harp < 1.2f);

        float SpreadOf(int part)
        {
            var bars = notes.Where(note => note.Part == part).Chunk(4).Select(bar => bar.Average(note => note.Loudness)).ToArray();
            return bars.Max() / bars.Min();
        }
    }

    /// <summary>
    /// In the first case a rest stands right before the two short tones, which makes them an
    /// upbeat. The second has no rest, and in the third the rest is at the head of the bar, with
    /// three and a half beats of tones behind it. Without an upbeat the last tone ends the phrase
    /// and must be clearly softer than the fourth tone of the first bar.
    /// </summary>
    [Theory]
    [InlineData("3 - 0 3_ 3_", true)]
    [InlineData("3 - 3 3_ 3_", false)]
    [InlineData("0_ 3_ 3 3 3_ 3_", false)]
    public void Tones_that_lead_to_the_next_four_bars_are_played_with_them_and_not_as_the_end_of_those_before(string lastBar, bool isUpbeat)
    {
        var notes = Read($"""
            part tune string
            section one
              tune 3 3 3 3 | 3 3 3 3 | 3 3 3 3 | {lastBar}
            """).Passages[0].Notes;

        Assert.Equal(isUpbeat, notes[^1].Loudness > notes[3].Loudness * 0.7f);
    }

    [Fact]
    public void A_tune_breathes_after_a_long_tone_and_its_last_one_dies_away_while_its_chords_are_held()
    {
        var notes = Read("""
            tempo 60
            chord I 1 3 5
            part tune wave
            part air wave
            section one
              chords I
              tune 3 - 3 - | 3 - - 3 | 3 - - - | 3 - - -
              air a - - -
            """).Passages[0].Notes;
        var tune = notes.Where(note => note.Part == 0).ToArray();

        // The written lengths are 2, 2, 3, 1, 4 and 4 beats. The second, fifth and sixth tones
        // last two beats or more and end with their bar, and they give up a quarter beat. The
        // third is long but ends inside its bar, and the fourth is short, so both keep their full
        // length.
        Assert.Equal([2, 1.75f, 3, 1, 3.75f, 3.75f], tune.Select(note => note.Duration));
        Assert.All(notes.Where(note => note.Part == 1), note => Assert.Equal(4, note.Duration));
        Assert.True(tune[^1].Loudness < tune[^2].Loudness * 0.8f);
    }

    [Fact]
    public void A_key_in_the_order_holds_for_the_sections_behind_it()
    {
        var notes = Read("""
            key A3
            part tune string
            section one
              tune 1 - - -
            section two
              tune 5 - - -
            order one B3 one two A3 one
            """).Passages[0].Notes;

        // The tones are A3, then B3, then the fifth above B3, then A3 again. Section two names no
        // key and takes the B3 set before it in the order.
        Assert.Equal([220, 246.94f, 369.99f, 220], notes.Select(note => MathF.Round(note.Frequency, 2)));
    }

    [Fact]
    public void A_cue_may_choose_the_key()
    {
        const string Text = """
            key A3
            part tune string
            section one
              tune 1 - - -
            """;

        // The chosen key wins over the one written in the text.
        Assert.Equal(246.94f, Read(Text, "B3").Passages[0].Notes[0].Frequency, 0.01f);
    }

    [Fact]
    public void Short_parts_go_round_until_the_longest_is_through()
    {
        var notes = Read("""
            part tune string
            part beat bar
            section one
              tune 1 2 3 5 | % | 1 - - -
              beat x...x...
            section two
              beat X.xo
            order one two one
            """).Passages[0].Notes;

        // A percent sign repeats the bar before it, so section one has 4 + 4 + 1 tones and is
        // played twice. Its beat pattern has two strokes per bar, over three bars and two rounds,
        // which makes 12. Section two adds three strokes and no tune.
        Assert.Equal(9 * 2, notes.Count(note => note.Part == 0));
        Assert.Equal((3 * 2 * 2) + 3, notes.Count(note => note.Part == 1));
    }

    [Theory]
    [InlineData("section one\n  tune 1 2 3", "line 3", "3 beats")]
    [InlineData("section one\n  tine 1 2 3 4", "line 3", "'tine'")]
    [InlineData("part other harp", "line 2", "'harp'")]
    [InlineData("part other string volumne 1", "line 2", "'volumne'")]
    [InlineData("instrument x\n  brass level 1", "line 3", "'brass'")]
    [InlineData("section one\n  tune 1 2 3 z", "line 3", "'z'")]
    [InlineData("section one\n  tune 1 2 3 a", "test", "chord")]
    [InlineData("order nowhere", "test", "'nowhere'")]
    [InlineData("instrument x\n  wave attack 0\npart p x\nsection one\n  p 1 2 3 4", "test", "release")]
    public void A_fault_is_told_with_its_place(string text, string place, string problem)
    {
        var fault = Assert.Throws<FormatException>(() => Read("part tune string\n" + text));

        Assert.Contains(place, fault.Message);
        Assert.Contains(problem, fault.Message);
    }

    [Theory]
    [InlineData("string", "1,")]
    [InlineData("string", "1")]
    [InlineData("string", "5'")]
    [InlineData("wave", "1,")]
    [InlineData("wave", "5'")]
    [InlineData("bar", "1")]
    [InlineData("string", "/3")]
    public void Every_kind_of_instrument_is_in_tune(string instrument, string note)
    {
        var score = Read($"tempo 60\npart tune {instrument} echo 0\nsection one\n  tune {note} - - -");
        // The half second from 0.25 to 0.75 s leaves out the attack.
        var sound = Render(score)[(Rate / 4)..(Rate * 3 / 4)];
        var wanted = score.Passages[0].Notes[0].Frequency;

        // Tries each cent from 40 below to 40 above the wanted pitch, with 1200 cents to the
        // octave, and takes the one that answers most strongly. The notation itself isn't tested
        // here, since the wanted pitch comes from the note.
        var best = Enumerable.Range(-40, 81).MaxBy(cents => Strength(sound, wanted * MathF.Pow(2, cents / 1200f)));

        Assert.InRange(best, -6, 6);
    }

    [Fact]
    public void A_loop_rings_on_over_its_own_beginning_and_leaves_the_intro_out()
    {
        // A bar lasts 1 s at this tempo. The colon marks where the loop begins, so four seconds
        // hold the intro and three rounds.
        var score = Read("""
            tempo 240
            part tune string echo 0.5
            section intro
              tune 5 - - -
            section round
              tune 0 1 3 5
            order intro : round
            """);
        var clip = new SoundClip("loop", score);
        var engine = new SoundEngine();
        engine.Play(new SoundCue("loop", clip, ""), new() { IsLooping = true });

        var sound = new float[Rate * 2 * 4];
        engine.Step(0.01f);
        engine.Render(sound);

        // Second and third round are the same but for what still rings from the intro; just after a seam, the last round is heard.
        var second = sound.AsSpan(Rate * 2 * 2, Rate);
        var third = sound.AsSpan(Rate * 2 * 3, Rate);
        Assert.True(Difference(second, third) < 0.02f);
        // Each round opens with a rest, so sound in its first 4800 values, 50 ms of stereo, has to
        // be the ringing of the round before.
        Assert.True(Energy(third[..4800]) > 1e-4f);
        Assert.True(Roughness(sound.AsSpan((Rate * 2 * 2) - 200, 400)) < 0.01f);
    }

    [Fact]
    public void A_long_piece_taken_up_in_its_middle_sounds_as_if_it_had_played_from_the_start()
    {
        // Each section lasts 12 s, so 11 s lies in the first passage, where its last tone starts,
        // and the three seconds heard from there cross into the second.
        const float Middle = 11;
        var score = Read("""
            tempo 60
            part tune string echo 0.3
            section one
              tune 1 - - - | 3 - - - | 5 - - 1'
            section two
              tune 0 - - - | 2 - - - | 1 - - -
            order one two
            """);
        var (whole, part) = (Play(score, from: 0, Middle + 3), Play(score, Middle, seconds: 3));

        Assert.Equal(2, score.Passages.Count);
        // The last three seconds of the long run are laid over the short one. The first Rate
        // values, half a second of stereo, aren't compared, so a difference right at the entry
        // passes.
        Assert.True(Difference(whole.AsSpan(^part.Length..)[Rate..], part.AsSpan(Rate..)) < 0.001f);
        // The first check looks for a click from 200 samples before the seam at 12 s to 400 after
        // it. Section two opens with a rest, so the energy measured next must have rung over from
        // section one.
        Assert.True(Roughness(whole.AsSpan((12 * Rate * 2) - 400, 1200)) < 0.01f);
        Assert.True(Energy(whole.AsSpan(12 * Rate * 2, Rate)) > 1e-6f);
    }

    private static float[] Play(Score score, float from, float seconds)
    {
        var engine = new SoundEngine();
        engine.Play(new SoundCue("piece", new SoundClip("piece", score), ""), new() { StartTime = from });
        // A step of zero runs the engine once before rendering and adds no time.
        engine.Step(0);
        var sound = new float[(int)(seconds * Rate) * 2];
        engine.Render(sound);
        return sound;
    }

    /// <summary>
    /// Raw strings take the line endings of the source file. Making them uniform keeps the result
    /// the same however the file was checked out.
    /// </summary>
    private static Score Read(string text, string choice = "") =>
        ScoreReader.Read("test", text.ReplaceLineEndings("\n"), ScoreReader.ReadInstruments("instruments", Instruments.ReplaceLineEndings("\n")), choice);

    /// <summary>The left channel.</summary>
    private static float[] Render(Score score)
    {
        // Single throws unless the score has exactly one passage, so longer pieces have to go
        // through Play. The 16-bit samples are scaled to the range from -1 to 1.
        var passage = score.Passages.Single();
        var buffer = new SoundBuffer(passage.Length, passage.FullLength);
        ScoreRenderer.Render(score, passage, buffer);
        return [.. Enumerable.Range(0, buffer.FullLength).Select(i => buffer.Samples[i * 2] / 32768f)];
    }

    /// <summary>
    /// Squaring and adding the sine and cosine sums makes the result independent of the tone's
    /// phase. It isn't scaled by length, so compare only values taken from the same stretch of
    /// sound.
    /// </summary>
    private static double Strength(ReadOnlySpan<float> sound, float frequency)
    {
        var (x, y) = (0.0, 0.0);
        for (var i = 0; i < sound.Length; i++)
        {
            // A window without edges keeps neighbouring tones apart.
            var weight = 0.5 - (0.5 * Math.Cos(Math.Tau * i / sound.Length));
            var (sine, cosine) = Math.SinCos(Math.Tau * frequency * i / Rate);
            x += sound[i] * weight * cosine;
            y += sound[i] * weight * sine;
        }

        return (x * x) + (y * y);
    }

    /// <summary>
    /// The right span must be at least as long as the left. Anything it has beyond that goes
    /// unseen.
    /// </summary>
    private static float Difference(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        var largest = 0f;
        for (var i = 0; i < left.Length; i++)
        {
            largest = Math.Max(largest, MathF.Abs(left[i] - right[i]));
        }

        return largest;
    }

    private static float Energy(ReadOnlySpan<float> sound)
    {
        var sum = 0f;
        foreach (var sample in sound)
        {
            sum += sample * sample;
        }

        // An empty span would give NaN, for which the comparisons in the tests are false.
        return sum / sound.Length;
    }

    /// <summary>How far a sample strays from the line through its neighbours: a click stands out.</summary>
    private static float Roughness(ReadOnlySpan<float> stereo)
    {
        var largest = 0f;
        // Going back by two and four stays within one channel. A steady rise of 0.1, 0.2, 0.3
        // gives 0.3 - 0.4 + 0.1 = 0, while a jump of 0, 0, 0.5 gives 0.5.
        for (var i = 4; i < stereo.Length; i++)
        {
            largest = Math.Max(largest, MathF.Abs(stereo[i] - (2 * stereo[i - 2]) + stereo[i - 4]));
        }

        return largest;
    }
}
