/*
 * Builds an AnimationClip from the nodes of one file in a single pass. Read goes through the
 * children, while its helpers fill the lists and raise the shared length to the latest time they
 * meet, so the clip can be put together only after the loop. Values of bones are parsed here, but
 * those of Set stay text until a track is bound to a member. The fields gather state and are not
 * cleared, so one reader serves one call of Read.
 */
namespace Engine;

/// <summary>
/// Reads a clip file: <c>&lt;Set at="Frame/Icon" CanvasGroup.alpha="0: 0; .2: 1"/&gt;</c> moves members,
/// <c>&lt;Call method="Trigger" time=".3"/&gt;</c> calls a method on the animated object. For figures,
/// <c>&lt;Bone name="head" turn="0: 0; .2: 8"/&gt;</c> moves a bone, <c>&lt;Slot name="eyes" show=".1: eyes-closed"/&gt;</c> changes
/// what a slot shows, and <c>&lt;Event name="PlayEffect" time=".2" int="1"/&gt;</c> is told to whoever listens to the figure.
/// </summary>
internal sealed class ClipReader(ContentNode root)
{
    private readonly bool isLoop = root.Read<bool>("loop");
    private readonly List<ClipTrack> tracks = [];
    private readonly List<BoneTrack> bones = [];
    private readonly List<SlotTrack> slots = [];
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
                    // There is no Expect for this tag, because its attribute names are members and
                    // can't be listed beforehand.
                    ReadTracks(node);
                    break;
                case "Call":
                    node.Expect("Call", "method", "time", "int", "float", "text", "optional");
                    ReadEvent(node, node.Require("method"), isCall: true);
                    break;
                case "Event":
                    node.Expect("Event", "name", "time", "int", "float", "text");
                    ReadEvent(node, node.Require("name"), isCall: false);
                    break;
                case "Bone":
                    node.Expect("Bone", "name", "turn", "move", "scale", "optional");
                    bones.Add(new(node, Frames(node, "turn", typeof(float)), Frames(node, "move", typeof(Vector2)), Frames(node, "scale", typeof(Vector2))));
                    break;
                case "Slot":
                    node.Expect("Slot", "name", "show", "color", "order", "optional");
                    slots.Add(new(node, Keys(node, "show"), Frames(node, "color", typeof(Color)), Frames(node, "order", typeof(float))));
                    break;
                default:
                    throw node.Error($"A clip has no <{node.Tag}>.{Nearest.Hint(node.Tag, ["Set", "Call", "Event", "Bone", "Slot"])}");
            }
        }

        // The length found is the fallback for a file that gives none: keys up to .5 and a call at
        // .8 make .8. OrderBy is stable, so events of the same time stay in the order of the file.
        return new()
        {
            Name = Path.GetFileName(root.File.Path),
            Length = root.Read("length", length),
            IsLooping = isLoop,
            Tracks = [.. tracks],
            Bones = [.. bones],
            Slots = [.. slots],
            AllEvents = [.. events.OrderBy(entry => entry.Time)],
        };
    }

    private void ReadTracks(ContentNode node)
    {
        foreach (var (name, _) in node.Attributes)
        {
            if (name != "at")
            {
                tracks.Add(new(node, node["at"] ?? "", name, Keys(node, name)!, isLoop));
            }
        }
    }

    private ClipKey[]? Keys(ContentNode node, string attribute)
    {
        if (node[attribute] is not { } text)
        {
            return null;
        }

        var keys = ClipKey.Read(node, text);
        // ClipKey.Read throws if there are no keys and keeps the times rising, so the last key
        // exists and is the latest.
        length = MathF.Max(length, keys[^1].Time);
        return keys;
    }

    private Keyframes? Frames(ContentNode node, string attribute, Type type)
    {
        try
        {
            return Keys(node, attribute) is { } keys ? ClipKey.ToFrames(keys, type, isLoop) : null;
        }
        catch (FormatException exception)
        {
            throw node.Error($"{attribute}: {exception.Message}", exception);
        }
    }

    private void ReadEvent(ContentNode node, string name, bool isCall)
    {
        var entry = new ClipEvent(name, node.Read<float>("time"), node.Read<int>("int"), node.Read<float>("float"), node["text"] ?? "")
        {
            IsCall = isCall,
            IsOptional = node.Read<bool>("optional"),
        };
        // Tests the attributes and not the numbers, so an int of 0 that is written out is still
        // handed over. Int goes before float and float before text; with none of them the argument
        // is null, which asks for a method without parameters.
        events.Add(entry with { Argument = node["int"] is not null ? entry.Int : node["float"] is not null ? entry.Float : node["text"] });
        length = MathF.Max(length, entry.Time);
    }
}
