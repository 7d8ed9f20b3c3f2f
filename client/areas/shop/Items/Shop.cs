using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Shop;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>A shop that sells goods for one of the game's currencies.</summary>
public sealed class Shop
{
    public ShopResponse ShopData { get; private set; } = new() { Items = [] };

    public ShopItem[] Items { get; private set; } = [];

    public ReactiveProperty<ShopItemTabCategory> TabCategory { get; } = new(ShopItemTabCategory.Unspecified);

    public bool IsSaleEnabled => Items.Any(static item => item.Data.IsSaleItem);

    /// <summary>Shops for jewels have no tabs.</summary>
    public bool TabEnabled => Tabs.Length > 0;

    /// <summary>The tabs that have something to show.</summary>
    public ShopItemTabCategory[] TabCategoryes =>
    [
        ShopItemTabCategory.Unspecified,
        .. Tabs.Where(tab => tab switch
        {
            ShopItemTabCategory.Sale => IsSaleEnabled,
            ShopItemTabCategory.Character => Items.Any(static item => item.ItemObject.ObjectCategory == ObjectCategory.Character),
            _ => true,
        }),
    ];

    private ShopItemTabCategory[] Tabs => Currency.Of(ShopData.PaymentType)?.Shop?.Tabs ?? [];

    public static long GetUserCurrency(ShopPaymentType type) => Currency.Of(type)?.Held(ApplicationContext.Current.User) ?? 0;

    /// <summary>Only the number takes the colour. Jewels are named, since their unit doesn't tell them.</summary>
    public static string GetPriceText(ShopPaymentType type, long price, Color? textColor = null) =>
        (type is ShopPaymentType.Jewel or ShopPaymentType.PaidJewel ? type.ToObjectCategory().ToTermText() : "") + GetAmountText(type, price, textColor);

    /// <summary>A price where the words beside it name the currency.</summary>
    public static string GetAmountText(ShopPaymentType type, long amount, Color? textColor = null) =>
        (textColor is { } color ? ShopTexts.Tint($"{amount:#,0}", color) : $"{amount:#,0}") + Currency.Of(type)?.Category.GetUnit();

    /// <summary>Empty while a week or more is left.</summary>
    public static string GetLimitText(DateTime limitDate) => (limitDate - SystemClock.Now) switch
    {
        { TotalDays: >= 7 } => "",
        { TotalDays: >= 1 } rest => Term.Shop.ItemLimitInfoDate.GetTermFormat(ShopTexts.Emphasize(rest.Days)),
        { TotalHours: >= 1 } rest => Term.Shop.ItemLimitInfoHour.GetTermFormat(ShopTexts.Emphasize(rest.Hours)),
        var rest => Term.Shop.ItemLimitInfoMinute.GetTermFormat(ShopTexts.Emphasize(Math.Max(1, (int)rest.TotalMinutes))),
    };

    public IObservable<Unit> UpdateShop(int shopId, bool isTabReset) => new SolvaneClient().Shop.GetShopWithUpdateLogAsync(shopId).Do(reply =>
    {
        ShopData = reply;
        UpdateShopItemList(reply.Items);
        TabCategory.Value = isTabReset || !TabCategoryes.Contains(TabCategory.Value) ? ShopItemTabCategory.Unspecified : TabCategory.Value;
    }).ToUnit();

    /// <summary>The offers of the open tab, those on sale first.</summary>
    public ShopItem[] GetObjectItemList() =>
    [
        .. Items.Where(item => TabCategory.Value switch
        {
            ShopItemTabCategory.Unspecified => true,
            ShopItemTabCategory.Sale => item.Data.IsSaleItem,
            var tab => item.Data.TabCategory == tab,
        }).OrderByDescending(static item => item.Data.IsSaleItem).ThenBy(static item => item.Data.Order),
    ];

    /// <summary>A refusal is a reply like any other.</summary>
    public IObservable<ShopResultResponse> PurchaseExecute(ShopItem item, int num) => new SolvaneClient().Shop.BuyItemAsync(ShopData.ShopId, item.Data.ItemId, num).Do(reply =>
    {
        UpdateShopItemList(reply.Items);
        ApplicationContext.Current.User.ReplaceUserData(reply);
        ApplicationContext.Current.User.AccessoryRecipeList.UpdateAvailableByReleaseKey(reply.ReleasedRecipeIds ?? []);
    });

    private void UpdateShopItemList(ShopItemResponse[]? items) => Items = Array.ConvertAll(ShopData.Items = items ?? [], offer => new ShopItem(this, offer));
}

/// <summary>One offer of a shop. It never changes; it is replaced.</summary>
public sealed class ShopItem(Shop shop, ShopItemResponse response)
{
    public Shop Shop => shop;

    public ShopItemResponse Data => response;

    public SolvaneObjectBase ItemObject { get; } = (SolvaneObjectBase)SolvaneObjectBase.Create(response.Object);

    public string Desc => Data.Desc;

    public bool IsShortage => Data.CanBuyNum < 1;

    public bool IsLocked => ApplicationContext.Current.User.UserStatusInfo.Level.Value < Data.RequiredLevel;

    /// <summary>What it is paid with.</summary>
    public ShopPaymentType RawPaymentType => Shop.ShopData.PaymentType == ShopPaymentType.PaidJewel && Data.CanFreeJewel ? ShopPaymentType.Jewel : Shop.ShopData.PaymentType;
}
