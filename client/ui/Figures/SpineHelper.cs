namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Materials of single parts of a figure.</summary>
public static class SpineHelper
{
    /// <summary>Draws the chosen slots with a material of their own, whatever they show.</summary>
    public static void ReplaceAttachment(SkeletonDriver figure, Material material, Func<Slot, bool> slotSelector)
    {
        var skeleton = figure.Skeleton!;
        foreach (var slot in skeleton.Slots.Where(slotSelector))
        {
            foreach (var attachment in skeleton.Skin.FindAll(slot.Data.Index).OfType<PictureAttachment>().ToArray())
            {
                var copy = attachment.Copy();
                copy.Region.Page.Material = material;
                skeleton.Skin.Add(slot.Data.Index, attachment.Name, copy);
            }

            if (slot.Attachment is { } shown)
            {
                slot.Attachment = skeleton.GetAttachment(slot.Data.Index, shown.Name);
            }
        }
    }
}
