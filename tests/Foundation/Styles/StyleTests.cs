/*
 * Checks how styles copy chosen members from a source component to a target object. The tests
 * write templates as text, load the one that carries the style with Source, make a living copy of
 * the other with Target, then call Apply and read the target's component. SelfMemberNames picks
 * the members, and BasedOn leads to a further style that supplies what the first leaves unnamed.
 * Apply also returns a result, which tells whether the style took hold and whether AdjustReference
 * must follow. Warnings gather in Messages, so a test that compares the whole list also proves
 * that nothing else was logged.
 */
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.Imprex.Generated;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Styles;

public sealed class StyleTests : StyleTest
{
    [Fact]
    public void A_style_copies_the_members_it_names_and_no_others()
    {
        // The style names FontSize and Color only. The source's text "new" is therefore left
        // behind, while the target keeps "old" and its LineSpacing of 2.
        var source = Source("Source", """<Text text="new" FontSize="30" Color="#FF0000" with="TextStyle" TextStyle.Source="#Text" TextStyle.SelfMemberNames="FontSize, Color"/>""");
        var target = Target("""<Text text="old" LineSpacing="2"/>""");

        var result = source.GetComponent<StyleBase>()!.Apply(target);
        var text = Get<Text>(target);
        Assert.Equal((30, new Color(1, 0, 0), "old", 2f), (text.FontSize, text.Color, text.text, text.LineSpacing));
        Assert.Equal((true, text, false, false), (result.IsApplied, result.Target, result.IsAddedComponent, result.RequireReferenceAdjustment));

        // This style reads its source anew at each Apply, so the 12 arrives. UnsafeStyle, tested
        // further down, behaves otherwise.
        Get<Text>(source).FontSize = 12;
        source.GetComponent<StyleBase>()!.Apply(target);
        Assert.Equal(12, text.FontSize);
    }

    [Fact]
    public void A_member_comes_from_the_nearest_style_that_names_it()
    {
        // Both styles name FillAmount, so the nearer one wins with 0.2. Only "base" names
        // FillOrigin, so the target gets 1, although the image beside "own" holds 2: a value on
        // the source counts for nothing until the style there names it.
        var source = Source("Source", """
            <Object name="styles">
              <Image id="base" FillAmount="0.1" FillOrigin="1" with="ImageStyle" ImageStyle.Source="#base" ImageStyle.SelfMemberNames="FillAmount, FillOrigin"/>
              <Image id="own" FillAmount="0.2" FillOrigin="2" PreserveAspect="true" with="ImageStyle" ImageStyle.Source="#own" ImageStyle.BasedOn="#base" ImageStyle.SelfMemberNames="PreserveAspect, FillAmount"/>
            </Object>
            """);
        var target = Target("<Image/>");
        var style = Get<GeneratedStyle<Image>>(source, "own");
        style.Apply(target);

        var image = Get<Image>(target);
        Assert.Equal((0.2f, 1, true), (image.FillAmount, image.FillOrigin, image.PreserveAspect));
        // The style's own names come first, in the order they are written, followed by those that
        // only the base adds. FillAmount is in both and appears once.
        Assert.Equal(["PreserveAspect", "FillAmount", "FillOrigin"], style.MemberNames);
        // FindSource gives the component whose value would be copied, or null for a member such as
        // Type that no style in the chain names.
        Assert.Equal((Get<Image>(source, "own"), Get<Image>(source, "base"), null), (style.FindSource("FillAmount"), style.FindSource("FillOrigin"), style.FindSource("Type")));

        // "own" still has its source, yet it becomes invalid with its base. Apply then returns
        // FailedResult, and the last message names the style that was asked, not the base that
        // caused it.
        Get<GeneratedStyle<Image>>(source, "base").Source = null;
        Assert.Equal((false, StyleApplyResult.FailedResult), (style.IsValid, style.Apply(target)));
        Assert.Equal("own(ImageStyle) is invalid", Messages[^1]);
    }

    [Fact]
    public void A_style_that_leads_back_to_itself_stands_on_its_own()
    {
        // The circle runs from "one" to "two" and back. The message blames "two", whose BasedOn
        // closes the circle, and "one" still applies the member it names itself.
        var source = Source("Source", """
            <Image id="one" FillOrigin="3" with="ImageStyle" ImageStyle.Source="#one" ImageStyle.BasedOn="#two" ImageStyle.SelfMemberNames="FillOrigin">
              <Image id="two" with="ImageStyle" ImageStyle.Source="#two" ImageStyle.BasedOn="#one"/>
            </Image>
            """);
        var target = Target("<Image/>");
        source.GetComponent<StyleBase>()!.Apply(target);
        Assert.Equal(3, Get<Image>(target).FillOrigin);
        Assert.Contains("two(ImageStyle) is based on itself", Messages);
    }

