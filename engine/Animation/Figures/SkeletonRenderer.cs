namespace Engine;

/// <summary>Shows a figure. What moves it are a <see cref="SkeletonAnimator"/> or a <see cref="SkeletonAnimation"/> on the same object.</summary>
public sealed class SkeletonRenderer : MeshRenderer
{
    private readonly List<(Mesh Mesh, Material? Material)> layers = [];
    private Skeleton? skeleton;
    private Vector2[] places = new Vector2[64];
    private int layerCount;
    private int builtIn = -1;

    /// <summary>Told when the figure was built anew; bones and slots of the former one are no longer shown.</summary>
    public event Action<SkeletonRenderer>? Rebuilt;

    /// <summary>What kind of figure it is. After a change, call <see cref="Initialize"/>.</summary>
    [Stored]
    public SkeletonData? SkeletonData { get; set; }

    /// <summary>Whether there is a figure to show.</summary>
    public bool IsValid => Skeleton is not null;

    /// <summary>The figure, built when first asked for.</summary>
    public Skeleton? Skeleton
    {
        get
        {
            if (skeleton is null && SkeletonData is not null)
            {
                Initialize(true);
            }

            return skeleton;
        }
    }

    public override Bounds LocalBounds
    {
        get
        {
            UpdateMesh();

            // Whoever measures the figure may still change it before it is drawn.
            builtIn = -1;
            var bounds = default(Bounds);
            for (var i = 0; i < layerCount; i++)
            {
                bounds = i == 0 ? layers[i].Mesh.Bounds : bounds.Union(layers[i].Mesh.Bounds);
            }

            return bounds;
        }
    }

    /// <summary>Builds the figure, or builds it anew.</summary>
    public void Initialize(bool overwrite)
    {
        if (skeleton is null || overwrite)
        {
            skeleton = SkeletonData is { } data ? new(data) : null;
            builtIn = -1;
            Rebuilt?.Invoke(this);
        }
    }

    /// <summary>Brings the picture up to date now, without waiting for the next frame.</summary>
    public void UpdateMesh()
    {
        builtIn = Time.FrameCount;
        layerCount = 0;
        if (Skeleton is not { } figure)
        {
            return;
        }

        figure.UpdateCovers();
        var flip = new Vector3(figure.FlipX ? -1 : 1, figure.FlipY ? -1 : 1, 1);
        Mesh? mesh = null;
        foreach (var slot in figure.FromBack)
        {
            if (slot.Shown is PictureAttachment picture && (figure.Color * slot.Color * slot.ClipColor * picture.Color) is { A: > 0 } color)
            {
                var material = picture.Region.Page.Material.Alive();
                mesh = mesh is null || material != layers[layerCount - 1].Material ? StartLayer(material) : mesh;
                Add(mesh, slot, picture, color, flip);
            }
        }
    }

    protected override void Draw(View view, DrawList list)
    {
        if (builtIn != Time.FrameCount)
        {
            UpdateMesh();
        }

        for (var i = 0; i < layerCount; i++)
        {
            list.Add(ItemFor(layers[i].Mesh, view) with { Material = layers[i].Material });
        }
    }

    /// <summary>Attachments with the same material, one after the other, are drawn at once.</summary>
    private Mesh StartLayer(Material? material)
    {
        if (layerCount == layers.Count)
        {
            layers.Add((new(), material));
        }

        layers[layerCount] = layers[layerCount] with { Material = material };
        layers[layerCount].Mesh.Clear();
        return layers[layerCount++].Mesh;
    }

    private void Add(Mesh mesh, Slot slot, PictureAttachment picture, Color32 color, Vector3 flip)
    {
        var uvs = picture.Uvs;
        if (places.Length < uvs.Length)
        {
            Array.Resize(ref places, uvs.Length * 2);
        }

        picture.Place(slot, places);
        var first = mesh.VertexCount;
        for (var i = 0; i < uvs.Length; i++)
        {
            mesh.Add(new(new Vector3(places[i], 0) * flip, color, uvs[i]));
        }

        mesh.AddTriangles(picture.Triangles, first);
    }
}
