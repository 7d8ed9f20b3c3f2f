/*
 * Client side of ICoupon: each method hands a static gRPC method description and a packed body to
 * the inherited Call, which gives back the typed result. The descriptions are shared by all
 * instances, while the invoker and resolver belong to each client.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Coupon;

namespace Solvane.Service.Api;

public class ICouponClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ICoupon>(callInvoker, resolver), ICoupon
{
    /// <summary>
    /// The name is the interface method's name without Async.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetCouponAvailableInfoMethod = UnaryMethod("GetCouponAvailableInfo");
    public static readonly Method<byte[], byte[]> SearchBuyableAccessoryRecipesMethod = UnaryMethod("SearchBuyableAccessoryRecipes");
    public static readonly Method<byte[], byte[]> SearchAccessoryFromUserBazaarMethod = UnaryMethod("SearchAccessoryFromUserBazaar");

    public UnaryResult<CouponAvailableInfoResponse> GetCouponAvailableInfoAsync() =>
        Call<CouponAvailableInfoResponse>(GetCouponAvailableInfoMethod, EmptyBody);

    public UnaryResult<CouponSearchBuyableAccessoryRecipeIdsResultResponse> SearchBuyableAccessoryRecipesAsync(AccessoryCategory category) =>
        Call<CouponSearchBuyableAccessoryRecipeIdsResultResponse>(SearchBuyableAccessoryRecipesMethod, Pack(category));

    /// <summary>
    /// Pack must receive the category before the recipe id, in the order of the interface's
    /// parameters.
    /// </summary>
    public UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryFromUserBazaarAsync(AccessoryCategory category, int recipeId) =>
        Call<BazaarSellAccessoryListResponse>(SearchAccessoryFromUserBazaarMethod, Pack(category, recipeId));
}
