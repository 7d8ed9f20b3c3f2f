using Talmet.Quorin.Components.Imprex;

namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A soft shadow: one solid copy beside the graphic and a ring of faint ones around that.</summary>
[Stylable]
public sealed class DropShadow : RingEffect
{
    /// <summary>Where the solid copy stands.</summary>
    [Stored]
    private Vector2 _offset = new(1, -1.5f);

    [Stored]
    private float _bodyAlpha = 0.45f;

    [Stored]
    private float _bleedingAlpha = 0.17f;

    /// <summary>The number of faint copies. Read when the graphic is next rebuilt.</summary>
    [Stored]
    public int CopyCount { get; set; } = 12;

    protected override void AddShadows(List<Vertex> vertices)
    {
        var start = AddRing(vertices, CopyCount, Faded(_bleedingAlpha), _offset);
        ApplyShadow(vertices, Faded(_bodyAlpha), start, vertices.Count, _offset.X, _offset.Y);
    }

    private Color Faded(float alpha) => EffectColor.WithAlpha(EffectColor.A * alpha);
}
