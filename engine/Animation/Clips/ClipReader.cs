namespace Engine;

/// <summary>
/// Reads a clip file: <c>&lt;Set at="Frame/Icon" CanvasGroup.alpha="0: 0; .2: 1"/&gt;</c> moves members,
/// <c>&lt;Call method="Trigger" time=".3"/&gt;</c> calls a method on the animated object.
/// </summary>
internal sealed class ClipReader(ContentNode root)
{
    private readonly bool isLoop = root.Read<bool>("loop");
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipEvent> events = [];
    private float length;

    public AnimationClip Read()
    {
        root.Expect("Clip", "length", "loop");
        foreach (var node in root.Children)
        {
            switch (node.Tag)
            {
                case "Set":
                    ReadTracks(node);
                    break;
                case "Call":
                    node.Expect("Call", "method", "time", "int", "float", "text");
                    ReadEvent(node, node.Require("method"), isCall: true);
                    break;
                default:
                    throw node.Error($"A clip has no <{node.Tag}>.{Nearest.Hint(node.Tag, ["Set", "Call"])}");
            }
        }

        return new()
        {
            Name = Path.GetFileName(root.File.Path),
            Length = root.Read("length", length),
            IsLooping = isLoop,
            Tracks = [.. tracks],
            AllEvents = [.. events.OrderBy(entry => entry.Time)],
        };
    }

    private void ReadTracks(ContentNode node)
    {
        foreach (var (name, text) in node.Attributes)
        {
            if (name != "at")
            {
                var track = new ClipTrack(node, node["at"] ?? "", name, ClipKey.Read(node, text), isLoop);
                tracks.Add(track);
                length = MathF.Max(length, track.Length);
            }
        }
    }

    private void ReadEvent(ContentNode node, string name, bool isCall)
    {
        var entry = new ClipEvent(name, node.Read<float>("time"), node.Read<int>("int"), node.Read<float>("float"), node["text"] ?? "")
        {
            IsCall = isCall,
        };
        events.Add(entry with { Argument = node["int"] is not null ? entry.Int : node["float"] is not null ? entry.Float : node["text"] });
        length = MathF.Max(length, entry.Time);
    }
}
