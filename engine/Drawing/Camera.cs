namespace Engine;

/// <summary>Told around the work of the camera on the same object.</summary>
public interface ICameraListener
{
    /// <summary>Before the camera looks for what it sees; its settings may still change.</summary>
    void OnBeforeCull()
    {
    }

    /// <summary>After the camera has drawn; <see cref="Camera.DrawNow"/> adds to its picture.</summary>
    void OnAfterRender()
    {
    }
}

/// <summary>Shows the world from where its object stands, along the object's positive z axis.</summary>
public sealed class Camera : Behaviour
{
    private static readonly List<Camera> Enabled = [];

    private readonly View view = new();

    /// <summary>All enabled cameras, in drawing order.</summary>
    public static IReadOnlyList<Camera> All => Enabled;

    /// <summary>The first enabled camera whose object is tagged "MainCamera".</summary>
    public static Camera? Main => Enabled.Find(static camera => camera.SceneObject.Tag == "MainCamera");

    /// <summary>Cameras draw from the lowest depth to the highest.</summary>
    [Stored]
    public float Depth { get; set; }

    [Stored]
    public ClearFlags ClearFlags { get; set; } = ClearFlags.SolidColor;

    [Stored]
    public Color BackgroundColor { get; set; } = Color.Black;

    [Stored]
    public LayerMask CullingMask { get; set; } = LayerMask.Everything;

    [Stored]
    public bool Orthographic { get; set; } = true;

    /// <summary>Half the height that an orthographic camera sees, in units of the world.</summary>
    [Stored]
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The vertical angle that a perspective camera sees, in degrees.</summary>
    [Stored]
    public float FieldOfView { get; set; } = 60;

    [Stored]
    public float NearClipPlane { get; set; } = 0.3f;

    [Stored]
    public float FarClipPlane { get; set; } = 1000;

    /// <summary>The part of the target that is drawn on, from (0, 0) at the lower left to (1, 1).</summary>
    [Stored]
    public Rect Rect { get; set; } = new(0, 0, 1, 1);

    /// <summary>Null draws on the screen.</summary>
    [Stored]
    public RenderTexture? TargetTexture { get; set; }

    /// <summary>Width by height of the camera's picture.</summary>
    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>The size of the picture in pixels of the game or of the target texture.</summary>
    public Vector2 PixelSize => TargetSize * Rect.Size;

    private Vector2 TargetSize => TargetTexture.Alive() is { } target ? new(target.Width, target.Height) : Screen.Size;

    /// <summary>From the world to the camera: x right, y up, z the distance.</summary>
    public Matrix4x4 WorldToCamera =>
        Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation));

    public Matrix4x4 Projection => Orthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, NearClipPlane, FarClipPlane)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), Aspect, Math.Max(NearClipPlane, 0.01f), FarClipPlane);

    /// <summary>What the camera sees, brought up to date.</summary>
    public View View
    {
        get
        {
            view.FromWorld = WorldToCamera;
            view.Projection = Projection;
            view.Viewport = Rect;
            view.Clear = ClearFlags;
            view.Background = BackgroundColor;
            view.Layers = CullingMask;
            view.Target = TargetTexture.Alive();
            return view;
        }
    }

    /// <summary>Whether this is the camera's own view.</summary>
    internal bool IsDrawing(View candidate) => ReferenceEquals(view, candidate);

    /// <summary>Draws the camera's picture at once, whether the camera is enabled or not.</summary>
    public void Render()
    {
        Tell(static listener => listener.OnBeforeCull());
        Rendering.Draw(View);
        Tell(static listener => listener.OnAfterRender());
    }

    /// <summary>Draws a mesh in the space of the world over the picture, without sorting.</summary>
    public void DrawNow(Mesh mesh, Material material) => Rendering.DrawNow(View, mesh, material);

    /// <summary>Draws a material over the whole picture.</summary>
    public void Fill(Material material) => Rendering.Fill(View, material);

    /// <summary>Where a point of the world is in the picture, from (0, 0) to (1, 1); z is its distance.</summary>
    public Vector3 WorldToViewportPoint(Vector3 point)
    {
        var seen = Vector3.Transform(point, WorldToCamera);
        var place = Vector4.Transform(seen, Projection);
        return new(((place.X / place.W) + 1) / 2, ((place.Y / place.W) + 1) / 2, seen.Z);
    }

    /// <summary>The point of the world at this place of the picture, z units away.</summary>
    public Vector3 ViewportToWorldPoint(Vector3 point)
    {
        var height = Orthographic ? OrthographicSize : point.Z * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
        var seen = new Vector3(((point.X * 2) - 1) * height * Aspect, ((point.Y * 2) - 1) * height, point.Z);
        return Vector3.Transform(seen, Transform.Rotation) + Transform.Position;
    }

    /// <summary>Where a point of the world is on the screen, in pixels of the game; z is its distance.</summary>
    public Vector3 WorldToScreenPoint(Vector3 point) => ViewportToScreenPoint(WorldToViewportPoint(point));

    /// <summary>The point of the world behind this place of the screen, z units away.</summary>
    public Vector3 ScreenToWorldPoint(Vector3 point) => ViewportToWorldPoint(ScreenToViewportPoint(point));

    public Vector3 ViewportToScreenPoint(Vector3 point)
    {
        var place = (new Vector2(point.X, point.Y) * Rect.Size + Rect.Min) * TargetSize;
        return new(place, point.Z);
    }

    public Vector3 ScreenToViewportPoint(Vector3 point)
    {
        var place = ((new Vector2(point.X, point.Y) / TargetSize) - Rect.Min) / Rect.Size;
        return new(place, point.Z);
    }

    /// <summary>Draws all enabled cameras by depth; equal ones in the order of enabling.</summary>
    internal static void RenderAll()
    {
        SortByDepth();
        for (var i = 0; i < Enabled.Count; i++)
        {
            Enabled[i].Render();
        }
    }

    protected override void OnEnabled() => Enabled.Add(this);

    protected override void OnDisabled() => Enabled.Remove(this);

    private static void SortByDepth()
    {
        for (var i = 1; i < Enabled.Count; i++)
        {
            for (var j = i; j > 0 && Enabled[j].Depth < Enabled[j - 1].Depth; j--)
            {
                (Enabled[j], Enabled[j - 1]) = (Enabled[j - 1], Enabled[j]);
            }
        }
    }

    /// <summary>A listener that fails is logged and keeps neither the others nor the picture from coming.</summary>
    private void Tell(Action<ICameraListener> notice)
    {
        var components = SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ICameraListener listener && components[i].IsRunning)
            {
                try
                {
                    notice(listener);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, components[i]);
                }
            }
        }
    }
}
