/*
 * Checks the sizes that images, image panels, textures, tiles and texts ask for and the places
 * they end up in. Most tests call Measure with a chosen room, and where the place matters also
 * Arrange and Convert in that order, instead of running a whole step. NewSprite supplies pictures
 * of known proportions, so that each expected size follows from the room and the stretch.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class ImageTests : LayoutTest
{
    /// <summary>
    /// A 100 by 50 sprite fits a room of 200 by 200 at twice its size. DownOnly forbids that
    /// growth, and a room of 50 by 50 halves it to 50 by 25.
    /// </summary>
    [Theory]
    [InlineData(Stretch.Uniform, StretchDirection.Both, 200, 200, 200, 100)]
    [InlineData(Stretch.Uniform, StretchDirection.DownOnly, 200, 200, 100, 50)]
    [InlineData(Stretch.Fill, StretchDirection.Both, 200, 200, 200, 200)]
    [InlineData((Stretch)0, StretchDirection.Both, 200, 200, 100, 50)]
    [InlineData(Stretch.Uniform, StretchDirection.Both, 50, 50, 50, 25)]
    public void An_image_asks_for_its_sprites_size_stretched(Stretch stretch, StretchDirection direction, float roomWidth, float roomHeight, float width, float height)
    {
        var element = Add<ImageElement>(Root);
        element.Sprite = NewSprite(100, 50);
        (element.Stretch.Value, element.StretchDirection.Value) = (stretch, direction);
        // Starting from Sliced makes the change visible: a uniform stretch turns the source to
        // Simple and preserves its aspect, while the other modes leave the type as it was set.
        element.Source!.Type = ImageType.Sliced;
        element.Measure(new(roomWidth, roomHeight), MeasureContext.Default);
        if (stretch is Stretch.Uniform)
        {
            Assert.Equal((new Size(width, height), ImageType.Simple, true), (element.DesiredSize.Value, element.Source.Type, element.Source.PreserveAspect));
        }
        else
        {
            Assert.Equal((ImageType.Sliced, false), (element.Source.Type, element.Source.PreserveAspect));
        }
    }

    [Fact]
    public void An_image_without_a_sprite_has_a_size_to_fall_back_on()
    {
        // DownOnly keeps the fallback size from growing into the larger room of 100 by 100.
        var element = Add<ImageElement>(Root);
        (element.FallbackPreferredSize, element.StretchDirection.Value) = (new(64, 64), StretchDirection.DownOnly);
        element.Measure(new(100, 100), MeasureContext.Default);
        Assert.Equal(new Size(64, 64), element.DesiredSize.Value);
    }

    /// <summary>
    /// To cover 100 by 100 the sprite doubles to 200 by 100 and is 100 too wide. The alignment
    /// decides where that excess goes: all to the right, half to each side or all to the left.
    /// Stretch acts like Center.
    /// </summary>
    [Theory]
    [InlineData(HorizontalAlignment.Left, 0)]
    [InlineData(HorizontalAlignment.Center, -50)]
    [InlineData(HorizontalAlignment.Stretch, -50)]
    [InlineData(HorizontalAlignment.Right, -100)]
    public void An_image_that_covers_its_room_keeps_its_alignment(HorizontalAlignment alignment, float x)
    {
        var image = Add<ImageElement>(Root);
        (image.Sprite, image.Stretch.Value, image.HorizontalAlignment.Value) = (NewSprite(100, 50), Stretch.UniformToFill, alignment);
        image.Measure(new(100, 100), MeasureContext.Default);
        image.Arrange(new(0, 0, 100, 100), ArrangeContext.Default);
        image.Convert(new(false, Talmet.Quorin.Components.UI.Vector.One));
        Assert.Equal(new Rectangle(x, 0, 200, 100), Place(image));
    }

    [Fact]
    public void A_filling_image_can_scale_its_borders_along()
    {
        var image = Add<ImageElement>(Root);
        (image.Sprite, image.Stretch.Value) = (NewSprite(100, 50), Stretch.Fill);
        image.Measure(new(300, 100), MeasureContext.Default);
        image.Arrange(new(0, 0, 300, 100), ArrangeContext.Default);
        // The scale is the arranged size over the sprite's size: 300 / 100 = 3 by width, 100 / 50
        // = 2 by height. The height mode changes the X scale too, and without Fill the scale
        // returns to 1.
        image.ScalingMode = ImageScalingMode.Width;
        Assert.Equal(3, image.LogicalScale.X);
        image.ScalingMode = ImageScalingMode.Height;
        Assert.Equal(2, image.LogicalScale.X);
        image.Stretch.Value = Stretch.Uniform;
        Assert.Equal(1, image.LogicalScale.X);
    }

    [Fact]
    public void A_panel_keeps_its_images_proportions_and_scales_what_is_inside()
    {
        var panel = Add<ImagePanel>(Root);
        panel.Sprite = NewSprite(100, 50);
        panel.Measure(new(300, 300), MeasureContext.Default);
        Assert.Equal(new Size(300, 150), panel.DesiredSize.Value);

        var child = AddContent(panel, 10, 10);
        child.Width.Value = new(0.5f, true);
        panel.Measure(new(320, 320), new(new(320, 568), false));
        // The panel takes the full width at 2:1, and the child's relative width of 0.5 comes to
        // 160.
        Assert.Equal((new Size(320, 160), 160f), (panel.DesiredSize.Value, child.DesiredSize.Value.Width));
        (panel.HorizontalAlignment.Value, panel.VerticalAlignment.Value) = (HorizontalAlignment.Left, VerticalAlignment.Top);
        // Without stretching, the panel shrinks to its content: the child's 160 sets the width,
        // and the proportions of 2:1 make the height 80.
        panel.Measure(new(320, 320), new(new(320, 568), false));
        Assert.Equal(new Size(160, 80), panel.DesiredSize.Value);
    }

    /// <summary>
    /// At 2:1 the texture fits a room of 100 by 100 as 100 by 50. To cover it, it becomes 200 by
    /// 100 and starts at -50, so that it stays centred.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 100, 50)]
    [InlineData(true, -50, 200, 100)]
    public void A_texture_keeps_set_proportions(bool covers, float x, float width, float height)
    {
        var image = Add<RawImageElement>(Root);
        (image.WidthRatio, image.HeightRatio, image.IsUniformToFill) = (2, 1, covers);
        image.Measure(new(100, 100), MeasureContext.Default);
        image.Arrange(new(0, 0, 100, 100), ArrangeContext.Default);
        image.Convert(new(false, Talmet.Quorin.Components.UI.Vector.One));
        Assert.Equal((x, width, height), (Place(image).X, Place(image).Width, Place(image).Height));
        // A ratio with a zero side has no proportions to keep, so the element asks for no room.
        image.HeightRatio = 0;
        image.Measure(new(100, 100), MeasureContext.Default);
        Assert.Equal(Size.Zero, image.DesiredSize.Value);
    }

    [Fact]
    public void Tiles_are_as_wide_as_the_element()
    {
        var image = Add<TiledImage>(Root);
        image.GetComponent<Image>()!.Sprite = NewSprite(64, 32);
        image.Adjust();
        image.Width.Value = Length.FromAbsolute(128);
        Step();
        // The tile is 64 wide and the element 128, so the transform is scaled by 2. The size is
        // given before scaling: 64 by 568 covers 128 by 1136.
        Assert.Equal((2f, new Vector2(64, 568), 32f), (image.RectTransform.LocalScale.X, image.RectTransform.SizeDelta, image.SourceHeight));
    }

    /// <summary>
    /// A screen of 1080 by 960 gives a factor of 1.2 by width and 0.6 by height, so 20 becomes 24
    /// or 12. Min and Max take the smaller or larger of the two.
    /// </summary>
    [Theory]
    [InlineData(FontSizeManageMode.None, 20)]
    [InlineData(FontSizeManageMode.Width, 24)]
    [InlineData(FontSizeManageMode.Height, 12)]
    [InlineData(FontSizeManageMode.Min, 12)]
    [InlineData(FontSizeManageMode.Max, 24)]
    public void A_font_size_can_grow_with_the_screen(FontSizeManageMode mode, int expected)
    {
        var element = Add<TextElement>(Root);
        element.Source!.FontSize = 20;
        element.FontSizeManageMode = mode;
        element.Measure(new(500, 500), new(new(1080, 960), false));
        Assert.Equal(expected, element.Source.FontSize);
    }

    [Fact]
    public void A_text_asks_for_whole_pixels_and_wraps_where_the_room_ends()
    {
        var element = Add<TextElement>(Root);
        (element.Text, element.Source!.FontSize) = ("茶山的燈籠在夜裡亮起來", 20);
        // Without a limit the eleven characters stand in one line, each about as wide as the font
        // size of 20, which gives roughly 220.
        element.Measure(new(float.PositiveInfinity, float.PositiveInfinity), MeasureContext.Default);
        var line = element.DesiredSize.Value;
        // A room of 130 holds about six such characters, so the text needs two lines. The factor
        // of 1.9 leaves a little play for line spacing.
        element.Measure(new(130, float.PositiveInfinity), MeasureContext.Default);
        var lines = element.DesiredSize.Value;
        Assert.True(line.Width is > 200 and < 240 && line.Width == MathF.Round(line.Width), $"{line}");
        Assert.True(lines.Width <= 130 && lines.Height >= line.Height * 1.9f, $"{line} {lines}");
    }

    [Fact]
    public void A_new_text_renews_the_layout_and_the_same_text_does_not()
    {
        var element = Add<TextElement>(Root);
        element.Text = "夜";
        // The step clears the dirty mark left by the first text. Without it the check for an
        // unchanged text could not pass.
        Step();
        element.Text = "夜";
        Assert.False(element.MeasureDirty);
        element.Text = "夜市";
        Assert.True(element.MeasureDirty);
    }

    /// <summary>
    /// The sprite is a part of a larger texture, so a size taken from the texture would show as
    /// 128. The border gives sliced drawing something to keep.
    /// </summary>
    private static Sprite NewSprite(float width, float height) => new(new Texture(128, 128), new(0, 0, width, height), new(0.5f), border: new(4));
}
