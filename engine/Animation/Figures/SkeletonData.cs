using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What all figures of one kind share: bones, slots, what the slots can show, and the movements they know by name.</summary>
public sealed class SkeletonData : EngineObject
{
    private readonly Dictionary<string, AnimationClip> animations;
    private readonly Dictionary<(string From, string To), float> mixes = [];

    /// <summary>Clips are let go and read again while the figures live on, so nothing here may hold them.</summary>
    private readonly ConditionalWeakTable<AnimationClip, BoundPose> poses = [];

    static SkeletonData() => ContentFolder.AddLoader(FigureReader.Read, ".xml", ".svg");

    public SkeletonData(string name, BoneData[] bones, SlotData[] slots, Skin defaultSkin, IEnumerable<AnimationClip>? animations = null)
    {
        base.Name = name;
        (Bones, Slots, DefaultSkin) = (bones, slots, defaultSkin);
        this.animations = (animations ?? []).ToDictionary(clip => clip.Name);
    }

    /// <summary>Parents before their children; the first is the root.</summary>
    public IReadOnlyList<BoneData> Bones { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<SlotData> Slots { get; }

    /// <summary>All attachments by slot and name. Figures show a copy of it.</summary>
    public Skin DefaultSkin { get; }

    public IReadOnlyCollection<AnimationClip> Animations => animations.Values;

    /// <summary>Seconds in which one movement of a track passes into the next, unless the two have a time of their own.</summary>
    public float DefaultMix { get; set; } = 0.1f;

    /// <summary>Movements that every figure of the kind makes at all times, such as breathing, each figure at its own moment.</summary>
    internal AnimationClip[] Habits { get; init; } = [];

    internal Sway[] Sways { get; init; } = [];

    /// <summary>Whether the art was drawn the other way round, so that clips turn and move it the other way too.</summary>
    internal bool IsMirrored { get; init; }

    public AnimationClip? FindAnimation(string name) => animations.GetValueOrDefault(name);

    public void SetMix(string from, string to, float duration) => mixes[(from, to)] = duration;

    public float GetMix(string from, string to) => mixes.GetValueOrDefault((from, to), DefaultMix);

    /// <summary>The slot's number, or -1.</summary>
    public int FindSlotIndex(string name) => IndexOf(Slots, name, static slot => slot.Name);

    /// <summary>The bone's number, or -1.</summary>
    public int FindBoneIndex(string name) => IndexOf(Bones, name, static bone => bone.Name);

    /// <summary>What a clip does with the bones and slots of this kind.</summary>
    internal BoundPose Bind(AnimationClip clip)
    {
        if (!poses.TryGetValue(clip, out var pose))
        {
            poses.Add(clip, pose = new(clip, this));
        }

        return pose;
    }

    private static int IndexOf<T>(IReadOnlyList<T> items, string name, Func<T, string> nameOf)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (nameOf(items[i]) == name)
            {
                return i;
            }
        }

        return -1;
    }
}
