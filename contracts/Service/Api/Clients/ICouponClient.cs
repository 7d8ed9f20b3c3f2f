/*
 * Calls the ICoupon service to learn what coupons are available and which accessories can be
 * bought with them. A category leads to recipe ids, and a category with one recipe leads to bazaar
 * listings.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Coupon;

namespace Solvane.Service.Api;

public class ICouponClient : ServiceClient<ICoupon>, ICoupon
{
    private static readonly Method<byte[], byte[]> GetCouponAvailableInfoMethod = UnaryMethod("ICoupon", "GetCouponAvailableInfo");
    private static readonly Method<byte[], byte[]> SearchBuyableAccessoryRecipesMethod = UnaryMethod("ICoupon", "SearchBuyableAccessoryRecipes");
    private static readonly Method<byte[], byte[]> SearchAccessoryFromUserBazaarMethod = UnaryMethod("ICoupon", "SearchAccessoryFromUserBazaar");

    public ICouponClient()
    {
    }

    public ICouponClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<CouponAvailableInfoResponse> GetCouponAvailableInfoAsync() =>
        Call<CouponAvailableInfoResponse>(GetCouponAvailableInfoMethod, EmptyBody);

    /// <summary>
    /// The category is required and is the whole body.
    /// </summary>
    public UnaryResult<CouponSearchBuyableAccessoryRecipeIdsResultResponse> SearchBuyableAccessoryRecipesAsync(AccessoryCategory category) =>
        Call<CouponSearchBuyableAccessoryRecipeIdsResultResponse>(SearchBuyableAccessoryRecipesMethod, Pack(category));

    /// <summary>
    /// Answers with the list type that IBazaarClient uses for its searches. Buying with a coupon is
    /// a call of that client too, BuyAccessoryAsync with useCoupon set.
    /// </summary>
    public UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryFromUserBazaarAsync(AccessoryCategory category, int recipeId) =>
        Call<BazaarSellAccessoryListResponse>(SearchAccessoryFromUserBazaarMethod, Pack(category, recipeId));

    /// <summary>
    /// Made without arguments, so no invoker or resolver is handed on.
    /// </summary>
    protected override ServiceClient<ICoupon> Create() => new ICouponClient();
}
