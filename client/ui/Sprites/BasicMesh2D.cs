/*
 * Builds the rectangles for one sprite, centred on the origin, and leaves the drawing to
 * ManagedMesh2D. Initialize, SetSize and the setters that use Change lead to GenerateMesh, which
 * sets the texture, refills MeshInfos, redraws and then tells the observers. Sliced and tiled
 * sprites are cut once for each direction, and every row is paired with every column.
 * MeshRectTransformFitter passes the size of a RectTransform on to the mesh when the two differ.
 */
namespace Solvane.Quorin.Features.Mesh2D;

/// <summary>A sprite in the world of any size: stretched, cut along its borders, or laid out in tiles.</summary>
public class BasicMesh2D : ManagedMesh2D
{
    private readonly Subject<Unit> changes = new();

    [Stored]
    private Sprite? sprite;

    [Stored]
    private float width = 100;

    [Stored]
    private float height = 100;

    [Stored]
    private FlipType flip;

    /// <summary>
    /// If set, lengths are divided by the sprite's pixels per unit: a width of 100 at 100 pixels
    /// per unit is drawn 1 unit wide.
    /// </summary>
    [Stored]
    private bool worldSpace;

    public enum MeshType
    {
        Simple = 0,
        Sliced = 1,
        Tiled = 2,
    }

    [Flags]
    public enum FlipType
    {
        Nothing = 0,
        Horizontal = 1,
        Vertical = 2,
        Both = 3,
    }

    /// <summary>
    /// Setting this rebuilds nothing; the new type shows at the next GenerateMesh.
    /// </summary>
    [Stored]
    public MeshType meshType { get; set; }

    public Sprite? Sprite
    {
        get => sprite;
        set => Change(ref sprite, value);
    }

    /// <summary>In pixels of the sprite.</summary>
    public float Width => width;

    public float Height => height;

    public FlipType Flip
    {
        get => flip;
        set => Change(ref flip, value);
    }

    /// <summary>Draws the sprite in the size that it has in the world, not a unit for each pixel.</summary>
    public bool IsWorldSpace
    {
        get => worldSpace;
        set => Change(ref worldSpace, value);
    }

    /// <summary>The length of a pixel.</summary>
    private float PixelSize => worldSpace ? 1 / (sprite?.PixelsPerUnit ?? 100) : 1;

    public void SetSize(float width, float height, bool buildMesh)
    {
        (this.width, this.height) = (width, height);
        // Without buildMesh only the numbers change, so several changes can share one later
        // GenerateMesh.
        if (buildMesh)
        {
            GenerateMesh();
        }
    }

    public void SetWidth(float width, bool buildMesh) => SetSize(width, height, buildMesh);

    public void SetHeight(float height, bool buildMesh) => SetSize(width, height, buildMesh);

    /// <summary>Tells each time that the mesh was drawn anew.</summary>
    public IObservable<Unit> OnMeshChangeAsObservable() => changes;

    public override void Initialize()
    {
        // The base call sets IsInitialized, so this has to be asked before it.
        if (!IsInitialized)
        {
            base.Initialize();
            GenerateMesh();
        }
    }

    public void GenerateMesh()
    {
        SetTexture(sprite?.Texture);
        // AddQuads only appends, so the old rectangles must go first.
        MeshInfos.Clear();
        AddQuads();
        Refresh();
        changes.OnNext(Unit.Default);
    }