    /// <summary>
    /// The first two rows differ only in CanAddComponent: the Text object has no Image, so the
    /// style must add one. In the third, GraphicStyle finds the Image already there. In the fourth,
    /// adding is allowed, but the style has nothing on the Mask object to write to and cannot
    /// supply it, so it fails.
    /// </summary>
    [Theory]
    [InlineData("<Text/>", "ImageStyle", "true", true)]
    [InlineData("<Text/>", "ImageStyle", "false", false)]
    [InlineData("<Image/>", "GraphicStyle", "true", true)]
    [InlineData("<Mask/>", "GraphicStyle", "true", false)]
    public void A_missing_component_is_added_if_that_is_allowed_and_possible(string target, string style, string canAdd, bool isApplied)
    {
        var source = Source("Source", $"""<Image name="source" Color="#00FF00" with="{style}" {style}.Source="#source" {style}.SelfMemberNames="Color" {style}.CanAddComponent="{canAdd}"/>""");
        var item = Target(target);
        Assert.Equal(isApplied, source.GetComponent<StyleBase>()!.Apply(item).IsApplied);
        // Without an Image the left side is null and the comparison is false, so this one line
        // covers both a component that was not added and one that was not coloured.
        Assert.Equal(isApplied, item.GetComponent<Image>()?.Color == new Color(0, 1, 0));
        Assert.Equal(isApplied ? [] : [$"{style}(source) cannot apply to {item.Name}"], Messages);
    }

    [Fact]
    public void A_target_keeps_what_a_style_of_its_own_names()
    {
        var source = Source("Source", """<Image FillOrigin="1" FillAmount="0.5" with="ImageStyle" ImageStyle.Source="#Image" ImageStyle.SelfMemberNames="FillOrigin, FillAmount"/>""");
        // The target's style has no source and is not applied. Naming FillOrigin is enough to
        // protect the 3, while FillAmount, which it does not name, is overwritten with 0.5.
        var target = Target("""<Image FillOrigin="3" with="ImageStyle" ImageStyle.SelfMemberNames="FillOrigin"/>""");
        source.GetComponent<StyleBase>()!.Apply(target);
        Assert.Equal((3, 0.5f), (Get<Image>(target).FillOrigin, Get<Image>(target).FillAmount));
    }

    [Fact]
    public void A_member_that_the_component_lacks_is_reported_once()
    {
        // Names are matched by case: "spacing" is refused and "Spacing" accepted. The two refused
        // names come first, which shows that they do not stop the one after them.
        var source = Source("Source", """<StackPanel Spacing="5" with="StackPanelStyle" StackPanelStyle.Source="#StackPanel" StackPanelStyle.SelfMemberNames="spacing, Padding, Spacing"/>""");
        var target = Target("<StackPanel/>");
        source.GetComponent<StyleBase>()!.Apply(target);
        // The second Apply must add no messages, as the list below holds one line for each refused
        // name.
        source.GetComponent<StyleBase>()!.Apply(target);
        Assert.Equal(Length.FromAbsolute(5), Get<StackPanel>(target).Spacing.Value);
        Assert.Equal(
        [
            "StackPanel(Talmet.Quorin.Components.Imprex.Generated.StackPanelStyle) does not define accessor for [spacing]",
            "StackPanel(Talmet.Quorin.Components.Imprex.Generated.StackPanelStyle) does not define accessor for [Padding]",
        ], Messages);
    }

    [Fact]
    public void Reactive_properties_stay_and_publish_what_is_new()
    {
        var source = Source("Source", """<Panel Width="120" Margin="4" with="PanelStyle" PanelStyle.Source="#Panel" PanelStyle.SelfMemberNames="Width, Margin"/>""");
        // Margin is 4 on both sides, so copying it must publish nothing. Width changes on the
        // first Apply and is equal on the second, which leaves a single "width".
        var target = Target("""<Panel Margin="4"/>""");
        var (panel, published) = (Get<Panel>(target), new List<string>());
        // Skip drops the value that arrives on subscribing. The subscription is made before Apply,
        // so it hears the change only if the style writes into the existing property and does not
        // replace it.
        using var width = panel.Width.Skip(1).Subscribe(_ => published.Add("width"));
        using var margin = panel.Margin.Skip(1).Subscribe(_ => published.Add("margin"));
        source.GetComponent<StyleBase>()!.Apply(target);
        source.GetComponent<StyleBase>()!.Apply(target);
        Assert.Equal((Length.FromAbsolute(120), "width"), (panel.Width.Value, string.Join(" ", published)));
    }

