using Solvane.Share.Logics;
using Solvane.Share.Responses.Bazaar;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>What all of the market needs.</summary>
public static class Bazaar
{
    public static long GetDiscountPrice(long price, int discountRate) => BazaarPrices.Discounted(price, discountRate);

    public static int GetPercentFromRate(int rate) => rate / 100;

    public static IObservable<BazaarMyDataResponse> GetBazaarMyData() => new SolvaneClient().Bazaar.GetBazaarMyDataAsync();

    /// <summary>Those of the recommendations that are on sale now.</summary>
    public static BazaarRecommendItemResponse[] GetSales(BazaarRecommendItemResponse[] items) => Array.FindAll(items, static item => item.IsSeleAvailable && item.ToDate > SystemClock.Now);
}
