using Solvane.Share.Logics.Shop;
using Solvane.Share.Responses.Shop;

namespace Solvane.Server;

/// <summary>The shops that take the game's currencies, and buy materials.</summary>
internal sealed class ItemShops(Session session, ShopTables tables, GameTables game, Possessions possessions, StackRecords stock, Ranks ranks, Deeds deeds, ShopSales sales, Calendar calendar)
    : IAnswers<IShop>
{
    private const int MostAtOnce = 99;

    private Player Player => session.Player;

    private int Level => ranks.Of(Player).Level;

    /// <summary>Looking takes the marks off what is new and back.</summary>
    public ShopResponse GetShopWithUpdateLogAsync(int shopId)
    {
        var record = RecordOf(ShopOf(shopId));
        Player.Purchases.Visits[shopId] = new(calendar.Today, Level);
        return record;
    }

    public ShopResponse[] GetCurrentOpenShopItemsAsync() => [.. tables.ItemShop.Select(RecordOf).Where(static shop => shop.Items.Length > 0)];

    public ShopStatusResponse[] GetShopStatusesAsync(int[] shopIds) =>
    [
        .. from shop in tables.ItemShop.Where(shop => shopIds?.Contains(shop.ShopId) == true).Select(RecordOf)
           let restocked = Array.FindAll(shop.Items, static item => item.IsRestock != ShopRestockType.None)
           select new ShopStatusResponse
           {
               ShopId = shop.ShopId,
               IsOpen = shop.Items.Length > 0,
               IsSaleItem = shop.Items.Any(static item => item.IsSaleItem),
               IsNew = shop.Items.Any(static item => item.IsNew),
               IsRestock = restocked.Length > 0,
               RestockItems = restocked,
           },
    ];

    public ShopResultResponse BuyItemAsync(int shopId, int shopItemId, int num)
    {
        Refusal.Unless(num is >= 1 and <= MostAtOnce);
        var shop = ShopOf(shopId);
        if (Array.Find(tables.Offers, row => row.ShopId == shopId && row.ItemId == shopItemId) is not { } offer)
        {
            return Reply(shop, ShopPaymentResultType.OutOfPeriod, new());
        }

        var item = RecordOf(offer);
        var (goods, cost) = (Reward.Of(offer.Object) * num, new Reward(CurrencyOf(shop), 0, item.Price) * num);
        var hasSaleEnded = !item.IsSaleItem && Player.Purchases.Visits.TryGetValue(shopId, out var visit) && sales.IsOn(offer, visit.Day);
        ShopPaymentResultType? refusal = Level < offer.RequiredLevel ? ShopPaymentResultType.PurchaseFailed
            : hasSaleEnded ? ShopPaymentResultType.OutOfPeriod
            : num > item.CanBuyNum ? ShopPaymentResultType.PurchaseLimit
            : !possessions.HasRoom(Player, goods) ? ShopPaymentResultType.PossessionLimit
            : !possessions.TryTake(Player, cost) ? ShopPaymentResultType.NotEnoughMoney
            : null;
        if (refusal is { } reason)
        {
            return Reply(shop, reason, new());
        }

        Player.Purchases.Offers[offer.ItemId] = new(BoughtOf(offer) + num, calendar.Today);
        deeds.Report(Player, Deed.BuyInShop, num);
        var reply = Reply(shop, ShopPaymentResultType.Purchased, possessions.Give(Player, goods));
        (reply.PaymentType, reply.TotalPrice) = (item.CanFreeJewel ? ShopPaymentType.Jewel : shop.PaymentType, cost.Count);
        reply.Items.First(entry => entry.ItemId == offer.ItemId).IsRestock = offer.PriceStep > 0 && num == item.CanBuyNum ? ShopRestockType.UpdatePrice : ShopRestockType.None;
        return reply;
    }

    /// <summary>Gives the gil that it has brought.</summary>
    public int SellMaterialAsync(int materialId, int num)
    {
        var material = game.Master.AccessoryMaterialMasterResponse.FirstOrDefault(row => row.AccessoryMaterialId == materialId);
        Refusal.Unless(material is not null && num is >= 1 and <= MostAtOnce);
        var gil = Reward.Gil(material!.ShopSellPrice * num);
        Refusal.Unless(possessions.HasRoom(Player, gil), "金幣已經拿不下了。");
        possessions.Take(Player, new Reward(ObjectCategory.AccessoryMaterial, materialId, num));
        possessions.Give(Player, gil);
        deeds.Report(Player, Deed.SellInShop, num);
        return gil.Count;
    }

    public ShopAccessoryExtendResultResponse ExtendAccessoryMaxHasNumPlusAsync()
    {
        var box = Player.Section<AccessoryBox>();
        Refusal.Unless(AccessoryExtension.CountFor(box.Size) > 0, "已達擴充上限。");
        var isPaid = possessions.TryTake(Player, Reward.Jewels(AccessoryExtension.Price));
        box.Size += isPaid ? AccessoryExtension.Places : 0;
        var jewels = stock.Jewels(Player);
        return new() { AccessoryMaxHasNum = box.Size, PayJewel = jewels.PayJewel, FreeJewel = jewels.FreeJewel, IsJewelDeficiency = !isPaid };
    }

    /// <summary>Free jewels are as good as paid ones.</summary>
    private static ObjectCategory CurrencyOf(ItemShopRow shop) => shop.PaymentType == ShopPaymentType.PaidJewel ? ObjectCategory.Jewel : shop.PaymentType.ToObjectCategory();

    private ItemShopRow ShopOf(int shopId) => Array.Find(tables.ItemShop, shop => shop.ShopId == shopId) ?? throw Refusal.Because("這間商店沒有營業。");

    private int BoughtOf(ShopOfferRow offer) => Player.Purchases.Offers.TryGetValue(offer.ItemId, out var bought) && (!offer.IsDaily || bought.Day == calendar.Today) ? bought.Count : 0;

    private ShopResultResponse Reply(ItemShopRow shop, ShopPaymentResultType result, Receipt receipt) => new()
    {
        Result = result,
        PaymentType = shop.PaymentType,
        Items = GetShopWithUpdateLogAsync(shop.ShopId).Items,
        OpenedObjects = receipt.Objects,
        SolvaneUserData = possessions.Of(Player),
        ReleasedRecipeIds = [.. receipt.ReleasedRecipeIds],
        CharacterGetResults = [.. receipt.Characters],
    };

    private ShopResponse RecordOf(ItemShopRow shop) => new()
    {
        ShopId = shop.ShopId,
        Name = shop.Name,
        PaymentType = shop.PaymentType,
        Items = [.. tables.Offers.Where(offer => offer.ShopId == shop.ShopId).Select(RecordOf)],
    };

    private ShopItemResponse RecordOf(ShopOfferRow offer)
    {
        var (today, bought, visit) = (calendar.Today, BoughtOf(offer), Player.Purchases.Visits.GetValueOrDefault(offer.ShopId));
        var isSale = sales.IsOn(offer, today);
        var rounds = offer is { PriceStep: > 0, Limit: { } limit } ? bought / limit : 0;
        var isBack = offer.IsDaily && visit?.Day < today && Player.Purchases.Offers.GetValueOrDefault(offer.ItemId)?.Day == visit.Day;
        return new()
        {
            ItemId = offer.ItemId,
            Desc = offer.Desc,
            Order = offer.ItemId,
            Object = offer.Object,
            Price = (isSale ? offer.SalePrice!.Value : offer.Price) + (rounds * offer.PriceStep),
            BeforPrice = isSale ? offer.Price : null,
            ToDate = isSale ? sales.EndOf(offer) : null,
            CanBuyNum = (offer.Limit * (rounds + 1)) - bought,
            IsSaleItem = isSale,
            IsNew = visit?.Level < offer.RequiredLevel && offer.RequiredLevel <= Level,
            IsRestock = isBack ? ShopRestockType.Reset : ShopRestockType.None,
            TabCategory = offer.Object.ObjectCategory switch
            {
                ObjectCategory.Character => ShopItemTabCategory.Character,
                ObjectCategory.AccessoryMaterial => ShopItemTabCategory.AccessoryMaterial,
                _ => ShopItemTabCategory.Item,
            },
            RequiredLevel = offer.RequiredLevel,
            CanFreeJewel = CurrencyOf(ShopOf(offer.ShopId)) == ObjectCategory.Jewel,
        };
    }
}
