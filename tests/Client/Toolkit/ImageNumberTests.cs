/*
 * Checks the three ways of drawing numbers: ImageNumber for battles, UIImageNumber on pages and
 * ImageNumberOld made of single images. The tests show a value in a given style and read the
 * digits, animation state, places or child objects that come of it. ContentLoader is registered
 * for each test before it runs and removed again afterwards.
 */
using Gallery;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Toolkit;

public sealed class ImageNumberTests : ToolkitTest
{
    private readonly ContentLoader loader = new();

    /// <summary>
    /// Handlers are registered with a static class, so Dispose has to remove this same instance;
    /// otherwise handlers would pile up from test to test.
    /// </summary>
    public ImageNumberTests() => AssetLoader.AddHandler(loader);

    public override void Dispose()
    {
        AssetLoader.RemoveHandler(loader);
        base.Dispose();
    }

    [Theory]
    [InlineData(0, NumberPresentationType.DamageNormal, 1, "0")]
    [InlineData(1234, NumberPresentationType.GainGpBlue, ImageNumber.GainGpBlueAssetId, "10 4 3 2 1 11")]
    [InlineData(56, NumberPresentationType.HealTp, ImageNumber.HealTpAssetId, "6 5 10")]
    public void Numbers_have_the_marks_of_their_kind(int value, NumberPresentationType type, int style, string expected)
    {
        var number = Resources.Load<ImageNumber>("Prefabs/Battle/ImageNumber")!.Copy(Page.Transform);
        number.Show(value, type, StyleOf(style));
        var digits = number.GetComponentInChildren<ImageNumberSprite>()!.Digits;
        // Digits are stored from the last one on and end at the first NoValue. So 1234 gives 4 3 2
        // 1 between the marks 10 and 11, and 56 gives 6 5 followed by 10.
        Assert.Equal(expected, string.Join(" ", digits.TakeWhile(static digit => digit != ImageNumberHelper.NoValue)));
    }

    [Fact]
    public void A_number_moves_as_its_kind_asks_and_tells_each_time_it_has_gone()
    {
        var number = Resources.Load<ImageNumber>("Prefabs/Battle/ImageNumber")!.Copy(Page.Transform);
        var animator = number.GetComponent<Animator>()!;
        var ends = 0;
        number.EndEffect = _ => ends++;
        foreach (var (type, state) in new[] { (NumberPresentationType.DamageStrong, "Strong"), (NumberPresentationType.HealTp, "Heal"), (NumberPresentationType.None, "Gain") })
        {
            number.Show(5, type, StyleOf(ImageNumber.HealTpAssetId));
            Steps(3);
            // The state's name is also the message of a failure, so it tells which kind went
            // wrong.
            Assert.True(animator.GetCurrentState().IsName(state), state);
            // Lets the effect run out before the next Show, so that each of the three gets to
            // report its own end.
            Steps(30);
        }

        Assert.Equal(3, ends);
    }

    /// <summary>Glyphs of 48 × 64 in a rectangle of 400 × 32.</summary>
    [Theory]
    [InlineData(HorizontalAlignment.Left, "-132 -160 -188")]
    [InlineData(HorizontalAlignment.Right, "28 0 -28")]
    [InlineData(HorizontalAlignment.Center, "188 160 132")]
    public void A_number_on_a_page_fills_the_height_and_stands_as_aligned(HorizontalAlignment alignment, string expected)
    {
        var number = new SceneObject("number", typeof(RectTransform)).AddComponent<UIImageNumber>();
        number.Transform.SetParent(Page.Transform, keepWorldPlace: false);
        number.RectTransform.SizeDelta = new(400, 32);
        var style = new SceneObject("style").AddComponent<BattleImageNumber>();
        style.NumberSprites = [.. Enumerable.Repeat(new Sprite(new Texture(48, 64), new(0, 0, 48, 64), Vector2.Zero), 10)];
        (number.Sprites, number.Number, number.Spacing, number.HorizontalAlignment) = (style, 123, 4, alignment);
        // Glyphs 64 high shrink to half in a height of 32, so they are 24 wide and, with the
        // spacing of 4, stand 28 apart. Aligned left, the first digit's centre is at -200 + 12 =
        // -188. The last digit comes first in the list.
        Assert.Equal(expected, string.Join(" ", number.CalcPositions().Select(static place => place.X)));
        // Native size ignores the rectangle: 3 × 48 for the glyphs and 2 × 4 for the gaps give
        // 152.
        Assert.Equal(new Vector2(152, 64), number.CalcNativeSize());

        // Too large for an int, so the value has to be kept as a long. Eleven digits have ten
        // gaps, which is the 40 added below.
        number.Number = 12345678901;
        Assert.Equal(11, number.Digits.Length);
        number.SetNativeSize();
        Assert.Equal(new Vector2((11 * 48) + 40, 64), number.RectTransform.Size);
    }

    [Fact]
    public void A_number_of_images_hides_those_that_it_doesnt_need()
    {
        // Has to come first, because the markup below refers to this template as Template0.
        Template("<Image/>");
        var number = Add<ImageNumberOld>("<Panel with='GraphicGroup, ImageNumberOld' ImageNumberItemPrefab='Template0'/>");
        number.Show(100, StyleOf(1)).Subscribe();
        Assert.Equal(3, number.Transform.ChildCount);

        var isOver = false;
        number.Show(5, StyleOf(1)).Subscribe(_ => isOver = true);
        // The images made for 100 are kept and switched off, not destroyed, when 5 needs just one.
        Assert.Equal([true, false, false], number.SceneObject.Children().Select(static digit => digit.ActiveSelf));
        Steps(50);
        // The end is told somewhere between 50 and 65 frames after Show.
        Assert.False(isOver);
        Steps(15);
        Assert.True(isOver);
    }

    /// <summary>
    /// Waits for the load to finish, so the tests can use the style at once; an id that yields
    /// nothing fails right here.
    /// </summary>
    private static BattleImageNumber StyleOf(int id) => ImageNumber.LoadBattleImageNumberAsync(id).Wait()!.GetComponent<BattleImageNumber>()!;
}
