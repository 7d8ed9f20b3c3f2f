using System.Reactive;
using Solvane.Share.Responses.Shop;

namespace Solvane.Service.Api;

public interface IShop : IRemoteService<IShop>
{
    UnaryResult<ShopResponse> GetShopWithUpdateLogAsync(int shopId);

    UnaryResult<ShopResultResponse> BuyItemAsync(int shopId, int shopItemId, int num);

    UnaryResult<ShopStatusResponse[]> GetShopStatusesAsync(int[] shopIds);

    UnaryResult<ShopResponse[]> GetCurrentOpenShopItemsAsync();

    UnaryResult<ShopAccessoryExtendResultResponse> ExtendAccessoryMaxHasNumPlusAsync();

    UnaryResult<ShopBuyStaminaByGemResponse> BuyStaminaByGemAsync(int num);

    UnaryResult<int> SellMaterialAsync(int materialId, int num);

    UnaryResult<int?> GetPayRemainAsync(uint uid, AgeRange ageRange);

    UnaryResult<Dictionary<AgeRange, int?>> GetMonthlyPayLimitByAgeRangeAsync();

    UnaryResult<PaymentShopResponse> GetPaymentShopAsync(AgeRange ageRange);

    UnaryResult<PaymentShopResultResponse> BeginTransactionAsync(AgeRange ageRange, int paymentShopItemId);

    UnaryResult<PaymentShopResultResponse> TransactJewelAppleAsync(AgeRange ageRange, int paymentShopItemId, string receipt);

    UnaryResult<PaymentShopResultResponse> TransactJewelGoogleAsync(AgeRange ageRange, int paymentShopItemId, string receipt, string sign);

    UnaryResult<PaymentShopResultResponse> TransactJewelAmazonAsync(AgeRange ageRange, int paymentShopItemId, string receiptId, string amazonUserId);

    UnaryResult<PaymentShopResponse> GetBeginnerPaymentShopAsync(int ageRange);

    UnaryResult<PaymentShopResponse> GetComebackPaymentShopAsync(int ageRange);

    UnaryResult<PaymentPackInfoTopResponse> GetPaymentPackPageAsync(int currentPage, PaymentPackCategory? category);

    UnaryResult<PaymentPackInfoResponse> GetPaymentPackAsync(int paymentShopId);

    UnaryResult<PaymentPackInfoResponse> GetPaymentPackByShopTypeAsync(int paymentShopType);

    UnaryResult<PaymentShopResponse> GetPaymentPackShopAsync(int ageRange, int paymentShopType);

    UnaryResult<Unit> SetPaymentPacksAlreadyReadAsync(int[] targetPaymentPackIds);

    UnaryResult<Unit> SetPaymentPackAlreadyReadAsync(int targetPaymentPackId);

    UnaryResult<LimitedPaymentShopOpenResponse[]> GetOpenLimitedShopAsync();

    UnaryResult<PaymentShopBannerMasterResponse[]> GetPaymentShopBannersAsync();
}
