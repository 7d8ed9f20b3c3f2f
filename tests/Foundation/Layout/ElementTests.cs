/*
 * Checks the layout of single elements in its three passes: Measure finds the wanted size, Arrange
 * places it in a slot, and Convert writes the result to the RectTransform. Some tests call the
 * passes directly, in that order, to control the room given; others let Step run a whole frame
 * from the root. Content supplies a fixed wish and counts its calls, which shows whether a pass
 * was skipped.
 */
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;
using Vector = Talmet.Quorin.Components.UI.Vector;

namespace Foundation.Tests.Layout;

public class ElementTests : LayoutTest
{
    /// <summary>
    /// Percentages refer to this size and not to the room offered: 50% gives 320 even where 1000 is
    /// available.
    /// </summary>
    private static readonly MeasureContext Basis = new(new(640, 1136), false);

    [Fact]
    public void A_new_element_is_dirty_and_automatic()
    {
        var element = new SceneObject().AddComponent<UIElement>();
        Assert.True(element.MeasureDirty && element.ArrangeDirty && element.ConvertDirty);
        Assert.Equal((Length.Auto, Length.PositiveInfinity, Length.RelativeZero), (element.Width.Value, element.MaxWidth.Value, element.MinWidth.Value));
        Assert.Equal((new Vector(0.5f, 0.5f), Vector.One), (element.Pivot.Value, element.Scale.Value));
        Assert.Null(element.AvailableSize);
    }

    /// <summary>
    /// The minimum beats the maximum: 100 between 120 and 80 becomes 120. With Auto the content's
    /// 20 is the start. A maximum of 19.6 is missed by 0.4 and lets the 20 stand, while 19.4 is
    /// missed by 0.6 and cuts it.
    /// </summary>
    [Theory]
    [InlineData("100", "120", "80", 120)]
    [InlineData("50%", "0", "Infinity", 320)]
    [InlineData("Auto", "30", "Infinity", 30)]
    [InlineData("Auto", "0", "10", 10)]
    [InlineData("Auto", "0", "19.6", 20)]
    [InlineData("Auto", "0", "19.4", 19.4f)]
    public void A_width_keeps_within_its_limits(string width, string min, string max, float expected)
    {
        var element = AddContent(Root, 20, 5);
        (element.Width.Value, element.MinWidth.Value, element.MaxWidth.Value) = (Read(width), Read(min), Read(max));
        element.Margin.Value = new(1, 0, 2, 0);
        element.Measure(new(1000, 1000), Basis);
        // The desired size includes the margin, here 1 + 2 on the width.
        Assert.Equal(new Size(expected + 3, 5), element.DesiredSize.Value);
        // The size before cutting is attached only where the content wanted more than it got; a
        // minimum that enlarges the element leaves nothing to remember.
        var isCut = expected == 10 || max == "19.4";
        Assert.Equal(isCut, element.GetProperty(true, UIPropertyFactory.UnclippedDesiredSizeProperty) is not null);

        static Length Read(string text) => (Length)ContentValue.Parse(typeof(Length), text)!;
    }

    [Fact]
    public void An_element_remembers_what_it_wanted_while_it_is_cut()
    {
        var element = AddContent(Root, 100, 50);
        element.Measure(new(80, 60), Basis);
        var unclipped = element.GetProperty(true, UIPropertyFactory.UnclippedDesiredSizeProperty);
        Assert.Equal((new Size(80, 50), new Size(100, 50)), (element.DesiredSize.Value, unclipped?.Value));
        // With enough room the remembered size must go, or the element would still pass for a cut
        // one.
        element.Measure(new(100, 60), Basis);
        Assert.Null(element.GetProperty(true, UIPropertyFactory.UnclippedDesiredSizeProperty));
    }

    /// <summary>
    /// Infinite room can't cut an infinite wish down, and NaN can't be compared with anything, so
    /// measuring stops here before such a size reaches the parent.
    /// </summary>
    [Theory]
    [InlineData(float.PositiveInfinity, " has infinite clipped desired size")]
    [InlineData(float.NaN, " has NaN clipped desired size")]
    public void An_endless_wish_in_endless_room_is_an_error_that_names_the_element(float wanted, string problem)
    {
        var element = AddContent(Root, wanted, 1);
        element.SceneObject.Name = "Banner";
        var error = Assert.Throws<InvalidOperationException>(() => element.Measure(new(float.PositiveInfinity, 100), Basis));
        Assert.Equal("Banner" + problem, error.Message);
    }

