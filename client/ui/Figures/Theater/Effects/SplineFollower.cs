using Solvane.Quorin.Features.Spectacle.Builder;

namespace Solvane.Quorin.Features.Spectacle.Creation;

/// <summary>A smooth way through the children of its object.</summary>
public sealed class Spline : ScriptComponent
{
    /// <param name="position">From 0 at the first child to 1 at the last.</param>
    public Vector3 PointAt(float position)
    {
        var last = Transform.ChildCount - 1;
        var along = Math.Clamp(position, 0, 1) * last;
        var i = Math.Min((int)along, last - 1);
        Vector3 At(int index) => Transform.GetChild(Math.Clamp(index, 0, last)).Position;
        return new Bezier(At(i), (At(i + 1) - At(i - 1)) / 6, (At(i) - At(i + 2)) / 6, At(i + 1)).GetPointAtTime(along - i);
    }

    /// <summary>Puts an object on the way, with its x axis along it.</summary>
    public void Place(Transform target, float position)
    {
        const float step = 0.005f;
        var way = PointAt(position + step) - PointAt(position - step);
        (target.Position, target.EulerAngles) = (PointAt(position), new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))));
    }
}

/// <summary>Where on its way an object is. Clips move it.</summary>
public sealed class AlignToSpline : ScriptComponent
{
    [Stored]
    public float Position { get; set; }
}

/// <summary>Leads a train of copies along a way: each plays the clip of the leader's animator, a fixed time apart.</summary>
public sealed class SplineFollower : TalmetBehaviour, IActivator
{
    private (AlignToSpline Member, float Time)[] train = [];
    private AnimationClip clip = null!;

    [Stored]
    public Spline? spline { get; set; }

    [Stored]
    public SceneObject? follower { get; set; }

    [Stored]
    public int followerNum { get; set; } = 3;

    [Stored]
    public float interval { get; set; } = 0.5f;

    /// <summary>Shown and hidden with the effect.</summary>
    [Stored]
    public SceneObject[] ImmidiateObjects { get; set; } = [];

    public IObservable<Unit> ActivateAsync() => Switch(true);

    public IObservable<Unit> DisactivateAsync() => Switch(false);

    protected override void OnInitialize()
    {
        if (spline is null || follower is null || GetComponent<Animator>()?.Controller?.Clips is not [var first, ..])
        {
            return;
        }

        clip = first;
        train = [.. Enumerable.Range(0, followerNum + 1).Select(i => (
            (i == 0 ? SceneObject : i == 1 ? follower : follower.Copy(Transform.Parent)).GetOrAddComponent<AlignToSpline>(),
            i == 0 ? 0 : interval * (i + 1) % clip.Length))];
        MoveTrain(0);

        // They have all just jumped to their places.
        foreach (var trail in train.SelectMany(static car => car.Member.GetComponentsInChildren<TrailRenderer>()))
        {
            trail.Clear();
        }
    }

    protected override void OnUpdate() => MoveTrain(Time.DeltaTime);

    private void MoveTrain(float seconds)
    {
        foreach (ref var car in train.AsSpan())
        {
            car.Time = (car.Time + seconds) % clip.Length;
            clip.Sample(car.Member.SceneObject, car.Time);
            spline!.Place(car.Member.Transform, car.Member.Position);
        }
    }

    private IObservable<Unit> Switch(bool isOn)
    {
        Array.ForEach(ImmidiateObjects, part => part.SetActive(isOn));
        enabled = isOn;
        return Observable.ReturnUnit();
    }
}
