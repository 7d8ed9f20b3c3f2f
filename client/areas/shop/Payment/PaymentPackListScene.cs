using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class PaymentPackListSceneArgs() : SolvaneSceneArgsBase(SceneNames.PaymentPackList);

/// <summary>The packs, page by page. Those on the last page seen count as read.</summary>
public sealed class PaymentPackListScene : CampSceneBase
{
    private readonly ReactiveProperty<int> currentPage = new(1);
    private readonly ReactiveProperty<int> totalPageCount = new(1);
    private readonly ReactiveCollection<PaymentPack> modelCollection = [];
    private readonly Subject<PaymentPack> updateItemInfoTrigger = new();

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public UIElement[] TabBadges { get; set; } = [];

    [Stored]
    public UIElement ListEmptyPanel { get; set; } = null!;

    [Stored]
    public PaymentPackListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public PageNumberPresenter PageView { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasFooter => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    public override bool UseDefaultTransitionAnimation => false;

    public override bool AutoUnload => true;

    protected override SceneArgsBase WayOut => new HomeSceneArgs();

    /// <summary>The screen that comes counts the packs before this one is left.</summary>
    public override IObservable<bool> Leaving(bool keepCurrentScene) => keepCurrentScene
        ? base.Leaving(keepCurrentScene)
        : StoreOnLeaving(NavigationOptions.None, () => PaymentPack.SetPaymentPacksAlreadyRead(modelCollection)).SelectMany(_ => base.Leaving(keepCurrentScene));

    protected override void InitializeCore()
    {
        BindClick(CloseButton, () => GlobalBack(GlobalBackType.TitleBar));
        TabGroupPresenter.Initialize(0, SceneShared);
        ListPresenter.Initialize(modelCollection, SceneShared);
        PageView.Initialize((currentPage, totalPageCount), SceneShared);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(_ => currentPage.SetValueAndForceNotify(1)).AddTo(LifetimeDisposables);
        currentPage.Skip(1).Select(_ => GetCurrentPagePaymentPack().OrNothing()).Switch().Subscribe().AddTo(LifetimeDisposables);
        updateItemInfoTrigger.Subscribe(UpdateItemInfo).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => GetCurrentPagePaymentPack().Do(CountUnread).ToUnit();

    private IObservable<PaymentPack[]> GetCurrentPagePaymentPack()
    {
        var tab = (PaymentPackTabCategory)TabGroupPresenter.SelectedTabIndex.Value;
        return PaymentPack.GetPaymentPackPage(currentPage.Value, tab.GetPaymentPackCategoryButAll()).Select(reply =>
        {
            var packs = Array.ConvertAll(reply.PaymentPackInfoResponses, record => new PaymentPack(record, updateItemInfoTrigger));
            Show([.. packs.Where(pack => reply.CurrentPageTargetShopTypeIds.Contains((int)pack.PaymentShopType)).OrderBy(static pack => pack.DisplayOrder)]);
            totalPageCount.Value = reply.TotalPageCount;
            return packs;
        });
    }

    private void Show(PaymentPack[] packs)
    {
        modelCollection.ReplaceAll(packs);
        ListEmptyPanel.Show(packs.Length == 0);
    }

    /// <summary>What is sold out for good leaves the list.</summary>
    private void UpdateItemInfo(PaymentPack news) => Show([
        .. modelCollection.Select(pack => pack.PaymentShopItemId == news.PaymentShopItemId ? news : pack).Where(static pack => pack is not { BuyableCount: 0, SellEndDate: null }),
    ]);

    private void CountUnread(PaymentPack[] packs)
    {
        // Only the first tab's reply knows all packs.
        foreach (var (index, badge) in TabGroupPresenter.SelectedTabIndex.Value == (int)PaymentPackTabCategory.All ? TabBadges.Index() : [])
        {
            var unread = packs.Count(pack => !pack.IsAlreadyRead && pack.PaymentPackCategory.IsVisible((PaymentPackTabCategory)index));
            badge.Say(unread > 0 ? $"{unread}" : null);
        }
    }
}
