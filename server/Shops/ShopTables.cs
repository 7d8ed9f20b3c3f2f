using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

internal sealed class ShopTables : ITables
{
    private const int IdsPerCategory = 1_000_000;

    public ItemShopRow[] ItemShop { get; set; } = [];

    public ShopOfferRow[] ShopOffer { get; set; } = [];

    public ProductRow[] Product { get; set; } = [];

    /// <summary>The offers of the table, and in the shop for looks every look that players don't start with.</summary>
    internal ShopOfferRow[] Offers { get; private set; } = [];

    public void Complete(GameTables tables)
    {
        var kinds = StackKind.AllIn(tables.Master);
        Offers =
        [
            .. ShopOffer,
            .. from shop in ItemShop
               from look in shop.Looks
               from id in kinds[look.ObjectCategory].Ids!.Except(kinds[look.ObjectCategory].Common!).Order()
               select new ShopOfferRow
               {
                   ItemId = ((int)look.ObjectCategory * IdsPerCategory) + id,
                   ShopId = shop.ShopId,
                   Object = new Reward(look.ObjectCategory, id, 1).ToRecord(),
                   Price = look.Num,
                   Limit = 1,
               },
        ];
    }
}

internal sealed class ItemShopRow
{
    public int ShopId { get; set; }

    public string Name { get; set; } = "";

    public ShopPaymentType PaymentType { get; set; }

    /// <summary>Categories of which the shop sells all, each with its price as the count.</summary>
    public SolvaneObjectResponse[] Looks { get; set; } = [];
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

    public string Headline { get; set; } = "";

    public string Description { get; set; } = "";

    public string StoreId => $"product.{ItemId}";
}
