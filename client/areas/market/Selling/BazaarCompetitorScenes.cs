using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public abstract class BazaarCompetitorListSceneArgs(string sceneName, BazaarSellItem bazaarSellItem) : SceneArgsBase(sceneName)
{
    public BazaarSellItem BazaarSellItem => bazaarSellItem;
}

public sealed class BazaarSellAccessoryCompetitorListSceneArgs(BazaarSellItem item) : BazaarCompetitorListSceneArgs(SceneNames.BazaarSellAccessoryCompetitorList, item);

public sealed class BazaarSellMaterialCompetitorListSceneArgs(BazaarSellItem item) : BazaarCompetitorListSceneArgs(SceneNames.BazaarSellMaterialCompetitorList, item);

public sealed class BazaarSellTicketCompetitorListSceneArgs(BazaarSellItem item) : BazaarCompetitorListSceneArgs(SceneNames.BazaarSellTicketCompetitorList, item);

/// <summary>What others ask for that which the player wants to sell.</summary>
public abstract class BazaarCompetitorListSceneBase : BazaarListSceneBase
{
    private const int AccessoryNameLength = 8;
    private const int LotNameLength = 10;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    protected BazaarSellItem Item => ((BazaarCompetitorListSceneArgs)RawArg!).BazaarSellItem;

    protected IReadOnlyList<BazaarOnSaleItem> Listings { get; private set; } = [];

    protected virtual BazaarAction? Filter => null;

    protected abstract IObservable<BazaarOnSaleItem[]> GetListingsAsync();

    protected virtual bool IsListed(BazaarOnSaleItem listing) => true;

    protected override bool IsRenewed(Arrival arrival) => arrival == Arrival.Anew;

    protected override IObservable<Unit> LoadListAsync() => GetListingsAsync().Do(found => Listings = found).ToUnit();

    protected override void ShowList(bool keepsPlace = false)
    {
        var listed = Listings.Where(IsListed).ToArray();
        Status!.Say($"{Item.ObjectName}　" + Term.Bazaar.OnSellListItemNum.With(Listings.Count) + (listed.Length < Listings.Count ? $"（顯示{listed.Length}件）" : ""));
        Board.ShowRows(
            listed.Select(RowOf),
            Listings.Count > 0 ? Term.Accessory.EmptyAccessoryFilter.GetTerm() : Term.Bazaar.BazaarItemNotFound.With(Item.ObjectName),
            [Filter, new("設定價格", () => OpenAsync(new BazaarSellPricingAndSubmitSceneArgs(Item)))]);
    }

    private static BazaarRow RowOf(BazaarOnSaleItem listing)
    {
        var row = BazaarRow.Of(listing) with
        {
            Name = listing.ObjectName.ToTruncatedText(listing.IsAccessory ? AccessoryNameLength : LotNameLength),
            Price = listing.TotalPrice.AsMoney(),
            Note = listing.IsAccessory ? "" : BazaarTexts.UnitPrice(listing.UnitPrice),
            DiscountRate = 0,
            Time = BazaarTexts.TimeInSecondsUntil(listing.CloseDateTime),
        };
        return listing.IsAccessory ? row : row.WithCountBehindName(listing.Num, "");
    }
}

public sealed class BazaarSellAccessoryCompetitorListScene : BazaarCompetitorListSceneBase
{
    private BazaarAccessoryFilterType filterType;

    protected override BazaarAction Filter => Rearrange($"品質：{filterType.ToTermText()}", () => filterType = filterType.Next());

    private AccessoryMaster Own => AccessoryMasterCache.ByAccessoryId[Item.ObjectId];

    protected override IObservable<BazaarOnSaleItem[]> GetListingsAsync() => BazaarAccessory.GetCompetitorBazaarAccessory(Own.RecipeId);

    protected override bool IsListed(BazaarOnSaleItem listing) => filterType == BazaarAccessoryFilterType.All || (int)listing.Detail!.Master.Quality == (int)filterType;

    protected override void Begin() =>
        filterType = Listings.Any(listing => listing.Detail!.Master.Quality == Own.Quality) ? (BazaarAccessoryFilterType)Own.Quality : BazaarAccessoryFilterType.All;
}

public sealed class BazaarSellMaterialCompetitorListScene : BazaarCompetitorListSceneBase
{
    protected override IObservable<BazaarOnSaleItem[]> GetListingsAsync() => BazaarMaterial.GetCompetitorBazaarMaterial(Item.ObjectId);
}

public sealed class BazaarSellTicketCompetitorListScene : BazaarCompetitorListSceneBase
{
    protected override IObservable<BazaarOnSaleItem[]> GetListingsAsync() => BazaarQuestTicket.GetCompetitorBazaarQuestTicket(Item.ObjectId);
}
