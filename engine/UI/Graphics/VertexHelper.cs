namespace Engine;

/// <summary>The corners and triangles of a graphic while it fills them and mesh modifiers change them.</summary>
public sealed class VertexHelper
{
    private readonly Mesh mesh = new();

    public VertexHelper()
    {
    }

    /// <summary>Starts with what a mesh holds.</summary>
    public VertexHelper(Mesh source) => Copy(source, mesh);

    public int VertexCount => mesh.VertexCount;

    public Vertex this[int index]
    {
        get => mesh.Vertices[index];
        set => mesh.Vertices[index] = value;
    }

    public void Clear() => mesh.Clear();

    public void AddVertex(in Vertex vertex) => mesh.Add(vertex);

    public void AddTriangle(int first, int second, int third) => mesh.AddTriangle(first, second, third);

    /// <summary>Adds four corners in turn and the triangles (0, 1, 2) and (2, 3, 0) of them.</summary>
    public void AddQuad(in Vertex first, in Vertex second, in Vertex third, in Vertex fourth) => mesh.AddQuad(first, second, third, fourth);

    /// <summary>Adds an upright rectangle: lower left, upper left, upper right, lower right.</summary>
    public void AddRect(Rect place, Rect uv, Color32 color) => mesh.AddQuad(
        new(new(place.Min, 0), color, uv.Min),
        new(new(place.X, place.Max.Y, 0), color, new(uv.X, uv.Max.Y)),
        new(new(place.Max, 0), color, uv.Max),
        new(new(place.Max.X, place.Y, 0), color, new(uv.Max.X, uv.Y)));

    /// <summary>Adds all of a mesh.</summary>
    internal void Add(Mesh source)
    {
        var start = mesh.VertexCount;
        foreach (ref readonly var vertex in source.Vertices)
        {
            mesh.Add(vertex);
        }

        mesh.AddTriangles(source.Triangles, start);
    }

    /// <summary>Adds triangles whose corners stand one after another.</summary>
    public void AddTriangleStream(List<Vertex> stream)
    {
        foreach (var vertex in stream)
        {
            mesh.Add(vertex);
        }

        for (var i = mesh.VertexCount - stream.Count; i + 2 < mesh.VertexCount; i += 3)
        {
            mesh.AddTriangle(i, i + 1, i + 2);
        }
    }

    /// <summary>Fills a list with the three corners of every triangle.</summary>
    public void GetTriangleStream(List<Vertex> stream)
    {
        stream.Clear();
        var vertices = mesh.Vertices;
        foreach (var index in mesh.Triangles)
        {
            stream.Add(vertices[index]);
        }
    }

    /// <summary>Replaces what the mesh holds.</summary>
    public void FillMesh(Mesh target) => Copy(mesh, target);

    private static void Copy(Mesh from, Mesh to)
    {
        to.SetVertices(from.Vertices);
        to.SetTriangles(from.Triangles);
    }
}
