/*
 * Checks integer arithmetic with rates in basis points, where 10000 is the whole, along with their
 * text forms and the wrapping of an index into a range.
 */
using Solvane.Share.Logics;

namespace Contracts.Tests.Rules;

public class RateTests
{
    /// <summary>
    /// 333 * 1500 / 10000 is 49.95 and loses its fraction on either side of zero. A null rate
    /// leaves the value alone. The last case doubles int.MaxValue to 4294967294, which wraps to -2
    /// as an int.
    /// </summary>
    [Theory]
    [InlineData(333, 1500, 49)]
    [InlineData(-333, 1500, -49)]
    [InlineData(7, 10000, 7)]
    [InlineData(7, null, 7)]
    [InlineData(1, 9999, 0)]
    [InlineData(int.MaxValue, 20000, -2)]
    public void A_rate_multiplies_toward_zero(int value, int? rate, int expected) =>
        Assert.Equal(expected, RateUtil.Multiplication(value, rate));

    /// <summary>
    /// Rounding goes up, not away from zero, so -49.95 gives -49.
    /// </summary>
    [Theory]
    [InlineData(333, 1500, 50)]
    [InlineData(-333, 1500, -49)]
    [InlineData(1, 1, 1)]
    [InlineData(-1, 1, 0)]
    [InlineData(5, null, 5)]
    public void A_rate_can_round_up(int value, int? rate, int expected) => Assert.Equal(expected, RateUtil.CalculateCeiling(value, rate));

    [Theory]
    [InlineData(12345, "R", "1.2345")]
    [InlineData(10000, "r", "1")]
    [InlineData(5000, "r", "0.5")]
    [InlineData(12345, "P", "123.45")]
    [InlineData(1500, "b", "1500")]
    [InlineData(-20, "m", "-20[bp]")]
    [InlineData(12345, null, "12345[bp]")]
    public void A_rate_is_written_as_value_percentage_or_basis_points(int basisPoint, string? format, string expected) =>
        Assert.Equal(expected, new Rate(basisPoint).ToString(format, null));

    /// <summary>
    /// The upper end is excluded, so 5 wraps to 0. The int.MinValue case would overflow if the
    /// lower end were subtracted in 32 bits.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 5, 4)]
    [InlineData(5, 0, 5, 0)]
    [InlineData(12, 0, 5, 2)]
    [InlineData(3, 0, 5, 3)]
    [InlineData(int.MinValue, 1, 3, 2)]
    public void An_index_wraps_around_both_ends(int value, int from, int to, int expected) =>
        Assert.Equal(expected, MathHelper.RoundBetween(value, from, to));

    [Fact]
    public void An_empty_range_is_refused() => Assert.Throws<ArgumentOutOfRangeException>(() => MathHelper.RoundBetween(1, 0, 0));
}
