/*
 * Fills three lists that the caller owns: drawing steps, group states and rectangular masks. Visit
 * goes depth first, adding an object's picture before its children, so that children are drawn
 * over it. What the objects above decide travels down as a Surroundings value, copied at each
 * change, so siblings don't affect one another. Groups and clips are referred to by their index in
 * the lists, which holds only until the next Collect.
 */
namespace Engine;

/// <summary>Walks through a canvas and lists what it shows, in drawing order.</summary>
internal sealed class CanvasCollector(List<CanvasEntry> entries, List<GroupState> groups, List<ClipState> clips)
{
    public void Collect(Canvas root)
    {
        entries.Clear();
        clips.Clear();
        groups.Clear();
        // Index 0 is a neutral group with full alpha and light that takes hits. Objects without a
        // group point to it, so no lookup needs a special case.
        groups.Add(new(null, null, 0));
        Visit(root.SceneObject, new(root, root, Group: 0, Clip: -1, MaskBits: 0));
    }

    /// <summary>
    /// Of several graphics the first enabled one counts; for the other kinds the last one found
    /// does. A canvas is reported even when disabled, because Visit must then leave out its whole
    /// subtree.
    /// </summary>
    private static Parts Find(SceneObject item)
    {
        var parts = default(Parts);
        foreach (var component in item.ComponentSpan)
        {
            switch (component)
            {
                case CanvasRenderer renderer:
                    parts.Renderer = renderer;
                    break;
                case Graphic { enabled: true } graphic:
                    parts.Graphic ??= graphic;
                    break;
                case Canvas canvas:
                    parts.Canvas = canvas;
                    break;
                case CanvasGroup { enabled: true } group:
                    parts.Group = group;
                    break;
                case Selectable control:
                    parts.Control = control;
                    break;
                case RectMask2D { enabled: true } clip:
                    parts.Clip = clip;
                    break;
                case Mask { enabled: true } mask:
                    parts.Mask = mask;
                    break;
            }
        }

        return parts;
    }

    private void Visit(SceneObject item, Surroundings around)
    {
        var parts = Find(item);
        if (parts.Canvas is { } canvas)
        {
            if (!canvas.enabled)
            {
                return;
            }

            around = Enter(canvas, around);
        }

        if (parts.Group is not null || parts.Control is not null)
        {
            groups.Add(new(parts.Group, parts.Control, around.Group));
            around = around with { Group = groups.Count - 1 };
        }

        // A mask needs an enabled graphic for its shape and a free stencil bit. Otherwise the
        // object is treated as an ordinary one and its children aren't cut by that mask.
        var isMask = parts.Mask is not null && parts.Graphic is not null && StencilBits.HaveRoom(around.MaskBits);
        if (parts.Renderer is not null && (!isMask || parts.Mask!.ShowMaskGraphic))
        {
            AddPicture(parts.Renderer, parts.Graphic, around);
        }

        if (isMask)
        {
            VisitMasked(item, parts, around);
        }
        else
        {
            VisitChildren(item, parts.Clip, around);
        }
    }

    /// <summary>
    /// A canvas with its own sorting leaves the masks around it but keeps Group, so groups further
    /// up still fade it. The root is already in the surroundings and changes nothing.
    /// </summary>
    private static Surroundings Enter(Canvas canvas, in Surroundings around) =>
        ReferenceEquals(canvas, around.Canvas) ? around
        : canvas.OverrideSorting ? around with { Canvas = canvas, Sorting = canvas, Clip = -1, MaskBits = 0 }
        : around with { Canvas = canvas };

    private void AddPicture(CanvasRenderer renderer, Graphic? graphic, in Surroundings around)
    {
        var isCut = graphic is null or MaskableGraphic { Maskable: true };
        entries.Add(new(renderer, graphic, around)
        {
            Clip = isCut ? around.Clip : -1,
            Stencil = isCut ? StencilBits.Inside(around.MaskBits) : default,
        });
    }

    private void VisitMasked(SceneObject item, in Parts parts, Surroundings around)
    {
        var shape = new CanvasEntry(parts.Renderer!, null, around) { IsMask = true, Clip = around.Clip };
        // Adds one bit per depth: 0 becomes 0x80, then 0xC0, 0xE0 and 0xF0. From 0x80 to 0xC0 the
        // shape writes only the difference, 0x40.
        var bits = StencilBits.Deeper(around.MaskBits);
        entries.Add(shape with
        {
            // A shape that isn't drawn can be tapped all the same.
            Graphic = parts.Mask!.ShowMaskGraphic ? null : parts.Graphic,
            Stencil = StencilBits.Open(around.MaskBits, bits),
        });
        VisitChildren(item, parts.Clip, around with { MaskBits = bits });
        // Must follow the children. Masks side by side use the same bit, so a bit left set would
        // let the next one's content show in this shape.
        entries.Add(shape with { Stencil = StencilBits.Close(around.MaskBits, bits) });
    }

    private void VisitChildren(SceneObject item, RectMask2D? clip, Surroundings around)
    {
        if (clip is not null)
        {
            // The clip is added after those around it, so a parent's index is always lower than
            // its own. It cuts the children, not the object's own picture.
            clips.Add(new(clip, around.Clip));
            around = around with { Clip = clips.Count - 1 };
        }

        for (var i = 0; i < item.Transform.ChildCount; i++)
        {
            if (item.Transform.GetChild(i).SceneObject is { ActiveSelf: true } child)
            {
                Visit(child, around);
            }
        }
    }

    private struct Parts
    {
        public CanvasRenderer? Renderer;
        public Graphic? Graphic;
        public Canvas? Canvas;
        public CanvasGroup? Group;
        public Selectable? Control;
        public RectMask2D? Clip;
        public Mask? Mask;
    }
}
