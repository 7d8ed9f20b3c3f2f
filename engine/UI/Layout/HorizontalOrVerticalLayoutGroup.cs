/*
 * Stacks children along one axis, which the two sealed classes choose, and sizes them separately
 * across it. Measure adds up the children's wishes along that axis and takes the largest across
 * it. Arrange then shares out the actual room by those same wishes, both reading them through
 * SizesOf, so that forced expansion counts in measuring and placing alike.
 */
namespace Engine;

/// <summary>Places children one after another.</summary>
public abstract class HorizontalOrVerticalLayoutGroup : LayoutGroup
{
    [Stored]
    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Gives children the room that is left over, even if they don't ask for it.</summary>
    [Stored]
    public bool ChildForceExpandWidth { get; set => Set(ref field, value); } = true;

    [Stored]
    public bool ChildForceExpandHeight { get; set => Set(ref field, value); } = true;

    /// <summary>The axis along which the children follow each other.</summary>
    private protected abstract int Along { get; }

    protected override LayoutSizes Measure(int axis)
    {
        var sum = default(LayoutSizes);
        foreach (var child in Members)
        {
            var size = SizesOf(child, axis);
            sum = axis == Along
                ? new(sum.Min + size.Min, sum.Preferred + size.Preferred, sum.Flexible + size.Flexible)
                : new(Math.Max(sum.Min, size.Min), Math.Max(sum.Preferred, size.Preferred), Math.Max(sum.Flexible, size.Flexible));
        }

        // Three children have two gaps; without children there is none.
        var rest = Padding.Sum(axis) + (axis == Along ? Spacing * Math.Max(Members.Count - 1, 0) : 0);
        return new(sum.Min + rest, sum.Preferred + rest, sum.Flexible);
    }

    protected override void Arrange(int axis)
    {
        if (axis == Along)
        {
            ArrangeInTurn(axis);
            return;
        }

        var room = RectTransform.Size[axis] - Padding.Sum(axis);
        foreach (var child in Members)
        {
            var size = SizesOf(child, axis);
            // Across the axis a flexible child fills the room and others stop at their preferred
            // size, but the minimum wins even if it overflows.
            var length = Math.Max(size.Min, size.Flexible > 0 ? room : Math.Min(room, size.Preferred));
            Place(child, axis, AlignedStart(axis, length), length);
        }
    }

    /// <summary>Between their minimum and their preferred sizes all children grow alike; what is more goes to the flexible ones.</summary>
    private void ArrangeInTurn(int axis)
    {
        var (whole, room) = (Measure(axis), RectTransform.Size[axis]);
        // A minimum of 100, a preferred size of 200 and a room of 150 give 0.5, so each child gets
        // half of its own growth. Too little room gives 0 and children overflow at their minimum.
        // Equal sizes skip the division by zero.
        var growth = whole.Preferred > whole.Min ? Math.Clamp((room - whole.Min) / (whole.Preferred - whole.Min), 0, 1) : 1;
        var surplus = Math.Max(room - whole.Preferred, 0);
        // A surplus of 60 over flexible values 1 and 2 gives a share of 20, so the children gain
        // 20 and 40.
        var share = whole.Flexible > 0 ? surplus / whole.Flexible : 0;
        // Alignment only matters if surplus room stays unclaimed. Padding is taken off the length
        // because AlignedStart accounts for it itself.
        var start = whole.Flexible > 0 || surplus == 0 ? Padding.Start(axis) : AlignedStart(axis, whole.Preferred - Padding.Sum(axis));
        foreach (var child in Members)
        {
            var size = SizesOf(child, axis);
            var length = size.Min + ((size.Preferred - size.Min) * growth) + (size.Flexible * share);
            Place(child, axis, start, length);
            start += length + Spacing;
        }
    }

    private LayoutSizes SizesOf(RectTransform child, int axis)
    {
        var sizes = LayoutSizes.Of(child, axis);
        // Expansion raises the flexible value to at least 1; a child that asks for 2 keeps its
        // double share.
        return (axis == 0 ? ChildForceExpandWidth : ChildForceExpandHeight) ? sizes with { Flexible = Math.Max(sizes.Flexible, 1) } : sizes;
    }
}

public sealed class HorizontalLayoutGroup : HorizontalOrVerticalLayoutGroup
{
    private protected override int Along => 0;
}

public sealed class VerticalLayoutGroup : HorizontalOrVerticalLayoutGroup
{
    private protected override int Along => 1;
}
