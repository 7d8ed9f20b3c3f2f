using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>A shop whose products come from the store, and the ways into such shops.</summary>
/// <param name="ageRange">The age under which the player buys.</param>
/// <param name="remain">What they may still spend this month.</param>
public sealed class PaymentShop(AgeRange ageRange, int? remain)
{
    private static readonly Logger logger = new(nameof(PaymentShop));
    private static readonly OfPlayer<IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse>?> uniqueShopStatus = new(static () => null);

    private int payRemain = remain ?? 0;

    private static INavigationService Navigation => NavigationService.Current;

    public static IObservable<Unit> ShowSelectAgePopupForJewelShopAsync(bool withFooter = true) => DoTransitionPaymentShopListScene(AgeRange.Over20, withFooter);

    public static IObservable<Unit> DoTransitionPaymentShopListScene(AgeRange selectedAgeRange, bool withFooter) => ReadShop(selectedAgeRange, PaymentShopType.JewelShop)
        .SelectMany(shop => Navigation.NavigateAsync(new PaymentShopListSceneArgs(shop.Model, shop.Products, withFooter)));

    /// <param name="selectedAgeRange">The age under which the player buys.</param>
    /// <param name="shopType">The shop to open.</param>
    /// <param name="paymentPack">Its pack, if the player has just chosen it.</param>
    public static IObservable<Unit> DoTransitionUniqueShopScene(AgeRange selectedAgeRange, PaymentShopType shopType, PaymentPack? paymentPack = null) => ReadShop(selectedAgeRange, shopType)
        .SelectMany(shop => Navigation.NavigateAsync(new UniqueShopSceneArgs(shop.Model, shop.Products, shopType, paymentPack), keepCurrentScene: true));

    /// <summary>Asks the player's age, unless a receipt is still pending. None if they don't say.</summary>
    /// <param name="isBack">Leaves the present screen first.</param>
    public static IObservable<AgeRange?> ShowSelectAgePopupAsyncCore(bool isBack) => ApplicationContext.Current.ServiceStatus?.ServiceStatus == ServiceStatus.CBT
        ? Navigation.ShowMessagePopUpAsync("使用限制", "封測中無法使用").Select(static _ => (AgeRange?)null)
        : ReceiptResentPopupLoopCoroutine()
            .SelectMany(_ => isBack ? Navigation.NavigateBackAsync().ToUnit() : Observable.ReturnUnit())
            .SelectMany(static _ => Navigation.PopupAsync<AgeRange?>(new ShopAgeConfirmSceneArgs()));

    /// <summary>None if there is no limit. If nothing is left, the player is told so and no value comes.</summary>
    public static IObservable<int?> GetPayRemainAsync(AgeRange selectedAgeRange) => new SolvaneClient().Shop
        .GetPayRemainAsync(ApplicationContext.Current.Uid, selectedAgeRange)
        .SelectMany(static rest => rest < 1 ? TellLimitOver<int?>() : Observable.Return(rest));

    /// <summary>What a player of that age may still spend this month, as far as the game knows without asking. None if there is no limit.</summary>
    public static int? GetCurrentMonthlyUsablePayment(AgeRange age) =>
        age.GetMonthlyPayLimit() is { } limit ? Math.Max(0, limit - ApplicationContext.Current.User.UserStatusInfo.CurrentMonthlyTotalPayment) : null;

    public static IObservable<Unit> GetPaymentShopBanners() => new SolvaneClient().Shop.GetPaymentShopBannersAsync().ToUnit();

    /// <summary>The states of the shops that are open for a time.</summary>
    /// <param name="noCache">Asks the server even if it has been asked before.</param>
    public static IObservable<IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse>> GetUniqueShopStatus(bool noCache) =>
        uniqueShopStatus.Value is { } known && !noCache
            ? Observable.Return(known)
            : new SolvaneClient().Shop.GetOpenLimitedShopAsync()
                .Select(static reply => uniqueShopStatus.Value = reply.ToDictionary(static shop => (PaymentShopType)shop.PaymentShopType));

    /// <summary>Gives a value once no receipt is pending, and none if the player puts it off.</summary>
    public static IObservable<Unit> ReceiptResentPopupLoopCoroutine() => Observable.Defer(static () => ReceiptStore.LoadReceipt() is not { } receipt
        ? Observable.ReturnUnit()
        : Ask(Term.Shop.ReceiptResendMessage, Term.Shared.Resend.GetTerm())
            .Where(static resends => resends)
            .SelectMany(_ => SolvanePaymentManager.ResendReceipt(receipt).Do(static result => Apply(result.Response)).ToUnit()
                .Catch((PaymentException refusal) => OfferToDiscard(receipt, refusal)))
            .SelectMany(static _ => ReceiptResentPopupLoopCoroutine()));

    /// <summary>Gives a value if the shop still sells to the player. Otherwise they are told why.</summary>
    public IObservable<Unit> CanBuyUniqueShopItem(PaymentShopType shopType) => ReadShop(ageRange, shopType).ToUnit();

    public IObservable<SolvaneGetProductsResult> GetProducts(PaymentShopType shopType) => SolvanePaymentManager.GetProducts(ageRange, shopType);

