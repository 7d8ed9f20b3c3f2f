/*
 * Checks the rectangles that layout groups, size fitters and the canvas scaler give to objects on
 * a canvas. Tests of groups add children with known sizes, then call Boxes, which steps the loop
 * once so that the layout runs before it reads the world boxes. The aspect and scaler tests read
 * their results straight after setting the properties, without a step. Y grows upwards, so the top
 * of a group has the larger values.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class LayoutTests : UiTest
{
    /// <summary>
    /// With 100 to share, both get their preferred 20 and 40, with 5 between. With 35, the 30 left
    /// after spacing just covers the minimums 10 and 20. When expanding, the spare 35 is halved,
    /// which makes 37.5 and 57.5.
    /// </summary>
    [Theory]
    [InlineData(100, false, "0+20 25+40")]
    [InlineData(35, false, "0+10 15+20")]
    [InlineData(100, true, "0+37.5 42.5+57.5")]
    public void A_row_shares_its_room_out(float width, bool expands, string expected)
    {
        var group = Add<HorizontalLayoutGroup>(0, 0, width, 50);
        (group.Spacing, group.ChildForceExpandWidth, group.ChildForceExpandHeight) = (5, expands, false);
        AddElement(group, min: new(10, 5), preferred: new(20, 10));
        AddElement(group, min: new(20, 5), preferred: new(40, 10));
        Assert.Equal(expected, string.Join(' ', Boxes(group).Select(box => $"{box.X}+{box.Width}")));
    }

    [Fact]
    public void Alignment_and_padding_place_children_that_dont_fill_the_room()
    {
        var group = Add<VerticalLayoutGroup>(0, 0, 100, 100);
        (group.ChildForceExpandWidth, group.ChildForceExpandHeight, group.ChildAlignment) = (false, false, TextAnchor.LowerRight);
        group.Padding = new() { Right = 10, Bottom = 20 };
        AddElement(group, default, new(30, 10));
        // Right padding gives x = 100 - 10 - 30 = 60, and bottom padding gives y = 20. In the
        // upper left corner neither counts, and y is 100 - 10 = 90.
        Assert.Equal([new(60, 20, 30, 10)], Boxes(group));

        group.ChildAlignment = TextAnchor.UpperLeft;
        Assert.Equal([new(0, 90, 30, 10)], Boxes(group));
    }

    /// <summary>
    /// Three cells of 20 with gaps of 5 take 70 of the 75, so the fourth wraps. The top row lies at
    /// 100 - 20 = 80, the next at 55. Starting at the lower right only turns the filling order: the
    /// block itself stays at the upper left, its right edge at 70. The fixed rows set no count and
    /// get two.
    /// </summary>
    [Theory]
    [InlineData(GridCorner.UpperLeft, GridAxis.Horizontal, GridConstraint.Flexible, "0,80 25,80 50,80 0,55")]
    [InlineData(GridCorner.LowerRight, GridAxis.Horizontal, GridConstraint.Flexible, "50,55 25,55 0,55 50,80")]
    [InlineData(GridCorner.UpperLeft, GridAxis.Vertical, GridConstraint.FixedRowCount, "0,80 0,55 25,80 25,55")]
    [InlineData(GridCorner.UpperLeft, GridAxis.Horizontal, GridConstraint.FixedColumnCount, "0,80 25,80 0,55 25,55")]
    public void A_grid_fills_its_cells_from_a_corner(GridCorner corner, GridAxis axis, GridConstraint constraint, string expected)
    {
        var grid = Add<GridLayoutGroup>(0, 0, 75, 100);
        (grid.CellSize, grid.Spacing, grid.StartCorner, grid.StartAxis, grid.Constraint) = (new(20), new(5), corner, axis, constraint);
        for (var i = 0; i < 4; i++)
        {
            Add<Image>(0, 0, 1, 1, grid);
        }

        Assert.Equal(expected, string.Join(' ', Boxes(grid).Select(box => $"{box.X},{box.Y}")));
    }

    [Fact]
    public void A_fitter_follows_its_children_through_several_levels()
    {
        var outer = Add<VerticalLayoutGroup>(0, 0, 10, 10);
        outer.AddComponent<ContentSizeFitter>().VerticalFit = FitMode.PreferredSize;
        var inner = Add<VerticalLayoutGroup>(0, 0, 10, 10, outer);
        var element = AddElement(inner, default, new(10, 30));
        // Has the same height as the first element but is ignored, so the total is 30 and not 60.
        AddElement(inner, default, new(10, 30)).IgnoreLayout = true;
        // A single step must carry the height from the element through the inner group to the
        // fitter on the outer one.
        Loop.Step(0.1f);
        Assert.Equal(30, outer.RectTransform.Size.Y);

        element.PreferredHeight = 70;
        Loop.Step(0.1f);
        Assert.Equal(70, outer.RectTransform.Size.Y);

        element.SceneObject.SetActive(false);
        Loop.Step(0.1f);
        Assert.Equal(0, outer.RectTransform.Size.Y);
    }

    /// <summary>
    /// Width is twice the height. The first two modes keep 40 or 30 of the starting size and derive
    /// the other side. In the parent of 100 by 80, fitting is limited by the width (100 by 50) and
    /// enveloping by the height (160 by 80).
    /// </summary>
    [Theory]
    [InlineData(AspectMode.WidthControlsHeight, 40, 20)]
    [InlineData(AspectMode.HeightControlsWidth, 60, 30)]
    [InlineData(AspectMode.FitInParent, 100, 50)]
    [InlineData(AspectMode.EnvelopeParent, 160, 80)]
    public void A_rectangle_keeps_its_proportion(AspectMode mode, float width, float height)
    {
        var parent = Add<Image>(0, 0, 100, 80);
        var fitter = Add<AspectRatioFitter>(0, 0, 40, 30, parent);
        (fitter.AspectRatio, fitter.AspectMode) = (2, mode);
        Assert.Equal(new(width, height), fitter.RectTransform.Size);
    }

    [Fact]
    public void A_scaler_shows_the_reference_resolution_on_the_whole_screen()
    {
        var scaler = Canvas.AddComponent<CanvasScaler>();
        (scaler.UiScaleMode, scaler.ReferenceResolution) = (ScaleMode.ScaleWithScreenSize, Screen.Size / 2);
        Assert.Equal(Screen.Size / 2, ((RectTransform)Canvas.Transform).Size);
        // Half the screen as reference means a scale of 2, so (10, 20) on the canvas lands at (20,
        // 40).
        Assert.Equal(new(20, 40, 0), Add<Image>(10, 20, 5, 5).Transform.Position);
    }

    private LayoutElement AddElement(Component parent, Vector2 min, Vector2 preferred)
    {
        var element = Add<LayoutElement>(0, 0, 1, 1, parent);
        (element.MinWidth, element.MinHeight) = (min.X, min.Y);
        (element.PreferredWidth, element.PreferredHeight) = (preferred.X, preferred.Y);
        return element;
    }

    /// <summary>
    /// Steps the loop before reading, so settings and children must be complete by then. The boxes
    /// come in child order, which is what the expected strings rely on.
    /// </summary>
    private static Rect[] Boxes(LayoutGroup group)
    {
        Loop.Step(0.1f);
        return [.. group.Transform.Children.Select(child => ((RectTransform)child).WorldBox)];
    }
}
