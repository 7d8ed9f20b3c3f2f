namespace Engine;

/// <summary>Holds the mesh that the <see cref="MeshRenderer"/> of the same object shows.</summary>
public sealed class MeshFilter : Component
{
    public Mesh? Mesh { get; set; }
}

/// <summary>Shows the mesh of the object's <see cref="MeshFilter"/> with the main texture of its material.</summary>
public class MeshRenderer : Renderer
{
    private MeshFilter? filter;

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    private Mesh? Mesh => (filter = filter.Alive() ?? GetComponent<MeshFilter>())?.Mesh.Alive();

    protected override void Draw(View view, DrawList list)
    {
        if (Mesh is { } mesh)
        {
            list.Add(ItemFor(mesh, view));
        }
    }
}
