namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Spreads or gathers the letters of a text: from the first letter on if the text stands left, about its pivot if it
/// stands in the middle. A text on the right stays as it is.
/// </summary>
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
        switch ((Text.Alive() ?? GetComponent<Text>())?.Alignment)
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
}
