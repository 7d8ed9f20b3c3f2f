namespace Engine;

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
