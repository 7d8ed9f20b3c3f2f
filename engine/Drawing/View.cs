namespace Engine;

/// <summary>What a camera does with the picture before it draws.</summary>
public enum ClearFlags
{
    SolidColor = 2,

    /// <summary>Keeps the picture and forgets how near it was.</summary>
    Depth = 3,

    Nothing = 4,
}

/// <summary>A look at the world: from where, how wide, which layers, and onto what.</summary>
public sealed class View
{
    /// <summary>From the world to the space of the camera, which looks along its positive z axis.</summary>
    public Matrix4x4 FromWorld { get; set; } = Matrix4x4.Identity;

    /// <summary>From the space of the camera to -1 to 1 on both axes.</summary>
    public Matrix4x4 Projection { get; set; } = Matrix4x4.Identity;

    /// <summary>The part of the target that is drawn on, from (0, 0) at the lower left to (1, 1).</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    public ClearFlags Clear { get; set; } = ClearFlags.Nothing;

    public Color Background { get; set; } = Color.Black;

    public LayerMask Layers { get; set; } = LayerMask.Everything;

    /// <summary>Null draws on the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>
    /// The last view of a frame, over all cameras: one unit is one pixel of the game, (0, 0) is the lower left.
    /// It sees no layer; what belongs there adds itself for this view alone.
    /// </summary>
    public static View Overlay { get; } = new()
    {
        Layers = LayerMask.Nothing,
        Projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Screen.Width, 0, Screen.Height, -1000, 1000),
    };

    public float DistanceTo(Vector3 point) => Vector3.Transform(point, FromWorld).Z;
}

/// <summary>Whatever adds itself to the picture of each view that sees it.</summary>
public interface IDrawable
{
    void Draw(View view, DrawList list);
}
