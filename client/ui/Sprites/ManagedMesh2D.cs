using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Features.Mesh2D;

/// <summary>A picture in the world that is drawn as a list of rectangles with a shader of choice.</summary>
[RequiresComponent(typeof(MeshFilter))]
[RequiresComponent(typeof(MeshRenderer))]
public abstract class ManagedMesh2D : ScriptComponent
{
    private const string DefaultShaderName = "Unlit/Transparent";

    private readonly Mesh mesh = new();

    [Stored]
    private int sortingOrder;

    private bool isInitialized;

    public MeshRenderer MeshRenderer => field ??= GetComponent<MeshRenderer>()!;

    public Material Material { get; } = new(Shader.Find(DefaultShaderName)!);

    public Shader Shader
    {
        get => Material.Shader;
        set => Material.Shader = value;
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set => MeshRenderer.SortingOrder = sortingOrder = value;
    }

    /// <summary>Once, before the mesh is needed.</summary>
    public void Initialize()
    {
        if (!isInitialized)
        {
            isInitialized = true;
            GetComponent<MeshFilter>()!.Mesh = mesh;
            MeshRenderer.SharedMaterial = Material;
            MeshRenderer.SortingOrder = sortingOrder;
            GenerateMesh();
        }
    }

    public void SetTexture(Texture? texture) => Material.MainTexture = texture;

    /// <summary>Draws everything anew.</summary>
    public virtual void GenerateMesh()
    {
        mesh.Clear();
        AddQuads();
    }

    protected abstract void AddQuads();

    protected void AddQuad(Rect place, Rect uv) => mesh.AddQuad(place, uv, Color.White);

    protected override void OnAwake() => Initialize();

    protected override void OnDestroyed()
    {
        Destroy(mesh);
        Destroy(Material);
    }
}
