/*
 * Checks how sliders and scrollbars turn a place on their track into a value and a value into the
 * place of their handle. Taps and drags go through Input, while the range and step tests set
 * properties and read the result at once. The tracks are 100 long, so places read as hundredths of
 * the way.
 */
namespace Engine.Tests;

public sealed class TrackControlTests : ControlTest
{
    /// <summary>
    /// Reversed directions count from the far end: 75 from the left is 1 - 0.75 = 0.25, and 30 from
    /// below is 0.7 when counting from the top.
    /// </summary>
    [Theory]
    [InlineData(TrackDirection.LeftToRight, 75, 10, 0.75f)]
    [InlineData(TrackDirection.RightToLeft, 75, 10, 0.25f)]
    [InlineData(TrackDirection.BottomToTop, 10, 30, 0.3f)]
    [InlineData(TrackDirection.TopToBottom, 10, 30, 0.7f)]
    public void A_press_on_the_track_brings_the_handle_there(TrackDirection direction, float x, float y, float value)
    {
        var slider = AddSlider();
        slider.Direction = direction;
        var told = new List<float>();
        slider.OnValueChanged.Add(told.Add);

        Tap(new(x, y));
        Assert.Equal(value, slider.Value, 0.001f);
        Assert.Equal([slider.Value], told);
        // Relies on the enum's order, in which both level directions come before BottomToTop.
        var (isLevel, center) = (direction < TrackDirection.BottomToTop, slider.HandleRect!.WorldBox.Center);
        Assert.Equal(isLevel ? x : y, isLevel ? center.X : center.Y, 0.01f);
    }

    [Fact]
    public void A_handle_is_dragged_by_the_point_that_was_grabbed()
    {
        var slider = AddSlider();
        slider.Value = 0.5f;
        // The handle spans 40 to 60, so this grabs it 5 right of its centre and must not move it.
        // At 75 the same offset puts the centre at 70, hence 0.7.
        Input.Press(new(55, 50));
        Steps(1);
        Assert.Equal(0.5f, slider.Value);
        Input.MoveTo(new(75, 50));
        Steps(1);
        Assert.Equal(0.7f, slider.Value, 0.001f);
    }

    [Fact]
    public void A_slider_keeps_to_its_range_and_to_whole_numbers()
    {
        var slider = AddSlider();
        (slider.MinValue, slider.MaxValue, slider.WholeNumbers) = (2, 6, true);
        // Raising the minimum pulls the value up into the range, and lowering the maximum further
        // down pulls it back to 5.
        Assert.Equal(2, slider.Value);
        slider.Value = 4.4f;
        Assert.Equal(4, slider.Value);
        // Measured within the range: (4 - 2) / (6 - 2).
        Assert.Equal(0.5f, slider.NormalizedValue);
        slider.Value = 99;
        Assert.Equal(6, slider.Value);
        slider.MaxValue = 5;
        Assert.Equal(5, slider.Value);
    }

    [Fact]
    public void A_scrollbar_shows_its_share_and_stops_at_steps()
    {
        var bar = Add<Image>(0, 0, 100, 20).AddComponent<Scrollbar>();
        bar.HandleRect = Add<Image>(0, 0, 0, 0, bar).RectTransform;
        (bar.Size, bar.Value) = (0.5f, 1);
        // Half the track is handle, which leaves 50 to travel; value 1 uses all of it.
        Assert.Equal(new(50, 0, 50, 20), bar.HandleRect.WorldBox);

        bar.NumberOfSteps = 3;
        // Three steps allow 0, 0.5 and 1, so 0.6 goes to 0.5 and the handle to half of its 50.
        bar.Value = 0.6f;
        Assert.Equal(0.5f, bar.Value);
        Assert.Equal(25, bar.HandleRect.WorldBox.X);
    }

    /// <summary>
    /// The handle's pivot is its middle, so the value places its centre, not an edge, on the track.
    /// </summary>
    private Slider AddSlider()
    {
        var slider = Add<Image>(0, 0, 100, 100).AddComponent<Slider>();
        slider.HandleRect = Add<Image>(0, 0, 20, 20, slider).RectTransform;
        (slider.HandleRect.Pivot, slider.HandleRect.AnchoredPosition) = (new(0.5f), default);
        return slider;
    }
}