    private void AddQuads()
    {
        if (meshType == MeshType.Simple || sprite is { Border: { X: 0, Y: 0, Z: 0, W: 0 } })
        {
            // Without a sprite, Simple still draws one quad with the whole texture range, while
            // the other types add nothing.
            AddQuad(new(-width / 2 * PixelSize, -height / 2 * PixelSize, width * PixelSize, height * PixelSize), Mirror(sprite?.UvRect ?? new(0, 0, 1, 1)));
        }
        else if (sprite is not null)
        {
            // X and Z of the border belong to the columns, Y and W to the rows.
            var (border, uv) = (sprite.Border, sprite.UvRect);
            var isTiled = meshType == MeshType.Tiled;
            var columns = Cut(width, sprite.Size.X, border.X, border.Z, uv.X, uv.Width, flip.HasFlag(FlipType.Horizontal), isTiled);
            var rows = Cut(height, sprite.Size.Y, border.Y, border.W, uv.Y, uv.Height, flip.HasFlag(FlipType.Vertical), isTiled);
            foreach (var row in rows)
            {
                foreach (var column in columns)
                {
                    AddQuad(
                        new(column.Start * PixelSize, row.Start * PixelSize, column.Length * PixelSize, row.Length * PixelSize),
                        new(column.Uv, row.Uv, column.UvLength, row.UvLength));
                }
            }
        }
    }

    private void AddQuad(Rect place, Rect uv) =>
        MeshInfos.Add(new() { pos = place.Center, size = place.Size, u0 = uv.X, u1 = uv.Max.X, v0 = uv.Y, v1 = uv.Max.Y });

    /// <summary>Cuts one direction into two borders and what lies between them, or into whole sprites as long as there is room.</summary>
    private static Strip[] Cut(float length, float size, float low, float high, float uv, float uvLength, bool isMirrored, bool isTiled)
    {
        // Texture range for each pixel: a uvLength of 0.5 over a size of 50 gives 0.01, so a
        // border of 10 pixels shows 0.1.
        var unit = uvLength / size;
        // Tiles of size 100 in a length of 250 make three strips of 100, 100 and 50; the last one
        // shows half of the texture range, so it is cut off and not squeezed. When sliced, the
        // borders keep their length and only the middle stretches.
        var strips = isTiled
            ? [.. Enumerable.Range(0, (int)MathF.Ceiling(length / size)).Select(i => MathF.Min(size, length - (i * size))).Select((part, i) => new Strip(i * size, part, uv, part * unit))]
            : new Strip[]
            {
                new(0, low, uv, low * unit),
                new(low, length - low - high, uv + (low * unit), (size - low - high) * unit),
                new(length - high, high, uv + ((size - high) * unit), high * unit),
            };
        // Strips start at 0 up to here and are now centred. With a length of 100, a strip of 10 at
        // 0 goes to -50, or to 50 - 0 - 10 = 40 when mirrored, where it reads its texture range
        // backwards from the far end.
        return Array.ConvertAll(strips, strip => isMirrored
            ? new Strip((length / 2) - strip.Start - strip.Length, strip.Length, strip.Uv + strip.UvLength, -strip.UvLength)
            : strip with { Start = strip.Start - (length / 2) });
    }

    /// <summary>
    /// Starts at the far edge with a negative extent: X 0.2 and width 0.5 become 0.7 and -0.5.
    /// </summary>
    private Rect Mirror(Rect uv)
    {
        var (x, y) = (flip.HasFlag(FlipType.Horizontal), flip.HasFlag(FlipType.Vertical));
        return new(x ? uv.Max.X : uv.X, y ? uv.Max.Y : uv.Y, x ? -uv.Width : uv.Width, y ? -uv.Height : uv.Height);
    }

    /// <summary>
    /// Setting an equal value neither rebuilds the mesh nor tells the observers.
    /// </summary>
    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            GenerateMesh();
        }
    }

    private readonly record struct Strip(float Start, float Length, float Uv, float UvLength);
}

/// <summary>Keeps a mesh as large as the rectangle that it stands on.</summary>
[RequiresComponent(typeof(BasicMesh2D))]
public sealed class MeshRectTransformFitter : ScriptComponent
{
    protected override void OnUpdate()
    {
        if (Transform is RectTransform place && GetComponent<BasicMesh2D>() is { } mesh && place.Rect.Size != new Vector2(mesh.Width, mesh.Height))
        {
            mesh.SetSize(place.Rect.Width, place.Rect.Height, buildMesh: true);
        }
    }
}
