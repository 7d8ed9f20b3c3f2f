/*
 * Fills the second texture coordinate, Uv1, of an image's vertices with places on a mask and
 * leaves Uv0 to the picture. ModifyMesh picks one of three ways: a sliced image has its own
 * coordinates moved by one step, a mask without borders is stretched over the corners, and a mask
 * with borders makes Slice rebuild the mesh as nine quads. The ways rely on the order of the
 * incoming vertices.
 */
namespace Solvane.Quorin.Features.Render;

/// <summary>
/// Tells the corners of an image where they lie on a mask that shares the image's texture. The borders of the mask keep their size.
/// </summary>
public sealed class UIAlphaMask : BaseMeshEffect
{
    [Stored]
    public Sprite? AlphaMaskSprite { get; set; }

    /// <summary>A pixel of the mask on the screen.</summary>
    private float PixelRatio => GetComponent<UIElement>() is null ? 1 : UIScreen.PixelRatio;

    public override void ModifyMesh(VertexHelper vertices)
    {
        // An empty mesh must be turned away here, because the branches for sliced images and
        // bordered masks read vertices[0].
        if (AlphaMaskSprite.Alive() is not { } mask || GetComponent<Image>() is not { } image || vertices.VertexCount == 0)
        {
            return;
        }

        if (image.Type == ImageType.Sliced)
        {
            Shift(vertices, mask.UvRect.Min - vertices[0].Uv0);
        }
        else if (mask.Border == default)
        {
            Stretch(vertices, mask.UvRect);
        }
        else
        {
            Slice(vertices, mask);
        }
    }

    private static void Shift(VertexHelper vertices, Vector2 way)
    {
        for (var i = 0; i < vertices.VertexCount; i++)
        {
            vertices[i] = vertices[i] with { Uv1 = vertices[i].Uv0 + way };
        }
    }

    private static void Stretch(VertexHelper vertices, Rect mask)
    {
        // Lower left, upper left, upper right, lower right, in step with the image's vertices; a
        // fifth or later vertex gets zero.
        Vector2[] corners = [mask.Min, new(mask.X, mask.Max.Y), mask.Max, new(mask.Max.X, mask.Y)];
        for (var i = 0; i < vertices.VertexCount; i++)
        {
            vertices[i] = vertices[i] with { Uv1 = i < corners.Length ? corners[i] : default };
        }
    }

    /// <summary>Cuts the image along the borders of the mask, column by column from below.</summary>
    private void Slice(VertexHelper vertices, Sprite mask)
    {
        var (first, last) = (vertices[0], vertices[2]);
        var texture = new Vector2(mask.Texture.Width, mask.Texture.Height);
        var (low, high) = (new Vector2(mask.Border.X, mask.Border.Y), new Vector2(mask.Border.Z, mask.Border.W));
        var (start, end) = (new Vector2(first.Position.X, first.Position.Y), new Vector2(last.Position.X, last.Position.Y));
        // With a left border of 8 and a PixelRatio of 2, the first cut lies 16 units in. On an
        // image 100 wide that is 0.16 of the Uv0 span, while on a texture 64 wide the mask moves
        // by 8 / 64 = 0.125.
        Vector2[] places = [start, start + (low * PixelRatio), end - (high * PixelRatio), end];
        var uvs = Array.ConvertAll(places, place => first.Uv0 + ((last.Uv0 - first.Uv0) * (place - start) / (end - start)));
        Vector2[] masks = [mask.UvRect.Min, mask.UvRect.Min + (low / texture), mask.UvRect.Max - (high / texture), mask.UvRect.Max];

        // Only safe to clear now that both corner vertices have been copied out.
        vertices.Clear();
        for (var column = 0; column < 3; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                vertices.AddQuad(Corner(column, row), Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row));
            }
        }

        Vertex Corner(int x, int y) => first with
        {
            Position = new(places[x].X, places[y].Y, first.Position.Z),
            Uv0 = new(uvs[x].X, uvs[y].Y),
            Uv1 = new(masks[x].X, masks[y].Y),
        };
    }
}
