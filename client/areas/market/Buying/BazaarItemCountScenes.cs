using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>The goods of one kind, each with the number of its listings.</summary>
public abstract class BazaarItemCountSceneBase(bool isDescending, Term.Bazaar ascendingText, Term.Bazaar descendingText) : BazaarListSceneBase
{
    private BazaarItemCountElement[] items = [];
    private bool isReversed;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected override SceneArgsBase WayOut => new BazaarBuyTopSceneArgs();

    protected virtual string Heading => "";

    protected abstract IObservable<BazaarItemCountElement[]> CountAsync();

    protected abstract int OrderOf(int objectId);

    protected abstract IObservable<Unit> OpenListingsAsync(int objectId);

    private bool IsDescending => isDescending != isReversed;

    protected override IObservable<Unit> LoadListAsync() => CountAsync().Do(counted => items = counted).ToUnit();

    protected override void ShowList(bool keepsPlace = false)
    {
        Status!.Say($"{Heading} {Term.Bazaar.BuyTotalCount.With(items.Sum(static item => item.Count))}".Trim());
        Board.ShowRows(
            items.OrderBy(item => IsDescending ? -OrderOf(item.ObjectId) : OrderOf(item.ObjectId)).ThenBy(static item => item.ObjectId).Select(RowOf),
            Term.Bazaar.BuyItemEmpty.GetTerm(),
            [Rearrange((IsDescending ? descendingText : ascendingText).GetTerm(), () => isReversed = !isReversed)]);
    }

    private BazaarRow RowOf(BazaarItemCountElement element)
    {
        var goods = new BazaarGoods(element.ObjectCategory, element.ObjectId, 0, 0) { SentName = element.Name };
        return new(goods.Item, goods.ObjectName)
        {
            Price = $"{element.Count}{Term.Shared.UnitArticle.GetTerm()}",
            Footnote = goods.Item.Description,
            OnClickEvent = () => OpenListingsAsync(element.ObjectId),
            LongTapEvent = goods.OpenDetailAsync,
        };
    }
}

public sealed class BazaarBuyMaterialCategoryItemListSceneArgs(AccessoryMaterialCategory materialCategory) : SceneArgsBase(SceneNames.BazaarBuyMaterialCategoryItemList)
{
    public AccessoryMaterialCategory MaterialCategory => materialCategory;
}

public sealed class BazaarBuyMaterialCategoryItemListScene() : BazaarItemCountSceneBase(isDescending: true, Term.Bazaar.BuySortTypeRankAscending, Term.Bazaar.BuySortTypeRankDecending)
{
    protected override string Heading => Term.Bazaar.BuyMaterialCategoryCount.With(Category.ToTermText());

    private AccessoryMaterialCategory Category => ((BazaarBuyMaterialCategoryItemListSceneArgs)RawArg!).MaterialCategory;

    protected override IObservable<BazaarItemCountElement[]> CountAsync() => BazaarMaterial.GetCategoryMaterialsCount(Category);

    protected override int OrderOf(int objectId) => AccessoryMaterialMasterCache.ByAccessoryMaterialId[objectId].Rank;

    protected override IObservable<Unit> OpenListingsAsync(int objectId) => OpenMaterialAsync(objectId);
}

public sealed class BazaarBuyTicketCategoryItemListSceneArgs() : SceneArgsBase(SceneNames.BazaarBuyTicketCategoryItemList);

public sealed class BazaarBuyTicketCategoryItemListScene()
    : BazaarItemCountSceneBase(isDescending: false, Term.Bazaar.BuySortTypeTicketOrderAscending, Term.Bazaar.BuySortTypeTicketOrderDecending)
{
    protected override bool IsOutdated => true;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<BazaarItemCountElement[]> CountAsync() => BazaarQuestTicket.GetTicketsCount();

    protected override int OrderOf(int objectId) => QuestTicketMasterCache.ByTicketId[objectId].Order;

    protected override IObservable<Unit> OpenListingsAsync(int objectId) => OpenAsync(new BazaarBuyTicketItemListSceneArgs(objectId));
}