    /// <summary>Gives one value when the player has seen how it went. A failure closes the shop.</summary>
    public IObservable<Unit> PurchaseItem(PaymentShopItem shopItem)
    {
        var id = shopItem.ShopItem.PaymentShopItemId;
        return ReceiptResentPopupLoopCoroutine()
            .SelectMany(_ => SolvanePaymentManager.BeginTransaction(ageRange, id))
            .SelectMany(_ => ageRange == AgeRange.Over20 ? Observable.ReturnUnit() : CheckMinor(shopItem))
            .SelectMany(_ => SolvanePaymentManager.PurchaseProduct(shopItem.StoreItem, new(ageRange, id)))
            .SelectMany(result =>
            {
                Apply(result.ReceiptValidateReuslt.Response);
                AnalyticsEvents.TrackPurchase(result.PurchasedStoreItem.ID, (double)result.PurchasedStoreItem.Price);
                payRemain = Math.Max(0, payRemain - (int)result.PurchasedStoreItem.Price);
                return Navigation.ShowPopupAsync(new PaymentShopPurchaseConfirmSceneArgs(shopItem));
            })
            .Catch<Unit, Exception>(ShowFailure)
            .LastOrDefaultAsync()
            .WithHubClosed();
    }

    /// <summary>Gives no value.</summary>
    internal static IObservable<T> TellLimitOver<T>() => TellAndStop<T>(Term.Shop.TitleLimitOver, Term.Shop.WarningLimitOver.GetTerm());

    private static IObservable<(PaymentShop Model, SolvaneGetProductsResult Products)> ReadShop(AgeRange age, PaymentShopType shopType) => ReceiptResentPopupLoopCoroutine()
        .SelectMany(_ => GetPayRemainAsync(age))
        .SelectMany(_ => SolvanePaymentManager.GetProducts(age, shopType), static (rest, products) => (rest, products))
        .Catch(static (Exception error) =>
        {
            logger.Warning(error);
            return TellAndStop<(int? rest, SolvaneGetProductsResult products)>(Term.Shared.Error, Term.Shop.PlatformErrorMessage.GetTermFormat(Term.Shop.GooglePlayStoreName.GetTerm()));
        })
        .Select(shop => (new PaymentShop(age, shop.rest), shop.products));

    private static void Apply(PaymentShopResultResponse reply)
    {
        var user = ApplicationContext.Current.User;
        (user.UserJewel.PayJewel.Value, user.UserJewel.FreeJewel.Value) = (reply.AfterPayJewel, reply.AfterFreeJewel);
        user.ReplaceUserData(reply.ReplaceUserData);
    }

    /// <summary>One that was credited before is gone already. With one that never will be, the store forgets its unit.</summary>
    private static IObservable<Unit> OfferToDiscard(PlatformStoreReceipt receipt, PaymentException refusal)
    {
        if (refusal.Response is { } known)
        {
            Apply(known);
            return Observable.ReturnUnit();
        }

        return Ask(Term.Shop.PurchaseReceiptValidationError, "捨棄紀錄").Where(static discards => discards).SelectMany(_ =>
        {
            ReceiptStore.DeleteStoredReceipt();
            return SolvanePaymentManager.PlatformStore.ConsumeStoreItemAsync(receipt.PurchasedStoreItem);
        }).ToUnit();
    }

    private static IObservable<Unit> ShowFailure(Exception error)
    {
        var text = (error as PaymentException)?.Reason switch
        {
            PaymentErrorReason.PlatformError => Term.Shop.PurchasePlatformError,
            PaymentErrorReason.ReceiptValidationError => Term.Shop.PurchaseReceiptValidationError,
            _ => Term.Shop.PurchaseFail,
        };
        logger.Log($"A purchase failed: {error.Message}");
        return Navigation.ShowMessagePopUpAsync(Term.Shared.Error.GetTerm(), text.GetTerm()).SelectMany(static _ => Navigation.NavigateBackAsync()).ToUnit();
    }

    private static IObservable<bool> Ask(Term.Shop question, string ok) => Navigation.PopupAsync<bool>(new OkCancelPopUpSceneArgs
    {
        Title = Term.Shared.Error.GetTerm(),
        Body = question.GetTerm(),
        OkButtonText = ok,
        CancelButtonText = Term.Shared.Back.GetTerm(),
    });

    private static IObservable<T> TellAndStop<T>(Enum title, string body) =>
        Navigation.ShowMessagePopUpAsync(title.GetTerm(), body).SelectMany(static _ => Observable.Empty<T>());

    /// <summary>Gives a value if the parents agree and the month's allowance covers the price.</summary>
    private IObservable<Unit> CheckMinor(PaymentShopItem shopItem) => Navigation
        .PopupAsync<bool>(new ShopAgeConfirmPopupSceneArgs(Term.Shop.Yen.GetTermFormat($"{payRemain:#,0}")))
        .SelectMany(isPermitted =>
            !isPermitted ? TellAndStop<Unit>(Term.Shop.TitleForMinor, Term.Shop.WarningNoPermission.GetTerm())
            : payRemain < (int)shopItem.StoreItem.Price ? TellAndStop<Unit>(Term.Shop.TitleLimitOver, Term.Shop.WarningLimitOverWithPayment.GetTermFormat(ShopTexts.Stress($"{payRemain:#,0}")))
            : Observable.ReturnUnit());
}
