/*
 * Checks components that build meshes or fill shader values for sprites, along with the small
 * arithmetic helpers near them. Most tests put a component on the root, let it build its mesh
 * through a played moment or an explicit call, and read the vertices through Corners. Others read
 * the vectors and keywords that a component wrote to the sprite's shared material.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Mathematics;
using Solvane.Quorin.Features.Mesh2D;
using Solvane.Quorin.Features.Numerics;
using Solvane.Quorin.Features.Render;

namespace Client.Tests.Media;

public sealed class SpriteMeshTests : IDisposable
{
    private readonly SceneObject root = new("sprite");

    /// <summary>
    /// Each picture adds four vertices, so picture n begins at index 4n. The first of the four is
    /// its lower left corner and the third its upper right.
    /// </summary>
    private Vertex[] Corners => root.GetComponent<MeshFilter>()!.Mesh!.Vertices.ToArray();

    public void Dispose() => EngineObject.DestroyImmediate(root);

    /// <summary>
    /// Zero still has one digit, and the last row lies beyond the range of an int.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(507, "7 0 5")]
    [InlineData(9999999999, "9 9 9 9 9 9 9 9 9 9")]
    public void Numbers_fall_into_digits_from_the_last(long number, string digits) =>
        Assert.Equal(digits, string.Join(' ', ImageNumberHelper.CreateDigitsArray(number)));

    [Fact]
    public void A_drawn_number_stands_around_its_middle()
    {
        var style = root.AddComponent<BattleImageNumber>();
        style.NumberSprites = [.. Enumerable.Range(0, 10).Select(_ => CreateSprite(10, 20))];
        var number = root.AddComponent<ImageNumberSprite>();
        (number.Sprites, number.Spacing, number.Number) = (style, 0.02f, 507);
        Player.Play(0.1f);

        // Three digits of 0.1 and two gaps of 0.02 make 0.34, so ten pixels are 0.1 units wide.
        // Half of it, 0.17, lies on each side of the middle.
        Assert.Equal(0.34f, number.CalcNativeSize().X, 0.001f);
        Assert.Equal(12, Corners.Length);
        Assert.Equal((-0.17f, 0.17f), (Corners.Min(corner => corner.Position.X), Corners.Max(corner => corner.Position.X)), new Near());
    }

    /// <summary>
    /// The window is range wide around center, and whole turns of center don't matter. For 0.5
    /// around 0.9 it runs from 0.65 to 1.15: the first quad shows 0.65 to 1, which is 0.7 of the
    /// width, so on a picture from -1 to 1 the split lies at 0.4. The second quad shows the
    /// remaining 0.15.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 1, 0, 1)]
    [InlineData(0.5f, 0.9f, 0.4f, 0.65f, 1)]
    [InlineData(0.5f, 0.1f, -0.4f, 0.85f, 1)]
    [InlineData(0.5f, 3.75f, 1, 0.5f, 1)]
    public void A_scrolling_picture_begins_again_where_it_ends(float range, float center, float split, float start, float end)
    {
        var sprite = root.AddComponent<UVScrollSprite>();
        (sprite.UVRange, sprite.UVCenter) = (range, center);
        Player.Play(0.1f);

        Assert.Equal(split, Corners[2].Position.X, 0.001f);
        Assert.Equal((start, end), (Corners[0].Uv0.X, Corners[2].Uv0.X), new Near());
        Assert.Equal(range - (end - start), Corners[6].Uv0.X, 0.001f);
    }

    [Fact]
    public void Borders_keep_their_size_and_tiles_are_cut_at_the_edge()
    {
        var mesh = root.AddComponent<BasicMesh2D>();
        var changes = mesh.OnMeshChangeAsObservable().Record();
        mesh.meshType = BasicMesh2D.MeshType.Sliced;
        mesh.Sprite = CreateSprite(64, 64, border: 10);
        mesh.SetSize(100, 60, buildMesh: true);

        // Nine fields of four vertices. The lower left field runs from (-50, -30) to (-40, -20),
        // as wide and high as the border of 10.
        Assert.Equal(36, Corners.Length);
        Assert.Equal(new Vector3(-40, -20, 0), Corners[2].Position);

        mesh.meshType = BasicMesh2D.MeshType.Tiled;
        mesh.SetSize(100, 100, buildMesh: true);
        // Tiles of 64 cover 100 in two steps each way, so there are four. The second is only 36
        // wide and shows just that part of the picture.
        Assert.Equal(16, Corners.Length);
        Assert.Equal(36 / 64f, Corners[6].Uv0.X, 0.001f);
        // Five changes were made above, but they are told as three.
        Assert.Equal("() () ()", changes.ToString());
    }

    [Fact]
    public void A_mesh_draws_the_rectangles_of_its_list()
    {
        var mesh = root.AddComponent<ManagedMesh2D>();
        var turned = new ManagedMeshInfo2D { pos = new(10, 0), size = new(4, 2), angle = 90, zOrder = 3, u0 = 0.5f };
        mesh.MeshInfos.AddRange([new(), turned, new(turned)]);
        mesh.Refresh();

        Assert.Equal(new(new(-50, -50, 0), Color.White, new(0, 1)), Corners[0]);
        // An entry with default values is a white square of 100 around the origin, with v running
        // downwards from 1 to 0.
        Assert.Equal(new(new(50, 50, 0), Color.White, new(1, 0)), Corners[2]);
        // The corner (-2, -1) turned by 90 degrees is (1, -2), and moving it by 10 gives (11, -2).
        Assert.Equal((11, -2), (Corners[4].Position.X, Corners[4].Position.Y), new Near());
        // The third entry was made from turned, yet its u begins at 0: that constructor doesn't
        // carry u0 over.
        Assert.Equal((3, 0.5f, 0), (Corners[4].Position.Z, Corners[4].Uv0.X, Corners[8].Uv0.X));
    }

    /// <summary>
    /// The edges themselves, 2 and 1 from the middle, count as inside; NaN is never inside.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(2, 1, true)]
    [InlineData(2, 0.5f, true)]
    [InlineData(2.1f, 0, false)]
    [InlineData(0, -1.1f, false)]
    [InlineData(float.NaN, 0, false)]
    public void A_rectangle_ends_at_its_edges(float x, float y, bool isInside) =>
        Assert.Equal(isInside, new Rectangle2D(Vector2.Zero, 4, 2).Contains(new(x, y)));

    [Fact]
    public void A_mask_lies_over_the_sprite_wherever_both_are_on_their_textures()
    {
        var texture = new Texture(64, 64);
        var image = root.AddComponent<SpriteRenderer>();
        image.Sprite = new(texture, new(16, 32, 16, 16), default);
        var mask = root.AddComponent<AlphaMaskSpriteLight>();
        mask.maskSprite = new(texture, new(32, 0, 8, 8), default);
        Player.Play(0.1f);

        var material = image.SharedMaterial!;
        // The sprite begins at (0.25, 0.5) on the texture, and the mask is half its size.
        // Subtracting that start, scaling by 0.5 and adding the mask's start (0.5, 0) leads from a
        // point of the sprite to the same point of the mask.
        Assert.Equal(new(-0.25f, -0.5f, 0.5f, 0.5f), material.GetVector("_MaskOffset0"));
        Assert.Equal(new(0.5f, 0, 0, 0), material.GetVector("_MaskOffset1"));
        Assert.True(material.IsKeywordEnabled("ENABLE_ALPHA_MASK_UV"));

        // A mask on another texture needs the other keyword. The same material is read throughout,
        // so it must be updated in place.
        mask.maskSprite = CreateSprite(8, 8);
        Player.Play(0.1f);
        Assert.True(material.IsKeywordEnabled("ENABLE_ALPHA_MASK_TEX"));

        mask.maskSprite = null;
        Player.Play(0.1f);
        Assert.False(material.IsKeywordEnabled("ENABLE_ALPHA_MASK_TEX"));
    }

    [Fact]
    public void A_scrolling_shader_learns_where_the_sprite_lies()
    {
        var image = root.AddComponent<SpriteRenderer>();
        image.Sprite = new(new Texture(64, 64), new(16, 32, 16, 16), default);
        var teller = root.AddComponent<UvScrollBase>();
        Player.Play(0.1f);

        // 64 / 16 = 4 stretches the sprite's part to the whole range, and the offset is its start,
        // negated. The values are needed once, so the component removes itself afterwards.
        Assert.Equal(new(4, 4, -0.25f, -0.5f), image.SharedMaterial!.GetVector("_UvScaleOffset_ST"));
        Assert.False(teller.IsAlive);
    }

    [Fact]
    public void Scattered_points_go_round_the_middle()
    {
        var points = new SquareRangeRandomizer(new(0, 0, 100, 100), new(80, 80));
        // The points are random but the order of the quarters is not, so it is checked over many
        // rounds.
        for (var round = 0; round < 20; round++)
        {
            var quarters = Enumerable.Range(0, 4).Select(_ => points.Next()).Select(point => (point.X > 50, point.Y > 50));
            Assert.Equal([(false, false), (true, false), (false, true), (true, true)], quarters);
        }
    }

    /// <summary>
    /// The sprite covers its whole texture, so its u and v run from 0 to 1.
    /// </summary>
    private static Sprite CreateSprite(int width, int height, float border = 0) =>
        new(new Texture(width, height), new(0, 0, width, height), default, border: new(border));

    private sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) left, (float, float) right) =>
            MathF.Abs(left.Item1 - right.Item1) < 0.001f && MathF.Abs(left.Item2 - right.Item2) < 0.001f;

        /// <summary>
        /// Pairs that are nearly equal must not differ in their hash, and only a constant can
        /// promise that.
        /// </summary>
        public int GetHashCode((float, float) pair) => 0;
    }
}
