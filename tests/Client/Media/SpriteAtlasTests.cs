/*
 * Builds an atlas on a texture of 256 by 128 and checks how its entries become sprites, how names
 * are searched, and how pixels and texture fractions convert.
 */
using Solvane.Tools.PackedSprite;

namespace Client.Tests.Media;

public sealed class SpriteAtlasTests : IDisposable
{
    private readonly SceneObject root = new("atlas");

    public void Dispose() => EngineObject.DestroyImmediate(root);

    [Fact]
    public void A_picture_is_cut_from_the_texture_where_its_entry_says()
    {
        var atlas = Create(("icon", 0, 0), ("star", 64, 16), ("icon", 32, 32));
        var icon = atlas.GetSprite("icon")!;
        var data = atlas.GetSpriteData("icon")!;

        // Entries count y from the top, sprites from the bottom: 128 - 0 - 32 = 96, and for the
        // star 128 - 16 - 32 = 80. Of two entries with one name, the first counts.
        Assert.Equal(new Rect(0, 96, 32, 32), icon.Rect);
        Assert.Equal((0, 1, 0.125f, 0.75f), (data.u0, data.v0, data.u1, data.v1));
        Assert.Equal(new Rect(64, 80, 32, 32), atlas.GetSprite("star")!.Rect);
        Assert.Null(atlas.GetSprite("Icon"));

        atlas.Material = null;
        Assert.Null(atlas.GetSprite("icon"));
        Assert.NotNull(atlas.GetSpriteData("icon"));
    }

    /// <summary>
    /// A whole name, in any case, wins alone; otherwise each word must occur somewhere in the name.
    /// Blank or null lists all but the nameless entry.
    /// </summary>
    [Theory]
    [InlineData("ICON", "icon")]
    [InlineData("big ic", "icon_big")]
    [InlineData("ic", "icon_big icon")]
    [InlineData("  ", "icon_big icon star")]
    [InlineData(null, "icon_big icon star")]
    [InlineData("moon", "")]
    public void Names_are_found_by_their_words(string? match, string found) =>
        Assert.Equal(found, string.Join(' ', Create(("icon_big", 0, 0), ("", 0, 0), ("icon", 0, 0), ("star", 0, 0)).GetListOfSprites(match)));

    [Fact]
    public void Fractions_of_a_texture_turn_back_into_the_same_pixels()
    {
        var place = new Rect(3, 5, 7, 11);
        var uv = TextureConversionTools.ConvertToTexCoords(place, 100, 60);
        Assert.Equal(place, TextureConversionTools.ConvertToPixels(uv, 100, 60, round: true));
        // With a width of 0 there is nothing to divide by, so the rectangle comes back unchanged.
        Assert.Equal(place, TextureConversionTools.ConvertToTexCoords(place, 0, 60));
    }

    private SpriteAtlas Create(params (string Name, int X, int Y)[] pictures)
    {
        var atlas = root.AddComponent<SpriteAtlas>();
        atlas.Material = new(Shader.Default) { MainTexture = new(256, 128) };
        atlas.Sprites.AddRange(pictures.Select(static picture => new SpriteData { name = picture.Name, x = picture.X, y = picture.Y, width = 32, height = 32 }));
        return atlas;
    }
}
