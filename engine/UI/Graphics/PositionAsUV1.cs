namespace Engine;

/// <summary>Writes the place of each corner into its second texture coordinates.</summary>
public class PositionAsUV1 : BaseMeshEffect
{
    public override void ModifyMesh(VertexHelper helper)
    {
        for (var i = 0; i < helper.VertexCount; i++)
        {
            var vertex = helper[i];
            vertex.Uv1 = new(vertex.Position.X, vertex.Position.Y);
            helper[i] = vertex;
        }
    }
}
