namespace Engine;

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
