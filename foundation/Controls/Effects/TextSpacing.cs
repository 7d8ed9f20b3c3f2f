using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Spreads or gathers the letters of a text: from the first letter on if the text stands left, about its pivot if it
/// stands in the middle. A text on the right stays as it is.
/// </summary>
[Stylable]
[RequiresComponent(typeof(Text))]
[SingleComponent]
public sealed class TextSpacing : TalmetBehaviour, IMeshModifier
{
    /// <summary>Three corners for each of two triangles: upper left, upper right, lower right; lower right, lower left, upper left.</summary>
    private const int CornersOfLetter = 6;

    /// <summary>Below 1 gathers, above 1 spreads. Read when the text is next rebuilt.</summary>
    public float Space = 1;

    public Text? Text;

    public void ModifyMesh(VertexHelper helper)
    {
        var vertices = ListPool<Vertex>.Get();
        helper.GetTriangleStream(vertices);
        switch (Text?.Alignment)
        {
            case TextAnchor.UpperLeft or TextAnchor.MiddleLeft or TextAnchor.LowerLeft:
                ApplyLeft(vertices);
                break;
            case TextAnchor.UpperCenter or TextAnchor.MiddleCenter or TextAnchor.LowerCenter:
                ApplyCenter(vertices);
                break;
        }

        helper.Clear();
        helper.AddTriangleStream(vertices);
        ListPool.Release(vertices);
    }

    protected override void OnInitialize()
    {
        Text = Text.Alive() ?? GetComponent<Text>() ?? throw new ComponentMissingException<Text>();
        base.OnInitialize();
    }

    /// <summary>Each letter moves by what all before it in its line gave up or took.</summary>
    private void ApplyLeft(List<Vertex> vertices)
    {
        var (shift, former) = (0f, float.PositiveInfinity);
        for (var i = 0; i + CornersOfLetter <= vertices.Count; i += CornersOfLetter)
        {
            var (left, right) = (vertices[i].Position.X, vertices[i + 1].Position.X);
            shift = left < former ? 0 : shift;
            Place(vertices, i, left - shift, right - shift);
            shift += (right - left) * (1 - Space);
            former = left;
        }
    }

    private void ApplyCenter(List<Vertex> vertices)
    {
        for (var i = 0; i + CornersOfLetter <= vertices.Count; i += CornersOfLetter)
        {
            var (left, right) = (vertices[i].Position.X, vertices[i + 1].Position.X);
            var (center, half) = (Space * (left + right) / 2, (right - left) / 2);
            Place(vertices, i, center - half, center + half);
        }
    }

    private static void Place(List<Vertex> vertices, int start, float left, float right)
    {
        for (var corner = 0; corner < CornersOfLetter; corner++)
        {
            var vertex = vertices[start + corner];
            vertices[start + corner] = vertex with { Position = new(corner is 1 or 2 or 3 ? right : left, vertex.Position.Y, 0) };
        }
    }
}

/// <summary>Only a common name for components that decorate texts.</summary>
public abstract class TextDecoratorBase : ObsoleteComponentBase;
