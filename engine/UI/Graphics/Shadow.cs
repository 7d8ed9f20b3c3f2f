namespace Engine;

/// <summary>Draws a tinted copy of the graphic's mesh below it.</summary>
public class Shadow : BaseMeshEffect
{
    [Stored]
    public Color EffectColor
    {
        get;
        set
        {
            field = value;
            SetDirty();
        }
    } = UIColors.Ink.WithAlpha(0.5f);

    /// <summary>How far the copy is moved.</summary>
    [Stored]
    public Vector2 EffectDistance
    {
        get;
        set
        {
            field = value;
            SetDirty();
        }
    } = new(1, -1);

    /// <summary>Whether transparent parts of the graphic throw a fainter shadow.</summary>
    [Stored]
    public bool UseGraphicAlpha
    {
        get;
        set
        {
            field = value;
            SetDirty();
        }
    } = true;

    public override void ModifyMesh(VertexHelper helper)
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        using var stream = Scratch<Vertex>.Rent();
        helper.GetTriangleStream(stream.Items);
        AddCopies(stream.Items);
        helper.Clear();
        helper.AddTriangleStream(stream.Items);
    }

    /// <summary>Adds what the effect shows to the corners of the graphic.</summary>
    private protected virtual void AddCopies(List<Vertex> vertices) =>
        ApplyShadow(vertices, EffectColor, 0, vertices.Count, EffectDistance.X, EffectDistance.Y);

    /// <summary>
    /// Copies the corners from start to end to the end of the list, then moves and tints the originals,
    /// so that the untouched copy lies on top.
    /// </summary>
    protected void ApplyShadow(List<Vertex> vertices, Color32 color, int start, int end, float x, float y)
    {
        for (var i = start; i < end; i++)
        {
            var vertex = vertices[i];
            vertices.Add(vertex);
            vertex.Position += new Vector3(x, y, 0);
            vertex.Color = UseGraphicAlpha ? color with { A = (byte)(color.A * vertex.Color.A / 255) } : color;
            vertices[i] = vertex;
        }
    }
}
