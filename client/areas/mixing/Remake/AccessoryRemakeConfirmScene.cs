using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryRemakeConfirmSceneArgs(AccessoryRemake model, Accessory targetAccessory) : SolvaneSceneArgsBase(SceneNames.AccessoryRemakeConfirm)
{
    public AccessoryRemake Model => model;

    public Accessory TargetAccessory => targetAccessory;
}

public sealed class AccessoryRemakeLackItemPopupSceneArgs(SolvaneObjectBase cost) : PopupSceneArgsBase(SceneNames.AccessoryRemakeLackItemPopup)
{
    public SolvaneObjectBase Cost => cost;
}

/// <summary>An accessory as it is, and what a remake of it costs.</summary>
public sealed class AccessoryRemakeConfirmScene : CrafterSceneBase
{
    [Stored]
    public AccessoryCard Card { get; set; } = null!;

    [Stored]
    public AccessoryItemPicture UseItemImage { get; set; } = null!;

    [Stored]
    public TextElement UseItemText { get; set; } = null!;

    [Stored]
    public TextElement UseItemNum { get; set; } = null!;

    [Stored]
    public Button BaseChangeButton { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    protected override SceneArgsBase WayOut => new AccessoryRemakeListSceneArgs();

    private AccessoryRemakeConfirmSceneArgs Args => (AccessoryRemakeConfirmSceneArgs)RawArg!;

    private SolvaneObjectBase Cost => Args.Model.GetCost(Args.TargetAccessory.Key);

    protected override void InitializeCore()
    {
        Card.Initialize(Unit.Default, SceneShared);
        BindClick(BaseChangeButton, () => GlobalBack(GlobalBackType.TitleBar));
        BindClick(Submit, Remake);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override void Fill(Arrival arrival)
    {
        var (cost, held) = (Cost, Cost.GetUserHasNum());
        Card.ShowAccessory(Args.TargetAccessory);
        UseItemImage.ShowItem(cost, hasCount: false);
        UseItemText.Text = cost.NameWithNumText;
        UseItemNum.Text = held < cost.Num ? $"<color=red>{held}</color>" : $"{held} → <color=red>{held - cost.Num}</color>";
    }

    private IObservable<Unit> Remake() => Cost.GetUserHasNum() < Cost.Num
        ? NavigationService.Current.PopupAsync<bool>(new AccessoryRemakeLackItemPopupSceneArgs(Cost))
            .SelectMany(static toShop => toShop ? NavigationService.Current.NavigateAsync(new ShopListSceneArgs(DefaultShopIds.GilShop)) : Observable.ReturnUnit())
        : Args.Model.Remake(Args.TargetAccessory.Key).SelectMany(_ => NavigationService.Current.NavigateAsync(new AccessoryRemakeResultSceneArgs(Args.Model))).WithHubClosed();
}

/// <summary>Says what a remake lacks. It answers whether the player wants to go to the shop.</summary>
public sealed class AccessoryRemakeLackItemPopupScene : ArgumentPopupSceneBase<AccessoryRemakeLackItemPopupSceneArgs>
{
    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    [Stored]
    public TextElement ItemNameText { get; set; } = null!;

    [Stored]
    public TextElement ItemNumText { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button ToGilShopButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(ToGilShopButton, static () => CloseAsync(true));
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync(false));
    }

    protected override void Fill(AccessoryRemakeLackItemPopupSceneArgs args)
    {
        Icon.ShowItem(args.Cost, hasCount: false);
        (ItemNameText.Text, ItemNumText.Text) = (args.Cost.Name, $"{args.Cost.GetUserHasNum()}");
    }
}
