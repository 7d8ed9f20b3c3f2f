/*
 * Runs ApplyShadow once for each sign pair of the distance, leaving the untouched corners last and
 * so on top.
 */
namespace Engine;

/// <summary>Draws four tinted copies of the graphic's mesh around it.</summary>
public class Outline : Shadow
{
    private protected override void AddCopies(List<Vertex> vertices)
    {
        var start = 0;
        for (var corner = 0; corner < 4; corner++)
        {
            // The untouched copy will begin here: 6 vertices give the ranges 0 to 6, 6 to 12, 12
            // to 18 and 18 to 24, 30 vertices in all.
            var end = vertices.Count;
            var x = corner < 2 ? EffectDistance.X : -EffectDistance.X;
            var y = corner % 2 == 0 ? EffectDistance.Y : -EffectDistance.Y;
            ApplyShadow(vertices, EffectColor, start, end, x, y);
            start = end;
        }
    }
}
