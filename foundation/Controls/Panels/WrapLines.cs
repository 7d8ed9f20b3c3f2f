namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>
/// Walks through the lines into which measured children break. A child that is longer than the room stands alone, and
/// an empty line may come before it. If docked, a line also ends after the children at its far end.
/// </summary>
internal ref struct WrapLines(IWrapMeasure panel, Size size, bool isDocked)
{
    private readonly ReadOnlySpan<ILayoutable> children = panel.InternalChildren;
    private readonly float itemWidth = panel.ItemWidth;
    private readonly float itemHeight = panel.ItemHeight;
    private readonly float room = new UVSize(panel.Orientation, size.Width, size.Height).U;
    private bool isBroken;
    private bool wasOpposite;

    public Orientation Orientation { get; } = panel.Orientation;

    /// <summary>The present line's first child and the one after its last.</summary>
    public (int Start, int End) Range { get; private set; }

    /// <summary>The present line's length and how far it reaches across.</summary>
    public UVSize Extent { get; private set; }

    public readonly ReadOnlySpan<ILayoutable> Line => children[Range.Start..Range.End];

    public bool MoveNext()
    {
        if (Range.End == children.Length)
        {
            return false;
        }

        var start = Range.End;
        var line = new UVSize(Orientation);
        for (var i = start; i < children.Length; i++)
        {
            var slot = GetSlot(children[i]);
            var isOpposite = isDocked && DockedWrapPanel.IsOpposite(Orientation, DockPanel.GetDock(children[i]));
            var opensLine = isBroken;
            isBroken = !opensLine && ((wasOpposite && !isOpposite) || FloatUtil.GreaterThan(line.U + slot.U, room));
            if (isBroken)
            {
                return End(start, i, line);
            }

            wasOpposite = isOpposite;
            line.U += slot.U;
            line.V = Math.Max(slot.V, line.V);
            if (opensLine && FloatUtil.GreaterThan(slot.U, room))
            {
                return End(start, i + 1, line);
            }
        }

        return End(start, children.Length, line);
    }

    /// <summary>The room that a child takes in its line: the set item size, or its own.</summary>
    public readonly UVSize GetSlot(ILayoutable child)
    {
        var desired = child.DesiredSize.Value;
        return new(Orientation, float.IsNaN(itemWidth) ? desired.Width : itemWidth, float.IsNaN(itemHeight) ? desired.Height : itemHeight);
    }

    private bool End(int start, int end, UVSize extent)
    {
        (Range, Extent) = ((start, end), extent);
        return true;
    }
}
