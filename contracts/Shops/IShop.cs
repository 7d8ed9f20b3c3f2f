/*
 * Service contract for the in-game shops and the real-money payment shops. Lookups are marked
 * OnlyAsks, while the calls that buy, sell, extend, pay or set a read mark are not. A payment has
 * a begin call and one transact call per store, and these share the same response type.
 */
using System.Reactive;
using Solvane.Share.Responses.Shop;

namespace Solvane.Service.Api;

public interface IShop : IRemoteService<IShop>
{
    [OnlyAsks]
    UnaryResult<ShopResponse> GetShopWithUpdateLogAsync(int shopId);

    UnaryResult<ShopResultResponse> BuyItemAsync(int shopId, int shopItemId, int num);

    [OnlyAsks]
    UnaryResult<ShopStatusResponse[]> GetShopStatusesAsync(int[] shopIds);

    [OnlyAsks]
    UnaryResult<ShopResponse[]> GetCurrentOpenShopItemsAsync();

    UnaryResult<ShopAccessoryExtendResultResponse> ExtendAccessoryMaxHasNumPlusAsync();

    UnaryResult<ShopBuyStaminaByGemResponse> BuyStaminaByGemAsync(int num);

    UnaryResult<int> SellMaterialAsync(int materialId, int num);

    /// <summary>
    /// The nullable result keeps null apart from 0, so a caller must handle both and not fold null
    /// into zero.
    /// </summary>
    [OnlyAsks]
    UnaryResult<int?> GetPayRemainAsync(uint uid, AgeRange ageRange);

    [OnlyAsks]
    UnaryResult<Dictionary<AgeRange, int?>> GetMonthlyPayLimitByAgeRangeAsync();

    [OnlyAsks]
    UnaryResult<PaymentShopResponse> GetPaymentShopAsync(AgeRange ageRange);

    UnaryResult<PaymentShopResultResponse> BeginTransactionAsync(AgeRange ageRange, int paymentShopItemId);

    /// <summary>
    /// Each store has its own proof of purchase: Apple sends a receipt, Google a receipt with its
    /// signature, and Amazon a receipt id with a user id.
    /// </summary>
    UnaryResult<PaymentShopResultResponse> TransactJewelAppleAsync(AgeRange ageRange, int paymentShopItemId, string receipt);

    UnaryResult<PaymentShopResultResponse> TransactJewelGoogleAsync(AgeRange ageRange, int paymentShopItemId, string receipt, string sign);

    UnaryResult<PaymentShopResultResponse> TransactJewelAmazonAsync(AgeRange ageRange, int paymentShopItemId, string receiptId, string amazonUserId);

    /// <summary>
    /// Takes the age range as a plain int, as do the comeback and payment pack shops, so an
    /// AgeRange value needs a cast here.
    /// </summary>
    [OnlyAsks]
    UnaryResult<PaymentShopResponse> GetBeginnerPaymentShopAsync(int ageRange);

    [OnlyAsks]
    UnaryResult<PaymentShopResponse> GetComebackPaymentShopAsync(int ageRange);

    [OnlyAsks]
    UnaryResult<PaymentPackInfoTopResponse> GetPaymentPackPageAsync(int currentPage, PaymentPackCategory? category);

    [OnlyAsks]
    UnaryResult<PaymentPackInfoResponse> GetPaymentPackAsync(int paymentShopId);

    [OnlyAsks]
    UnaryResult<PaymentPackInfoResponse> GetPaymentPackByShopTypeAsync(int paymentShopType);

    [OnlyAsks]
    UnaryResult<PaymentShopResponse> GetPaymentPackShopAsync(int ageRange, int paymentShopType);

    /// <summary>
    /// Unit means the answer carries no data; completion is the only news.
    /// </summary>
    UnaryResult<Unit> SetPaymentPacksAlreadyReadAsync(int[] targetPaymentPackIds);

    UnaryResult<Unit> SetPaymentPackAlreadyReadAsync(int targetPaymentPackId);

    [OnlyAsks]
    UnaryResult<LimitedPaymentShopOpenResponse[]> GetOpenLimitedShopAsync();

    [OnlyAsks]
    UnaryResult<PaymentShopBannerMasterResponse[]> GetPaymentShopBannersAsync();
}
