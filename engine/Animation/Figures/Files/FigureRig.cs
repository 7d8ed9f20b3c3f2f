using Engine.Drawing;

namespace Engine;

/// <summary>
/// What files say about a figure besides its drawing. What a figure's own file <c>&lt;Figure rig="Rig"&gt;</c> says comes before what the rig says
/// that it shares with others. A drawing without a file of its own has those of the drawing that it varies, or the rig called "Rig" beside it.
/// </summary>
internal sealed class FigureRig
{
    private static readonly string[] Tags = ["Bone", "Bend", "Tail", "Piece", "Slot", "Habit"];
    private readonly ContentNode[] files;

    private FigureRig(ContentFile file, string art, ContentNode[] files)
    {
        (File, Art, this.files) = (file, art, files);
        foreach (var node in files.SelectMany(entry => entry.Children).Where(node => !Tags.Contains(node.Tag)))
        {
            throw node.Error($"A figure has no <{node.Tag}>.{Nearest.Hint(node.Tag, Tags)}");
        }
    }

    public ContentFile File { get; }

    /// <summary>The file of the drawing.</summary>
    public string Art { get; }

    public static FigureRig Open(ContentFile file)
    {
        if (file.FullPath.EndsWith(".svg", StringComparison.Ordinal))
        {
            return new(file, file.FullPath, ReadModel(file) ?? (ReadShared(file, "Rig") is { } shared ? [shared] : []));
        }

        var files = ReadOwn(file);
        var art = Beside(file, files[0]["art"] ?? Path.GetFileName(file.Path), ".svg") ?? throw files[0].Error($"There is no drawing '{files[0]["art"]}'.");
        return new(file, art.FullPath, files);
    }

    /// <summary>The figure that the file only names, or none.</summary>
    public static SkeletonData? FindOther(ContentFile file)
    {
        if (!file.FullPath.EndsWith(".xml", StringComparison.Ordinal) || ContentNode.Read(file) is not { Children: [] } node || node["same"] is not { } other)
        {
            return null;
        }

        node.Expect("Figure", "same");
        return node.Load<SkeletonData>(other);
    }

    /// <summary>The names in an attribute, with commas between them.</summary>
    public static string[] Names(ContentNode node, string attribute) =>
        (node[attribute] ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public T Read<T>(string setting, T fallback = default!) =>
        Array.Find(files, entry => entry[setting] is not null) is { } found ? found.Read(setting, fallback) : fallback;

    /// <summary>The names that all files together give.</summary>
    public IEnumerable<string> AllNames(string setting) => files.SelectMany(entry => Names(entry, setting));

    /// <summary>What the files say of one kind. Of equal names the first counts, so that a figure can have a longer arm than others.</summary>
    public IEnumerable<ContentNode> All(string tag, params string[] attributes)
    {
        foreach (var node in files.SelectMany(entry => entry.Children).Where(node => node.Tag == tag).DistinctBy(node => node["name"] ?? node["part"] ?? node["clip"]))
        {
            node.Expect(tag, attributes);
            yield return node;
        }
    }

    /// <summary>A part of another drawing, as in "Faces#smile".</summary>
    public (string Path, string Part) FindArt(ContentNode node)
    {
        var drawing = Beside(File, node.Require("art"), ".svg") ?? throw node.Error($"There is no drawing '{node["art"]}'.");
        return (drawing.FullPath, drawing.Part ?? throw node.Error("Name a part of the drawing, as in 'Faces#smile'."));
    }

    private static ContentNode[] ReadOwn(ContentFile file)
    {
        var own = ContentNode.Read(file);
        own.Expect("Figure", "art", "rig", "origin", "mirrored", "clips", "sheet");
        return own["rig"] is { } name ? [own, ReadShared(file, name) ?? throw own.Error($"There is no rig '{name}'.")] : [own];
    }

    /// <summary>What is said about the drawing that this one varies.</summary>
    private static ContentNode[]? ReadModel(ContentFile file) =>
        SvgPart.ModelOf(file.FullPath) is { } model && Beside(file, Path.GetFileNameWithoutExtension(model), ".xml") is { } found ? ReadOwn(found) : null;

    private static ContentNode? ReadShared(ContentFile file, string name)
    {
        if (Beside(file, name, ".xml") is not { } found)
        {
            return null;
        }

        var rig = ContentNode.Read(found);
        rig.Expect("Rig", "origin", "mirrored", "clips");
        return rig;
    }

    private static ContentFile? Beside(ContentFile file, string name, string ending) =>
        file.Folder.Find(Path.Combine(Path.GetDirectoryName(file.Path) ?? "", name).Replace('\\', '/'), ending) ?? file.Folder.Find(name, ending);
}
