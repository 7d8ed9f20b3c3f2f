using Solvane.Quorin.Areas.Shop.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Shop.Presenters;

/// <summary>The tabs of a shop. Those without offers are gone.</summary>
public sealed class ShopItemListTabPresenter : SolvanePresenterBase<Scripts.Shop>
{
    private Scripts.Shop shop = null!;

    [Stored]
    public Button[] Tabs { get; set; } = [];

    public override void Initialize(Scripts.Shop argument, SceneSharedParameters sceneShared)
    {
        shop = argument;
        foreach (var (index, tab) in Tabs.Index())
        {
            tab.SubscribeTap(sceneShared.CanUserInput, () => shop.TabCategory.Value = shop.TabCategoryes[index]).AddTo(LifetimeDisposables);
        }
    }

    public void UpdateShop()
    {
        this.Show(shop.TabEnabled);
        foreach (var (index, tab) in Tabs.Index())
        {
            var category = shop.TabCategoryes.ElementAtOrDefault(index);
            tab.GetComponent<ImprexApplier>()!.SwitchPattern(category == shop.TabCategory.Value ? ImprexPattern.Primary : ImprexPattern.Secondary);
            tab.GetComponent<UIElement>()!.Say(index < shop.TabCategoryes.Length ? LabelOf(category) : null);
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
}
