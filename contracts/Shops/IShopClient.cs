/*
 * Client side of IShop: each method pairs one static method description with a body and passes
 * both to the inherited Call, whose type argument names the response to read. Calls without
 * arguments send EmptyBody, and the others send Pack with the arguments in the interface's order.
 * The descriptions are created once and shared by all instances, while the invoker and resolver
 * are given to each client. The class does not repeat the OnlyAsks marks, so look for them on the
 * interface.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Shop;

namespace Solvane.Service.Api;

public class IShopClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IShop>(callInvoker, resolver), IShop
{
    /// <summary>
    /// gRPC finds the remote method by name, so these strings must match what the server offers.
    /// They are the interface names without Async: GetShopWithUpdateLogAsync becomes
    /// GetShopWithUpdateLog. A misspelt one still compiles and shows up only when called.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetShopWithUpdateLogMethod = UnaryMethod("GetShopWithUpdateLog");
    public static readonly Method<byte[], byte[]> BuyItemMethod = UnaryMethod("BuyItem");
    public static readonly Method<byte[], byte[]> GetShopStatusesMethod = UnaryMethod("GetShopStatuses");
    public static readonly Method<byte[], byte[]> GetCurrentOpenShopItemsMethod = UnaryMethod("GetCurrentOpenShopItems");
    public static readonly Method<byte[], byte[]> ExtendAccessoryMaxHasNumPlusMethod = UnaryMethod("ExtendAccessoryMaxHasNumPlus");
    public static readonly Method<byte[], byte[]> BuyStaminaByGemMethod = UnaryMethod("BuyStaminaByGem");
    public static readonly Method<byte[], byte[]> SellMaterialMethod = UnaryMethod("SellMaterial");
    public static readonly Method<byte[], byte[]> GetPayRemainMethod = UnaryMethod("GetPayRemain");
    public static readonly Method<byte[], byte[]> GetMonthlyPayLimitByAgeRangeMethod = UnaryMethod("GetMonthlyPayLimitByAgeRange");
    public static readonly Method<byte[], byte[]> GetPaymentShopMethod = UnaryMethod("GetPaymentShop");
    public static readonly Method<byte[], byte[]> BeginTransactionMethod = UnaryMethod("BeginTransaction");
    public static readonly Method<byte[], byte[]> TransactJewelAppleMethod = UnaryMethod("TransactJewelApple");
    public static readonly Method<byte[], byte[]> TransactJewelGoogleMethod = UnaryMethod("TransactJewelGoogle");
    public static readonly Method<byte[], byte[]> TransactJewelAmazonMethod = UnaryMethod("TransactJewelAmazon");
    public static readonly Method<byte[], byte[]> GetBeginnerPaymentShopMethod = UnaryMethod("GetBeginnerPaymentShop");
    public static readonly Method<byte[], byte[]> GetComebackPaymentShopMethod = UnaryMethod("GetComebackPaymentShop");
    public static readonly Method<byte[], byte[]> GetPaymentPackPageMethod = UnaryMethod("GetPaymentPackPage");
    public static readonly Method<byte[], byte[]> GetPaymentPackMethod = UnaryMethod("GetPaymentPack");
    public static readonly Method<byte[], byte[]> GetPaymentPackByShopTypeMethod = UnaryMethod("GetPaymentPackByShopType");
    public static readonly Method<byte[], byte[]> GetPaymentPackShopMethod = UnaryMethod("GetPaymentPackShop");
    public static readonly Method<byte[], byte[]> SetPaymentPacksAlreadyReadMethod = UnaryMethod("SetPaymentPacksAlreadyRead");
    public static readonly Method<byte[], byte[]> SetPaymentPackAlreadyReadMethod = UnaryMethod("SetPaymentPackAlreadyRead");
    public static readonly Method<byte[], byte[]> GetOpenLimitedShopMethod = UnaryMethod("GetOpenLimitedShop");
    public static readonly Method<byte[], byte[]> GetPaymentShopBannersMethod = UnaryMethod("GetPaymentShopBanners");

    public UnaryResult<ShopResponse> GetShopWithUpdateLogAsync(int shopId) =>
        Call<ShopResponse>(GetShopWithUpdateLogMethod, Pack(shopId));

    /// <summary>
    /// Shop, item and count are all ints, so the compiler cannot catch a changed order; it would
    /// send a different purchase.
    /// </summary>
    public UnaryResult<ShopResultResponse> BuyItemAsync(int shopId, int shopItemId, int num) =>
        Call<ShopResultResponse>(BuyItemMethod, Pack(shopId, shopItemId, num));

    /// <summary>
    /// The whole array is one argument. An empty array still goes through Pack and is not replaced
    /// by EmptyBody.
    /// </summary>
    public UnaryResult<ShopStatusResponse[]> GetShopStatusesAsync(int[] shopIds) =>
        Call<ShopStatusResponse[]>(GetShopStatusesMethod, Pack(shopIds));

    public UnaryResult<ShopResponse[]> GetCurrentOpenShopItemsAsync() =>
        Call<ShopResponse[]>(GetCurrentOpenShopItemsMethod, EmptyBody);

    /// <summary>
    /// Sends no size or price. AccessoryExtension.CountFor works out how many extensions are left:
    /// a size of 900 gives (1000 - 900) / 50 = 2, and 980 gives 0 because the division drops the
    /// rest.
    /// </summary>
    public UnaryResult<ShopAccessoryExtendResultResponse> ExtendAccessoryMaxHasNumPlusAsync() =>
        Call<ShopAccessoryExtendResultResponse>(ExtendAccessoryMaxHasNumPlusMethod, EmptyBody);

    public UnaryResult<ShopBuyStaminaByGemResponse> BuyStaminaByGemAsync(int num) =>
        Call<ShopBuyStaminaByGemResponse>(BuyStaminaByGemMethod, Pack(num));

    /// <summary>
    /// The answer is a bare int, not a response object as in the buying calls.
    /// </summary>
    public UnaryResult<int> SellMaterialAsync(int materialId, int num) =>
        Call<int>(SellMaterialMethod, Pack(materialId, num));

    /// <summary>
    /// The type argument must stay int?, because with int a null answer could not be told from 0.
    /// </summary>
    public UnaryResult<int?> GetPayRemainAsync(uint uid, AgeRange ageRange) =>
        Call<int?>(GetPayRemainMethod, Pack(uid, ageRange));

    /// <summary>
    /// A lookup has three outcomes: the age range is missing, it is there with null, or it is there
    /// with a number.
    /// </summary>
    public UnaryResult<Dictionary<AgeRange, int?>> GetMonthlyPayLimitByAgeRangeAsync() =>
        Call<Dictionary<AgeRange, int?>>(GetMonthlyPayLimitByAgeRangeMethod, EmptyBody);

    public UnaryResult<PaymentShopResponse> GetPaymentShopAsync(AgeRange ageRange) =>
        Call<PaymentShopResponse>(GetPaymentShopMethod, Pack(ageRange));

    /// <summary>
    /// Shares its first two arguments and its response type with the transact calls below, so one
    /// handler can read the result of each step.
    /// </summary>
    public UnaryResult<PaymentShopResultResponse> BeginTransactionAsync(AgeRange ageRange, int paymentShopItemId) =>
        Call<PaymentShopResultResponse>(BeginTransactionMethod, Pack(ageRange, paymentShopItemId));

    public UnaryResult<PaymentShopResultResponse> TransactJewelAppleAsync(AgeRange ageRange, int paymentShopItemId, string receipt) =>
        Call<PaymentShopResultResponse>(TransactJewelAppleMethod, Pack(ageRange, paymentShopItemId, receipt));

    /// <summary>
    /// Receipt and signature are both strings, so swapping them compiles; the receipt goes first.
    /// </summary>
    public UnaryResult<PaymentShopResultResponse> TransactJewelGoogleAsync(AgeRange ageRange, int paymentShopItemId, string receipt, string sign) =>
        Call<PaymentShopResultResponse>(TransactJewelGoogleMethod, Pack(ageRange, paymentShopItemId, receipt, sign));

    /// <summary>
    /// Sends a receipt id and the Amazon user id, where the Apple and Google calls send the receipt
    /// itself.
    /// </summary>
    public UnaryResult<PaymentShopResultResponse> TransactJewelAmazonAsync(
        AgeRange ageRange,
        int paymentShopItemId,
        string receiptId,
        string amazonUserId) =>
        Call<PaymentShopResultResponse>(TransactJewelAmazonMethod, Pack(ageRange, paymentShopItemId, receiptId, amazonUserId));

    /// <summary>
    /// The age range is already an int here, so no check by type stops a number outside AgeRange
    /// from being sent.
    /// </summary>
    public UnaryResult<PaymentShopResponse> GetBeginnerPaymentShopAsync(int ageRange) =>
        Call<PaymentShopResponse>(GetBeginnerPaymentShopMethod, Pack(ageRange));

    public UnaryResult<PaymentShopResponse> GetComebackPaymentShopAsync(int ageRange) =>
        Call<PaymentShopResponse>(GetComebackPaymentShopMethod, Pack(ageRange));

    /// <summary>
    /// A null category is still packed as the second value, so the body holds two values with or
    /// without a filter.
    /// </summary>
    public UnaryResult<PaymentPackInfoTopResponse> GetPaymentPackPageAsync(int currentPage, PaymentPackCategory? category) =>
        Call<PaymentPackInfoTopResponse>(GetPaymentPackPageMethod, Pack(currentPage, category));

    public UnaryResult<PaymentPackInfoResponse> GetPaymentPackAsync(int paymentShopId) =>
        Call<PaymentPackInfoResponse>(GetPaymentPackMethod, Pack(paymentShopId));

    /// <summary>
    /// Has the same parameter type and response type as GetPaymentPackAsync. Only the method
    /// description tells the server whether the int is a shop type or a shop id, so the two must
    /// not be mixed up.
    /// </summary>
    public UnaryResult<PaymentPackInfoResponse> GetPaymentPackByShopTypeAsync(int paymentShopType) =>
        Call<PaymentPackInfoResponse>(GetPaymentPackByShopTypeMethod, Pack(paymentShopType));

    /// <summary>
    /// Both arguments are ints; the age range goes before the shop type.
    /// </summary>
    public UnaryResult<PaymentShopResponse> GetPaymentPackShopAsync(int ageRange, int paymentShopType) =>
        Call<PaymentShopResponse>(GetPaymentPackShopMethod, Pack(ageRange, paymentShopType));

    /// <summary>
    /// Marks several packs in one request; the next method sends a single id under its own remote
    /// name, not an array of one.
    /// </summary>
    public UnaryResult<Unit> SetPaymentPacksAlreadyReadAsync(int[] targetPaymentPackIds) =>
        Call<Unit>(SetPaymentPacksAlreadyReadMethod, Pack(targetPaymentPackIds));

    public UnaryResult<Unit> SetPaymentPackAlreadyReadAsync(int targetPaymentPackId) =>
        Call<Unit>(SetPaymentPackAlreadyReadMethod, Pack(targetPaymentPackId));

    public UnaryResult<LimitedPaymentShopOpenResponse[]> GetOpenLimitedShopAsync() =>
        Call<LimitedPaymentShopOpenResponse[]>(GetOpenLimitedShopMethod, EmptyBody);

    /// <summary>
    /// Takes no filter, so any choice among the returned banners is left to the caller.
    /// </summary>
    public UnaryResult<PaymentShopBannerMasterResponse[]> GetPaymentShopBannersAsync() =>
        Call<PaymentShopBannerMasterResponse[]>(GetPaymentShopBannersMethod, EmptyBody);
}
