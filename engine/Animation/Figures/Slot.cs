namespace Engine;

/// <summary>A place of a figure that shows one attachment at a time.</summary>
public sealed class Slot(Skeleton skeleton, SlotData data, Bone bone)
{
    public Skeleton Skeleton { get; } = skeleton;

    public SlotData Data { get; } = data;

    public Bone Bone { get; } = bone;

    public Color Color { get; set; }

    /// <summary>What code chose to show. A clip may show something else for a while.</summary>
    public Attachment? Attachment { get; set; }

    /// <summary>What can be seen now.</summary>
    public Attachment? Shown => IsCovered ? null : ClipAttachment switch
    {
        null => Attachment,
        "" => null,
        var name => Skeleton.GetAttachment(Data.Index, name) ?? Attachment,
    };

    /// <summary>What a clip shows instead: a name, nothing if it is empty, or none if no clip cares.</summary>
    internal string? ClipAttachment { get; set; }

    internal bool IsCovered { get; set; }

    internal Color ClipColor { get; set; } = Color.White;

    internal int OrderShift { get; set; }

    internal void Reset()
    {
        Color = Data.Color;
        Attachment = Data.Attachment is { } name ? Skeleton.GetAttachment(Data.Index, name) : null;
        ResetClip();
    }

    internal void ResetClip()
    {
        (ClipAttachment, ClipColor, OrderShift) = (null, Color.White, 0);
    }
}
