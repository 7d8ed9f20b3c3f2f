namespace Solvane.Quorin.Features.UI;

/// <summary>
/// Draws a symmetric picture from a part of it: the sprite fills the left or upper half of the image, or its upper left
/// quarter, and mirror images the rest. Sprites that are cut along borders stay as they are.
/// </summary>
public class FlipTile : BaseMeshEffect
{
    [Stored]
    public bool FlipX { get; set; }

    [Stored]
    public bool FlipY { get; set; }

    public sealed override void ModifyMesh(VertexHelper helper)
    {
        if (GetComponent<Image>()?.Sprite is { } sprite)
        {
            Flip(helper, sprite);
        }
    }

    protected virtual void Flip(VertexHelper vh, Sprite imageSprite)
    {
        if (imageSprite.Border != default || !(FlipX || FlipY))
        {
            return;
        }

        var (low, high) = (vh[0], vh[2]);
        var place = Rect.FromMinMax(new(low.Position.X, low.Position.Y), new(high.Position.X, high.Position.Y));
        var tile = new Rect(0, 0, place.Width / (FlipX ? 2 : 1), place.Height / (FlipY ? 2 : 1));
        vh.Clear();
        for (var column = 0; column < (FlipX ? 2 : 1); column++)
        {
            for (var row = 0; row < (FlipY ? 2 : 1); row++)
            {
                var uv = Rect.FromMinMax(low.Uv0, high.Uv0);
                uv = column == 1 ? new(uv.Max.X, uv.Y, -uv.Width, uv.Height) : uv;
                uv = FlipY && row == 0 ? new(uv.X, uv.Max.Y, uv.Width, -uv.Height) : uv;
                vh.AddRect(new(place.X + (column * tile.Width), place.Y + (row * tile.Height), tile.Width, tile.Height), uv, low.Color);
            }
        }
    }
}

/// <summary>The same with a mask, another sprite of the same texture, for materials that look for it in the second coordinates.</summary>
public class FlipTileAlphaMask : FlipTile
{
    [Stored]
    public Sprite? AlphaMaskSprite { get; private set; }

    protected override void Flip(VertexHelper vh, Sprite imageSprite)
    {
        base.Flip(vh, imageSprite);
        if (AlphaMaskSprite.Alive() is { } mask)
        {
            var way = mask.UvRect.Min - imageSprite.UvRect.Min;
            for (var i = 0; i < vh.VertexCount; i++)
            {
                vh[i] = vh[i] with { Uv1 = vh[i].Uv0 + way };
            }
        }
    }
}
