using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Data.Accessory;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

/// <summary>The ways to get what the player is short of.</summary>
public sealed class BazaarLinkPopupScene : BazaarPopupSceneBase<BazaarLinkPopupSceneArgs>
{
    [Stored]
    public PanelBase GetTypeButtonsTwoColomunPanel { get; set; } = null!;

    /// <summary>An odd last button has the width of two.</summary>
    [Stored]
    public PanelBase GetTypeButtonsOneColomunPanel { get; set; } = null!;

    [Stored]
    public Button Quest { get; set; } = null!;

    [Stored]
    public Button MyTown { get; set; } = null!;

    [Stored]
    public Button Bazzer { get; set; } = null!;

    [Stored]
    public Button Shop { get; set; } = null!;

    public static IObservable<Unit> OpenBazaarScene(ObjectCategory objectCategory, int objectId)
    {
        var search = objectCategory switch
        {
            ObjectCategory.AccessoryMaterial => BazaarMaterial.GetSellMaterialList(objectId)
                .Select(SceneArgsBase? (found) => found.Length > 0 ? new BazaarBuyMaterialItemListSceneArgs(objectId, found) : null),
            ObjectCategory.Accessory when AccessoryMasterCache.ByAccessoryId[objectId] is var master => BazaarAccessory.SearchAccessoryTop()
                .SelectMany(_ => BazaarAccessory.SearchAccessory(master.RecipeId, [], quality: (int)master.Quality))
                .Select(SceneArgsBase? (found) => found.Length > 0 ? new BazaarBuyAccessoryItemListSceneArgs(found) : null),
            _ => throw new NotSupportedException($"未対応のObjectCategory:{objectCategory}"),
        };
        return search.SelectMany(next => CloseAsync(Unit.Default).SelectMany(_ => next is null
            ? NavigationService.Current.TellAsync(Term.Bazaar.BazaarLinkNothingTitle, Term.Bazaar.BazaarLinkNothingContent)
            : NavigationService.Current.NavigateAsync(next)));
    }

    protected override void InitializeCore()
    {
        base.InitializeCore();
        BindClick(Quest, () => AccessoryMaterialQuestList.SearchAndNavigate(Args.ObjectId));
        BindClick(MyTown, static () => LeaveFor(new MyTownTopSceneArgs()));
        BindClick(Bazzer, () => OpenBazaarScene(Args.ObjectCategory, Args.ObjectId));
        BindClick(Shop, static () => LeaveFor(new ShopListSceneArgs(DefaultShopIds.GilShop)));
        Dialog.Icon.SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeClickOrLongPointerDown(CanUserInput, () => NavigationService.Current.ShowPopupAsync(
            new AccessoryMaterialDetailSceneArgs(Args.ObjectId, Args.ObjectCategory == ObjectCategory.AccessoryMaterial, isImproperMoreNavigate: true))).AddTo(LifetimeDisposables);
    }

    protected override void Fill(BazaarLinkPopupSceneArgs args)
    {
        var goods = new BazaarGoods(args.ObjectCategory, args.ObjectId, 0, 0);
        var ways = goods.IsAccessory ? AccessoryMaterialGetTypes.Bazaar : AccessoryMaterialMasterCache.ByAccessoryMaterialId[args.ObjectId].GetTypes;
        Begin(new("取得方式", $"需要 {args.NeedNum.AsCount()}　持有 {args.HasNum}", Submit: null) { Goods = goods, HasForm = true, Cancel = Close });
        SettingVisibleNavigateButtons(ways);
    }

    private void SettingVisibleNavigateButtons(AccessoryMaterialGetTypes ways)
    {
        (Button Button, AccessoryMaterialGetTypes Way)[] buttons =
        [
            (Quest, AccessoryMaterialGetTypes.Quest), (MyTown, AccessoryMaterialGetTypes.MyTown), (Bazzer, AccessoryMaterialGetTypes.Bazaar), (Shop, AccessoryMaterialGetTypes.Shop),
        ];
        Array.ForEach(buttons, entry => entry.Button.Show(ways.HasFlag(entry.Way)));
        var shown = Array.FindAll(buttons, entry => ways.HasFlag(entry.Way));
        foreach (var (place, (button, _)) in shown.Index())
        {
            var isAlone = place == shown.Length - 1 && shown.Length % 2 == 1;
            button.Transform.SetParent((isAlone ? GetTypeButtonsOneColomunPanel : GetTypeButtonsTwoColomunPanel).Transform, keepWorldPlace: false);
            button.Transform.SetAsLastSibling();
        }
    }
}
