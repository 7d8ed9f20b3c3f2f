/*
 * Checks easing curves in three ways: the combinations of family and side for their ends and for
 * jumps, chosen points against values worked out from the equations, and the elastic curve with an
 * amplitude and period of its own. Calculate takes the time, the start value, the change and the
 * duration, in that order.
 */
namespace Engine.Tests;

public sealed class EasingTests
{
    /// <summary>
    /// Built from the enums, so a new family or side is tested without being added here.
    /// </summary>
    public static TheoryData<EasingFamily, EasingSide> All
    {
        get
        {
            var all = new TheoryData<EasingFamily, EasingSide>();
            foreach (var family in Enum.GetValues<EasingFamily>())
            {
                foreach (var side in Enum.GetValues<EasingSide>())
                {
                    all.Add(family, side);
                }
            }

            return all;
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Every_easing_goes_all_the_way_and_without_jumps(EasingFamily family, EasingSide side)
    {
        var easing = Easing.Of(family, side);
        Assert.Equal(10, easing.Calculate(0, 10, 5, 2), 2);
        Assert.Equal(15, easing.Calculate(2, 10, 5, 2), 3);
        // A duration of zero gives the end value at once instead of dividing by zero.
        Assert.Equal(15, easing.Calculate(0, 10, 5, 0), 3);

        var last = easing.Calculate(0, 0, 1, 1);
        for (var time = 0.001f; time <= 1; time += 0.001f)
        {
            var next = easing.Calculate(time, 0, 1, 1);
            // The limit must leave room for steep but sound curves: circular In covers about 0.045
            // in its last thousandth, the root of 1 - 0.999².
            Assert.True(Math.Abs(next - last) < 0.06f, $"jumps from {last} to {next} at {time}");
            last = next;
        }
    }

    /// <summary>
    /// OutIn runs the Out curve in its first half at half height: cubic at 0.25 is 0.5 * (1 - 0.5³)
    /// = 0.4375.
    /// </summary>
    [Theory]
    [InlineData(EasingFamily.Quadratic, EasingSide.In, 0.3f, 0.09f)]
    [InlineData(EasingFamily.Quadratic, EasingSide.Out, 0.3f, 0.51f)]
    [InlineData(EasingFamily.Cubic, EasingSide.InOut, 0.25f, 0.0625f)]
    [InlineData(EasingFamily.Cubic, EasingSide.OutIn, 0.25f, 0.4375f)]
    [InlineData(EasingFamily.Quartic, EasingSide.InOut, 0.75f, 0.96875f)]
    [InlineData(EasingFamily.Quintic, EasingSide.Out, 0.5f, 0.96875f)]
    [InlineData(EasingFamily.Sine, EasingSide.Out, 0.5f, 0.7071068f)]
    [InlineData(EasingFamily.Exponential, EasingSide.In, 0.5f, 0.03125f)]
    [InlineData(EasingFamily.Exponential, EasingSide.InOut, 0.75f, 0.984375f)]
    [InlineData(EasingFamily.Circular, EasingSide.In, 0.6f, 0.2f)]
    [InlineData(EasingFamily.Bounce, EasingSide.Out, 0.5f, 0.765625f)]
    [InlineData(EasingFamily.Bounce, EasingSide.InOut, 0.5f, 0.5f)]
    [InlineData(EasingFamily.Back, EasingSide.In, 0.5f, -0.0876975f)]
    [InlineData(EasingFamily.Back, EasingSide.InOut, 0.25f, -0.0996818f)]
    [InlineData(EasingFamily.Elastic, EasingSide.In, 0.5f, -0.015625f)]
    [InlineData(EasingFamily.Elastic, EasingSide.Out, 0.15f, 1.3535534f)]
    public void Easings_follow_their_equations(EasingFamily family, EasingSide side, float time, float expected) =>
        Assert.Equal(expected, Easing.Of(family, side).Calculate(time, 0, 1, 1), 1e-5f);

    [Fact]
    public void A_strong_spring_swings_by_its_own_period()
    {
        var (amplitude, period) = (1.70158, 0.4);
        // The offset makes the wave equal -1 at time 0, so Out begins at 0 and In ends at 1. Asin
        // needs an amplitude of at least 1.
        var offset = period / (2 * Math.PI) * Math.Asin(1 / amplitude);
        double Wave(double growth, double time) => amplitude * Math.Pow(2, growth) * Math.Sin((time - offset) * 2 * Math.PI / period);

        // Growth follows the share of the duration, 10 * (0.4 - 1) = -6 and -10 * 0.4 = -4. The
        // swing uses the time itself, 0.8 - 2 = -1.2 and 0.8.
        Assert.Equal(-Wave(-6, -1.2), Easing.Elastic(EasingSide.In, 1.70158f, 0.4f).Calculate(0.8f, 0, 1, 2), 4);
        Assert.Equal(Wave(-4, 0.8) + 1, Easing.Elastic(EasingSide.Out, 1.70158f, 0.4f).Calculate(0.8f, 0, 1, 2), 4);
    }
}
