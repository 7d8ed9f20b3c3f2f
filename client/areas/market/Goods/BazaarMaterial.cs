using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>Some of a material that is on sale.</summary>
public sealed class BazaarMaterial : BazaarOnSaleItem
{
    public BazaarMaterial(BazaarMaterialResponse response)
        : base(response.BazaarMaterialId, ObjectCategory.AccessoryMaterial, response.AccessoryMaterialId, response.Num, response.UnitPrice, response.CloseDateTime) =>
        Discount = FindSale(ApplicationContext.Current.BazaarMaterialDiscountItemResponse, response.AccessoryMaterialId, response.UnitPrice, response.Num, response.Created);

    public static IObservable<BazaarByMaterialTopResponse> GetBuyMaterialTop() => Service.GetBuyMaterialTopAsync().Do(static reply => SetRecommendContext(reply.BazaarRecommendItemResponses));

    public static IObservable<BazaarItemCountElement[]> GetCategoryMaterialsCount(AccessoryMaterialCategory category) => Service.GetCategoryMaterialsCountAsync(category)
        .Select(static reply => Array.ConvertAll(reply, static item => new BazaarItemCountElement(ObjectCategory.AccessoryMaterial, item.MaterialId, item.Name, item.Count)));

    public static IObservable<BazaarMaterial[]> GetSellMaterialList(int materialId)
    {
        ApplicationContext.Current.BazaarContextSearchParam.MaterialSearchId = materialId;
        return Service.GetSellMaterialListAsync(materialId).Do(static reply => SetRecommendContext(reply.BazaarRecommendItemResponses)).Select(ListOf);
    }

    public static IObservable<BazaarMaterial[]> GetCompetitorBazaarMaterial(int materialId) => Service.CheckCompetitorMaterialAsync(materialId).Select(ListOf);

    public static IObservable<BazaarHistoryListItemBase[]> GetSellMaterialHistoryList(int materialId) =>
        Service.GetMaterialHistoryAsync(materialId).Select(static reply => BazaarHistoryListItemBase.ListOf(materials: reply));

    public static void SetRecommendContext(BazaarRecommendItemResponse[] items) => ApplicationContext.Current.BazaarMaterialDiscountItemResponse = Bazaar.GetSales(items);

    private static BazaarMaterial[] ListOf(BazaarSellMaterialListResponse reply) => Array.ConvertAll(reply.BazaarMaterialResponses, static listing => new BazaarMaterial(listing));
}

/// <summary>How many listings there are of a material or a ticket.</summary>
public sealed record BazaarItemCountElement(ObjectCategory ObjectCategory, int ObjectId, string Name, int Count);
