namespace Engine;

/// <summary>Moves the figure that stands on the same object.</summary>
[RequiresComponent(typeof(SkeletonRenderer))]
public abstract class SkeletonDriver : Behaviour
{
    private FigurePose? pose;
    private Vector3 place;

    public SkeletonRenderer Renderer => field = field.Alive() ?? GetComponent<SkeletonRenderer>()!;

    public Skeleton? Skeleton => Renderer.Skeleton;

    /// <summary>Plays one frame.</summary>
    internal void Advance(float delta)
    {
        if (Skeleton is not { } figure)
        {
            return;
        }

        if (pose?.Skeleton != figure)
        {
            var isAnother = pose is not null;
            pose = new(figure);
            place = Transform.Position;
            if (isAnother)
            {
                Restart(figure.Data);
            }
        }

        pose.Begin(delta);
        Mix(pose, delta);
        pose.Apply(delta, TakeWay());
        TellEvents();
    }

    /// <summary>The figure was built anew, perhaps as one of another kind.</summary>
    private protected virtual void Restart(SkeletonData data)
    {
    }

    /// <summary>Adds what the clips want.</summary>
    private protected abstract void Mix(FigurePose figure, float delta);

    /// <summary>Tells what the clips said on the way; whoever hears it may change everything.</summary>
    private protected abstract void TellEvents();

    protected override void OnEnabled() => Movement.Skeletons.Add(this);

    protected override void OnDisabled() => Movement.Skeletons.Remove(this);

    /// <summary>How far the object moved since the last frame, in its own space; jumps don't count.</summary>
    private Vector2 TakeWay()
    {
        const float LongestWay = 1;
        var way = Transform.InverseTransformVector(Transform.Position - place);
        place = Transform.Position;
        return way.LengthSquared() < LongestWay * LongestWay ? new(way.X, way.Y) : default;
    }
}
