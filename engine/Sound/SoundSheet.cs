using System.Globalization;

namespace Engine;

/// <summary>
/// Cues that come and go together. The file is a table with a line for each: name, clip, category, volume, pitch,
/// and "loop" for those that go round until they are stopped. Several clips, with "|" between them, take turns.
/// </summary>
public sealed class SoundSheet
{
    private readonly Dictionary<string, SoundCue> cues = [];

    static SoundSheet() => ContentFolder.AddLoader(file => Read(Path.GetFileName(file.Path), file.ReadText()), ".tsv");

    private SoundSheet(string name) => Name = name;

    public string Name { get; }

    /// <summary>In the order of the file.</summary>
    public IReadOnlyCollection<SoundCue> Cues => cues.Values;

    /// <summary>Reads the text of a sheet. Its clips are those below "Sounds" in the game's resources.</summary>
    public static SoundSheet Read(string name, string text)
    {
        var sheet = new SoundSheet(name);
        var files = new Dictionary<string, bool>();
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
        {
            if (ReadCue(line.TrimEnd('\r').Split('\t'), files) is { } cue && !sheet.cues.TryAdd(cue.Name, cue))
            {
                throw new FormatException($"The cue '{cue.Name}' stands twice.");
            }
        }

        return sheet;
    }

    public SoundCue? Find(string cueName) => cues.GetValueOrDefault(cueName);

    /// <param name="files">Which scores are there; many cues share one.</param>
    private static SoundCue? ReadCue(string[] cells, Dictionary<string, bool> files)
    {
        if (cells.Length < 3)
        {
            throw new FormatException($"'{string.Join(' ', cells)}' needs a name, a clip and a category.");
        }

        string[] clips = [.. cells[1].Split('|').Select(static clip => "Sounds/" + clip)];
        if (Array.Find(clips, clip => !Exists(clip.Split('#')[0])) is { } missing)
        {
            Log.Warning($"The cue '{cells[0]}' has no sound: there is no '{missing}'.");
            return null;
        }

        return new(cells[0], clips, cells[2]) { Volume = Number(3), Pitch = Number(4), IsLooping = cells.Contains("loop") };

        bool Exists(string file)
        {
            if (!files.TryGetValue(file, out var exists))
            {
                files[file] = exists = Resources.Folder.Find(file, ".score") is not null;
            }

            return exists;
        }

        float Number(int index) => index < cells.Length && cells[index].Length > 0 ? float.Parse(cells[index], CultureInfo.InvariantCulture) : 1;
    }
}
