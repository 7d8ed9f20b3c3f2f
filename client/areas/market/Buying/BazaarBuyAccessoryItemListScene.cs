using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarBuyAccessoryItemListSceneArgs(BazaarAccessory[] bazaarAccessories, ReactiveProperty<AccessoryCategory>? selectedAccessoryCategory = null, bool isBuyFromCoupon = false)
    : SceneArgsBase(SceneNames.BazaarBuyAccessoryItemList)
{
    public BazaarAccessory[] BazaarAccessories => bazaarAccessories;

    public ReactiveProperty<AccessoryCategory>? SelectedAccessoryCategory => selectedAccessoryCategory;

    public bool IsBuyFromCoupon => isBuyFromCoupon;
}

public sealed class BazaarBuyAccessoryItemListScene() : BazaarListingsSceneBase<BazaarAccessorySortType>(BazaarAccessorySortType.ByPrice, BazaarAccessorySortType.ByDate)
{
    [Stored]
    public AccessoryCategoryFilterPresenter AccessoryCategoryFilterPresenter { get; set; } = null!;

    public ReactiveProperty<AccessoryCategory> SelectedAccessoryCategory { get; } = new(AccessoryCategory.None);

    protected override IEnumerable<BazaarAction?> Tools => [ChangeHistory, SwitchInfo, Args.IsBuyFromCoupon ? null : ChangeSort];

    private static int? SortSkillTypeId => ApplicationContext.Current.BazaarContextSearchParam.AccessorySearchParam?.FilterSupportSkillTypeId;

    private BazaarBuyAccessoryItemListSceneArgs Args => (BazaarBuyAccessoryItemListSceneArgs)RawArg!;

    protected override IObservable<BazaarOnSaleItem[]> GetListingsAsync() => Observable.Return(Args.BazaarAccessories);

    protected override IObservable<BazaarHistoryListItemBase[]> GetTradesAsync() => BazaarAccessory.SearchAccessoryHistory();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        AccessoryCategoryFilterPresenter.Initialize(SelectedAccessoryCategory, SceneShared);
        SelectedAccessoryCategory.Skip(1).Subscribe(category =>
        {
            Args.SelectedAccessoryCategory?.Value = category;
            ShowList();
        }).AddTo(LifetimeDisposables);
    }

    protected override string GetHeading(IEnumerable<BazaarRow> page) => Args.IsBuyFromCoupon && !IsShowHistory ? "點選商品，就會立刻用掉兌換券" : base.GetHeading(page);

    protected override void Begin()
    {
        SortType = SortSkillTypeId is null ? BazaarAccessorySortType.ByPrice : BazaarAccessorySortType.ByStrength;
        SelectedAccessoryCategory.Value = Args.SelectedAccessoryCategory?.Value ?? AccessoryCategory.None;
        AccessoryCategoryFilterPresenter.Show(SelectedAccessoryCategory.Value == AccessoryCategory.None);
    }

    protected override BazaarAccessorySortType After(BazaarAccessorySortType sort) => sort.Next(IsShowHistory, SortSkillTypeId is not null);

    protected override IEnumerable<T> Arrange<T>(IEnumerable<T> goods, BazaarAccessorySortType sort) => goods
        .Where(piece => SelectedAccessoryCategory.Value is var category && (category == AccessoryCategory.None || piece.Detail!.Master.AccessoryCategory == category))
        .OrderByDescending(piece => sort switch
        {
            BazaarAccessorySortType.ByDate => DateOf(piece).Ticks,
            BazaarAccessorySortType.ByStrength => piece.GetSortParam(SortSkillTypeId),
            BazaarAccessorySortType.ByRarity => (long)piece.Detail!.Master.Rank,
            _ => 0,
        })
        .ThenBy(static piece => piece.DiscountPrice)
        .ThenByDescending(static piece => piece.GetSortParam(SortSkillTypeId))
        .ThenByDescending(static piece => piece.Detail!.Master.Rank)
        .ThenBy(static piece => piece.Detail!.Master.BookId)
        .ThenByDescending(static piece => piece.Detail!.Master.Quality);
}
