using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI;

/// <summary>Draws nothing, but takes touches within its rectangle.</summary>
[Stylable]
public sealed class GraphicCast : Graphic
{
    protected override void FillMesh(VertexHelper helper) => helper.Clear();
}
