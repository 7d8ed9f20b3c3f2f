/*
 * Checks how a gauge turns its value into a visible length. A scaling gauge changes its rectangle,
 * while a cut gauge leaves the rectangle alone and trims the mesh handed to ModifyMesh. The cut
 * tests get a laid-out gauge from NewCutGauge, fill a VertexHelper by hand and compare the
 * vertices that remain. The last test follows a gauge whose shown value lags behind its real one.
 */
using Foundation.Tests.Layout;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Foundation.Tests.Controls;

public class GaugeTests : LayoutTest
{
    /// <summary>
    /// The ratio is 25 / 100, so 50 of 200 units remain across or 25 of 100 down. Growth from the
    /// far side moves the origin as well: 200 - 50 = 150 and 100 - 25 = 75.
    /// </summary>
    [Theory]
    [InlineData(Direction.LeftToRight, 0, 0, 50, 100)]
    [InlineData(Direction.RightToLeft, 150, 0, 50, 100)]
    [InlineData(Direction.TopToBottom, 0, 0, 200, 25)]
    [InlineData(Direction.BottomToTop, 0, 75, 200, 25)]
    public void A_scaling_gauge_is_as_long_as_its_ratio_without_a_new_layout(Direction direction, float x, float y, float width, float height)
    {
        var gauge = Add<Gauge>(Root);
        (gauge.Width.Value, gauge.Height.Value) = (Length.FromAbsolute(200), Length.FromAbsolute(100));
        (gauge.HorizontalAlignment.Value, gauge.VerticalAlignment.Value) = (HorizontalAlignment.Left, VerticalAlignment.Top);
        gauge.IncreasingDirection = direction;
        Step();
        gauge.Value.Value = 25;
        // No step runs between the new value and this check, so the place must change at once and
        // leave the layout of Root valid.
        Assert.Equal((false, new Rectangle(x, y, width, height)), (Root.IsLayoutDirty, Place(gauge)));
    }

    [Fact]
    public void A_ratio_of_nothing_is_nothing()
    {
        var gauge = Add<Gauge>(Root);
        Step();
        // The ratio is not capped at 1, and a maximum of 0 gives 0 instead of a division by zero.
        gauge.Value.Value = 150;
        Assert.Equal(1.5f, gauge.CurrentRatio!.Value);
        gauge.MaxValue.Value = 0;
        Assert.Equal(0, gauge.CurrentRatio.Value);
        gauge.Stretch.Value = Stretch.Uniform;
        Assert.Equal(Stretch.Fill, gauge.Stretch.Value);
    }

    /// <summary>
    /// Mesh positions grow upwards, unlike those from Place, so BottomToTop keeps 0 to 30 and
    /// TopToBottom keeps 70 to 100.
    /// </summary>
    [Theory]
    [InlineData(Direction.LeftToRight, 30, 0, 30, 0.3f)]
    [InlineData(Direction.RightToLeft, 30, 70, 100, 0.7f)]
    [InlineData(Direction.BottomToTop, 30, 0, 30, 0.3f)]
    [InlineData(Direction.TopToBottom, 30, 70, 100, 0.7f)]
    public void A_cut_gauge_shows_the_picture_up_to_its_ratio(Direction direction, float value, float start, float end, float coordinate)
    {
        var gauge = NewCutGauge(direction, value);
        var mesh = new VertexHelper();
        mesh.AddRect(gauge.RectTransform.Rect, new(0, 0, 1, 1), Color.White);
        gauge.ModifyMesh(mesh);

        var isVertical = direction is Direction.BottomToTop or Direction.TopToBottom;
        var origin = gauge.RectTransform.Rect.Min;
        // Reduces the four corners to position and texture coordinate along the cut axis. Distinct
        // leaves one pair for each edge, and Order puts the lower edge first. Rounding lets the
        // positions be compared exactly.
        var corners = Enumerable.Range(0, 4).Select(i => (Place: mesh[i].Position - new Vector3(origin, 0), mesh[i].Uv0))
            .Select(corner => isVertical ? (MathF.Round(corner.Place.Y, 3), corner.Uv0.Y) : (MathF.Round(corner.Place.X, 3), corner.Uv0.X)).Distinct().Order().ToArray();
        Assert.Equal((start, end), (corners[0].Item1, corners[1].Item1));
        // Only the edge that was cut has a new texture coordinate: the upper one if the picture
        // still starts at 0, otherwise the lower one.
        Assert.Equal(coordinate, start == 0 ? corners[1].Item2 : corners[0].Item2, 4);
    }

