using Solvane.Quorin.Areas.Camp.Presenters.Common;

namespace Client.Tests.Hub;

public sealed class PowerCountTests
{
    /// <param name="there">The step at which the new power is reached.</param>
    [Theory]
    [InlineData(100, 105, 5, 2, 5)]
    [InlineData(1000, 2234, 1234, 7, 28)]
    [InlineData(100, 70, 30, 5, 30)]
    [InlineData(100, 95, 5, 2, 20)]
    [InlineData(int.MinValue, int.MaxValue, 4294967295, 7, 28)]
    public void Larger_changes_take_longer(int from, int to, long difference, int ticks, int there)
    {
        var count = new PowerCount(from, to);
        Assert.Equal((difference, ticks), (count.Difference, count.Ticks));
        Assert.NotEqual(to, count.At(there - 1));
        Assert.Equal([to, to], [count.At(there), count.At(int.MaxValue)]);
    }
}
