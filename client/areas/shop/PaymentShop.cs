using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Share.Responses.Shop;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>A shop whose products come from the store, and the ways into such shops.</summary>
/// <param name="ageRange">The age under which the player buys.</param>
/// <param name="remain">What they may still spend this month.</param>
public sealed class PaymentShop(AgeRange ageRange, int? remain)
{
    private static readonly Logger logger = new(nameof(PaymentShop));
    private static IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse>? uniqueShopStatus;

    private int payRemain = remain ?? 0;

    private static INavigationService Navigation => NavigationService.Current;

    public static IObservable<Unit> ShowSelectAgePopupForJewelShopAsync(bool withFooter = true) => DoTransitionPaymentShopListScene(AgeRange.Over20, withFooter);

    public static IObservable<Unit> DoTransitionPaymentShopListScene(AgeRange selectedAgeRange, bool withFooter) => Open(
        selectedAgeRange, PaymentShopType.MagicStoneShop, (shop, products) => Navigation.NavigateAsync(new PaymentShopListSceneArgs(shop, products, withFooter)));

    /// <param name="selectedAgeRange">The age under which the player buys.</param>
    /// <param name="shopType">The shop to open.</param>
    public static IObservable<Unit> DoTransitionUniqueShopScene(AgeRange selectedAgeRange, PaymentShopType shopType) => Open(
        selectedAgeRange, shopType, (shop, _) => Navigation.NavigateAsync(new UniqueShopSceneArgs(shop, shopType), keepCurrentScene: true));

    /// <summary>None if there is no limit. If nothing is left, the player is told so and no value comes.</summary>
    public static IObservable<int?> GetPayRemainAsync(AgeRange selectedAgeRange) => new SolvaneClient().Shop
        .GetPayRemainAsync(ApplicationContext.Current.Uid, selectedAgeRange)
        .SelectMany(static rest => rest < 1 ? TellAndStop<int?>(Term.Shop.TitleLimitOver, Term.Shop.WarningLimitOver.GetTerm()) : Observable.Return(rest));

    /// <summary>The states of the shops that are open for a time.</summary>
    /// <param name="noCache">Asks the server even if it has been asked before.</param>
    public static IObservable<IReadOnlyDictionary<PaymentShopType, LimitedPaymentShopOpenResponse>> GetUniqueShopStatus(bool noCache) =>
        uniqueShopStatus is not null && !noCache
            ? Observable.Return(uniqueShopStatus)
            : new SolvaneClient().Shop.GetOpenLimitedShopAsync()
                .Select(static reply => uniqueShopStatus = reply.ToDictionary(static shop => (PaymentShopType)shop.PaymentShopType));

    /// <summary>Gives a value once no receipt is pending, and none if the player puts it off.</summary>
    public static IObservable<Unit> SettleReceiptAsync() => Observable.Defer(static () => ReceiptStore.LoadReceipt() is not { } receipt
        ? Observable.ReturnUnit()
        : Ask(Term.Shop.ReceiptResendMessage, Term.Shared.Resend.GetTerm())
            .Where(static resends => resends)
            .SelectMany(_ => SolvanePaymentManager.ResendReceipt(receipt).Do(Apply).ToUnit().Catch<Unit, PaymentException>(OfferToDiscard))
            .SelectMany(static _ => SettleReceiptAsync()));

    public IObservable<SolvaneGetProductsResult> GetProducts(PaymentShopType shopType) => SolvanePaymentManager.GetProducts(ageRange, shopType);

    /// <summary>Gives one value when the player has seen how it went. A failure closes the shop.</summary>
    public IObservable<Unit> PurchaseItem(PaymentShopItem shopItem)
    {
        var id = shopItem.ShopItem.PaymentShopItemId;
        return SettleReceiptAsync()
            .SelectMany(_ => SolvanePaymentManager.BeginTransaction(ageRange, id))
            .SelectMany(_ => ageRange == AgeRange.Over20 ? Observable.ReturnUnit() : CheckMinor(shopItem))
            .SelectMany(_ => SolvanePaymentManager.PurchaseProduct(shopItem.StoreItem, new(ageRange, id)))
            .SelectMany(result =>
            {
                Apply(result.ReceiptValidateReuslt);
                AnalyticsEvents.TrackPurchase(result.PurchasedStoreItem.ID, (double)result.PurchasedStoreItem.Price);
                payRemain = Math.Max(0, payRemain - (int)result.PurchasedStoreItem.Price);
                return Navigation.ShowPopupAsync(new PaymentShopPurchaseConfirmSceneArgs(shopItem));
            })
            .Catch<Unit, Exception>(ShowFailure)
            .LastOrDefaultAsync()
            .WithHubClosed();
    }

    private static IObservable<Unit> Open(AgeRange age, PaymentShopType shopType, Func<PaymentShop, SolvaneGetProductsResult, IObservable<Unit>> navigate) => SettleReceiptAsync()
        .SelectMany(_ => GetPayRemainAsync(age))
        .SelectMany(_ => SolvanePaymentManager.GetProducts(age, shopType), static (rest, products) => (rest, products))
        .Catch(static (Exception error) =>
        {
            logger.Warning(error);
            return TellAndStop<(int? rest, SolvaneGetProductsResult products)>(Term.Shared.Error, Term.Shop.PlatformErrorMessage.GetTermFormat(Term.Shop.GooglePlayStoreName.GetTerm()));
        })
        .SelectMany(shop => navigate(new(age, shop.rest), shop.products));

    private static void Apply(ReceiptValidateResult result)
    {
        var (user, reply) = (ApplicationContext.Current.User, result.Response);
        (user.UserJewel.PayJewel.Value, user.UserJewel.FreeJewel.Value) = (reply.AfterPayJewel, reply.AfterFreeJewel);
        user.ReplaceUserData(reply.ReplaceUserData);
    }

    /// <summary>One that was credited before is gone already.</summary>
    private static IObservable<Unit> OfferToDiscard(PaymentException refusal) => refusal.Reason == PaymentErrorReason.SuccessButFinished
        ? Observable.ReturnUnit()
        : Ask(Term.Shop.PurchaseReceiptValidationError, "捨棄紀錄").Where(static discards => discards).Do(static _ => ReceiptStore.DeleteStoredReceipt()).ToUnit();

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
