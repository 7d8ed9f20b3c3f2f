/*
 * Checks that WithHistory hands out each value with up to maxCount earlier ones, oldest first:
 * with 2, the 4 comes with [2,3]. The second subscriber must start with an empty history of its
 * own.
 */
using Talmet.Quorin.Reactive;

namespace Foundation.Tests;

public sealed class HistoryTests
{
    [Theory]
    [InlineData(0, "1[] 2[] 3[] 4[] end")]
    [InlineData(1, "1[] 2[1] 3[2] 4[3] end")]
    [InlineData(2, "1[] 2[1] 3[1,2] 4[2,3] end")]
    public void Each_value_comes_with_those_before_it(int maxCount, string expected)
    {
        var values = new[] { 1, 2, 3, 4 }.ToObservable().WithHistory(maxCount);
        for (var subscriber = 0; subscriber < 2; subscriber++)
        {
            Assert.Equal(expected, values.Select(value => $"{value.Current}[{string.Join(",", value.History)}]").Record().ToString());
        }
    }
}
