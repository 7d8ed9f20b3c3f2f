namespace Engine;

/// <summary>What a clip does with one part of a figure. A part that a figure lacks is reported once, unless the clip says that it may.</summary>
internal abstract class PartTrack(ContentNode node)
{
    private readonly bool isOptional = node.Read<bool>("optional");
    private bool isReported;

    public string Name { get; } = node.Require("name");

    public void ReportMissing(SkeletonData data, string kind, IEnumerable<string> names)
    {
        if (!isOptional && !isReported)
        {
            isReported = true;
            Log.Error(node.Error($"{data.Name} has no {kind} '{Name}'.{Nearest.Hint(Name, names)}").Message);
        }
    }
}

/// <summary>Turns in degrees, moves in pixels of the art and scales a bone, from where it is at rest.</summary>
internal sealed class BoneTrack(ContentNode node, Keyframes? turn, Keyframes? move, Keyframes? scale) : PartTrack(node)
{
    /// <summary>Pixels of the art in one unit of the world.</summary>
    private const float PixelsPerUnit = 100;

    public BonePose At(float time)
    {
        var (moved, scaled) = (move?.At(time) ?? default, scale?.At(time) ?? Vector4.One);
        return new(turn?.At(time).X ?? 0, new Vector2(moved.X, moved.Y) / PixelsPerUnit, new(scaled.X, scaled.Y));
    }
}

/// <summary>Changes what a slot shows, its colour, or how far it moves to the front.</summary>
internal sealed class SlotTrack(ContentNode node, ClipKey[]? show, Keyframes? color, Keyframes? order) : PartTrack(node)
{
    public void Apply(Slot slot, float time)
    {
        if (show is not null && show[ClipKey.IndexAt(show, time)] is var key && key.Time <= time)
        {
            slot.ClipAttachment = key.Text == "-" ? null : key.Text;
        }

        if (color?.At(time) is { } tint)
        {
            slot.ClipColor = new(tint.X, tint.Y, tint.Z, tint.W);
        }

        slot.OrderShift = order is null ? slot.OrderShift : (int)order.At(time).X;
    }
}

/// <summary>How far a bone is from where it is at rest.</summary>
internal readonly record struct BonePose(float Turn, Vector2 Move, Vector2 Scale)
{
    public static readonly BonePose Rest = new(0, default, Vector2.One);

    public static BonePose Lerp(in BonePose from, in BonePose to, float amount) => new(
        from.Turn + ((to.Turn - from.Turn) * amount), Vector2.Lerp(from.Move, to.Move, amount), Vector2.Lerp(from.Scale, to.Scale, amount));
}

/// <summary>The tracks of a clip with the numbers that their bones and slots have in one kind of figure.</summary>
internal sealed class BoundPose
{
    public BoundPose(AnimationClip clip, SkeletonData data)
    {
        Bones = [.. clip.Bones.Select(track => (data.FindBoneIndex(track.Name), track)).Where(entry => entry.Item1 >= 0)];
        Slots = [.. clip.Slots.Select(track => (data.FindSlotIndex(track.Name), track)).Where(entry => entry.Item1 >= 0)];
        foreach (var track in clip.Bones.Except(Bones.Select(entry => entry.Track)))
        {
            track.ReportMissing(data, "bone", data.Bones.Select(bone => bone.Name));
        }

        foreach (var track in clip.Slots.Except(Slots.Select(entry => entry.Track)))
        {
            track.ReportMissing(data, "slot", data.Slots.Select(slot => slot.Name));
        }
    }

    public (int Bone, BoneTrack Track)[] Bones { get; }

    public (int Slot, SlotTrack Track)[] Slots { get; }
}
