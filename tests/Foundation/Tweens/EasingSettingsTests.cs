/*
 * Checks how EasingSettings turns a chosen kind into an easing. Kinds without parameters give
 * shared instances, so those are compared by identity. Kinds with parameters and free curves are
 * built from the settings, so they are compared by the values that Calculate returns.
 */
using Talmet.Quorin.Components.UI.Animation;

namespace Foundation.Tests;

public sealed class EasingSettingsTests
{
    /// <summary>
    /// Kind 0 and the undefined 77 both fall back to Linear, but only the undefined one has an
    /// empty label.
    /// </summary>
    [Theory]
    [InlineData(0, "Noting", "Linear")]
    [InlineData(1, "Linear", "Linear")]
    [InlineData(2, "Back/EaseIn", "Back In")]
    [InlineData(17, "Cubic/EaseOutIn", "Cubic OutIn")]
    [InlineData(41, "Sine/EaseOutIn", "Sine OutIn")]
    [InlineData(77, "", "Linear")]
    public void Each_kind_has_its_label_and_shared_easing(int kind, string label, string expected)
    {
        // Two words name a family and a side; a single word means Linear.
        var easing = expected.Split(' ') is [var family, var side]
            ? Easing.Of(Enum.Parse<EasingFamily>(family), Enum.Parse<EasingSide>(side))
            : Easing.Linear;
        Assert.Equal(label, ((TweenEasing)kind).ToPopupItemName());
        Assert.Same(easing, new EasingSettings { Easing = (TweenEasing)kind }.ToEasing());
    }

    [Fact]
    public void Kinds_with_parameters_make_an_easing_of_their_own()
    {
        var back = new EasingSettings { Easing = TweenEasing.EaseOutBackWith, BackOvsershoot = 3 };
        Assert.Equal("BackWith/EaseOut", back.Easing.ToPopupItemName());
        Assert.NotSame(back.ToEasing(), back.ToEasing());
        Assert.Equal(Easing.Back(EasingSide.Out, 3).Calculate(0.5f, 0, 1, 1), back.ToEasing().Calculate(0.5f, 0, 1, 1));

        var elastic = new EasingSettings { Easing = TweenEasing.EaseInOutElasticWith, ElasticAmplitude = 2, ElasticPeriod = 0.2f };
        Assert.Equal("ElasticWith/EaseInOut", elastic.Easing.ToPopupItemName());
        Assert.Equal(Easing.Elastic(EasingSide.InOut, 2, 0.2f).Calculate(0.4f, 0, 1, 1), elastic.ToEasing().Calculate(0.4f, 0, 1, 1));
    }

    [Fact]
    public void A_free_curve_is_read_from_its_start_to_its_last_key()
    {
        var settings = new EasingSettings { Easing = TweenEasing.FreeCurve, Curve = new(new(0, 0.5f), new(1, 2), new(2, 1)) };
        var easing = settings.ToEasing();
        // The arguments are time, start, change and duration. Time 2 of 4 is halfway to the last
        // key at 2, where the curve is 2: 10 + 10 × 2 = 30. Time 9 stays at the last key.
        Assert.Equal([15, 30, 20, 20], new[] { 0f, 2, 4, 9 }.Select(time => easing.Calculate(time, 10, 10, 4)));
        // A duration of zero gives the end value at once, without a division.
        Assert.Equal(20, easing.Calculate(0, 10, 10, 0));

        settings.Curve = new();
        // An empty curve counts as finished, even at time 0.
        Assert.Equal(20, settings.ToEasing().Calculate(0, 10, 10, 4));
    }
}
