/*
 * Checks proceeds after a cut of 10 percent: 58.5 becomes 59, 59.4 also 59, and large prices stay
 * exact.
 */
using Solvane.Share.Logics;

namespace Contracts.Tests.Rules;

public class BazaarPriceTests
{
    [Theory]
    [InlineData(66, 59)]
    [InlineData(65, 59)]
    [InlineData(123_456_789, 111_111_110)]
    public void A_seller_gets_the_price_to_the_coin(int price, int proceeds) => Assert.Equal(proceeds, BazaarPrices.Proceeds(price, 10));
}
