/*
 * Blends the clips of one figure into a pose for its bones and writes that to the skeleton. A
 * frame runs Begin, then for a layer BeginLayer, its Mix calls and, where the layer should count
 * only in part, EndLayer, and at last Apply. Stamps taken from a running count of clips tell which
 * bones and slots the current layer has touched. Habits are summed apart from the layers and join
 * the bones in Apply, though their slot changes are made in Begin and can be overwritten by later
 * clips.
 */
namespace Engine;

/// <summary>Mixes what several clips want of one figure and moves its bones and slots there.</summary>
internal sealed class FigurePose : IClipMixer
{
    private readonly Skeleton skeleton;
    private readonly BonePose[] mixed;
    private readonly BonePose[] below;
    private readonly BonePose[] habit;
    /// <summary>
    /// Number of the last clip that moved the bone; a stamp above layerStart means that it was
    /// moved in this layer.
    /// </summary>
    private readonly int[] boneStamps;
    private readonly int[] slotStamps;
    private readonly float[] habitTimes;
    private readonly SwayingBone[] loose;
    private int clips;
    private int layerStart;

    public FigurePose(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        var count = skeleton.Bones.Count;
        (mixed, below, habit, boneStamps, slotStamps) = (new BonePose[count], new BonePose[count], new BonePose[count], new int[count], new int[skeleton.Slots.Count]);
        // A habit starts at a chance point of its clip, so figures made together needn't move in
        // step.
        habitTimes = [.. skeleton.Data.Habits.Select(clip => Chance.Range(0, clip.Length))];
        loose = [.. skeleton.Data.Sways.Select(sway => new SwayingBone(sway))];
    }

    public Skeleton Skeleton => skeleton;

    /// <summary>Starts a frame: at rest, with the habits of the figure.</summary>
    public void Begin(float delta)
    {
        Array.Fill(mixed, BonePose.Rest);
        Array.Fill(habit, BonePose.Rest);
        foreach (var slot in skeleton.AllSlots)
        {
            slot.ResetClip();
        }

        for (var i = 0; i < habitTimes.Length; i++)
        {
            var clip = skeleton.Data.Habits[i];
            habitTimes[i] = clip.Wrap(habitTimes[i] + delta);
            AddHabit(skeleton.Data.Bind(clip), habitTimes[i]);
        }
    }

    public void BeginLayer()
    {
        mixed.CopyTo(below, 0);
        layerStart = clips;
    }

    public void Mix(AnimationClip clip, float time, float weight)
    {
        var pose = skeleton.Data.Bind(clip);
        clips++;
        foreach (var (bone, track) in pose.Bones)
        {
            mixed[bone] = weight >= 1 ? track.At(time) : BonePose.Lerp(mixed[bone], track.At(time), weight);
            boneStamps[bone] = clips;
        }

        if (weight < 1)
        {
            // If an earlier clip of the layer turned a bone by 10, over 0 below, and this clip
            // lacks the bone, a weight of 0.25 brings it to 7.5.
            FadeToBelow(weight, clips);
        }

        // What a slot shows can't be half changed, so slots switch over at half weight.
        if (weight >= 0.5f)
        {
            MixSlots(pose, time);
        }
    }

    public void EndLayer(float weight)
    {
        if (weight < 1)
        {
            // Clips are numbered from 1, so 0 matches no stamp of the layer and its bones all sink
            // towards below.
            FadeToBelow(1 - weight, 0);
        }
    }

    /// <summary>Moves the bones, and lets the loose ones follow; the figure itself moved by a way in the world.</summary>
    public void Apply(float delta, Vector2 way)
    {
        // The rest positions are mirrored already but the clips aren't, so the sideways move and
        // the turn change sign here.
        var side = skeleton.Data.IsMirrored ? -1 : 1;
        var bones = skeleton.AllBones;
        var next = 0;
        for (var i = 0; i < bones.Length; i++)
        {
            var (bone, pose, extra) = (bones[i], mixed[i], habit[i]);
            bone.X = bone.Data.Position.X + (side * (pose.Move.X + extra.Move.X));
            bone.Y = bone.Data.Position.Y + pose.Move.Y + extra.Move.Y;
            bone.Rotation = side * (pose.Turn + extra.Turn);
            (bone.ScaleX, bone.ScaleY) = (pose.Scale.X * extra.Scale.X, pose.Scale.Y * extra.Scale.Y);
            bone.Update();
            // One pass with one counter finds the loose bones only because the sways are sorted by
            // bone.
            if (next < loose.Length && loose[next].Bone == i)
            {
                loose[next++].Follow(bone, delta, way);
            }
        }

        skeleton.UpdateDrawOrder();
    }

    private void AddHabit(BoundPose pose, float time)
    {
        foreach (var (bone, track) in pose.Bones)
        {
            var (moved, more) = (habit[bone], track.At(time));
            habit[bone] = new(moved.Turn + more.Turn, moved.Move + more.Move, moved.Scale * more.Scale);
        }

        foreach (var (slot, track) in pose.Slots)
        {
            track.Apply(skeleton.AllSlots[slot], time);
        }
    }

    private void MixSlots(BoundPose pose, float time)
    {
        var slots = skeleton.AllSlots;
        foreach (var (slot, track) in pose.Slots)
        {
            slotStamps[slot] = clips;
            track.Apply(slots[slot], time);
        }

        for (var i = 0; i < slots.Length; i++)
        {
            // Takes back slots that an earlier clip of this layer set and this one leaves alone;
            // stamps of lower layers don't exceed layerStart.
            if (slotStamps[i] > layerStart && slotStamps[i] < clips)
            {
                slots[i].ResetClip();
            }
        }
    }

    /// <summary>Moves bones of this layer that the clip leaves alone towards where they were without it.</summary>
    private void FadeToBelow(float weight, int clip)
    {
        for (var i = 0; i < mixed.Length; i++)
        {
            if (boneStamps[i] > layerStart && boneStamps[i] != clip)
            {
                mixed[i] = BonePose.Lerp(mixed[i], below[i], weight);
            }
        }
    }
}
