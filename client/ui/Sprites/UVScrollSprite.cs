namespace Solvane.Quorin.Features.Render;

/// <summary>A window on a picture that goes on for ever to both sides.</summary>
[RequiresComponent(typeof(MeshFilter))]
[RequiresComponent(typeof(MeshRenderer))]
public sealed class UVScrollSprite : ScriptComponent
{
    private readonly Mesh mesh = new() { Name = "DualQuad" };
    private readonly MaterialPropertyBlock overrides = new();

    [Stored]
    public Sprite? Sprite { get; set; }

    /// <summary>How much of the picture the window shows.</summary>
    [Stored]
    public float UVRange { get; set; } = 1;

    /// <summary>The middle of the window on the picture, from 0 to 1.</summary>
    [Stored]
    public float UVCenter
    {
        get;
        set => field = value - MathF.Floor(value);
    } = 0.5f;

    [Stored]
    public float Width { get; set; } = 2;

    [Stored]
    public float Height { get; set; } = 2;

    [Stored]
    public int SortingOrder { get; set; }

    /// <summary>Kept for those who draw the picture with others.</summary>
    [Stored]
    public int SortingLayerID { get; set; }

    public MeshRenderer Renderer => field ??= GetComponent<MeshRenderer>()!;

    protected override void OnAwake() => GetComponent<MeshFilter>()!.Mesh = mesh;

    protected override void OnLateUpdate()
    {
        CalcurateMesh();
        Renderer.SortingOrder = SortingOrder;
        overrides.SetTexture("_MainTex", Sprite?.Texture);
        Renderer.SetPropertyBlock(overrides);
    }

    protected override void OnDestroyed() => Destroy(mesh);

    /// <summary>Two parts side by side, of which the second begins where the picture begins again.</summary>
    private void CalcurateMesh()
    {
        var start = UVCenter - (UVRange / 2);
        start -= MathF.Floor(start);
        var first = MathF.Min(UVRange, 1 - start);
        var split = Width * first / UVRange;
        mesh.Clear();
        Add(-Width / 2, split, start, first);
        Add(split - (Width / 2), Width - split, 0, UVRange - first);
    }

    private void Add(float x, float width, float start, float length)
    {
        var uv = Sprite?.UvRect ?? new(0, 0, 1, 1);
        mesh.AddQuad(new(x, -Height / 2, width, Height), new(uv.X + (start * uv.Width), uv.Y, length * uv.Width, uv.Height), Color.White);
    }
}
