namespace Engine;

/// <summary>One figure: its bones where they are now, and what its slots show.</summary>
public sealed class Skeleton
{
    private readonly Bone[] bones;
    private readonly Slot[] slots;
    private readonly Slot[] drawOrder;

    public Skeleton(SkeletonData data)
    {
        Data = data;
        Skin = data.DefaultSkin.Copy(data.DefaultSkin.Name);
        bones = new Bone[data.Bones.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            bones[i] = new(this, data.Bones[i], data.Bones[i].Parent is { } parent ? bones[parent.Index] : null);
        }

        slots = [.. data.Slots.Select(slot => new Slot(this, slot, bones[slot.Bone.Index]))];
        drawOrder = [.. slots];
        SetToSetupPose();
        UpdateWorldTransform();
    }

    public SkeletonData Data { get; }

    public IReadOnlyList<Bone> Bones => bones;

    public IReadOnlyList<Slot> Slots => slots;

    public Bone RootBone => bones[0];

    internal ReadOnlySpan<Bone> AllBones => bones;

    internal ReadOnlySpan<Slot> AllSlots => slots;

    internal ReadOnlySpan<Slot> FromBack => drawOrder;

    /// <summary>This figure's own; changing it changes no other figure.</summary>
    public Skin Skin { get; private set; }

    /// <summary>Multiplies the colours of all slots.</summary>
    public Color Color { get; set; } = Color.White;

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    public Bone? FindBone(string name) => Data.FindBoneIndex(name) is var index and >= 0 ? Bones[index] : null;

    public Slot? FindSlot(string name) => Data.FindSlotIndex(name) is var index and >= 0 ? Slots[index] : null;

    /// <summary>The slot's number, or -1.</summary>
    public int FindSlotIndex(string name) => Data.FindSlotIndex(name);

    public Attachment? GetAttachment(int slot, string name) => Skin.Find(slot, name) ?? Data.DefaultSkin.Find(slot, name);

    /// <summary>Shows an attachment of the skin in a slot; none or an empty name clears the slot.</summary>
    public void SetAttachment(string slotName, string? attachmentName)
    {
        var slot = FindSlot(slotName) ?? throw new ArgumentException($"{Data.Name} has no slot '{slotName}'.", nameof(slotName));
        slot.Attachment = string.IsNullOrEmpty(attachmentName) ? null
            : GetAttachment(slot.Data.Index, attachmentName)
            ?? throw new ArgumentException($"{Data.Name} has no attachment '{attachmentName}' for its slot '{slotName}'.", nameof(attachmentName));
    }

    /// <summary>Shows another skin; what the slots show is taken from it as far as it has it.</summary>
    public void SetSkin(Skin skin)
    {
        Skin = skin;
        foreach (var slot in slots)
        {
            if (slot.Attachment is { } shown && skin.Find(slot.Data.Index, shown.Name) is { } replacement)
            {
                slot.Attachment = replacement;
            }
        }
    }

    /// <summary>Bones and slots as they are at rest.</summary>
    public void SetToSetupPose()
    {
        foreach (var bone in bones)
        {
            bone.Reset();
        }

        foreach (var slot in slots)
        {
            slot.Reset();
        }

        UpdateDrawOrder();
    }

    /// <summary>Brings the places of the bones in the figure up to date.</summary>
    public void UpdateWorldTransform()
    {
        foreach (var bone in bones)
        {
            bone.Update();
        }
    }

    /// <summary>Hides slots that others cover, such as the eyes that were drawn while another pair is shown.</summary>
    internal void UpdateCovers()
    {
        foreach (var slot in slots)
        {
            slot.IsCovered = false;
        }

        foreach (var slot in slots)
        {
            foreach (var covered in slot.Data.Covers)
            {
                slots[covered].IsCovered |= slot.Shown is not null;
            }
        }
    }

    /// <summary>Sorts the slots by their place, moved by what clips ask for.</summary>
    internal void UpdateDrawOrder()
    {
        for (var i = 1; i < drawOrder.Length; i++)
        {
            var slot = drawOrder[i];
            var place = i;
            for (; place > 0 && IsInFront(drawOrder[place - 1], slot); place--)
            {
                drawOrder[place] = drawOrder[place - 1];
            }

            drawOrder[place] = slot;
        }
    }

    private static bool IsInFront(Slot left, Slot right)
    {
        var (leftPlace, rightPlace) = (left.Data.Index + left.OrderShift, right.Data.Index + right.OrderShift);
        return leftPlace > rightPlace || (leftPlace == rightPlace && left.OrderShift > right.OrderShift);
    }
}