    /// <summary>
    /// The slot is 300 wide and the content 100. Right gives 300 − 100 − 10 = 190. In the centre a
    /// margin of 20 narrows the room first, 20 + (280 − 100) / 2 = 110, but one of −20 doesn't
    /// widen it: (300 − 100) / 2 − 20 = 80. Stretch takes what the margins leave, 270.
    /// </summary>
    [Theory]
    [InlineData(HorizontalAlignment.Left, 10, 0, 10, 100)]
    [InlineData(HorizontalAlignment.Right, 0, 10, 190, 100)]
    [InlineData(HorizontalAlignment.Center, -20, 0, 80, 100)]
    [InlineData(HorizontalAlignment.Center, 20, 0, 110, 100)]
    [InlineData(HorizontalAlignment.Stretch, 10, 20, 10, 270)]
    public void An_element_stands_in_its_slot_by_its_alignment(HorizontalAlignment alignment, float left, float right, float x, float width)
    {
        var element = AddContent(Root, 100, 50, alignment);
        element.Margin.Value = new(left, 0, right, 0);
        element.Measure(new(300, 50), Basis);
        element.Arrange(new(0, 0, 300, 50), ArrangeContext.Default);
        Assert.Equal((x, width), (element.ArrangeOffset.X, element.RenderSize.Value.Width));
    }

    [Fact]
    public void A_set_width_stands_in_the_middle_instead_of_stretching()
    {
        var element = AddContent(Root, 0, 0, HorizontalAlignment.Stretch, VerticalAlignment.Stretch);
        element.Width.Value = Length.FromAbsolute(100);
        Step();
        // A fixed width can't stretch, so it is centred at (640 − 100) / 2 = 270, while the
        // automatic height still fills the screen.
        Assert.Equal(new Rectangle(270, 0, 100, 1136), Place(element));
    }

    [Fact]
    public void What_did_not_change_is_not_laid_out_again()
    {
        var stack = Add<StackPanel>(Root);
        var (first, second) = (AddContent(stack, 10, 10), AddContent(stack, 10, 10));
        Step();
        // Taken after the first layout, so that what follows counts only the later passes.
        var (before, beforeSecond) = ((first.Measured, first.Arranged), second.Measured);
        Step();
        second.Wanted = new(10, 20);
        // Wanted is a plain property that tells no one, so the change has to be announced by hand.
        // The mark climbs to the root but spares the sibling.
        second.InvalidateMeasure();
        Assert.True(stack.MeasureDirty && Root.MeasureDirty && !first.MeasureDirty);
        Step();
        // The second element grows below the first, whose slot stays the same; so the first is
        // neither measured nor arranged again.
        Assert.Equal((before, beforeSecond + 1), ((first.Measured, first.Arranged), second.Measured));
        // Same size, nothing dirty: only Force makes the element measure once more.
        first.Measure(first.AvailableSize!.Value, Basis with { Force = true });
        Assert.Equal(before.Measured + 1, first.Measured);
    }

    /// <summary>
    /// Both affect only how the rectangle is written, so the convert mark climbs to the root while
    /// the measure stays valid.
    /// </summary>
    [Fact]
    public void Scale_and_pivot_need_no_new_measure()
    {
        var element = AddContent(Root, 10, 10);
        Step();
        element.Scale.Value = new(2, 2);
        Assert.Equal((false, true, true), (Root.MeasureDirty, element.ConvertDirty, Root.ConvertDirty));
    }

