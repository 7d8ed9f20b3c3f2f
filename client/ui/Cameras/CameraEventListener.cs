namespace Solvane.Quorin.Features.Cameras;

using SpineFigure = SpineFigure.SpineFigure;

/// <summary>Lets the camera beside it zoom and follow a figure, as long as it has the focus.</summary>
public sealed class CameraEventListener : TalmetBehaviour
{
    private const string TargetBone = "target_camera";

    /// <summary>How long the camera takes from the middle of the world to the figure.</summary>
    private const float GlideTime = 0.3f;

    private float baseCameraSize;

    /// <summary>Without it the camera stands still, though the time of its movements runs on.</summary>
    public bool isFocus { get; set; }

    public Camera SelfCamera => field = field.Alive() ?? GetComponent<Camera>()!;

    /// <summary>What the camera saw when somebody first asked.</summary>
    public float BaseCameraSize => baseCameraSize == 0 ? baseCameraSize = SelfCamera.OrthographicSize : baseCameraSize;

    /// <summary>Zooms to so many times the usual size. The result ends it.</summary>
    public IDisposable SetZoomEvent(float rate, float duration)
    {
        var (start, target) = (SelfCamera.OrthographicSize, BaseCameraSize / (rate == 0 ? 1 : rate));
        return Run(elapsed =>
        {
            if (elapsed <= duration)
            {
                SelfCamera.OrthographicSize = start + ((target - start) * elapsed / duration);
            }
        });
    }

    /// <summary>Glides to the place that a figure has for the camera and stays with it. The result ends it.</summary>
    public IDisposable SetFollowMoveEvent(SpineFigure actor)
    {
        var bone = actor.FindBone(TargetBone) ?? throw new InvalidOperationException($"'{actor.Name}' has no bone '{TargetBone}'.");
        var (place, scale, depth) = (actor.Transform.Position, actor.Transform.LocalScale, Transform.Position.Z);
        var way = PlaceOfBone();
        return Run(elapsed =>
        {
            var next = PlaceOfBone() - (way * MathF.Max(0, 1 - (elapsed / GlideTime)));
            Transform.Position = new(next, depth);
        });

        Vector2 PlaceOfBone() => new(place.X + (bone.X * scale.X), place.Y + (bone.Y * scale.Y));
    }

    public void Reset()
    {
        isFocus = false;
        SelfCamera.OrthographicSize = BaseCameraSize;
        Transform.Position = Vector3.Zero;
    }

    /// <summary>Calls the step in each frame with the seconds since now.</summary>
    private IDisposable Run(Action<float> step)
    {
        var start = Time.RealtimeSinceStartup;
        return Observable.EveryUpdate().Where(_ => isFocus).Subscribe(_ => step((float)(Time.RealtimeSinceStartup - start)));
    }
}