    [Fact]
    public void A_cut_between_borders_meets_the_middle_of_the_picture()
    {
        var gauge = NewCutGauge(Direction.LeftToRight, 50);
        var mesh = new VertexHelper();
        var left = gauge.RectTransform.Rect.X;
        // Three strips stand for a picture with borders. The cut at 50 keeps the first whole,
        // shortens the second from 90 to 50 and drops the third, so no vertex stays at 90 or 100.
        foreach (var (from, to) in new[] { (0f, 10f), (10f, 90f), (90f, 100f) })
        {
            mesh.AddRect(new(left + from, 0, to - from, 10), new(from / 100, 0, (to - from) / 100, 1), Color.White);
        }

        gauge.ModifyMesh(mesh);
        Assert.Equal([0f, 10, 50], Enumerable.Range(0, mesh.VertexCount).Select(i => mesh[i].Position.X - left).Distinct());
        Assert.Equal(0.5f, Enumerable.Range(0, mesh.VertexCount).Max(i => mesh[i].Uv0.X), 4);
    }

    /// <summary>
    /// Zero, negative and NaN values must leave no vertices at all, not a strip without width.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-5, 0)]
    [InlineData(float.NaN, 0)]
    [InlineData(100, 4)]
    public void A_cut_gauge_shows_nothing_or_all_at_its_ends(float value, int corners)
    {
        var gauge = NewCutGauge(Direction.LeftToRight, value);
        var mesh = new VertexHelper();
        mesh.AddRect(gauge.RectTransform.Rect, new(0, 0, 1, 1), Color.White);
        gauge.ModifyMesh(mesh);
        Assert.Equal(corners, mesh.VertexCount);
    }

    [Theory]
    [InlineData(Direction.LeftToRight, 10, 0)]
    [InlineData(Direction.LeftToRight, 90, 4)]
    [InlineData(Direction.RightToLeft, 10, 0)]
    [InlineData(Direction.RightToLeft, 90, 4)]
    public void A_cut_beside_a_picture_that_is_smaller_than_the_gauge_shows_nothing_or_all_of_it(Direction direction, float value, int corners)
    {
        var gauge = NewCutGauge(direction, value);
        var mesh = new VertexHelper();
        var rect = gauge.RectTransform.Rect;
        // The picture covers only 20 to 80 of the gauge. Cuts are measured on the gauge, so a
        // value of 10 ends before the picture and 90 goes past it, from either side.
        mesh.AddRect(new(rect.X + 20, rect.Y, 60, rect.Height), new(0, 0, 1, 1), Color.White);
        gauge.ModifyMesh(mesh);
        Assert.Equal(corners, mesh.VertexCount);
        // DefaultIfEmpty supplies a 0 for the empty mesh, on which Max would throw.
        Assert.Equal(corners > 0 ? 80 : 0, Enumerable.Range(0, mesh.VertexCount).Select(i => mesh[i].Position.X - rect.X).DefaultIfEmpty().Max());
    }

    [Fact]
    public void A_progressive_gauge_moves_a_step_each_frame()
    {
        var gauge = Add<ProgressiveGauge>(Root);
        (gauge.Value.Value, gauge.RatePerFrame.Value) = (0, 0.05f);
        // Sets the shown value to the start without any steps, so that the frames counted below
        // begin at 0.
        gauge.SetValueImmediate(0);
        Step();
        // A rate of 0.05 of the maximum of 100 is 5 a frame. The third step would reach 15 but
        // stops at the target of 12.
        gauge.Value.Value = 12;
        var shown = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            Step();
            shown.Add(gauge.DisplayValue.Value);
        }

        Assert.Equal([5, 10, 12, 12], shown);
        gauge.SetValueImmediate(40);
        Assert.Equal((40f, 0.4f), (gauge.DisplayValue.Value, gauge.CurrentRatio!.Value));
    }

    private Gauge NewCutGauge(Direction direction, float value)
    {
        var gauge = Add<Gauge>(Root);
        (gauge.GaugeType, gauge.IncreasingDirection, gauge.Value.Value) = (GaugeType.Cut, direction, value);
        (gauge.Width.Value, gauge.Height.Value) = (Length.FromAbsolute(100), Length.FromAbsolute(100));
        // The cut is measured on the element's rectangle, so the layout has to run before a test
        // builds a mesh from it.
        Step();
        return gauge;
    }
}