    [Fact]
    public void A_hidden_element_keeps_its_place_and_a_collapsed_one_does_not()
    {
        var stack = Add<StackPanel>(Root);
        var (first, second) = (AddContent(stack, 10, 30), AddContent(stack, 10, 10));
        Step();
        first.Visibility.Value = Visibility.Hidden;
        // Hiding takes effect at once, without a step, and needs no new layout because the room is
        // kept.
        Assert.False(first.SceneObject.ActiveSelf || Root.MeasureDirty);
        first.Visibility.Value = Visibility.Collapsed;
        Step();
        Assert.Equal(0, Place(second).Y);
        first.Visibility.Value = Visibility.Visible;
        Step();
        // Coming back from collapsed has to restore both the active object and the 30 of room
        // above the second element.
        Assert.Equal((true, 30f), (first.SceneObject.ActiveSelf, Place(second).Y));
    }

    [Fact]
    public void An_element_that_was_passed_over_while_collapsed_is_found_again()
    {
        var panel = Add<UniformWrapPanel>(Root);
        var element = AddContent(panel, 10, 10);
        // Collapsed before its first layout, the element has never had a real size; becoming
        // visible must be enough to have it measured.
        element.Visibility.Value = Visibility.Collapsed;
        Step();
        element.Visibility.Value = Visibility.Visible;
        Step();
        Assert.Equal(10, element.DesiredSize.Value.Width);
    }

