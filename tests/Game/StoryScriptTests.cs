/*
 * Reads the story scripts from the content folder and checks them without playing them. Each file
 * is a case of its own: its rows must turn into instructions, name what the tables have and await
 * what they start, and its spoken lines must have a voice. FindFault judges one row together with
 * the next and returns null when all is well. A last test goes the other way, from the stories in
 * the tables to their files.
 */
using Solvane.Quorin.Features.Scripting;
using Solvane.Quorin.Features.Scripting.Implementation;
using Solvane.Server.Tables;

namespace Game.Tests;

/// <summary>The scripts of the game, against the language and the tables.</summary>
public sealed class StoryScriptTests
{
    private static readonly string Folder = Path.Combine(Resources.ContentRoot, "bundles", "scenarioscripts");
    private static readonly GameTables Tables = GameTables.Load(Path.Combine(Resources.ContentRoot, "master"));

    public static TheoryData<string> Scripts => [.. Directory.GetFiles(Folder, "*.txt").Select(static path => Path.GetFileName(path))];

    [Theory]
    [MemberData(nameof(Scripts))]
    public void A_script_links_names_what_exists_and_awaits_what_it_starts(string file)
    {
        using var context = new SolvaneInterpreterContext();
        var rows = ScriptingScriptParser.ParseScript(File.ReadAllText(Path.Combine(Folder, file)));
        // Each row is paired with its follower, and the last one with null.
        var faults = rows.Select((row, place) => (row.Line, Fault: FindFault(row, rows.ElementAtOrDefault(place + 1), context.OperationRegistry)));

        Assert.Empty(faults.Where(static entry => entry.Fault is not null).Select(entry => $"{file}:{entry.Line}: {entry.Fault}").ToArray());
        Assert.Contains(rows, static row => row.Name == "StageReadyOperation");
    }

    [Theory]
    [MemberData(nameof(Scripts))]
    public void Everybody_has_a_voice_but_the_narrator(string file)
    {
        const int Voice = 5;
        // The first five characters of the file name are the story's id: "12345.txt" would load
        // "Sounds/ScenarioVoice_12345".
        var voices = Resources.Load<SoundSheet>($"Sounds/ScenarioVoice_{file[..5]}")!;
        // Rows of MessageOperation, the narrator's, are left out, as they need no voice.
        var lines = ScriptingScriptParser.ParseScript(File.ReadAllText(Path.Combine(Folder, file))).Where(static row => row.Name == "CharacterMessageOperation");

        Assert.All(lines, line => Assert.NotNull(voices.Find(line.Arguments[Voice])));
    }

    [Fact]
    public void Every_story_has_its_script() =>
        Assert.All(Tables.Master.StoryQuestMasterResponses, static story => Assert.True(File.Exists(Path.Combine(Folder, $"{story.StoryId}.txt")), story.Name));

    private static string? FindFault(ScriptingInstructionIntermediate row, ScriptingInstructionIntermediate? next, OperationRegistry registry)
    {
        // An instruction that can't be built is reported by its error's message, and the checks
        // below can build it again without throwing.
        if (Record.Exception(() => row.ToScriptingInstruction(registry)) is { } error)
        {
            return error.Message;
        }

        // The tables whose names the first argument may hold. Other operations get null, which
        // skips the check.
        var known = row.Name switch
        {
            "SetBackgroundOperation" => Tables.Master.ScenarioBackgroundMasterResponses.Select(static background => background.Name),
            "EffectOperation" or "EffectNoWaitOperation" or "SceneChangeOperation" => Tables.Master.ScenarioEffectMasterResponses.Select(static effect => effect.Name),
            "DefineStageSpineObjectOperation" or "MessageOperation" or "CharacterMessageOperation" => Tables.Master.ScenarioCharacterMasterResponses.Select(static character => character.Name),
            _ => null,
        };
        // An operation that returns an observable of Unit must have "Await.1" right behind it, so
        // one in the last row is a fault too.
        return known?.Contains(row.Arguments[0]) == false ? $"No table has '{row.Arguments[0]}'."
            : registry.Lookup(row.ToScriptingInstruction(registry)).ReturnType == typeof(IObservable<System.Reactive.Unit>) && next?.Name != "Await.1" ? "Nothing awaits it."
            : null;
    }
}
