using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Coupon;

namespace Solvane.Service.Api;

public interface ICoupon : IRemoteService<ICoupon>
{
    UnaryResult<CouponAvailableInfoResponse> GetCouponAvailableInfoAsync();

    UnaryResult<CouponSearchBuyableAccessoryRecipeIdsResultResponse> SearchBuyableAccessoryRecipesAsync(AccessoryCategory category);

    UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryFromUserBazaarAsync(AccessoryCategory category, int recipeId);
}
