/*
 * Looks for cues that the game names but no registered sheet contains. One test gathers literal
 * names from the game assembly and the content files by pattern, and the other builds names from
 * enums and master tables, which the pattern could not find. Both pass their names through
 * IsMissing and expect an empty list, so a failure shows the missing cues themselves.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Solvane.Quorin.Features.Audio;

namespace Client.Tests.Media;

public sealed partial class CueTests : SoundTest
{
    private static readonly string[] readable = [".xml", ".tsv", ".json", ".txt"];

    [Fact]
    public void Every_cue_that_code_or_content_names_can_be_heard() =>
        Assert.Empty(TextsOfCode().Concat(TextsOfContent()).SelectMany(static text => CueName().Matches(text)).Select(static match => match.Value).Where(IsMissing).Distinct());

    [Fact]
    public void Every_button_character_and_guide_has_its_voice()
    {
        // Sounds without a cue name give null, which OfType drops.
        var buttons = Enum.GetValues<UISoundEffect>().Select(static sound => sound.ToCueName()).OfType<string>();
        var characters = Column("CharacterMaster", "CharacterId")
            .SelectMany(static id => new[] { CharacterVoice.Summon, CharacterVoice.Selected, CharacterVoice.Appeal }.Select(voice => $"chv_{id:00000000}_{voice:00}"));
        // Ids of 0 or below stand for no voice and are left out. An id of 7 becomes nav_007.
        var guides = Column("NaviCharaCampMessageMaster", "VoiceId").Where(static id => id > 0).Select(static id => $"nav_{id:000}");
        var avatars = Column("VoiceMaster", "VoiceId").Select(static id => $"avv_{id:000000}_01");

        Assert.Empty(buttons.Concat(characters).Concat(guides).Concat(avatars).Where(IsMissing).Distinct());
    }

    private static bool IsMissing(string cue) => SolvaneAudioManager.GetCueInfo(cue) is null;

    /// <summary>All texts that stand in the game's code.</summary>
    private static IEnumerable<string> TextsOfCode()
    {
        using var file = new PEReader(File.OpenRead(typeof(SolvaneAudioPlayer).Assembly.Location));
        var reader = file.GetMetadataReader();
        // Offset 0 of the string heap holds the empty entry, so reading begins at 1 and ends when
        // the next handle is nil.
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = reader.GetNextHandle(text))
        {
            yield return reader.GetUserString(text);
        }
    }

    private static IEnumerable<string> TextsOfContent() => Directory.EnumerateFiles(Resources.ContentRoot, "*", SearchOption.AllDirectories)
        .Where(static path => readable.Contains(Path.GetExtension(path)))
        .Select(File.ReadAllText);

    private static IEnumerable<int> Column(string table, string name)
    {
        var lines = File.ReadAllLines(Path.Combine(Resources.ContentRoot, "master", table + ".tsv"));
        var index = Array.IndexOf(lines[0].Split('\t'), name);
        // The first line holds the column names. Empty lines and those starting with # are
        // skipped, and each remaining cell must be a whole number or the parse throws.
        return lines.Skip(1).Where(static line => line is [not '#', ..]).Select(line => int.Parse(line.Split('\t')[index]));
    }

    /// <summary>
    /// Three or four digits must end the word: bgm001 matches, while bgm01 and bgm001_a do not.
    /// </summary>
    [GeneratedRegex(@"\b(SE_|bgm|jingle|jmv)\d{3,4}\b")]
    private static partial Regex CueName();
}
