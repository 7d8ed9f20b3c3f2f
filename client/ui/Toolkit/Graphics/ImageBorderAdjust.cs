namespace Solvane.Quorin.Features.UI;

/// <summary>Makes the borders of a nine-slice image as thick as the screen is large.</summary>
public class ImageBorderAdjust : BaseMeshEffect
{
    private const int Corners = 36;

    public override void ModifyMesh(VertexHelper helper)
    {
        if (GetComponent<Image>()?.Sprite is { } sprite && sprite.Border != default && helper.VertexCount == Corners)
        {
            Adjust(helper, UIScreen.PixelRatio);
        }
    }

    /// <summary>Quads stand column by column from below, so that the first and the last hold all eight lines.</summary>
    internal static void Adjust(VertexHelper helper, float scale)
    {
        var (start, low, high, end) = (helper[0].Position, helper[2].Position, helper[32].Position, helper[34].Position);
        var (newLow, newHigh) = (start + ((low - start) * scale), end - ((end - high) * scale));
        for (var i = 0; i < helper.VertexCount; i++)
        {
            // Each of the three strips has a lower and an upper edge, which may lie in one place.
            var (column, row) = (i / 12, i / 4 % 3);
            var (isRight, isTop) = (i % 4 is 2 or 3, i % 4 is 1 or 2);
            var place = helper[i].Position;
            place.X = Choose(column, isRight, place.X, newLow.X, newHigh.X);
            place.Y = Choose(row, isTop, place.Y, newLow.Y, newHigh.Y);
            helper[i] = helper[i] with { Position = place };
        }
    }

    private static float Choose(int strip, bool isFarEdge, float present, float low, float high) => (strip + (isFarEdge ? 1 : 0)) switch
    {
        1 => low,
        2 => high,
        _ => present,
    };
}
