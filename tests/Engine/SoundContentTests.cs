using System.Collections.Concurrent;

namespace Engine.Tests;

/// <summary>The sounds that ship with the game, each rendered once.</summary>
public class SoundContentTests
{
    [Theory]
    [InlineData("Sounds/Bgm_Builtin")]
    [InlineData("Sounds/SE_Builtin")]
    [InlineData("Sounds/Voice_Builtin")]
    [InlineData("Sounds/BattleVoice_000001")]
    [InlineData("Sounds/BattleVoice_000002")]
    public void Every_cue_has_a_sound_and_a_category_of_the_mix(string path)
    {
        var lines = File.ReadAllLines(Path.Combine(Resources.Folder.Root, path + ".tsv"));
        var categories = Resources.Load<string>("Sounds/Mixer")!.Split('\n').Select(line => line.Split('\t')[0]);

        var sheet = Resources.Load<SoundSheet>(path)!;

        Assert.Equal(lines.Length - 1, sheet.Cues.Count);
        Assert.All(sheet.Cues, cue => Assert.Contains(cue.Category, categories));
        Assert.All(sheet.Cues, cue => Assert.True(cue.Length > 0));
    }

    [Fact]
    public void Every_piece_of_music_is_as_loud_as_the_others_and_no_effect_startles()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Resources.Folder.PathsFor(typeof(SoundClip)), path =>
        {
            var isMusic = path.StartsWith("Sounds/Music/", StringComparison.Ordinal);
            var (lowest, highest) = isMusic ? (-21.5, -18.5) : (-30, -12);

            var loudness = SoundLoudness.Of(Render(path), seconds: isMusic ? 0.4 : 0.1);

            if (!(loudness.Decibels > lowest && loudness.Decibels < highest && loudness.Peak < -0.8))
            {
                faults.Add($"{path}: {loudness.Decibels:F1} dB, peak {loudness.Peak:F1} dB");
            }
        });

        Assert.Empty(faults);
    }

    /// <summary>The first seconds of a piece, which are as loud as the rest.</summary>
    private static ReadOnlySpan<short> Render(string path)
    {
        const int Frames = 24 * 48000;
        var file = Resources.Folder.Find(path, ".score")!;
        var score = ScoreReader.Read(path, file.ReadText(), InstrumentSet.Of(Resources.Folder).Instruments);
        var start = score.Body with { FullLength = Math.Min(score.Body.FullLength, Frames) };
        var buffer = new SoundBuffer(start.Length, start.FullLength);
        ScoreRenderer.Render(score, start, buffer);
        return buffer.Samples;
    }
}
