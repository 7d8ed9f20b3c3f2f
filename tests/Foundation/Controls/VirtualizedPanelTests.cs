/*
 * Checks panels that lay out many records with few child elements. A record holds a size and says
 * whether a child stands in for it; measuring the panel matches children to records, takes over
 * the sizes of the children and works out the lines. Most tests build a stack with NewStack, set
 * assignments on its records, run a layout with Step and then read slots, rectangles or records.
 * Records are 20 high and children 30, so a position tells which records have been measured
 * through a child.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class VirtualizedPanelTests : LayoutTest
{
    [Fact]
    public void Without_records_a_long_list_is_a_plain_stack()
    {
        var panel = Add<VirtualizedStackPanel>(Root);
        panel.Spacing.Value = Length.FromAbsolute(5);
        AddContent(panel, 10, 10);
        AddContent(panel, 10, 20);
        Step();
        // The second slot starts at 10 + 5. The spacing counts towards the line that follows it,
        // so the second line is 5 + 20 = 25 long.
        Assert.Equal([0f, 15], Slots(panel).Select(slot => slot.Y));
        Assert.Equal([10f, 25], panel.LineLengths.Value);
    }

    [Fact]
    public void Children_stand_where_their_records_are_and_the_rest_keeps_its_room()
    {
        var panel = NewStack(10, 3);
        foreach (var index in new[] { 2, 3, 4 })
        {
            panel.VirtualChildren[index].IsAssignedInstance.Value = true;
        }

        Step();
        // Two unmeasured records of 20 lie above record 2, so it starts at 40; the next ones
        // follow in steps of the measured 30.
        Assert.Equal([40f, 70, 100], Slots(panel).Select(slot => slot.Y));
        Assert.Equal((30f, 9), (panel.VirtualChildren[3].DesiredSize.Value.Height, panel.VirtualChildren[9].LineIndex));

        panel.VirtualChildren[2].IsAssignedInstance.Value = false;
        panel.VirtualChildren[5].IsAssignedInstance.Value = true;
        panel.LayoutChildren();
        // A record that loses its child keeps the size measured last. Record 3 thus stays at 20 +
        // 20 + 30 = 70, and what is on view doesn't jump.
        Assert.Equal(30, panel.VirtualChildren[2].DesiredSize.Value.Height);
        Assert.Equal([70f, 100, 130], panel.InternalChildren.Select(child => Place(child).Y));
    }

    [Fact]
    public void Records_name_their_children_and_unused_ones_collapse()
    {
        var panel = NewStack(10, 4);
        Assign(panel, 5, 2);
        Assign(panel, 6, 0);
        Step();
        // Children 1 and 3 are named by no record, so they collapse instead of staying at an old
        // place.
        Assert.Equal([Visibility.Visible, Visibility.Collapsed, Visibility.Visible, Visibility.Collapsed], panel.InternalChildren.Select(child => child.Visibility.Value));
        // Child 2 stands for record 5 at 5 × 20 = 100, and child 0 for record 6 at 100 + 30 = 130:
        // the order of the records decides, not that of the children.
        Assert.Equal((130f, 100f), (Place(panel.InternalChildren[0]).Y, Place(panel.InternalChildren[2]).Y));
    }

    /// <summary>
    /// In turn: two children for one record, two records that name child 1, child 5 where there are
    /// only two, and an assigned record with no child at all. Assert.Throws wants exactly the given
    /// type, not one derived from it.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 0, null, typeof(IndexOutOfRangeException), "InternalChildren is greater than VirtualChildren")]
    [InlineData(3, 2, 1, 1, typeof(InvalidOperationException), "AssignedInstanceIndex is duplicate.")]
    [InlineData(3, 2, 5, null, typeof(IndexOutOfRangeException), "Invalid instance index[5] is assigned to virtual element")]
    [InlineData(3, 0, null, null, typeof(IndexOutOfRangeException), "InternalChildren is less than need to show instances")]
    public void Assignments_that_make_no_sense_are_errors(int records, int children, int? first, int? second, Type type, string message)
    {
        var panel = NewStack(records, children);
        Assign(panel, 0, first);
        if (second is not null)
        {
            Assign(panel, 1, second);
        }

        var error = Assert.Throws(type, () => panel.Measure(new(100, 100), MeasureContext.Default));
        Assert.Equal(message, error.Message);
    }

    [Fact]
    public void An_assignment_stays_within_the_panel_and_a_new_record_does_not()
    {
        var panel = NewStack(3, 1);
        Step();
        panel.VirtualChildren[1].IsAssignedInstance.Value = true;
        // The room taken in the parent is left as it was, so scrolling through assignments doesn't
        // dirty the screen; a record added below changes the total length and must reach the root.
        Assert.Equal((true, false), (panel.MeasureDirty, Root.MeasureDirty));
        panel.VirtualChildren.Add(new(new(10, 20)));
        Assert.True(Root.MeasureDirty);
    }

    [Fact]
    public void Lines_are_told_only_when_they_change()
    {
        var panel = NewStack(3, 0);
        var told = 0;
        panel.LineLengths.Subscribe(_ => told++);
        Step();
        panel.InvalidateMeasure();
        Step();
        // The panel is measured twice after subscribing, yet the second pass finds equal lengths
        // and adds no third notice.
        Assert.Equal(2, told);
        panel.VirtualChildren.RemoveAt(0);
        // Called directly, this renews the lines without a layout.
        panel.CalculateLines();
        Assert.Equal((3, 2), (told, panel.LineLengths.Value.Length));
    }

    [Fact]
    public void Cells_and_wrapped_items_know_their_lines()
    {
        var root = Add<Panel>(Root);
        var (cells, wrap) = (Add<VirtualizedUniformWrapPanel>(root), Add<VirtualizedWrapPanel>(root));
        (cells.Width.Value, wrap.Width.Value) = (Length.FromAbsolute(100), Length.FromAbsolute(100));
        for (var i = 0; i < 7; i++)
        {
            cells.VirtualChildren.Add(new(new(30, 10)));
            // The first item is 80 wide, so another 30 would reach 110 and has to wrap. After it,
            // three items of 30 fit into 100.
            wrap.VirtualChildren.Add(new(new(i == 0 ? 80 : 30, 10 + i)));
        }

        Step();
        Assert.Equal([0, 0, 0, 1, 1, 1, 2], cells.VirtualChildren.Select(record => record.LineIndex));
        Assert.Equal([10f, 10, 10], cells.LineLengths.Value);
        Assert.Equal([0, 1, 1, 1, 2, 2, 2], wrap.VirtualChildren.Select(record => record.LineIndex));
        // A line is as long as its tallest item: items 1 to 3 give 13 and items 4 to 6 give 16.
        Assert.Equal([10f, 13, 16], wrap.LineLengths.Value);
        // Lines follow one another across the direction in which items are placed, so this is the
        // opposite of Orientation and turns with it.
        Assert.Equal(Orientation.Vertical, cells.VirtuallizeOrientation.Value);
        cells.Orientation.Value = Orientation.Vertical;
        Assert.Equal(Orientation.Horizontal, cells.VirtuallizeOrientation.Value);
    }

    [Fact]
    public void A_sample_tells_how_large_items_will_be_and_goes_back_to_its_place()
    {
        var panel = Add<VirtualizedStackPanel>(Root);
        var shelf = new SceneObject("shelf").AddComponent<UIElement>();
        var sample = AddContent(shelf, 70, 30);
        // Before the panel has been laid out there is no size to measure the sample with, and the
        // answer is zero.
        Assert.Equal(Size.Zero, panel.GetDesiredSize(sample));
        Step();
        Assert.Equal((new Size(70, 30), shelf), (panel.GetDesiredSize(sample), sample.VisualParent));
        // The shelf stands outside the screen, so Dispose of the base class wouldn't remove it.
        EngineObject.DestroyImmediate(shelf.SceneObject);
    }

    /// <summary>
    /// With null as the instance the record is assigned but names no child, and the panel picks one
    /// itself.
    /// </summary>
    private static void Assign(VirtualizedPanelBase panel, int record, int? instance)
    {
        panel.VirtualChildren[record].AssignedInstanceIndex.Value = instance;
        panel.VirtualChildren[record].IsAssignedInstance.Value = true;
    }

    /// <summary>Records of 20 pixels, and children that turn out to be 30 high.</summary>
    private VirtualizedStackPanel NewStack(int records, int children)
    {
        var panel = Add<VirtualizedStackPanel>(Root);
        for (var i = 0; i < records; i++)
        {
            panel.VirtualChildren.Add(new(new(10, 20)));
        }

        for (var i = 0; i < children; i++)
        {
            AddContent(panel, 10, 30);
        }

        return panel;
    }
}
