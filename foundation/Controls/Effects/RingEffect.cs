namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>The base of effects that draw tinted copies in an ellipse around the graphic.</summary>
public abstract class RingEffect : Outline
{
    public sealed override void ModifyMesh(VertexHelper helper)
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        var vertices = ListPool<Vertex>.Get();
        helper.GetTriangleStream(vertices);
        AddShadows(vertices);
        helper.Clear();
        helper.AddTriangleStream(vertices);
        ListPool.Release(vertices);
    }

    /// <summary>Puts the copies before the graphic's own corners.</summary>
    protected abstract void AddShadows(List<Vertex> vertices);

    /// <summary>Adds a ring of copies, from straight above on; answers where the graphic's own corners start then.</summary>
    protected int AddRing(List<Vertex> vertices, int count, Color32 color, Vector2 center)
    {
        var start = 0;
        for (var i = 0; i < count; i++)
        {
            var end = vertices.Count;
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / count);
            ApplyShadow(vertices, color, start, end, (sine * EffectDistance.X) + center.X, (cosine * EffectDistance.Y) + center.Y);
            start = end;
        }

        return start;
    }
}
