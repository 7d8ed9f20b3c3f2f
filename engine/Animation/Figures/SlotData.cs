namespace Engine;

/// <summary>A place in a figure that shows one attachment at a time. Later slots cover earlier ones.</summary>
public sealed class SlotData(int index, string name, BoneData bone)
{
    public int Index { get; } = index;

    public string Name { get; } = name;

    public BoneData Bone { get; } = bone;

    public Color Color { get; init; } = Color.White;

    /// <summary>What the slot shows at rest; none shows nothing.</summary>
    public string? Attachment { get; init; }

    /// <summary>Slots that show nothing while something is shown here.</summary>
    internal int[] Covers { get; init; } = [];
}
