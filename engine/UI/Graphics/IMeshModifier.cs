namespace Engine;

/// <summary>Changes the mesh of the graphic on the same object each time it is rebuilt, after those that stand before it.</summary>
public interface IMeshModifier
{
    void ModifyMesh(VertexHelper helper);

    /// <summary>The same for a finished mesh, outside of a rebuild.</summary>
    void ModifyMesh(Mesh mesh) => throw new NotImplementedException($"{GetType().Name} changes meshes only while they are rebuilt.");
}
