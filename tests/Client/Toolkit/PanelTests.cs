using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Controls;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Toolkit;

public sealed class PanelTests : ToolkitTest
{
    /// <summary>Panels of 300 × 500 and the left, top, width and height of each child.</summary>
    [Theory]
    [InlineData("ReverseStackPanel", "Spacing='10'", "0 400 300 100, 0 340 300 50")]
    [InlineData("ReverseStackPanel", "Spacing='10' Orientation='Horizontal'", "200 0 100 500, 110 0 80 500")]
    [InlineData("LayerPanel", "", "0 0 300 500, 0 0 300 500")]
    [InlineData("LayerDockPanel", "", "0 0 300 100, 0 0 80 500")]
    [InlineData("LayerDockPanel", "FirstChildFill='true' KeepSpaceDockTop='true'", "0 0 300 500, 0 0 80 500")]
    [InlineData("LayerDockPanel", "KeepSpaceDockTop='true'", "0 0 300 100, 0 100 80 400")]
    public void Panels_place_their_children(string kind, string settings, string slots)
    {
        var panel = Add<PanelBase>(
            $"<{kind} {settings} Width='300' Height='500'><Panel Width='100' Height='100'/><Panel Width='80' Height='50' Dock='Left'/></{kind}>");
        Assert.Equal(slots, string.Join(", ", panel.InternalChildren
            .Select(static child => child.FinalRect!.Value).Select(static slot => $"{slot.X} {slot.Y} {slot.Width} {slot.Height}")));
    }

    [Fact]
    public void A_panel_that_arranges_nothing_leaves_its_children_where_they_stand()
    {
        var panel = Add<SolvaneIgnoreArrangePanel>("<SolvaneIgnoreArrangePanel HorizontalAlignment='Left'/>");
        var child = UIElement.Create<Panel>(panel.SceneObject, null);
        (child.Width.Value, child.Height.Value) = (Length.FromAbsolute(100), Length.FromAbsolute(30));
        child.RectTransform.Place(new(0, 1), new(0, 1), new(0.5f), new(90, -45), new(100, 30));
        Steps(2);
        Assert.Equal((new Vector2(40, -30), new Vector2(100, 30)), (new(child.RectTransform.OffsetMin.X, child.RectTransform.OffsetMax.Y), child.RectTransform.Size));
        Assert.Equal(100, panel.RenderSize.Value.Width);

        panel.SpecificWidth.Value = Length.FromAbsolute(300);
        Steps(2);
        Assert.Equal(300, panel.RenderSize.Value.Width);
    }

    [Fact]
    public void A_bridge_takes_the_size_of_its_children_at_once()
    {
        var bridge = Add<UIElementBridge>(
            "<UIElementBridge UseLayoutSize='true' HorizontalAlignment='Left' VerticalAlignment='Top'><Panel Width='100' Height='40'/><Panel Width='60' Height='90'/></UIElementBridge>");
        Assert.Equal(new Vector2(100, 90), bridge.RectTransform.Size);
        Assert.Equal(90, ((ILayoutElement)bridge).PreferredHeight);

        bridge.InternalChildren[0].Height.Value = Length.FromAbsolute(200);
        bridge.LayoutChildrenDirect(new Size(500, 500));
        Assert.Equal(200, bridge.RectTransform.Size.Y);
        bridge.Visibility.Value = Visibility.Collapsed;
        Assert.Equal(0, ((ILayoutElement)bridge).PreferredHeight);
    }

    [Fact]
    public void A_bridge_can_give_its_children_the_room_of_its_object()
    {
        var bridge = Add<UIElementBridge>("<UIElementBridge><Panel/></UIElementBridge>");
        bridge.RectTransform.SetSize(new(300, 80));
        bridge.LayoutChildrenDirect();
        Assert.Equal((new Size(300, 80), new Vector2(300, 80)), (bridge.GetSizeFromRectTransform(), bridge.InternalChildren[0].RectTransform.Size));

        var alone = Template("<UIElementBridge/>").Copy();
        Assert.Throws<InvalidOperationException>(() => alone.GetComponent<UIElementBridge>()!.LayoutChildrenDirect());
        EngineObject.DestroyImmediate(alone);
    }
}
