using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class ShopTables : ITables
{
    private const int IdsPerCategory = 1_000_000;

    public ItemShopRow[] ItemShop { get; set; } = [];

    public ShopOfferRow[] ShopOffer { get; set; } = [];

    public ShopLookRow[] ShopLook { get; set; } = [];

    public ProductRow[] Product { get; set; } = [];

    /// <summary>The offers of the table, and in the shop for looks every look that players don't start with.</summary>
    internal ShopOfferRow[] Offers { get; private set; } = [];

    public void Complete(GameTables tables)
    {
        var kinds = StackKind.AllIn(tables.Master);
        Offers =
        [
            .. ShopOffer,
            .. from look in ShopLook
               from id in kinds[look.Category].Names!.Keys.Except(kinds[look.Category].Common!).Order()
               select new ShopOfferRow
               {
                   ItemId = ((int)look.Category * IdsPerCategory) + id,
                   ShopId = look.ShopId,
                   Object = new Reward(look.Category, id, 1).ToRecord(),
                   Price = look.Price,
                   Limit = 1,
               },
        ];
        foreach (var offer in Offers.Where(static offer => offer.Desc.Length == 0))
        {
            var (goods, id) = (offer.Object, offer.Object.ObjectId);
            var name = goods.ObjectCategory switch
            {
                ObjectCategory.Character => tables.Characters[id].Name,
                ObjectCategory.ItemSet => tables.Master.ShopSetMasterResponses.First(set => set.SetId == id).Name,
                var category => kinds.GetValueOrDefault(category)?.Names?.GetValueOrDefault(id) ?? throw new FormatException($"The offer {offer.ItemId} needs a {nameof(offer.Desc)}."),
            };
            offer.Desc = goods.Num > 1 ? $"{name}×{goods.Num}" : name;
        }

        foreach (var material in tables.Master.AccessoryMaterialMasterResponse)
        {
            material.GetTypes |= Offers.Where(offer => (offer.Object.ObjectCategory, offer.Object.ObjectId) == (ObjectCategory.AccessoryMaterial, material.AccessoryMaterialId))
                .Aggregate(AccessoryMaterialGetTypes.None, (all, offer) => all | WayTo(offer.ShopId));
        }
    }

    private AccessoryMaterialGetTypes WayTo(int shopId) => Array.Find(ItemShop, shop => shop.ShopId == shopId)?.PaymentType switch
    {
        ShopPaymentType.Gil => AccessoryMaterialGetTypes.Shop,
        ShopPaymentType.Medal => AccessoryMaterialGetTypes.RareMedalShop,
        ShopPaymentType.GoisuPoint => AccessoryMaterialGetTypes.GoisuShop,
        _ => AccessoryMaterialGetTypes.None,
    };
}

internal sealed class ItemShopRow
{
    public int ShopId { get; set; }

    public string Name { get; set; } = "";

    public ShopPaymentType PaymentType { get; set; }
}

/// <summary>A category of which a shop sells all, at one price.</summary>
internal sealed class ShopLookRow
{
    public ObjectCategory Category { get; set; }

    public int ShopId { get; set; }

    public int Price { get; set; }
}

internal sealed class ShopOfferRow
{
    public int ItemId { get; set; }

    public int ShopId { get; set; }

    public SolvaneObjectResponse Object { get; set; } = null!;

    public int Price { get; set; }

    /// <summary>The price on every third day.</summary>
    public int? SalePrice { get; set; }

    public int? Limit { get; set; }

    /// <summary>Purchases are counted anew each day.</summary>
    public bool IsDaily { get; set; }

    /// <summary>With it, an offer that is sold out comes back at once, dearer by so much.</summary>
    public int PriceStep { get; set; }

    public int? RequiredLevel { get; set; }

    /// <summary>What it is called. Only what no table names needs it written down.</summary>
    public string Desc { get; set; } = "";
}

/// <summary>What the store hands out. Each but the plain jewels is a shop of its own.</summary>
internal sealed class ProductRow
{
    public int ItemId { get; set; }

    public int ShopType { get; set; }

    public string Name { get; set; } = "";

    public SolvaneObjectResponse[] Goods { get; set; } = [];

    public int? Limit { get; set; }

    /// <summary>Purchases are counted anew each month.</summary>
    public bool IsMonthly { get; set; }

    /// <summary>For how many days of play it is open, to a beginner or to one who is back.</summary>
    public int Days { get; set; }

    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    public QuorinAssetSourceResponse? Banner { get; set; }

    /// <summary>The picture that says more about what is in the pack.</summary>
    public QuorinAssetSourceResponse? Info { get; set; }

    public string Headline { get; set; } = "";

    public string StoreId => $"product.{ItemId}";
}
