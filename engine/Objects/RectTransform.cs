/*
 * Computes a rectangle's size and place from anchors, pivot, anchored position and size delta,
 * reading the parent's rectangle afresh on each request. The five stored values are the only state
 * besides depth, which the base transform keeps. Single setters go through Set and joint changes
 * through Place; both take the old size first, store, and end in Placed. That marks the transform
 * as moved and, if the size differs, sends RectChanged down through the stretched children.
 */
namespace Engine;

/// <summary>
/// A transform with a rectangle. The anchors are fractions of the parent's rectangle;
/// the size is what they span plus <see cref="SizeDelta"/>.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Half = new(0.5f);
    /// <summary>
    /// While true, Set only stores, so that Place can change five values and report once.
    /// </summary>
    private bool isPlacing;

    [Stored]
    public Vector2 AnchorMin
    {
        get;
        set => Set(ref field, value);
    } = Half;

    [Stored]
    public Vector2 AnchorMax
    {
        get;
        set => Set(ref field, value);
    } = Half;

    [Stored]
    public Vector2 Pivot
    {
        get;
        set => Set(ref field, value);
    } = Half;

    /// <summary>From the anchors' point to the pivot.</summary>
    [Stored]
    public Vector2 AnchoredPosition
    {
        get;
        set => Set(ref field, value);
    }

    [Stored]
    public Vector2 SizeDelta
    {
        get;
        set => Set(ref field, value);
    } = new(100);

    public Vector3 AnchoredPosition3D
    {
        get => new(AnchoredPosition, LocalPosition.Z);
        set
        {
            // Goes to the base because the override would also rewrite AnchoredPosition. The base
            // gets zero for x and y, which are computed from the anchors instead.
            base.LocalPosition = new(0, 0, value.Z);
            AnchoredPosition = new(value.X, value.Y);
        }
    }

    /// <summary>The lower left corner, from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - (SizeDelta * Pivot);
        set
        {
            // Moves this corner and leaves the opposite one. With pivot 0.5, position 0 and size
            // 100, setting -50 to -30 is a change of 20: size 80, position 10, upper corner still
            // 50.
            var change = value - OffsetMin;
            Place(AnchorMin, AnchorMax, Pivot, AnchoredPosition + (change * (Vector2.One - Pivot)), SizeDelta - change);
        }
    }

    /// <summary>The upper right corner, from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + (SizeDelta * (Vector2.One - Pivot));
        set
        {
            var change = value - OffsetMax;
            Place(AnchorMin, AnchorMax, Pivot, AnchoredPosition + (change * Pivot), SizeDelta + change);
        }
    }

    /// <summary>
    /// Equal anchors span nothing, so the parent needn't be asked, which could lead up the whole
    /// tree.
    /// </summary>
    public Vector2 Size => AnchorMin == AnchorMax ? SizeDelta : (ParentSize * (AnchorMax - AnchorMin)) + SizeDelta;

    /// <summary>The rectangle in local space, whose origin is the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + AnchoredPosition, base.LocalPosition.Z);
        set
        {
            base.LocalPosition = new(0, 0, value.Z);
            // Inverse of the getter. In a parent 200 wide with pivot 0.5, anchors at 0 stand at
            // -100, so a local x of 0 is stored as 100.
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>
    /// Without a rectangular parent the anchors span nothing and SizeDelta alone is the size.
    /// </summary>
    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.Zero;

    /// <summary>Where the anchors stand in the parent's space.</summary>
    private Vector2 AnchorPoint => Parent is RectTransform parent
        ? parent.Size * (AnchorMin + ((AnchorMax - AnchorMin) * Pivot) - parent.Pivot)
        : Vector2.Zero;

    /// <summary>Sets everything in one step; cheap when nothing changes.</summary>
    public void Place(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 anchoredPosition, Vector2 sizeDelta)
    {
        if (anchorMin == AnchorMin && anchorMax == AnchorMax && pivot == Pivot && anchoredPosition == AnchoredPosition && sizeDelta == SizeDelta)
        {
            return;
        }

        // Must be read before the assignments, since Size is computed from the values they
        // replace.
        var size = Size;
        isPlacing = true;
        (AnchorMin, AnchorMax, Pivot, AnchoredPosition, SizeDelta) = (anchorMin, anchorMax, pivot, anchoredPosition, sizeDelta);
        isPlacing = false;
        Placed(size);
    }

    public void SetSizeWithCurrentAnchors(bool horizontal, float size)
    {
        // Takes off what the anchors span: 150 wanted in a parent of 200 with anchors 0 and 1
        // gives -50.
        var rest = new Vector2(size) - (ParentSize * (AnchorMax - AnchorMin));
        SizeDelta = horizontal ? SizeDelta with { X = rest.X } : SizeDelta with { Y = rest.Y };
    }

    /// <summary>Ties the rectangle to one edge of the parent.</summary>
    public void SetInsetAndSizeFromParentEdge(RectEdge edge, float inset, float size)
    {
        var horizontal = edge is RectEdge.Left or RectEdge.Right;
        var far = edge is RectEdge.Right or RectEdge.Top;
        var anchor = far ? 1f : 0f;
        var pivot = horizontal ? Pivot.X : Pivot.Y;
        // Distance from the edge to the pivot, negative when pointing inwards from the right or
        // top. Inset 10, size 100 and pivot 0.5 give -60 there and 60 at the left or bottom.
        var position = far ? -inset - (size * (1 - pivot)) : inset + (size * pivot);
        if (horizontal)
        {
            Place(AnchorMin with { X = anchor }, AnchorMax with { X = anchor }, Pivot, AnchoredPosition with { X = position }, SizeDelta with { X = size });
        }
        else
        {
            Place(AnchorMin with { Y = anchor }, AnchorMax with { Y = anchor }, Pivot, AnchoredPosition with { Y = position }, SizeDelta with { Y = size });
        }
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var (min, max, z) = (Rect.Min, Rect.Max, 0f);
        corners[0] = new(min, z);
        corners[1] = new(min.X, max.Y, z);
        corners[2] = new(max, z);
        corners[3] = new(max.X, min.Y, z);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        // The span needs room for four corners; they are written in local space, then converted in
        // place.
        GetLocalCorners(corners);
        for (var i = 0; i < 4; i++)
        {
            corners[i] = TransformPoint(corners[i]);
        }
    }

    /// <summary>Tells the object, and all whose size follows from it, of a new size.</summary>
    internal void Resized()
    {
        SceneObject.Notify(Notice.RectChanged);
        for (var i = 0; i < Children.Count; i++)
        {
            // A child whose anchors coincide has a size independent of the parent's, so the notice
            // stops there.
            if (Children[i] is RectTransform child && child.AnchorMin != child.AnchorMax)
            {
                child.Resized();
            }
        }
    }

    private void Set(ref Vector2 value, Vector2 wanted)
    {
        if (value == wanted)
        {
            return;
        }

        if (isPlacing)
        {
            value = wanted;
            return;
        }

        var size = Size;
        value = wanted;
        Placed(size);
    }

    private void Placed(Vector2 formerSize)
    {
        // Comes before the size test because a new pivot or position moves the rectangle without
        // resizing it.
        MarkMoved();
        if (Size != formerSize)
        {
            Resized();
        }
    }
}

public enum RectEdge
{
    Left,
    Right,
    Top,
    Bottom,
}
