namespace Solvane.Quorin.Features.Mesh2D;

/// <summary>A picture in the world that is drawn as a list of rectangles with a shader of choice.</summary>
[RequiresComponent(typeof(MeshFilter))]
[RequiresComponent(typeof(MeshRenderer))]
public class ManagedMesh2D : ScriptComponent
{
    private const string DefaultShaderName = "Unlit/Transparent";

    private readonly Mesh mesh = new();

    [Stored]
    private int sortingOrder;

    /// <summary>The rectangles, the lowest first. A change shows after <see cref="Refresh"/>.</summary>
    public List<ManagedMeshInfo2D> MeshInfos { get; } = [];

    protected bool IsInitialized { get; private set; }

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
    public virtual void Initialize()
    {
        if (!IsInitialized)
        {
            IsInitialized = true;
            GetComponent<MeshFilter>()!.Mesh = mesh;
            MeshRenderer.SharedMaterial = Material;
            MeshRenderer.SortingOrder = sortingOrder;
            Material.MainTexture = Texture.White;
        }
    }

    public void SetTexture(Texture? texture) => Material.MainTexture = texture;

    /// <summary>Goes back to plain white and the first shader.</summary>
    public void SetDefaultTexture()
    {
        Shader = Shader.Find(DefaultShaderName)!;
        SetTexture(Texture.White);
    }

    /// <summary>Draws all rectangles anew.</summary>
    public void Refresh()
    {
        mesh.Clear();
        foreach (var info in MeshInfos)
        {
            var corners = info.ToMeshRectangle();
            mesh.AddQuad(
                new(new(corners.bottomLeft, info.zOrder), info.color, new(info.u0, info.v0)),
                new(new(corners.topLeft, info.zOrder), info.color, new(info.u0, info.v1)),
                new(new(corners.topRight, info.zOrder), info.color, new(info.u1, info.v1)),
                new(new(corners.bottomRight, info.zOrder), info.color, new(info.u1, info.v0)));
        }
    }

    protected override void OnAwake() => Initialize();

    protected override void OnDestroyed()
    {
        Destroy(mesh);
        Destroy(Material);
    }
}
