using Solvane.Share.Responses.Bazaar;

namespace Solvane.Share.Logics;

/// <summary>The market's arithmetic, on which clients and servers must agree to the coin.</summary>
public static class BazaarPrices
{
    /// <summary>Rates are in hundredths of a percent.</summary>
    public const int Whole = 10_000;

    /// <summary>Nothing is ever free.</summary>
    public static long Discounted(long price, int rate) => rate < 1 ? price : Math.Max(1, price * (Whole - rate) / Whole);

    /// <summary>What the seller keeps.</summary>
    public static int Proceeds(int price, float feePercent) => (int)Math.Round(price * (100 - (decimal)feePercent) / 100, MidpointRounding.AwayFromZero);

    /// <summary>A sale is only for listings that are old, cheap and small enough.</summary>
    public static bool Covers(this BazaarRecommendItemResponse sale, int unitPrice, int num, DateTime created) =>
        sale.DefinedDate > created && num < sale.MaxSetNum && unitPrice < sale.DefinedLowestPrice + ((long)sale.DefinedLowestPrice * sale.TargetPriceRange / Whole);
}
