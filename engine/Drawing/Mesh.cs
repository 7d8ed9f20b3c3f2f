namespace Engine;

/// <summary>Corners and triangles, in the space of the object that shows them.</summary>
public sealed class Mesh : EngineObject
{
    private Vertex[] vertices = [];
    private int[] triangles = [];
    private int indexCount;

    public int VertexCount { get; private set; }

    public Span<Vertex> Vertices => vertices.AsSpan(0, VertexCount);

    /// <summary>Three corner numbers for each triangle.</summary>
    public Span<int> Triangles => triangles.AsSpan(0, indexCount);

    /// <summary>The box around all corners.</summary>
    public Bounds Bounds
    {
        get
        {
            if (VertexCount == 0)
            {
                return default;
            }

            var min = vertices[0].Position;
            var max = min;
            foreach (ref var vertex in Vertices[1..])
            {
                min = Vector3.Min(min, vertex.Position);
                max = Vector3.Max(max, vertex.Position);
            }

            return new(min, max);
        }
    }

    /// <summary>Forgets corners and triangles but keeps their memory for the next ones.</summary>
    public void Clear()
    {
        VertexCount = 0;
        indexCount = 0;
    }

    /// <summary>Adds a corner and tells its number.</summary>
    public int Add(in Vertex vertex)
    {
        Grow(ref vertices, VertexCount + 1);
        vertices[VertexCount] = vertex;
        return VertexCount++;
    }

    public void AddTriangle(int first, int second, int third)
    {
        Grow(ref triangles, indexCount + 3);
        triangles[indexCount++] = first;
        triangles[indexCount++] = second;
        triangles[indexCount++] = third;
    }

    /// <param name="first">The corner from which theirs are counted.</param>
    public void AddTriangles(ReadOnlySpan<int> corners, int first)
    {
        Grow(ref triangles, indexCount + corners.Length);
        foreach (var corner in corners)
        {
            triangles[indexCount++] = first + corner;
        }
    }

    /// <summary>Adds four corners in turn and the triangles (0, 1, 2) and (2, 3, 0) of them.</summary>
    public void AddQuad(in Vertex first, in Vertex second, in Vertex third, in Vertex fourth)
    {
        var start = Add(first);
        Add(second);
        Add(third);
        Add(fourth);
        AddTriangle(start, start + 1, start + 2);
        AddTriangle(start + 2, start + 3, start);
    }

    public void SetVertices(ReadOnlySpan<Vertex> values)
    {
        Grow(ref vertices, values.Length);
        values.CopyTo(vertices);
        VertexCount = values.Length;
    }

    public void SetTriangles(ReadOnlySpan<int> values)
    {
        foreach (var index in values)
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)VertexCount, nameof(values));
        }

        Grow(ref triangles, values.Length);
        values.CopyTo(triangles);
        indexCount = values.Length;
    }

    private static void Grow<T>(ref T[] array, int length)
    {
        if (array.Length < length)
        {
            Array.Resize(ref array, Math.Max(length, Math.Max(12, array.Length * 2)));
        }
    }
}