    [Fact]
    public void Objects_are_shared_with_the_template()
    {
        var source = Source("Source", """<Button with="ButtonStyle" ButtonStyle.Source="#Button" ButtonStyle.SelfMemberNames="OnClick"/>""");
        var target = Target("<Button/>");
        source.GetComponent<StyleBase>()!.Apply(target);
        // The reference is copied, not the object behind it, so a listener added to OnClick on
        // either button is shared by the other.
        Assert.Same(Get<Button>(source).OnClick, Get<Button>(target).OnClick);
    }

    [Fact]
    public void References_point_to_the_counterparts_in_the_target()
    {
        var outside = Source("Outside", "<Image/>");
        var source = Source("Source", """
            <Object name="root">
              <Toggle name="toggle" Graphic="#root/frame/mark" TargetGraphic="Outside" with="ToggleStyle" ToggleStyle.Source="#toggle" ToggleStyle.SelfMemberNames="Graphic, TargetGraphic, Group" Group="#group"/>
              <Object name="frame"><Image name="mark"/></Object>
              <ToggleGroup id="group"/>
            </Object>
            """);
        // The reference #root/frame/mark is looked up by names below the target's root, whose own
        // name may differ. The first "frame" is empty, so the search goes on to the second and
        // takes its first "mark". That one holds a Text where the source has an Image.
        var target = Target("""
            <Object name="other">
              <Toggle name="toggle"/>
              <Object name="frame"/>
              <Object name="frame"><Text name="mark"/><Image name="mark"/></Object>
            </Object>
            """);
        var (style, toggle) = (Get<GeneratedStyle<Toggle>>(source, "toggle"), Get<Toggle>(target, "toggle"));
        // Apply only reports that references need care; AdjustReference is the separate second
        // step that turns them to the target's objects.
        Assert.True(style.Apply(toggle.SceneObject).RequireReferenceAdjustment);
        style.AdjustReference(toggle.SceneObject);

        Assert.Same(target.Transform.GetChild(2).GetChild(0).GetComponent<Text>(), toggle.Graphic);
        // These two have no counterpart in the target: one image lies outside the source's tree,
        // and the target has no object for the group. Both references stay as the source has them.
        Assert.Same(outside.GetComponent<Image>(), toggle.TargetGraphic);
        Assert.Same(Get<ToggleGroup>(source, "group"), toggle.Group);
    }

    [Fact]
    public void A_style_for_any_component_reads_its_source_once()
    {
        // The style's source is the ImageElement child, not the Image beside the style. Of the
        // four names only Width gets through, so three messages are expected.
        var source = Source("Source", """<Image name="tinted" FillOrigin="1" with="UnsafeStyle" UnsafeStyle.Source="#image" UnsafeStyle.SelfMemberNames="Width, Type, Color, Nothing"><ImageElement id="image" Width="50" Type="Tiled" Color="#0000FF"/></Image>""");
        var style = source.GetComponent<UnsafeStyle>()!;
        var target = Target("""<ImageElement Height="7"/>""");
        style.Apply(target);
        Assert.Equal((Length.FromAbsolute(50), Length.FromAbsolute(7)), (Get<ImageElement>(target).Width.Value, Get<ImageElement>(target).Height.Value));
        Assert.Equal(3, Messages.Count(message => message.Contains("does not have member")));

        // The source's values are kept from the first Apply, so 60 stays unseen and the target
        // remains at 50 until ClearCache is called.
        Get<ImageElement>(source, "image").Width.Value = Length.FromAbsolute(60);
        style.Apply(target);
        Assert.Equal(Length.FromAbsolute(50), Get<ImageElement>(target).Width.Value);
        style.ClearCache();
        style.Apply(target);
        Assert.Equal(Length.FromAbsolute(60), Get<ImageElement>(target).Width.Value);
    }

    [Fact]
    public void Members_are_described_for_people()
    {
        var panel = Get<ImageElement>(Target("""<ImageElement Width="50"/>"""));
        Assert.Equal("(Invalid Member)", ImprexHelper.GetMemberValueString(null, "Width"));
        // A member that cannot be shown reads the same as a missing component, whereas Sprite is
        // valid but unset and gives "(null)". For Width, the value inside the reactive property is
        // written.
        Assert.Equal("(Invalid Member)", ImprexHelper.GetMemberValueString(panel, "DesiredSize"));
        Assert.Equal("(null)", ImprexHelper.GetMemberValueString(panel, "Sprite"));
        Assert.Equal(panel.Width.Value.ToString(), ImprexHelper.GetMemberValueString(panel, "Width"));
    }
}
