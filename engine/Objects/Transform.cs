/*
 * Keeps a tree of places in which a transform holds its position, rotation and scale within its
 * parent and derives its world values from them. The world matrix is cached: MarkMoved marks it
 * stale, and the next reading of LocalToWorld rebuilds it, going up through the parents as far as
 * needed. Setting a world value converts it to a local one against the parent. A link is held at
 * both ends, in parent and in the parent's children, while an object without a parent stands in
 * its scene's list instead; SetParent therefore unlinks, links, marks as moved and only then sends
 * notices.
 */
namespace Engine;

/// <summary>
/// The place of an object: its parent and where it stands, turns and scales within it.
/// x points right, y up and z away from the viewer. Every reading is up to date at once.
/// </summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];
    private Transform? parent;
    private Matrix4x4 localToWorld;
    private bool isStale = true;

    /// <summary>Direct children in sibling order.</summary>
    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    /// <summary>Setting it keeps the place in the world; <see cref="SetParent"/> offers the choice.</summary>
    public Transform? Parent
    {
        get => parent;
        set => SetParent(value);
    }

    public Transform Root => Parent?.Root ?? this;

    [Stored]
    public virtual Vector3 LocalPosition
    {
        get;
        set
        {
            // Setting an equal value changes nothing, so it neither drops the cached matrix nor
            // raises HasChanged.
            if (field != value)
            {
                field = value;
                MarkMoved();
            }
        }
    }

    [Stored]
    public Quaternion LocalRotation
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MarkMoved();
            }
        }
    } = Quaternion.Identity;

    [Stored]
    public Vector3 LocalScale
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MarkMoved();
            }
        }
    } = Vector3.One;

    /// <summary>In degrees.</summary>
    public Vector3 LocalEulerAngles
    {
        // Only the rotation is stored, so the angles are calculated anew and may differ from those
        // that were set.
        get => Angles.FromRotation(LocalRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    /// <summary>
    /// The local turn comes first, then the parent's. Setting undoes the parent's turn: with a
    /// parent at 90 degrees around y, a world turn of 120 is stored as 30.
    /// </summary>
    public Quaternion Rotation
    {
        get => Parent is null ? LocalRotation : Quaternion.Concatenate(LocalRotation, Parent.Rotation);
        set => LocalRotation = Parent is null ? value : Quaternion.Concatenate(value, Quaternion.Inverse(Parent.Rotation));
    }

    /// <summary>In degrees.</summary>
    public Vector3 EulerAngles
    {
        get => Angles.FromRotation(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>The scale in the world, as far as three numbers can tell it.</summary>
    public Vector3 LossyScale
    {
        get
        {
            // Undoing the world rotation leaves the scale on the diagonal; skew lands beside it
            // and is dropped. A child of scale 1, turned 90 degrees around z in a parent scaled
            // (2, 1, 1), answers (1, 2, 1).
            var unturned = LocalToWorld * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Rotation));
            return new(unturned.M11, unturned.M22, unturned.M33);
        }
    }

    /// <summary>
    /// Setting an axis replaces the whole rotation by the shortest turn from the world's axis, so
    /// an earlier roll around it is lost.
    /// </summary>
    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = Between(Vector3.UnitX, value);
    }

    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = Between(Vector3.UnitY, value);
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Between(Vector3.UnitZ, value);
    }

    /// <summary>Set by every change of place in the world; whoever watches it clears it.</summary>
    public bool HasChanged
    {
        get;
        set
        {
            field = value;
            if (!value)
            {
                // Reading the matrix makes it fresh. MarkMoved stops at stale transforms, so
                // without this a later move of a parent might not reach this one and HasChanged
                // would stay false.
                _ = LocalToWorld;
            }
        }
    } = true;

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (isStale)
            {
                isStale = false;
                // Vectors are rows here, so the left matrix acts first: into the parent's space,
                // then into the world.
                localToWorld = Parent is null ? LocalMatrix() : LocalMatrix() * Parent.LocalToWorld;
            }

            return localToWorld;
        }
    }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? SceneObject.Scene?.IndexOf(SceneObject) ?? 0;
        set
        {
            if (!IsAlive)
            {
                return;
            }

            if (Siblings is { } siblings)
            {
                siblings.Remove(this);
                // The count is taken after the removal, so int.MaxValue lands at the end: of three
                // children two remain, and index 2 appends.
                siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
                SceneObject.MarkTreeChanged();
                Parent!.SceneObject.Notify(Notice.ChildrenChanged);
            }
            else
            {
                SceneObject.Scene?.Move(SceneObject, value);
            }
        }
    }

    /// <summary>
    /// Null without a parent; the scene keeps the order of such objects.
    /// </summary>
    private List<Transform>? Siblings => Parent?.children;

    public Transform GetChild(int index) => children[index];

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>A child by name, or one further below by names with slashes between them.</summary>
    public Transform? Find(string path)
    {
        var level = this;
        foreach (var range in path.AsSpan().Split('/'))
        {
            // The first child of that name is followed, with no return to a namesake: if only the
            // second "Arm" has a "Hand", "Arm/Hand" finds nothing.
            level = level.FindChild(path.AsSpan(range));
            if (level is null)
            {
                return null;
            }
        }

        return level;
    }

    /// <summary>
    /// True at any depth, and also for the transform itself, which SetParent relies on to refuse a
    /// loop.
    /// </summary>
    public bool IsChildOf(Transform ancestor)
    {
        for (var level = this; level is not null; level = level.Parent)
        {
            if (ReferenceEquals(level, ancestor))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Moves the object below another one, or to the top of its scene. One that is gone stays out of every tree.</summary>
    public void SetParent(Transform? newParent, bool keepWorldPlace = true)
    {
        newParent = newParent.Alive();
        if (!IsAlive || ReferenceEquals(newParent, parent))
        {
            return;
        }

        if (newParent?.IsChildOf(this) == true)
        {
            throw new ArgumentException($"{SceneObject.Path} can't become a child of {newParent.SceneObject.Path}, which is part of it.", nameof(newParent));
        }

        var size = (this as RectTransform)?.Size;
        // The world values have to be read before the links change, as they depend on the former
        // parent.
        var (position, rotation, scale) = keepWorldPlace ? (Position, Rotation, LossyScale) : default;
        var former = parent?.SceneObject;
        Unlink();
        Link(newParent, int.MaxValue);
        SceneObject.MarkTreeChanged();
        // The cached matrix still leads through the former parent, even if no local value changes
        // below.
        MarkMoved();
        if (keepWorldPlace)
        {
            Rotation = rotation;
            // Dividing by the parent's scale keeps the size: a world scale of 6 below a parent of
            // 3 becomes 2. Where the parent's is 0, the local scale becomes 0.
            LocalScale = newParent is null ? scale : Quotient(scale, newParent.LossyScale);
            Position = position;
        }

        // The size was taken before the move, so only a real difference is reported.
        if (this is RectTransform rectangle && rectangle.Size != size)
        {
            rectangle.Resized();
        }

        SceneObject.RefreshActive();
        // Notices come after links and place are final, so whoever hears them sees the finished
        // move.
        former?.Notify(Notice.ChildrenChanged);
        newParent?.SceneObject.Notify(Notice.ChildrenChanged);
        SceneObject.Notify(Notice.ParentChanged, below: true);
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>Turns and scales, but doesn't move.</summary>
    public Vector3 TransformVector(Vector3 local) => Vector3.TransformNormal(local, LocalToWorld);

    /// <summary>The local point of a world point. Along an axis scaled to 0 it answers 0.</summary>
    public Vector3 InverseTransformPoint(Vector3 world) =>
        Undo((Parent?.InverseTransformPoint(world) ?? world) - LocalPosition);

    public Vector3 InverseTransformVector(Vector3 world) => Undo(Parent?.InverseTransformVector(world) ?? world);

    /// <summary>Places a child that is being built, without any notice.</summary>
    internal void Link(Transform? newParent, int index)
    {
        parent = newParent;
        if (newParent is not null)
        {
            newParent.children.Insert(Math.Min(index, newParent.children.Count), this);
            // The object comes into its parent's scene, but not into the scene's own list, which
            // is for objects without a parent.
            if (!ReferenceEquals(SceneObject.Scene, newParent.SceneObject.Scene))
            {
                SceneObject.SetScene(newParent.SceneObject.Scene);
            }
        }
        else
        {
            SceneObject.Scene?.Add(SceneObject);
        }
    }

    /// <summary>Leaves the list it stands in, without any notice.</summary>
    internal void Unlink()
    {
        // Needs parent as it was, since that decides which list to leave; callers change it only
        // afterwards.
        if (Siblings is { } siblings)
        {
            siblings.Remove(this);
        }
        else
        {
            SceneObject.Scene?.Remove(SceneObject);
        }
    }

    /// <summary>Leaves parent or scene for good.</summary>
    internal void Detach()
    {
        var former = Parent?.SceneObject;
        Unlink();
        parent = null;
        former?.Notify(Notice.ChildrenChanged);
    }

    /// <summary>Steps into the place of the object's former transform.</summary>
    internal void TakeOver(Transform former)
    {
        LocalRotation = former.LocalRotation;
        LocalScale = former.LocalScale;
        if (former.parent is { } place)
        {
            parent = place;
            // Replacing the entry instead of removing and inserting keeps the sibling order.
            place.children[place.children.IndexOf(former)] = this;
            former.parent = null;
        }

        foreach (var child in former.children)
        {
            child.parent = this;
            children.Add(child);
        }

        former.children.Clear();
        LocalPosition = former.LocalPosition;
        MarkMoved();
    }

    /// <summary>Notes that this object and all below it stand elsewhere now.</summary>
    internal void MarkMoved()
    {
        // Comes before the early return, so that a transform already stale is flagged too.
        HasChanged = true;
        // Relies on everything below a stale transform being stale as well: reading a child's
        // matrix refreshes the parents' first. Repeated moves between two readings thus cost one
        // walk through the tree.
        if (isStale)
        {
            return;
        }

        isStale = true;
        foreach (var child in children)
        {
            child.MarkMoved();
        }
    }

    private static Vector3 Quotient(Vector3 value, Vector3 divisor) =>
        new(Divide(value.X, divisor.X), Divide(value.Y, divisor.Y), Divide(value.Z, divisor.Z));

    /// <summary>
    /// Answers 0 for a divisor of 0, where plain division would give infinity or NaN and spoil
    /// every value calculated from it.
    /// </summary>
    private static float Divide(float value, float divisor) => divisor == 0 ? 0 : value / divisor;

    /// <summary>
    /// The shortest turn between two directions; from has length 1, to may have any length but 0.
    /// From x to y the cross product is z and the dot product 0, so (0, 0, 1, 1), normalized, is 90
    /// degrees around z.
    /// </summary>
    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        to = Vector3.Normalize(to);
        var dot = Vector3.Dot(from, to);
        // For opposite directions the cross product and 1 + dot both approach 0 and leave no axis.
        // Any axis at right angles to from serves for the half turn.
        if (dot < -0.99999f)
        {
            return Quaternion.CreateFromAxisAngle(from.Y == 0 ? Vector3.UnitY : Vector3.UnitZ, MathF.PI);
        }

        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    /// <summary>From here to the space of the parent.</summary>
    internal Matrix4x4 LocalMatrix()
    {
        var scale = LocalScale;
        var matrix = Matrix4x4.CreateScale(scale);
        if (!LocalRotation.IsIdentity)
        {
            matrix *= Matrix4x4.CreateFromQuaternion(LocalRotation);
        }

        // Set last, so the position is neither scaled nor turned: with scale 2 and position 10, a
        // local 2 ends up at 14.
        matrix.Translation = LocalPosition;
        return matrix;
    }

    /// <summary>
    /// Reverses LocalMatrix step by step once the position is subtracted: first the turn, then the
    /// scale. Unlike inverting the matrix, this also works with a scale of 0.
    /// </summary>
    private Vector3 Undo(Vector3 moved)
    {
        var turned = LocalRotation.IsIdentity ? moved : Vector3.Transform(moved, Quaternion.Inverse(LocalRotation));
        return Quotient(turned, LocalScale);
    }

    private Transform? FindChild(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
        {
            // Compares character by character, so upper and lower case differ.
            if (name.SequenceEqual(child.SceneObject.Name))
            {
                return child;
            }
        }

        return null;
    }
}
