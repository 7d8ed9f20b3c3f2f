/*
 * Service contract for coupon lookups: the usable coupons, the recipes to buy in a category, and
 * the bazaar listings for one recipe. Each method is marked OnlyAsks.
 */
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Coupon;

namespace Solvane.Service.Api;

public interface ICoupon : IRemoteService<ICoupon>
{
    [OnlyAsks]
    UnaryResult<CouponAvailableInfoResponse> GetCouponAvailableInfoAsync();

    [OnlyAsks]
    UnaryResult<CouponSearchBuyableAccessoryRecipeIdsResultResponse> SearchBuyableAccessoryRecipesAsync(AccessoryCategory category);

    [OnlyAsks]
    UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryFromUserBazaarAsync(AccessoryCategory category, int recipeId);
}
