using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shop.Presenters;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Shop.Scenes;

public sealed class ShopSellMaterialSelectListSceneArgs() : SolvaneSceneArgsBase(SceneNames.ShopSellMaterialSelectList);

/// <summary>The materials that the player could sell.</summary>
public sealed class ShopSellMaterialSelectListScene : ShopSceneBase
{
    [Stored]
    public AccessoryMaterialBrowserPresenter Browser { get; set; } = null!;

    [Stored]
    public TextElement Notice { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Town;

    public override bool UseDefaultTransitionAnimation => false;

    protected override string GetSceneTitleCore() => Term.SceneTitle.ShopSellMaterial.GetTerm();

    protected override void InitializeCore() => Browser.Initialize(new(AccessoryMaterialThumbnail.GetThumbnails, GetSelectListArg), SceneShared);

    protected override void Fill(Arrival arrival) => Browser.Reload();

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    private AccessoryMaterialThumbnail[] GetSelectListArg(AccessoryMaterialThumbnail[] kept, AccessoryMaterialSortSetting setting)
    {
        Notice.Show(kept.Length > 0);
        foreach (var thum in kept)
        {
            thum.OnClickEvent = static tapped => Push(new ShopSellMaterialExecutePopupSceneArgs(tapped.AccessoryMaterial));
            thum.LongTapEvent = static held => Push(new AccessoryMaterialDetailSceneArgs(held.AccessoryMaterial.Key));
        }

        return AccessoryMaterialThumbnail.GetSorted(kept, setting.AccessoryMaterialSortType);
    }
}

public sealed class ShopSellMaterialExecutePopupSceneArgs(AccessoryMaterial material) : PopupSceneArgsBase(SceneNames.ShopSellMaterialExecutePopup)
{
    public AccessoryMaterial Material => material;
}

/// <summary>Asks how many, asks once more, and sells.</summary>
public sealed class ShopSellMaterialExecutePopupScene : ShopPopupSceneBase
{
    [Stored]
    public ShopQuantityPresenter Quantity { get; set; } = null!;

    protected override Step First => new(Term.SceneTitle.ShopSellMaterial.GetTerm(), null, () => TurnTo(Confirm), Close);

    private AccessoryMaterial Material => ((ShopSellMaterialExecutePopupSceneArgs)RawArg!).Material;

    private ISolvaneObject Held => SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.AccessoryMaterial, ObjectId = Material.Key, Num = Material.Num });

    private int SellNum => Quantity.Num.Value;

    private string Goods => ShopTexts.Stress(Material.Name + SellNum.AsCount());

    private Step Confirm => new(
        Term.Shop.SellConfirmTitle.GetTerm(),
        Term.Shop.SellConfirm.GetTermFormat(Goods, (SellNum * Material.ShopSellPrice).AsMoney()),
        Sell,
        () => TurnTo(First),
        Goods: Held);

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival != Arrival.Anew)
        {
            return;
        }

        Quantity.Initialize((Held, Material.Name, Material.Num, 2), SceneShared);
        Quantity.Note.Text = Term.Shop.SellSetNumUnitPrice.GetTermFormat($"{Material.ShopSellPrice:#,0}");
        Quantity.Num.Subscribe(num =>
        {
            Quantity.TotalText.Text = $"{Term.Shop.TotalPrice.GetTerm()}　{(num * Material.ShopSellPrice).AsMoney()}";
            Quantity.HasNumText.Text = $"{Term.Shared.HasNum.GetTerm()}　{ShopTexts.Change(Material.Num, Material.Num - num)}";
        }).AddTo(VisitDisposables);
    }

    private IObservable<Unit> Sell() => new SolvaneClient().Shop.SellMaterialAsync(Material.Key, SellNum).SelectMany(gil =>
    {
        SolvaneAudioPlayer.SE.Play("SE_1001");
        User.AccessoryMaterialList.Reduce(Material.Key, SellNum);
        User.UserStatusInfo.Gil.Value += gil;
        return TurnTo(new(Term.Shop.SellResultTitle.GetTerm(), Term.Shop.SellResult.GetTermFormat(Goods, gil.AsMoney()), Close));
    });
}
