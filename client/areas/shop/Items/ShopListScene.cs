using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Shop.Scenes;

/// <summary>The offers of one shop.</summary>
public sealed class ShopListScene : ShopSceneBase
{
    private const int GoisuArticleId = 400190;

    private readonly Scripts.Shop shop = new();
    private readonly ReactiveCollection<ShopItem> shopItemListModel = [];

    [Stored]
    public TextElement CurrencyText { get; set; } = null!;

    [Stored]
    public CurrencyIcon CurrencyIcon { get; set; } = null!;

    [Stored]
    public ShopItemListPresenter ItemListPresenter { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public UIElement TabBar { get; set; } = null!;

    [Stored]
    public Button[] Tabs { get; set; } = [];

    public override bool HasFooter => Args.WithFooter;

    public override bool IsMiniHeader => !Args.WithFooter;

    private ShopListSceneArgs Args => RawArg as ShopListSceneArgs ?? new(DefaultShopIds.GilShop);

    public override IObservable<Unit> PrepareAsync() => Observable.WhenAll(base.PrepareAsync(), shop.UpdateShop(Args.ShopId, isTabReset: true));

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        var isTabReset = !stayVisible && !options.HasFlag(NavigationOptions.NavigateBack);
        return shop.UpdateShop(Args.ShopId, isTabReset).Do(_ => Fill(keepsPlace: !isTabReset)).SelectMany(_ => base.AdaptAsync(stayVisible, options));
    }

    protected override string GetSceneTitleCore() => ShopTexts.GetTitle(shop.ShopData.PaymentType);

    protected override int GetSceneArticleCore() => shop.ShopData.PaymentType == ShopPaymentType.GoisuPoint ? GoisuArticleId : 0;

    protected override void InitializeCore()
    {
        ItemListPresenter.Initialize(shopItemListModel, SceneShared);
        shop.TabCategory.Subscribe(_ => Fill(keepsPlace: false)).AddTo(LifetimeDisposables);
        foreach (var (index, tab) in Tabs.Index())
        {
            tab.SubscribeTap(CanUserInput, () => shop.TabCategory.Value = shop.TabCategoryes[index]).AddTo(LifetimeDisposables);
        }
    }

    private static string LabelOf(ShopItemTabCategory category) => category switch
    {
        ShopItemTabCategory.Item => Term.Shop.TabTextItem.GetTerm(),
        ShopItemTabCategory.Character => Term.Shared.CategoryCharacterShort.GetTerm(),
        ShopItemTabCategory.AccessoryMaterial => Term.Shared.CategoryAccessoryMaterial.GetTerm(),
        ShopItemTabCategory.Sale => Term.Shop.TabTextSale.GetTerm(),
        _ => Term.Shop.TabTextAll.GetTerm(),
    };

    private void Fill(bool keepsPlace)
    {
        var (type, categories) = (shop.RawPaymentType, shop.TabCategoryes);
        CurrencyIcon.SetImage(type);
        CurrencyText.Text = $"{Term.Shared.HasNum.GetTerm()} {ShopTexts.GetPriceText(type, Scripts.Shop.GetUserCurrency(type))}";
        TabBar.Show(categories.Length > 1);
        foreach (var (index, tab) in Tabs.Index())
        {
            var category = categories.ElementAtOrDefault(index);
            tab.GetComponent<ImprexApplier>()!.SwitchPattern(category == shop.TabCategory.Value ? ImprexPattern.Primary : ImprexPattern.Secondary);
            tab.GetComponent<UIElement>()!.Say(index < categories.Length ? LabelOf(category) : null);
        }

        shopItemListModel.ReplaceAll(shop.GetObjectItemList());
        if (!keepsPlace)
        {
            ScrollViewer.ResetScrollPosition();
        }
    }
}
