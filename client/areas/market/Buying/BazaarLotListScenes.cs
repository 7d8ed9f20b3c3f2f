using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>The listings of something that is sold by the lot.</summary>
public abstract class BazaarLotListSceneBase()
    : BazaarListingsSceneBase<BazaarMaterialAndTicketSortType>(BazaarMaterialAndTicketSortType.ByUnitPrice, BazaarMaterialAndTicketSortType.ByDate)
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected override string EmptyText => "";

    protected override BazaarMaterialAndTicketSortType After(BazaarMaterialAndTicketSortType sort) => sort.Next(IsShowHistory);

    protected override IEnumerable<T> Arrange<T>(IEnumerable<T> goods, BazaarMaterialAndTicketSortType sort) => sort == BazaarMaterialAndTicketSortType.ByDate
        ? goods.OrderByDescending(DateOf)
        : goods.OrderBy(lot => sort == BazaarMaterialAndTicketSortType.ByUnitPrice ? lot.DiscountUnitPrice : lot.DiscountPrice).ThenBy(static lot => lot.Num).ThenByDescending(DateOf);
}

public sealed class BazaarBuyMaterialItemListSceneArgs(int materialId, BazaarMaterial[] bazaarMaterials) : SceneArgsBase(SceneNames.BazaarBuyMaterialItemList)
{
    public int MaterialId => materialId;

    public BazaarMaterial[] BazaarMaterials => bazaarMaterials;
}

public sealed class BazaarBuyMaterialItemListScene : BazaarLotListSceneBase
{
    private BazaarBuyMaterialItemListSceneArgs Args => (BazaarBuyMaterialItemListSceneArgs)RawArg!;

    /// <summary>The sale covers all of the material, so it stands above its trades too.</summary>
    protected override string GetHeading(IEnumerable<BazaarRow> page) =>
        ApplicationContext.Current.BazaarMaterialDiscountItemResponse?.FirstOrDefault(sale => sale.ObjectId == Args.MaterialId) is { } sale
            ? Describe(Term.Bazaar.DiscountInfoALL, sale)
            : base.GetHeading(page);

    protected override IObservable<BazaarOnSaleItem[]> GetListingsAsync() => Observable.Return(Args.BazaarMaterials);

    protected override IObservable<BazaarHistoryListItemBase[]> GetTradesAsync() => BazaarMaterial.GetSellMaterialHistoryList(Args.MaterialId);
}

public sealed class BazaarBuyTicketItemListSceneArgs(int ticketId) : SceneArgsBase(SceneNames.BazaarBuyTicketItemList)
{
    public int TicketId => ticketId;
}

public sealed class BazaarBuyTicketItemListScene : BazaarLotListSceneBase
{
    private BazaarBuyTicketItemListSceneArgs Args => (BazaarBuyTicketItemListSceneArgs)RawArg!;

    protected override IObservable<BazaarOnSaleItem[]> GetListingsAsync() => BazaarQuestTicket.GetSellTicketList(Args.TicketId);

    protected override IObservable<BazaarHistoryListItemBase[]> GetTradesAsync() => BazaarQuestTicket.GetSellTicketHistoryList(Args.TicketId);
}
