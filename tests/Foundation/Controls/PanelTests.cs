/*
 * Checks how each kind of panel measures and places its children. A test adds content of a known
 * wanted size, runs a step or a direct Measure, and compares the slots given to the children with
 * the size the panel asks for. Elements placed directly under Root have 640 by 1136 units of room,
 * from which the stretched and relative sizes follow. The last tests cover changes to child
 * objects, fixed proportions and placeholders that copy another element's place.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class PanelTests : LayoutTest
{
    [Fact]
    public void A_stack_places_its_children_one_after_another()
    {
        var stack = Add<StackPanel>(Root);
        (stack.Spacing.Value, stack.Padding.Value) = (Length.FromAbsolute(5), new(1, 2, 3, 4));
        foreach (var height in new[] { 10, 20, 30 })
        {
            AddContent(stack, 50, height);
        }

        Step();
        // Padding is left, top, right, bottom, so the width is 640 - 1 - 3 = 636. Each child
        // starts after the one before plus the spacing: 2, then 2 + 10 + 5 = 17, then 17 + 20 + 5
        // = 42.
        Assert.Equal([new(1, 2, 636, 10), new(1, 17, 636, 20), new(1, 42, 636, 30)], Slots(stack));
        // The widest child plus padding gives 50 + 4. The heights, two gaps and padding give 60 +
        // 10 + 6.
        Assert.Equal(new Size(54, 76), stack.DesiredSize.Value);

        stack.Orientation.Value = Orientation.Horizontal;
        Step();
        Assert.Equal([new(1, 2, 50, 1130), new(56, 2, 50, 1130), new(111, 2, 50, 1130)], Slots(stack));
    }

    [Fact]
    public void A_collapsed_child_keeps_both_gaps_of_a_stack()
    {
        var stack = Add<StackPanel>(Root);
        stack.Spacing.Value = Length.FromAbsolute(5);
        var children = new[] { AddContent(stack, 1, 10), AddContent(stack, 1, 10), AddContent(stack, 1, 10) };
        children[1].Visibility.Value = Visibility.Collapsed;
        Step();
        // The collapsed child takes no height but the spacing on both sides of it stays: 10 + 5 +
        // 0 + 5 = 20.
        Assert.Equal(20, Place(children[2]).Y);
    }

    [Fact]
    public void Children_that_overlap_by_more_than_they_take_need_no_room()
    {
        var stack = Add<StackPanel>(Root);
        // The sum would be 10 - 100 + 10 = -80. A wanted size may not be negative, so it ends at
        // 0.
        stack.Spacing.Value = Length.FromAbsolute(-100);
        AddContent(stack, 50, 10);
        AddContent(stack, 50, 10);
        Step();
        Assert.Equal(new Size(50, 0), stack.DesiredSize.Value);
    }

    /// <summary>
    /// 40 and 60 fill the 100 exactly and stay together, even with a tiny rounding excess. A child
    /// wider than the room gets a line of its own, without an empty line before it when it comes
    /// first, and the next child starts a new one.
    /// </summary>
    [Theory]
    [InlineData(new[] { 40f, 60, 30 }, new[] { 0f, 40, 0 }, new[] { 0f, 0, 10 })]
    [InlineData(new[] { 40f, 60.00001f }, new[] { 0f, 40 }, new[] { 0f, 0 })]
    [InlineData(new[] { 150f, 40, 60 }, new[] { 0f, 0, 40 }, new[] { 0f, 10, 10 })]
    [InlineData(new[] { 40f, 150, 150, 20 }, new[] { 0f, 0, 0, 0 }, new[] { 0f, 10, 20, 30 })]
    public void A_line_breaks_where_the_room_ends(float[] widths, float[] x, float[] y)
    {
        var panel = Add<WrapPanel>(Root);
        panel.Width.Value = Length.FromAbsolute(100);
        Array.ForEach(widths, width => AddContent(panel, width, 10));
        Step();
        Assert.Equal(x.Zip(y), Slots(panel).Select(slot => (slot.X, slot.Y)));
        Assert.Equal(y[^1] + 10, panel.DesiredSize.Value.Height);
    }

    [Fact]
    public void A_set_item_size_is_every_childs_slot()
    {
        // A quarter of the 640 offered is 160, whatever the children want themselves.
        var panel = Add<WrapPanel>(Root);
        (panel.ItemWidth.Value, panel.ItemHeight.Value) = (new(0.25f, true), Length.FromAbsolute(20));
        var first = AddContent(panel, 300, 10);
        AddContent(panel, 5, 10);
        // With a set item size even a collapsed child keeps its slot, so the second one still
        // starts at 160.
        first.Visibility.Value = Visibility.Collapsed;
        Step();
        Assert.Equal([new(0, 0, 160, 20), new(160, 0, 160, 20)], Slots(panel));
    }

    /// <summary>
    /// With neither count set the grid is square: 5 children need 3 by 3, although two rows would
    /// hold them. With one count set the other is rounded up, and the cells skipped by the first
    /// column count as taken: (1 + 5) / 3 = 2 rows. No children still means one cell.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 5, 3, 3)]
    [InlineData(0, 0, 0, 4, 2, 2)]
    [InlineData(0, 0, 0, 0, 1, 1)]
    [InlineData(0, 3, 1, 5, 3, 2)]
    [InlineData(2, 0, 0, 5, 3, 2)]
    [InlineData(4, 1, 0, 2, 1, 4)]
    public void A_grid_finds_the_counts_it_isnt_told(int rows, int columns, int firstColumn, int children, int expectedColumns, int expectedRows)
    {
        var grid = Add<UniformGrid>(Root);
        (grid.Rows.Value, grid.Columns.Value, grid.FirstColumn.Value) = (rows, columns, firstColumn);
        // Left alignment keeps the grid at its wanted width. Stretched to the room, its cells
        // would no longer be 10 wide.
        grid.HorizontalAlignment.Value = HorizontalAlignment.Left;
        for (var i = 0; i < children; i++)
        {
            AddContent(grid, 10, 20);
        }

        // A collapsed child must not add to the count. In the case without children it is the only
        // one, and its slot is the one read below.
        var collapsed = AddContent(grid, 10, 20);
        collapsed.Visibility.Value = Visibility.Collapsed;
        Step();
        Assert.Equal(children == 0 ? Size.Zero : new Size(10 * expectedColumns, 20 * expectedRows), grid.DesiredSize.Value);
        Assert.Equal(children == 0 ? 0 : 10 * (firstColumn % expectedColumns), Slots(grid)[0].X);
    }

    [Fact]
    public void Equal_cells_fill_a_line_as_many_as_fit()
    {
        var panel = Add<UniformWrapPanel>(Root);
        panel.Width.Value = Length.FromAbsolute(250);
        for (var i = 0; i < 5; i++)
        {
            // The widest child sets the cell for all. Two cells of 100 fit in 250 and are then
            // widened to 125 each, so five children take three lines of 30.
            AddContent(panel, i == 3 ? 100 : 60, 30);
        }

        Step();
        Assert.Equal(new Size(250, 90), panel.DesiredSize.Value);
        Assert.Equal([(0, 0), (125, 0), (0, 30), (125, 30), (0, 60)], Slots(panel).Select(slot => ((int)slot.X, (int)slot.Y)));

        // A set count replaces the one found from the children: 250 / 5 = 50, even though one
        // child wants 100.
        panel.OrientationalCellCount.Value = 5;
        Step();
        Assert.Equal([0, 50, 100, 150, 200], Slots(panel).Select(slot => (int)slot.X));
    }

    [Fact]
    public void Equal_cells_without_any_limit_stand_in_one_line()
    {
        // A horizontal stack offers its children unlimited width, so there is no room to divide
        // and the cells keep the widest child's 100.
        var stack = Add<StackPanel>(Root);
        stack.Orientation.Value = Orientation.Horizontal;
        var panel = Add<UniformWrapPanel>(stack);
        AddContent(panel, 100, 30);
        AddContent(panel, 100, 30);
        Step();
        Assert.Equal(new Size(200, 30), panel.DesiredSize.Value);
    }

    [Fact]
    public void An_unclipped_panel_centres_what_is_larger_than_it()
    {
        var panel = Add<UnclippedPanel>(Root);
        panel.Width.Value = Length.FromAbsolute(100);
        var child = AddContent(panel, 300, 10, HorizontalAlignment.Center);
        Step();
        // The child keeps its full 300 and the excess is shared by both sides: (100 - 300) / 2 =
        // -100.
        Assert.Equal((-100f, 300f), (child.FinalRect!.Value.X, child.RenderSize.Value.Width));
    }

    [Fact]
    public void A_dock_panel_gives_each_side_what_it_wants_and_the_rest_to_the_last()
    {
        var panel = Add<DockPanel>(Root);
        (panel.Width.Value, panel.Height.Value, panel.Padding.Value) = (Length.FromAbsolute(200), Length.FromAbsolute(200), new(10, 10, 10, 10));
        foreach (var side in new[] { Dock.Top, Dock.Left, Dock.Right, Dock.Bottom, Dock.Left })
        {
            DockPanel.SetDock(AddContent(panel, 20, 30), side);
        }

        Step();
        // Each child takes its side from what the earlier ones left, so order matters. Inside the
        // padding 180 by 180 remain; the top child takes 30 of the height, the left and right ones
        // 20 of the width each, the bottom one 30 more, and the last fills the remaining 140 by
        // 120.
        Assert.Equal([new(10, 10, 180, 30), new(10, 40, 20, 150), new(170, 40, 20, 150), new(30, 160, 140, 30), new(30, 40, 140, 120)], Slots(panel));
        panel.LastChildFill.Value = false;
        Step();
        // Without filling, the last child keeps its own width of 20 at the left but still gets the
        // full remaining height.
        Assert.Equal(new(30, 40, 20, 120), Slots(panel)[^1]);
    }

    /// <summary>
    /// A child docked right stands at the end of the line, here at 100 - 30 = 70, and closes it for
    /// a child docked to the top, even if there is room. Further right-docked children join the
    /// same line inwards: 80, then 70.
    /// </summary>
    [Theory]
    [InlineData(new[] { 30f, 30, 30 }, new[] { Dock.Top, Dock.Right, Dock.Top }, new[] { 0f, 70, 0 }, new[] { 0f, 0, 10 })]
    [InlineData(new[] { 30f, 20, 10 }, new[] { Dock.Top, Dock.Right, Dock.Right }, new[] { 0f, 80, 70 }, new[] { 0f, 0, 0 })]
    [InlineData(new[] { 150f, 40 }, new[] { Dock.Top, Dock.Top }, new[] { 0f, 0 }, new[] { 0f, 10 })]
    public void Children_docked_to_the_far_end_finish_their_line(float[] widths, Dock[] sides, float[] x, float[] y)
    {
        var panel = Add<DockedWrapPanel>(Root);
        panel.Width.Value = Length.FromAbsolute(100);
        foreach (var (width, side) in widths.Zip(sides))
        {
            DockPanel.SetDock(AddContent(panel, width, 10), side);
        }

        Step();
        Assert.Equal(x.Zip(y), Slots(panel).Select(slot => (slot.X, slot.Y)));
    }

    [Fact]
    public void A_padding_larger_than_its_control_leaves_nothing()
    {
        var control = Add<ContentControl>(Root);
        control.Padding.Value = new(10, 10, 10, 10);
        var content = AddContent(control, 7, 3);
        // The padding takes 20 from a room of 15. The content must be offered zero, not a negative
        // size.
        control.Measure(new(15, 15), MeasureContext.Default);
        Assert.Equal(Size.Zero, content.Offered);
        control.Measure(new(100, 100), MeasureContext.Default);
        Assert.Equal(new Size(27, 23), control.DesiredSize.Value);
        EngineObject.DestroyImmediate(content.SceneObject);
        control.Measure(new(100, 100), MeasureContext.Default);
        // Without content the padding counts for nothing either. DestroyImmediate removes the
        // content before the next measure.
        Assert.Equal(Size.Zero, control.DesiredSize.Value);
    }

    [Fact]
    public void A_panel_follows_its_child_objects()
    {
        var stack = Add<StackPanel>(Root);
        // A child object without an element must not appear among the panel's children or take any
        // room.
        new SceneObject("ornament").Transform.SetParent(stack.Transform);
        var (first, second) = (AddContent(stack, 1, 10), AddContent(stack, 1, 20));
        Step();
        Assert.Equal([first, second], stack.InternalChildren);
        // The order of the child objects is the order of the layout, so after the move the first
        // child starts below the second's 20.
        second.Transform.SetAsFirstSibling();
        Step();
        Assert.Equal((0f, 20f), (Place(second).Y, Place(first).Y));
        EngineObject.Destroy(second.SceneObject);
        // Two steps leave time for the destroyed child to go and for the stack to close the gap.
        Step();
        Step();
        Assert.Equal(0, Place(first).Y);
    }

    /// <summary>
    /// At 2:1 a room of 320 by 320 offers 320 by 160. A centred element shrinks to the smallest 2:1
    /// box around its content of 100 by 100, a stretched one keeps the offer, and one allowed to be
    /// longer takes the full height.
    /// </summary>
    [Theory]
    [InlineData(false, HorizontalAlignment.Center, 320, 160, 200, 100)]
    [InlineData(false, HorizontalAlignment.Stretch, 320, 160, 320, 160)]
    [InlineData(true, HorizontalAlignment.Stretch, 320, 320, 320, 320)]
    public void A_fixed_ratio_holds_for_content_and_element(bool longer, HorizontalAlignment alignment, float offeredWidth, float offeredHeight, float width, float height)
    {
        var element = Add<FixedAspectRatio>(Root);
        (element.WidthRatio, element.HeightRatio, element.IsAllowedLongerHeight) = (2, 1, longer);
        (element.HorizontalAlignment.Value, element.VerticalAlignment.Value) = (alignment, VerticalAlignment.Center);
        var content = AddContent(element, 100, 100);
        element.Measure(new(320, 320), MeasureContext.Default);
        Assert.Equal((new Size(offeredWidth, offeredHeight), new Size(width, height)), (content.Offered, element.DesiredSize.Value));
    }

    [Fact]
    public void Relative_lengths_inside_a_fixed_ratio_scale_with_it()
    {
        var element = Add<FixedAspectRatio>(Root);
        (element.WidthRatio, element.HeightRatio) = (1, 1);
        var content = AddContent(element, 0, 0);
        content.Width.Value = new(0.5f, true);
        element.Measure(new(320, 320), new(new(320, 568), false));
        Assert.Equal(160, content.DesiredSize.Value.Width);
    }

    [Fact]
    public void A_placeholder_takes_size_and_place_of_its_source()
    {
        var frame = Add<StackPanel>(Root);
        AddContent(frame, 10, 15);
        var source = AddContent(frame, 120, 40);
        source.Margin.Value = new(30, 5, 0, 0);
        source.SetProperty(new UIElement.SharedSizeProperty { Value = "badge" });
        var hole = Add<Panel>(frame);
        hole.Margin.Value = new(7, 0, 0, 0);
        var placeholder = Add<Placeholder>(hole);
        placeholder.SourceName = "badge";
        Step();
        // The place is relative to the hole. The source stands at (30, 15 + 5 = 20) and the hole
        // at (7, 20 + 40 = 60), so the placeholder is at 30 - 7 = 23 and 20 - 60 = -40.
        Assert.Equal(new Rectangle(23, -40, 120, 40), Place(placeholder));
        Assert.Same(source, UIElement.GetElement("badge"));

        // The new child pushes source and hole down by the same 100, so their distance must not
        // change.
        AddContent(frame, 10, 100).Transform.SetAsFirstSibling();
        Step();
        Assert.Equal(new Rectangle(23, -40, 120, 40), Place(placeholder));
        source.Margin.Value = new(40, 5, 0, 0);
        Step();
        Assert.Equal(33, Place(placeholder).X);

        source.Visibility.Value = Visibility.Collapsed;
        Step();
        Assert.Equal(Size.Zero, placeholder.RenderSize.Value);

        // Placeholders are looked up by source name, so a new name has to move this one from the
        // old entry to the new.
        placeholder.SourceName = "other";
        Assert.Empty(Placeholder.GetPlaceholders("badge"));
        Assert.Equal([placeholder], Placeholder.GetPlaceholders("other"));
        // A destroyed source must give up its name, or the lookup would return a dead element.
        EngineObject.DestroyImmediate(source.SceneObject);
        Assert.Null(UIElement.GetElement("badge"));
    }
}
