/*
 * Checks the game's sounds as content: that the cue tables agree with the loaded sheets and clips,
 * that loudness, shrillness and balance stay within limits for each folder, and that loops close
 * smoothly. The tables are read both as raw text and through Resources, and the two are compared.
 * The loudness test renders scores directly and measures them with SoundLoudness, while the loop
 * test plays a clip through a SoundEngine of its own and looks at the samples around the seam.
 */
using System.Collections.Concurrent;

namespace Engine.Tests;

/// <summary>The sounds that ship with the game, each rendered once.</summary>
public class SoundContentTests
{
    public static TheoryData<string> Loops =>
    [
        .. new[] { "Bgm_Builtin", "SE_Builtin" }.SelectMany(name => Resources.Load<SoundSheet>("Sounds/" + name)!.Cues)
            .Where(cue => cue.IsLooping || cue.Category == "Bgm").Select(cue => cue.Clip!.Name).Distinct(),
    ];

    [Fact]
    public void Every_cue_has_a_sound_and_a_category_of_the_mix()
    {
        // The first column of the mixer's table names the categories. That table holds no cues, so
        // it is left out of the loop below.
        var categories = Resources.Load<string>("Sounds/Mixer")!.Split('\n').Select(line => line.Split('\t')[0]);
        foreach (var path in Resources.Folder.PathsFor(typeof(SoundSheet), "Sounds").Where(path => path != "Sounds/Mixer"))
        {
            var lines = File.ReadAllLines(Path.Combine(Resources.Folder.Root, path + ".tsv"));

            var sheet = Resources.Load<SoundSheet>(path)!;

            // The first line of a table is its heading and has no cue.
            Assert.Equal(lines.Length - 1, sheet.Cues.Count);
            Assert.All(sheet.Cues, cue => Assert.Contains(cue.Category, categories));
            Assert.All(sheet.Cues, cue => Assert.True(cue.Length > 0));
            // The second column can name several clips, parted by "|", and each has to load.
            Assert.All(lines.Skip(1).SelectMany(line => line.Split('\t')[1].Split('|')), clip => Assert.NotNull(Resources.Load<SoundClip>("Sounds/" + clip)));
        }
    }

    [Fact]
    public void Sounds_of_one_use_are_equally_loud_and_none_startles_is_shrill_or_comes_from_one_side()
    {
        // Filled from parallel renderings, so it must stand concurrent adding. Gathering the
        // faults lets one run name all bad sounds.
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Resources.Folder.PathsFor(typeof(SoundClip)), path =>
        {
            // The folder after "Sounds" picks the limits: lowest and highest loudness, the
            // greatest share above 4 kHz, and the seconds in each stretch that is measured.
            var (lowest, highest, mostHiss, stretch) = path.Split('/')[1] switch
            {
                "Music" => (-21.5, -18.5, 0.1, 0.4),
                "Voices" => (-21.5, -16, 0.1, 0.1),
                "Appeals" => (-25, -20, 0.5, 0.1),
                _ => (-30, -14, 0.5, 0.1),
            };
            var sound = Render(path);

            var loudness = SoundLoudness.Of(sound, stretch);
            var hiss = SoundLoudness.ShareAbove(sound, frequency: 4000);
            var lean = SoundLoudness.LeanOf(sound);

            // A lean of 3 dB means that one side has about twice the energy of the other. A side
            // that is wholly silent gives an infinite lean and fails too.
            if (!(loudness.Decibels > lowest && loudness.Decibels < highest && loudness.Peak < -0.8 && hiss < mostHiss && Math.Abs(lean) < 3))
            {
                faults.Add($"{path}: {loudness.Decibels:F1} dB, peak {loudness.Peak:F1} dB, {hiss:P0} above 4 kHz, {lean:F1} dB more on the left");
            }
        });

        Assert.Empty(faults);
    }

    [Theory]
    [InlineData("Music", "Title", "Home", "Menu", "Battle", "Boss", "Victory", "Defeat")]
    [InlineData("Effects", "Tap", "Back", "Confirm", "Hit", "Heal")]
    public void The_game_has_its_music_and_its_commonest_sounds(string folder, params string[] names) =>
        Assert.All(names, name => Assert.NotNull(Resources.Load<SoundClip>($"Sounds/{folder}/{name}")));

    [Theory]
    [MemberData(nameof(Loops))]
    public void Whatever_goes_round_does_so_without_a_click(string name)
    {
        const float Before = 0.1f;
        var clip = Resources.Load<SoundClip>(name)!;
        clip.Render();
        var round = clip.Locate(clip.Length - 0.01, isLooping: false).Buffer!;
        // The frames by which the buffer's full length exceeds its length are turned into seconds
        // and taken off the clip's end.
        var seam = clip.Length - ((round.FullLength - round.Length) / (float)Mixer.SampleRate);
        var engine = new SoundEngine();
        engine.Play(new SoundCue("loop", clip, ""), new() { IsLooping = true, StartTime = seam - Before });
        engine.Step(0);

        // Holds 0.2 seconds in two channels. Playing starts 0.1 seconds before the seam, so the
        // seam lies in the middle.
        var sound = new float[(int)(2 * Before * Mixer.SampleRate) * 2];
        engine.Render(sound);

        // These 200 values are 100 stereo frames, 50 on each side of the seam.
        Assert.InRange(LargestBend(sound.AsSpan(sound.Length / 2 - 100, 200)), 0, 0.02f);
    }

    /// <summary>How far a sample lies at most from where the two before it lead.</summary>
    private static float LargestBend(ReadOnlySpan<float> stereo)
    {
        var largest = 0f;
        for (var i = 4; i < stereo.Length; i++)
        {
            // Left and right alternate, so steps of two stay within one channel. An even slope
            // such as 0.1, 0.2, 0.3 gives 0, while a jump such as 0, 0, 0.5 gives 0.5.
            largest = MathF.Max(largest, MathF.Abs(stereo[i] - (2 * stereo[i - 2]) + stereo[i - 4]));
        }

        return largest;
    }

    /// <summary>The first seconds of a piece, which are as loud as the rest.</summary>
    private static ReadOnlySpan<short> Render(string path)
    {
        const int Frames = 24 * 48000;
        var file = Resources.Folder.Find(path, ".score")!;
        var score = ScoreReader.Read(path, file.ReadText(), InstrumentSet.Of(Resources.Folder).Instruments);
        var start = score.Passages[score.LoopStart];
        // Cuts long passages to 24 seconds at 48000 frames a second, to save rendering time;
        // shorter ones keep their length.
        start = start with { FullLength = Math.Min(start.FullLength, Frames) };
        var buffer = new SoundBuffer(start.Length, start.FullLength);
        ScoreRenderer.Render(score, start, buffer);
        return buffer.Samples;
    }
}
