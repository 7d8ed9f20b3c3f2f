/*
 * Checks the meshes that pictures build: the order of corners, slicing, tiling, partial fills and
 * the modifiers applied afterwards. Each test sets up one picture, draws the canvas and reads the
 * mesh of the item it gives. Corners are compared by index, so the order in which quads are
 * written is part of what is tested. Area adds up triangles where only the covered share matters,
 * and Twice is a modifier with results that are easy to predict.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class GraphicTests : UiTest
{
    [Fact]
    public void A_simple_image_goes_round_from_the_lower_left()
    {
        var image = Add<Image>(0, 0, 20, 10);
        image.Sprite = NewSprite();

        var mesh = Draw()[0].Mesh;
        Assert.Equal([new(0, 0), new(0, 10), new(20, 10), new(20, 0)], PlacesOf(mesh));
        // The sprite covers only the lower left quarter of its texture, so its coordinates end at
        // 0.5.
        Assert.Equal([new(0, 0), new(0, 0.5f), new(0.5f, 0.5f), new(0.5f, 0)], mesh.Vertices.ToArray().Select(vertex => vertex.Uv0));
        Assert.Equal([0, 1, 2, 2, 3, 0], mesh.Triangles.ToArray());
    }

    [Fact]
    public void A_sliced_image_has_nine_quads_column_by_column_from_below()
    {
        var image = Add<Image>(0, 0, 100, 60);
        (image.Sprite, image.Type) = (NewSprite(border: 10), ImageType.Sliced);

        var places = PlacesOf(Draw()[0].Mesh);
        Assert.Equal(36, places.Length);
        // Four corners to a quad: 4 to 7 are the middle of the left column, between the borders of
        // 10, and 32 to 35 the upper right corner. Without the centre, eight quads or 32 corners
        // remain.
        Assert.Equal([new(0, 10), new(0, 50), new(10, 50), new(10, 10)], places[4..8]);
        Assert.Equal([new(90, 50), new(90, 60), new(100, 60), new(100, 50)], places[32..]);

        image.FillCenter = false;
        Assert.Equal(32, Draw()[0].Mesh.VertexCount);
    }

    /// <summary>
    /// Borders shrink together when they do not fit: 10 and 10 in a width of 10 are halved to 5.
    /// Without borders at the ends, the sides follow the height instead: 20 of 40 halves them to 5,
    /// 80 of 40 doubles them to 20.
    /// </summary>
    [Theory]
    [InlineData(10, 60, 10, 10, 5, 5)]
    [InlineData(100, 20, 10, 0, 5, 0)]
    [InlineData(100, 80, 10, 0, 20, 0)]
    public void Round_corners_stay_round_whatever_room_a_sliced_image_fills(float width, float height, float sides, float ends, float cornerWidth, float cornerHeight)
    {
        var image = Add<Image>(0, 0, width, height);
        var texture = new Texture(40, 40);
        (image.Sprite, image.Type) = (new(texture, new(0, 0, 40, 40), default, border: new(sides, ends, sides, ends)), ImageType.Sliced);
        var places = PlacesOf(Draw()[0].Mesh);
        // Corner 2 is the upper right of the first quad, corner 32 the lower left of the last, so
        // both mark the inner edge of a corner piece.
        Assert.Equal(new(cornerWidth, cornerHeight), places[2]);
        Assert.Equal(new(width - cornerWidth, height - cornerHeight), places[32]);
    }

    [Fact]
    public void Tiles_repeat_from_the_lower_left_and_the_last_ones_are_cut()
    {
        var image = Add<Image>(0, 0, 100, 40);
        (image.Sprite, image.Type) = (NewSprite(), ImageType.Tiled);
        var mesh = Draw()[0].Mesh;
        // Three tiles of 40 start at 0, 40 and 80. The last is cut to 20, half its width, so its
        // texture coordinate ends at 0.25 instead of 0.5.
        Assert.Equal(12, mesh.VertexCount);
        Assert.Equal(new(100, 40), PlacesOf(mesh)[10]);
        Assert.Equal(new(0.25f, 0.5f), mesh.Vertices[10].Uv0);
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, 0, true, 0.25f, 0.25f)]
    [InlineData(FillMethod.Vertical, 1, true, 0.25f, 0.25f)]
    [InlineData(FillMethod.Radial90, 2, false, 0.5f, 0.5f)]
    [InlineData(FillMethod.Radial180, 1, true, 0.5f, 0.5f)]
    [InlineData(FillMethod.Radial360, 2, true, 0.25f, 0.25f)]
    [InlineData(FillMethod.Radial360, 0, false, 0.75f, 0.75f)]
    [InlineData(FillMethod.Radial360, 0, false, 0, 0)]
    public void A_fill_covers_its_share(FillMethod method, int origin, bool isClockwise, float amount, float share)
    {
        var image = Add<Image>(0, 0, 10, 10);
        (image.Sprite, image.Type) = (NewSprite(), ImageType.Filled);
        (image.FillMethod, image.FillOrigin, image.FillClockwise, image.FillAmount) = (method, origin, isClockwise, amount);

        var items = Draw();
        // The picture has an area of 100, so a share of 0.25 is 25. Summing over the items also
        // works for an empty fill that gives none.
        Assert.Equal(share * 100, items.Sum(item => Area(item.Mesh)), 0.01);
    }

    [Fact]
    public void A_clockwise_fill_from_the_top_starts_at_the_right()
    {
        var image = Add<Image>(0, 0, 10, 10);
        (image.Sprite, image.Type) = (NewSprite(), ImageType.Filled);
        (image.FillMethod, image.FillOrigin, image.FillAmount) = (FillMethod.Radial360, 2, 0.25f);
        // A quarter from the top, clockwise, is the upper right one. The bound is just below the
        // centre at 5 to allow for rounding.
        Assert.All(PlacesOf(Draw()[0].Mesh), place => Assert.True(place is { X: > 4.99f, Y: > 4.99f }));
    }

    [Fact]
    public void Enabled_modifiers_change_the_mesh_in_component_order()
    {
        var image = Add<Image>(0, 0, 10, 10);
        image.AddComponent<Twice>().Factor = 2;
        var second = image.AddComponent<Twice>();
        (second.Factor, second.Shift) = (1, 3);
        // The far corner goes from 10 to 20 and then to 23. In the other order it would be (10 +
        // 3) * 2 = 26.
        Assert.Equal(new(23, 23), PlacesOf(Draw()[0].Mesh)[2]);

        second.enabled = false;
        // Twice does not ask for a new mesh when it is switched off, so the test does.
        image.SetVerticesDirty();
        Assert.Equal(new(20, 20), PlacesOf(Draw()[0].Mesh)[2]);
    }

    [Fact]
    public void A_shadow_lies_below_the_untouched_graphic()
    {
        var image = Add<Image>(0, 0, 10, 10);
        image.Color = new(1, 1, 1, 0.5f);
        var shadow = image.AddComponent<Shadow>();
        (shadow.EffectColor, shadow.EffectDistance) = (Color.Black, new(2, -3));

        var mesh = Draw()[0].Mesh;
        // Six corners for the two triangles of the shadow come first, then six for the picture, so
        // the shadow is drawn below.
        Assert.Equal(12, mesh.VertexCount);
        Assert.Equal(new(2, -3), PlacesOf(mesh)[0]);
        // The shadow's alpha is multiplied by the picture's: 255 * 0.5, rounded to 128.
        Assert.Equal(new Color32(0, 0, 0, 128), mesh.Vertices[0].Color);
        Assert.Equal(new(0, 0), PlacesOf(mesh)[6]);
    }

    [Fact]
    public void An_unchanged_graphic_keeps_its_mesh_and_a_changed_one_is_rebuilt_without_garbage()
    {
        var text = Add<Text>(0, 0, 200, 30);
        var image = Add<Image>(0, 0, 10, 10);
        (image.Sprite, image.Type) = (NewSprite(border: 4), ImageType.Sliced);
        // Made outside the measured code, like the list, so that only the rebuilding counts. Text
        // and colour differ in each round, which forces both meshes to change.
        string[] words = ["攻擊 12", "攻擊 34"];
        var list = new DrawList();
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 2; i++)
            {
                text.text = words[i];
                image.Color = new(1, i, 1);
                Canvas.Contents.Draw(View.Overlay, list);
                list.Clear();
            }
        }));
    }

    private static float Area(Mesh mesh)
    {
        var (places, triangles, area) = (PlacesOf(mesh), mesh.Triangles.ToArray(), 0f);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b) = (places[triangles[i + 1]] - places[triangles[i]], places[triangles[i + 2]] - places[triangles[i]]);
            // Half the cross product of two edges. The absolute value makes the winding
            // irrelevant: edges (0, 10) and (10, 10) give 50.
            area += MathF.Abs((a.X * b.Y) - (a.Y * b.X)) / 2;
        }

        return area;
    }
}

public sealed class Twice : ScriptComponent, IMeshModifier
{
    public float Factor = 1;
    public float Shift;

    public void ModifyMesh(VertexHelper helper)
    {
        for (var i = 0; i < helper.VertexCount; i++)
        {
            var vertex = helper[i];
            // Scales about the origin first, then shifts. The defaults of 1 and 0 leave the mesh
            // as it is.
            vertex.Position = (vertex.Position * Factor) + new Vector3(Shift, Shift, 0);
            helper[i] = vertex;
        }
    }
}