    [Fact]
    public void A_destroyed_element_ignores_later_changes()
    {
        var element = AddContent(Root, 10, 10);
        Step();
        // Only the component goes, its scene object lives on. The later changes must neither throw
        // nor switch that object off.
        EngineObject.DestroyImmediate(element);
        element.Width.Value = Length.FromAbsolute(5);
        element.Visibility.Value = Visibility.Hidden;
        Assert.True(element.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// The rectangle shrinks by the scale around its pivot, so that scaling brings it back to the
    /// same area. At scale 2 the 100 × 50 become 50 × 25 around the centre (60, −45): 60 ± 25 gives
    /// 35 and 85, −45 ± 12.5 gives −57.5 and −32.5. The y values are negative because layout counts
    /// downwards and the rectangle upwards.
    /// </summary>
    [Theory]
    [InlineData(1, 10, -70, 110, -20)]
    [InlineData(2, 35, -57.5f, 85, -32.5f)]
    public void A_scale_magnifies_what_an_element_draws_within_the_same_place(float scale, float left, float bottom, float right, float top)
    {
        var element = AddContent(Root, 100, 50);
        element.Scale.Value = new(scale, scale);
        element.Measure(new(500, 500), Basis);
        element.Arrange(new(10, 20, 500, 500), ArrangeContext.Default);
        element.Convert(new(false, Vector.One));

        var rectangle = element.RectTransform;
        Assert.Equal((new Vector2(left, bottom), new Vector2(right, top)), (rectangle.OffsetMin, rectangle.OffsetMax));
        Assert.Equal((new Vector2(100, 50) / scale, new Vector3(scale, scale, 1)), (rectangle.SizeDelta, rectangle.LocalScale));
    }

    /// <summary>
    /// The scale of the panel must not reach its children. The uneven pivots make an error show as
    /// a shift, which centred ones might hide.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 3)]
    public void A_scaled_panel_leaves_its_children_where_they_are(float panelScale, float childScale)
    {
        var panel = Add<Panel>(Root);
        var child = AddContent(panel, 100, 60);
        (panel.Scale.Value, child.Scale.Value) = (new(panelScale, panelScale), new(childScale, childScale));
        (panel.Pivot.Value, child.Pivot.Value, child.Margin.Value) = (new(0.2f, 0.7f), new(0.1f, 0.9f), new(40, 20, 0, 0));
        Step();

        Span<Vector3> corners = stackalloc Vector3[4];
        panel.RectTransform.GetWorldCorners(corners);
        // Copied out first, because the next call overwrites the same four corners. Index 1 is the
        // top left and index 3 the bottom right.
        var screen = corners[1];
        child.RectTransform.GetWorldCorners(corners);
        Assert.Equal(new Vector3(40, -20, 0), Rounded(corners[1] - screen));
        Assert.Equal(new Vector3(140, -80, 0), Rounded(corners[3] - screen));
        // The child's own scale undoes that of its parent: 1 under a panel of 2 is written as 0.5,
        // and the product on screen is 1 again.
        Assert.Equal(childScale / panelScale, child.RectTransform.LocalScale.X);

        static Vector3 Rounded(Vector3 point) => new(MathF.Round(point.X, 2), MathF.Round(point.Y, 2), point.Z);
    }

    /// <summary>
    /// One axis of 0 is enough to take both to 0, in the size and in the scale. Dividing the size
    /// by such a scale would give no usable number.
    /// </summary>
    [Fact]
    public void An_element_without_any_scale_disappears()
    {
        var element = AddContent(Root, 100, 50);
        element.Scale.Value = new(0, 1);
        Step();
        Assert.Equal((Vector2.Zero, new Vector3(0, 0, 1)), (element.RectTransform.SizeDelta, element.RectTransform.LocalScale));
    }

    [Fact]
    public void Listeners_hear_each_rewriting_of_a_rectangle_children_first()
    {
        var panel = Add<Panel>(Root);
        var child = AddContent(panel, 10, 10);
        var heard = new List<(string Name, RectTransformSettingsChangeSet Change)>();
        panel.AfterConvertAsObservable().Subscribe(change => heard.Add(("panel", change)));
        child.AfterConvertAsObservable().Subscribe(change => heard.Add(("child", change)));
        Step();
        // Nothing changed since the step before, so this one must not notify again.
        Step();
        Assert.Equal(["child", "panel"], heard.Select(entry => entry.Name));
        Assert.Equal(RectTransformSettings.FromRectTransform(child.RectTransform), heard[0].Change.NewValue);
        Assert.Equal(child.RectTransform.Position, heard[0].Change.NewWorldPosition);
    }

    [Fact]
    public void A_suspended_rectangle_belongs_to_others_until_it_is_given_back()
    {
        var element = AddContent(Root, 10, 10);
        Step();
        element.IsSuspendedConvert = true;
        element.Margin.Value = new(50, 0, 0, 0);
        // The layout runs with the new margin, but the rectangle isn't written, so it still shows
        // 0. The next step after the release catches up.
        Step();
        Assert.Equal(0, Place(element).X);
        element.IsSuspendedConvert = false;
        Step();
        Assert.Equal(50, Place(element).X);
    }

    [Fact]
    public void A_subtree_that_moves_to_another_screen_is_laid_out_there()
    {
        var other = new SceneObject("other").AddComponent<UISystem>();
        var otherStack = Add<StackPanel>(other);
        var panel = Add<Panel>(Root);
        var child = AddContent(panel, 10, 10);
        Step();
        panel.Transform.SetParent(otherStack.Transform);
        Step();
        Assert.Same(other, child.UISystem);
        // A change made after the move proves that the child now reports to the new screen and is
        // converted there.
        child.Scale.Value = new(3, 3);
        Step();
        Assert.Equal(3, child.RectTransform.LocalScale.X);
        // The base class destroys only its own screen.
        EngineObject.DestroyImmediate(other.SceneObject);
    }

    [Fact]
    public void Attached_properties_are_found_by_kind()
    {
        var element = AddContent(Root, 10, 10);
        Step();
        Assert.Null(element.GetProperty(UIPropertyFactory.DockProperty));
        DockPanel.SetDock(element, Dock.Left);
        // Setting a kind again replaces the value instead of adding a second property.
        DockPanel.SetDock(element, Dock.Right);
        var view = element.GetProperty(UIPropertyFactory.DockProperty)!;
        Assert.Equal((Dock.Right, 1), (view.Value, element.AttachedProperties.Count));
        // The view is live: what is written to it is read back through the panel's getter.
        view.Value = Dock.Bottom;
        Assert.Equal(Dock.Bottom, DockPanel.GetDock(element));

        // Replacing the list compares values: an equal Bottom in a new object leaves the measure
        // valid, and only the change to Top makes it dirty.
        element.AttachedProperties = [new DockPanel.DockProperty { Value = Dock.Bottom }];
        Assert.False(element.MeasureDirty);
        element.AttachedProperties = [new DockPanel.DockProperty { Value = Dock.Top }];
        Assert.True(element.MeasureDirty);
        Assert.True(element.RemoveProperty(element.GetProperty(UIPropertyFactory.DockProperty)!));
        Assert.Empty(element.AttachedProperties);
    }
}
