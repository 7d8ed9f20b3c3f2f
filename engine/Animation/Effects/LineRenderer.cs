/*
 * Keeps the line's points and, at each Draw, writes their places in the world to a second array
 * from which the ribbon builds its mesh. Both arrays get their length from PointCount alone, so
 * one index fits both. As the mesh is already in the world, it is listed with the identity matrix.
 */
namespace Engine;

/// <summary>Draws a band through a few points.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly Ribbon ribbon = new();
    private Vector3[] points = [];
    private Vector3[] placed = [];

    [Stored]
    public float StartWidth { get; set; } = 0.1f;

    [Stored]
    public float EndWidth { get; set; } = 0.1f;

    [Stored]
    public Color StartColor { get; set; } = Color.White;

    [Stored]
    public Color EndColor { get; set; } = Color.White;

    /// <summary>The points are places in the world instead of the object's space.</summary>
    [Stored]
    public bool UsesWorldSpace { get; set; }

    /// <summary>What runs along the line; none is plain colour.</summary>
    [Stored]
    public Sprite? Sprite { get; set; }

    /// <summary>New points lie at the origin.</summary>
    public int PointCount
    {
        get => points.Length;
        set
        {
            Array.Resize(ref points, value);
            Array.Resize(ref placed, value);
        }
    }

    /// <summary>
    /// Aggregate without a start value throws on an empty array, so that case is answered first.
    /// </summary>
    public override Bounds LocalBounds => points.Length == 0 ? default : new(points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));

    public Vector3 GetPoint(int index) => points[index];

    public void SetPoint(int index, Vector3 point) => points[index] = point;

    protected override void Draw(View view, DrawList list)
    {
        for (var i = 0; i < points.Length; i++)
        {
            placed[i] = UsesWorldSpace ? points[i] : Transform.TransformPoint(points[i]);
        }

        // TransformPoint scales the places but not the widths, so these follow the X scale here:
        // 0.1 at a scale of -2 becomes 0.2.
        var scale = UsesWorldSpace ? 1 : MathF.Abs(Transform.LossyScale.X);
        ribbon.Build(view, placed, (StartWidth * scale, EndWidth * scale), (StartColor, EndColor), Sprite.Alive()?.UvRect ?? new(0, 0, 1, 1));
        list.Add(ItemFor(ribbon.Mesh, view) with { World = Matrix4x4.Identity, Texture = Sprite.Alive()?.Texture ?? Texture.White });
    }
}
