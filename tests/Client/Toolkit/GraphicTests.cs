/*
 * Checks components that change how graphics are drawn: mirrored tiles, scaled borders, tiles
 * behind letters and a blinking alpha. The mesh tests fill a VertexHelper by hand, run the
 * modifier on it and read positions and picture coordinates back, so no rendering is needed. The
 * others let frames pass with Steps and read the component's state.
 */
using System.Globalization;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class GraphicTests : ToolkitTest
{
    /// <summary>For each part, column by column from below: the places of the picture in its lower left and upper right corner.</summary>
    [Theory]
    [InlineData(false, false, "00-11")]
    [InlineData(true, false, "00-11 10-01")]
    [InlineData(false, true, "01-10 00-11")]
    [InlineData(true, true, "01-10 00-11 11-00 10-01")]
    public void Symmetric_pictures_are_drawn_from_a_part_of_them(bool flipX, bool flipY, string expected)
    {
        var tile = Add<FlipTile>("<ImageElement with='FlipTile'/>");
        (tile.FlipX, tile.FlipY) = (flipX, flipY);
        tile.GetComponent<Image>()!.Sprite = new(new Texture(40, 40), new(0, 0, 40, 40), new(0.5f));
        var mesh = new VertexHelper();
        mesh.AddRect(new(-100, -50, 200, 100), new(0, 0, 1, 1), Color.White);
        tile.ModifyMesh(mesh);
        // A rectangle is four vertices in a row, and the one two further on is the opposite
        // corner. With flipX the parts read 00-11 10-01: the left half runs through the picture
        // from 0 to 1, the right half back from 1 to 0.
        Assert.Equal(expected, string.Join(" ", Enumerable.Range(0, mesh.VertexCount / 4).Select(part => $"{Corner(part * 4)}-{Corner((part * 4) + 2)}")));
        // The first corner and the upper right one of the last part show that the parts together
        // still fill the whole rectangle.
        Assert.Equal((new Vector3(-100, -50, 0), new Vector3(100, 50, 0)), (mesh[0].Position, mesh[mesh.VertexCount - 2].Position));

        string Corner(int index) => string.Create(CultureInfo.InvariantCulture, $"{mesh[index].Uv0.X}{mesh[index].Uv0.Y}");
    }

    [Fact]
    public void Borders_grow_with_the_screen()
    {
        var mesh = new VertexHelper();
        // Nine rectangles with borders of 10 around a middle of 80, laid out column by column from
        // below.
        float[] lines = [0, 10, 90, 100];
        for (var i = 0; i < 9; i++)
        {
            var (column, row) = (i / 3, i % 3);
            mesh.AddRect(Rect.FromMinMax(new(lines[column], lines[row]), new(lines[column + 1], lines[row + 1])), default, Color.White);
        }

        // At factor 2 the borders grow from 10 to 20: the inner lines move from 10 to 20 and from
        // 90 to 80, while the outer edges stay at 0 and 100.
        ImageBorderAdjust.Adjust(mesh, 2);
        var places = Enumerable.Range(0, mesh.VertexCount).Select(i => mesh[i].Position).ToArray();
        Assert.Equal([0, 20, 80, 100], places.Select(static place => place.X).Distinct().Order());
        Assert.Equal([0, 20, 80, 100], places.Select(static place => place.Y).Distinct().Order());
    }

    [Fact]
    public void Tiles_lie_behind_the_letters_of_another_text()
    {
        var page = Add<Panel>("<Panel><TextElement with='TextBack' TextBack.TargetText='#words' TextBack.Size='2'/><TextElement name='words'/></Panel>");
        var back = page.GetComponentInChildren<TextBack>()!;
        back.TargetText!.Text = "燈會";
        Steps(2);
        Assert.Equal("燈會", back.GetComponent<Text>()!.text);

        var mesh = new VertexHelper();
        // The letter spans 10 to 30 around a centre of 20, so Size 2 gives a tile from 0 to 40.
        // Four vertices become six, two separate triangles, and the tile gets picture corners of
        // its own instead of the letter's 0.1.
        mesh.AddRect(new(10, 10, 20, 20), new(0.1f, 0.1f, 0.1f, 0.1f), Color.White);
        back.ModifyMesh(mesh);
        Assert.Equal((6, new Vector3(0, 0, 0), Vector2.One), (mesh.VertexCount, mesh[0].Position, mesh[0].Uv0));
        Assert.Equal((new Vector3(40, 40, 0), Vector2.Zero), (mesh[2].Position, mesh[2].Uv0));
    }

    [Fact]
    public void A_blinking_graphic_rests_while_its_button_is_off()
    {
        var blink = Add<BlinkAlphaAnimation>("<ImageElement with='Button, BlinkAlphaAnimation'/>");
        var (graphic, button) = (blink.GetComponent<Image>()!, blink.GetComponent<Button>()!);
        blink.ReferenceSelectable = button;
        Steps(12);
        Assert.InRange(graphic.Color.A, 0.5f, 0.6f);

        button.Interactable = false;
        Steps(30);
        Assert.Equal(1, graphic.Color.A);
        // Looks a second time, since a blinking graphic could also pass through full alpha at a
        // single moment.
        Steps(20);
        Assert.Equal(1, graphic.Color.A);

        button.Interactable = true;
        Steps(40);
        Assert.NotEqual(1, graphic.Color.A);
        // Stopping must bring back full alpha, not leave the graphic at the value it had reached.
        blink.StopAnimation();
        Steps(10);
        Assert.Equal(1, graphic.Color.A);
    }
}
