/*
 * Checks the sizes and places that panels, effect holders and bridges work out for their children.
 * The tests build a small tree from markup with Add, then read FinalRect, RenderSize, DesiredSize
 * or the RectTransform and compare them with numbers worked out by hand. After a later change they
 * either run Steps to let the layout follow or, for bridges, call LayoutChildrenDirect and read
 * the result at once.
 */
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
        // The reversed stack fills from the far end: the first child starts at 500 - 100 = 400,
        // the second at 400 - 10 - 50 = 340. The layer panels let children overlap. A left child
        // gets the full height of 500 unless KeepSpaceDockTop holds back the 100 of the child
        // docked at the top, which leaves 400. If the first child fills the panel, nothing is held
        // back for it.
        var panel = Add<PanelBase>(
            $"<{kind} {settings} Width='300' Height='500'><Panel Width='100' Height='100'/><Panel Width='80' Height='50' Dock='Left'/></{kind}>");
        Assert.Equal(slots, string.Join(", ", panel.InternalChildren
            .Select(static child => child.FinalRect!.Value).Select(static slot => $"{slot.X} {slot.Y} {slot.Width} {slot.Height}")));
    }

    [Theory]
    [InlineData("None", "10 10 10", "0 45 90")]
    [InlineData("Center", "10 10 10", "17.5 45 72.5")]
    [InlineData("Left", "10 10 10 10", "0 25 50 75")]
    [InlineData("Right", "10 10 10 10", "15 40 65 90")]
    [InlineData("None", "10", "45")]
    [InlineData("Left", "0 10", "0 90")]
    [InlineData("None", "0 0", "0 0")]
    [InlineData("None", "80 80", "0 20")]
    public void A_justified_row_spreads_its_children_with_equal_gaps(string alignment, string widths, string places)
    {
        // Widths 10 10 10 leave 70 of 100. None puts that into two inner gaps of 35, Center into
        // four gaps of 17.5 with the outer ones included. Left and Right add one outer gap, so
        // four children get gaps of 60 / 4 = 15. A lone child is centred. Widths 0 and 10 have the
        // whole 90 between them. Widths 80 80 give a gap of -60, so the children overlap and the
        // last still ends at 100.
        var children = string.Concat(widths.Split(' ').Select(static width => $"<Panel Width='{width}' Height='20'/>"));
        var panel = Add<JustifiedPanel>($"<JustifiedPanel JustificationHoriontalAlignment='{alignment}' Width='100' VerticalAlignment='Top'>{children}</JustifiedPanel>");
        Assert.Equal(places, string.Join(' ', panel.InternalChildren.Select(static child => child.FinalRect!.Value.X)));
        // No height is set, so the row is as high as its children.
        Assert.Equal(20, panel.RenderSize.Value.Height);
    }

    [Fact]
    public void A_panel_that_arranges_nothing_leaves_its_children_where_they_stand()
    {
        var panel = Add<SolvaneIgnoreArrangePanel>("<SolvaneIgnoreArrangePanel HorizontalAlignment='Left'/>");
        var child = UIElement.Create<Panel>(panel.SceneObject, null);
        (child.Width.Value, child.Height.Value) = (Length.FromAbsolute(100), Length.FromAbsolute(30));
        // The pivot is the middle, so the left edge is 90 - 100 / 2 = 40 and the top edge -45 + 30
        // / 2 = -30. Both must survive the layout.
        child.RectTransform.Place(new(0, 1), new(0, 1), new(0.5f), new(90, -45), new(100, 30));
        Steps(2);
        Assert.Equal((new Vector2(40, -30), new Vector2(100, 30)), (new(child.RectTransform.OffsetMin.X, child.RectTransform.OffsetMax.Y), child.RectTransform.Size));
        // The panel takes the child's width but not its offset of 40, otherwise this would be 140.
        Assert.Equal(100, panel.RenderSize.Value.Width);

        // A specific width replaces the one measured from the child.
        panel.SpecificWidth.Value = Length.FromAbsolute(300);
        Steps(2);
        Assert.Equal(300, panel.RenderSize.Value.Width);
    }

    [Theory]
    [InlineData("Height", 50, 100, 50)]
    [InlineData("Width", 500, 400, 200)]
    [InlineData("None", 500, 200, 100)]
    public void An_effect_keeps_its_shape_in_the_room_that_it_gets(string mode, int room, int width, int height)
    {
        var holder = Add<Panel>(
            $"<Panel Width='400' Height='{room}'><EffectHolderElement EffectWidth='200' EffectHeight='100' ScalingMode='{mode}' HorizontalAlignment='Left' VerticalAlignment='Top'/></Panel>")
            .GetComponentInChildren<EffectHolderElement>()!;
        // The effect is twice as wide as high. Height takes the room's 50 and makes the width 100,
        // Width takes 400 and makes the height 200, and None keeps 200 × 100 whatever the room is.
        Assert.Equal(new Size(width, height), holder.DesiredSize.Value);
    }

    [Fact]
    public void An_effect_lies_over_the_canvas_as_large_as_without_it()
    {
        var holder = Add<EffectHolderElement>("<EffectHolderElement AdjustSortingOrder='true' BaseScale='3, 1'><EffectController LifcycleType='Manual' IgnoreDuration='true'/></EffectHolderElement>");
        Screen.GetComponent<Canvas>()!.SortingOrder = 10;
        Steps(1);
        var scale = Screen.Transform.LocalScale;
        // The offset is the canvas order of 10 plus 1. The order is set after the holder was
        // added, so the step is needed for the holder to pick it up.
        Assert.Equal(11, holder.EffectController!.SortingOrderOffset);
        // Dividing by the screen's scale cancels it, so that the effect ends up at its BaseScale
        // of 3, 1 and 1 in depth.
        Assert.Equal(new(3 / scale.X, 1 / scale.Y, 1 / scale.Z), holder.Target!.Transform.LocalScale);

        // The target may be destroyed from outside. The holder must then let go of it instead of
        // keeping a dead object.
        EngineObject.DestroyImmediate(holder.Target);
        Steps(1);
        Assert.Null(holder.Target);
    }

    [Fact]
    public void A_bridge_takes_the_size_of_its_children_at_once()
    {
        var bridge = Add<UIElementBridge>(
            "<UIElementBridge UseLayoutSize='true' HorizontalAlignment='Left' VerticalAlignment='Top'><Panel Width='100' Height='40'/><Panel Width='60' Height='90'/></UIElementBridge>");
        // The children lie over each other, so each direction takes the larger value: 100 of 100
        // and 60, and 90 of 40 and 90.
        Assert.Equal(new Vector2(100, 90), bridge.RectTransform.Size);
        Assert.Equal(90, ((ILayoutElement)bridge).PreferredHeight);

        bridge.InternalChildren[0].Height.Value = Length.FromAbsolute(200);
        // No step runs here. The call itself measures, arranges and writes the new size, 200 being
        // the height of the changed first child.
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
        // Without an argument the room comes from the bridge's own RectTransform, so the size has
        // to be set before the call.
        bridge.LayoutChildrenDirect();
        Assert.Equal((new Size(300, 80), new Vector2(300, 80)), (bridge.GetSizeFromRectTransform(), bridge.InternalChildren[0].RectTransform.Size));

        var alone = Template("<UIElementBridge/>").Copy();
        // This copy was not put on the screen with Add, and laying it out is expected to throw. It
        // is destroyed by hand below.
        Assert.Throws<InvalidOperationException>(() => alone.GetComponent<UIElementBridge>()!.LayoutChildrenDirect());
        EngineObject.DestroyImmediate(alone);
    }
}
