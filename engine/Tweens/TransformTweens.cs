/*
 * Lets tweens drive single axes or the x and y of a transform's position, scale or angles. The
 * generic bases turn the tweened value into a read and a write of the whole vector, which
 * TransformParts directs to the right property. The sealed classes at the end only fix the part
 * and the axis.
 */
namespace Engine;

/// <summary>What of a transform a tween moves.</summary>
public enum TransformPart
{
    LocalPosition,
    Position,
    LocalScale,
    LocalEulerAngles,
}

/// <summary>Moves one axis of a transform and leaves the others alone.</summary>
/// <param name="axis">0 for x, 1 for y, 2 for z.</param>
public abstract class AxisTween<TSelf>(TransformPart part, int axis) : FloatTween<TSelf>
    where TSelf : AxisTween<TSelf>
{
    public sealed override float value
    {
        get => Transform.Get(part)[axis];
        set
        {
            // Read anew for each write, so that tweens on different axes of one part can run
            // together without undoing each other.
            var whole = Transform.Get(part);
            // Inside the setter, value is the incoming number, not this property.
            whole[axis] = value;
            Transform.Set(part, whole);
        }
    }
}

/// <summary>Moves x and y of a transform together and leaves z alone.</summary>
public abstract class PlaneTween<TSelf>(TransformPart part) : Vector2Tween<TSelf>
    where TSelf : PlaneTween<TSelf>
{
    public sealed override Vector2 value
    {
        get => new(Transform.Get(part).X, Transform.Get(part).Y);
        // Only z is read back; x and y both come from the tween, so another writer of either is
        // overruled.
        set => Transform.Set(part, new(value, Transform.Get(part).Z));
    }
}

public sealed class LocalXTween() : AxisTween<LocalXTween>(TransformPart.LocalPosition, 0);

public sealed class LocalYTween() : AxisTween<LocalYTween>(TransformPart.LocalPosition, 1);

/// <summary>
/// Shares its axes with LocalXTween and LocalYTween: if they run on the same object, the last to
/// write in a frame wins.
/// </summary>
public sealed class LocalXYTween() : PlaneTween<LocalXYTween>(TransformPart.LocalPosition);

public sealed class WorldYTween() : AxisTween<WorldYTween>(TransformPart.Position, 1);

public sealed class ScaleXTween() : AxisTween<ScaleXTween>(TransformPart.LocalScale, 0);

public sealed class ScaleYTween() : AxisTween<ScaleYTween>(TransformPart.LocalScale, 1);

public sealed class ScaleXYTween() : PlaneTween<ScaleXYTween>(TransformPart.LocalScale);

internal static class TransformParts
{
    /// <summary>
    /// Must name the same cases as Set. A part missing here falls through to the Euler angles
    /// without an error, and a tween would then read one property and write another.
    /// </summary>
    public static Vector3 Get(this Transform transform, TransformPart part) => part switch
    {
        TransformPart.LocalPosition => transform.LocalPosition,
        TransformPart.Position => transform.Position,
        TransformPart.LocalScale => transform.LocalScale,
        _ => transform.LocalEulerAngles,
    };

    public static void Set(this Transform transform, TransformPart part, Vector3 value)
    {
        switch (part)
        {
            case TransformPart.LocalPosition:
                transform.LocalPosition = value;
                break;
            case TransformPart.Position:
                transform.Position = value;
                break;
            case TransformPart.LocalScale:
                transform.LocalScale = value;
                break;
            // Takes LocalEulerAngles and any value not named above, like the last arm of Get.
            default:
                transform.LocalEulerAngles = value;
                break;
        }
    }
}
