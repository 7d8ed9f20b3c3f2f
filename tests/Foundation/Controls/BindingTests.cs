/*
 * Checks that values from observables reach interface objects as patterns, texts, sprites, colours
 * and visibility. Each binding is a disposable that ends the flow, and the tests push values
 * through subjects or reactive properties and then look at the target. They also push values after
 * a target has been destroyed, which must pass quietly.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class BindingTests : LayoutTest
{
    [Fact]
    public void A_flag_chooses_the_pattern_that_dresses_an_object()
    {
        var item = new SceneObject("dressed");
        var applier = item.AddComponent<ImprexApplier>();
        var flag = new Subject<bool>();
        // The first pattern is for true, the second for false.
        using var binding = flag.SubscribeToImprexPattern(applier, ImprexPattern.Tertiary, ImprexPattern.Secondary);

        flag.OnNext(true);
        Assert.Equal(ImprexPattern.Tertiary, applier.CurrentImprexPattern);
        flag.OnNext(false);
        Assert.Equal(ImprexPattern.Secondary, applier.CurrentImprexPattern);

        EngineObject.DestroyImmediate(item);
        // There is nothing to assert: the push to a destroyed target just has to return. Binding
        // to that applier anew is refused, as a destroyed object counts as null in the argument
        // check.
        flag.OnNext(true);
        Assert.Throws<ArgumentNullException>("imprexApplier", () => flag.SubscribeToImprexPattern(applier, default, default));
    }

    [Fact]
    public void A_text_binding_renews_the_layout_and_an_image_binding_does_not()
    {
        var panel = Add<Panel>(Root);
        var (text, quietText, image) = (Add<TextElement>(panel), Add<TextElement>(panel), Add<ImageElement>(panel));
        var (words, count, sprites) = (new ReactiveProperty<string>("一"), new ReactiveProperty<int>(-7), new ReactiveProperty<Sprite?>());
        using var first = words.SubscribeToText(text);
        using var second = count.SubscribeToText(quietText, false);
        using var third = sprites.SubscribeToImage(image);
        // Binding sets the first values and so touches the layout. The step settles that, so
        // MeasureDirty afterwards tells of later changes alone.
        Step();
        count.Value = -12;
        sprites.Value = new Sprite(new Texture(8, 8), new(0, 0, 8, 8), default);
        // The number was bound with false and the sprite never asks for a new layout, so both
        // change while the root stays clean. The plain text binding marks its element as dirty.
        Assert.Equal(("一", "-12", sprites.Value, false), (text.Text, quietText.Text, image.Sprite, Root.MeasureDirty));
        words.Value = "二";
        Assert.Equal(("二", true), (text.Text, text.MeasureDirty));

        first.Dispose();
        words.Value = "三";
        Assert.Equal("二", text.Text);
        EngineObject.DestroyImmediate(quietText.SceneObject);
        count.Value = 1;
    }

    [Fact]
    public void Flags_choose_what_is_shown()
    {
        var image = new SceneObject("image", typeof(RectTransform)).AddComponent<Image>();
        var element = Add<ImageElement>(Root);
        var flag = new ReactiveProperty<bool>(false);
        using var visibility = flag.SubscribeToVisibility(element, Visibility.Visible, Visibility.Collapsed);
        // A ReactiveProperty sends its current value on subscription, so false collapses the
        // element at once.
        Assert.Equal(Visibility.Collapsed, element.Visibility.Value);

        // The overload without sprites needs a toggle that this image lacks, and the error names
        // it. The overload with two sprites works on the same image.
        Assert.Equal("toggle", Assert.Throws<ArgumentNullException>(() => flag.SubscribeToToggleSprite(image)).ParamName);
        Assert.Equal("image", Assert.Throws<ArgumentNullException>(() => flag.SubscribeToColor(null!, default, default)).ParamName);
        var (on, off) = (new Sprite(new Texture(8, 8), new(0, 0, 8, 8), default), new Sprite(new Texture(8, 8), new(0, 0, 8, 8), default));
        using var sprite = flag.SubscribeToToggleSprite(image, on, off);
        using var color = flag.SubscribeToColor(image, Color.White, Color.Black);
        // The first sprite and colour are read after a step; the change to true below shows
        // without one.
        Step();
        Assert.Equal((off, Color.Black), (image.Sprite, image.Color));
        flag.Value = true;
        Assert.Equal((on, Color.White, Visibility.Visible), (image.Sprite, image.Color, element.Visibility.Value));
        EngineObject.DestroyImmediate(image.SceneObject);
        flag.Value = false;
    }

    [Fact]
    public void What_has_gone_is_neither_shown_nor_hidden()
    {
        Component[] parts = [Add<ImageElement>(Root), Add<ImageElement>(Root).Source!, new SceneObject("plain").AddComponent<Image>()];
        // Covers an element, the image inside an element, and an image without any element. Once
        // destroyed, each must take Show and ShowInPlace without an exception.
        Array.ForEach(parts, static part => EngineObject.DestroyImmediate(part.SceneObject));
        Array.ForEach(parts, static part => part.Show(true));
        Array.ForEach(parts, static part => part.ShowInPlace(true));
        // A live image without an element does throw. The destroyed one above did not, so the test
        // for destruction must come before this check.
        Assert.Throws<InvalidOperationException>(static () => new SceneObject("plain").AddComponent<Image>().ShowInPlace(true));
    }
}
