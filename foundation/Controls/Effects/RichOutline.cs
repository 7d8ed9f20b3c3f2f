using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>An outline of any number of copies.</summary>
[Stylable]
public sealed class RichOutline : RingEffect
{
    /// <summary>Read when the graphic is next rebuilt.</summary>
    [Stored]
    public int CopyCount { get; set; } = 16;

    protected override void AddShadows(List<Vertex> vertices) => AddRing(vertices, CopyCount, EffectColor, Vector2.Zero);
}
