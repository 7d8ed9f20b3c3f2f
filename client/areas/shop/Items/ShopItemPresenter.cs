using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Shop.Presenters;

public sealed class ShopItemListPresenter : RecycledRowListPresenter<ShopItem, ShopItemPresenter>;

/// <summary>An offer with its price, and what limits it.</summary>
public sealed class ShopItemPresenter : RecycledRowPresenter<ShopItem>
{
    private readonly ReactiveProperty<ISolvaneObject?> iconModel = new();

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement PriceText { get; set; } = null!;

    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    [Stored]
    public CurrencyIcon CurrencyIcon { get; set; } = null!;

    [Stored]
    public Button PurchaseButton { get; set; } = null!;

    [Stored]
    public TextElement PurchaseButtonText { get; set; } = null!;

    /// <summary>The limit, or the level that it takes.</summary>
    [Stored]
    public UIElement SaleInfoPanel { get; set; } = null!;

    /// <summary>The time that is left.</summary>
    [Stored]
    public UIElement LimitInfoPanel { get; set; } = null!;

    /// <summary>Whom it suits.</summary>
    [Stored]
    public UIElement WearerInfoPanel { get; set; } = null!;

    [Stored]
    public UIElement TagImage { get; set; } = null!;

    [Stored]
    public CommandSkillProperRoleIconPresenter RoleIcons { get; set; } = null!;

    public override void ReplaceModel(ShopItem item)
    {
        base.ReplaceModel(item);
        var (offer, goods) = (item.Data, item.ItemObject);
        (iconModel.Value, NameText.Text) = (goods, item.Desc);
        PriceText.Text = ShopTexts.GetPriceText(item.RawPaymentType, offer.Price, offer.IsSaleItem ? SolvaneColor.UIFontColor.WarningForLight : SolvaneColor.UIFontColor.Purple);
        CurrencyIcon.SetImage(item.Shop.ShopData.PaymentType);
        HasNumText.Text = goods.GetUserHasNum() is >= 0 and var held ? $"{Term.Shared.HasNum.GetTerm()} {held}" : "";
        TagImage.Say(ShopTexts.TagFor(offer.IsSaleItem, offer.IsNew, offer.IsRestock != ShopRestockType.None));
        SaleInfoPanel.Say(item.IsLocked ? Term.Shop.RequiredLevel.GetTermFormat(offer.RequiredLevel)
            : offer.CanBuyNum is { } rest && goods is not AvatarPartObject ? Term.Shop.ItemSaleInfo.GetTermFormat(rest)
            : null);
        LimitInfoPanel.Say(offer.ToDate is { } end && !item.IsLocked && goods is not AvatarPartObject ? ShopTexts.GetLimitText(end) : null);
        WearerInfoPanel.Say(WearersOf(goods));
        RoleIcons.Show(goods is CharacterObject);
        if (goods is CharacterObject && CharacterMasterCache.ByCharacterId[goods.ObjectId] is var master)
        {
            RoleIcons.Model.Value = (master.Rank, master.RoleTypes);
        }

        PurchaseButton.SetInteractableWithSwitchPattern(!item.IsShortage && !item.IsLocked);
        PurchaseButtonText.Text = (item.IsShortage ? Term.Shop.LabelShortage : Term.Shop.LabelPurchase).GetTerm();
        Bind(PurchaseButton, () => NavigationService.Current.ShowPopupAsync(new ShopPurchaseConfirmSceneArgs(item)));
        goods.SubscribeNavigateToPopupInfoByLongTap(SceneShared.CanUserInput, Icon).AddTo(ModelDependentDisposables);
    }

    protected override void InitializeParts(ShopItem first)
    {
        Icon.Initialize(iconModel, SceneShared);
        RoleIcons.Initialize((CharacterRank.N, CharacterRoleTypes.All), SceneShared);
    }

    private static string? WearersOf(ISolvaneObject goods) => goods switch
    {
        AvatarPartObject { ObjectCategory: ObjectCategory.AvatarWeapon } weapon => JobsOf(weapon),
        AvatarPartObject { ObjectCategory: ObjectCategory.Costume } costume => $"{TextOf(costume.Sex)}・{JobsOf(costume)}",
        AvatarPartObject part => TextOf(part.Sex),
        VoiceObject voice => TextOf(voice.Sex),
        _ => null,
    };

    private static string TextOf(CharacterSex sex) => (sex switch
    {
        CharacterSex.Male => Term.Avatar.ForMaleOnly,
        CharacterSex.Female => Term.Avatar.ForFemaleOnly,
        _ => Term.Avatar.ForUnisex,
    }).GetTerm();

    private static string JobsOf(AvatarPartObject part) => part.GetConfigurableJobInfo() switch
    {
        { Type: AvatarPartConfigurableJobInfoType.AllJobs } => Term.Avatar.NoJobRestriction.GetTerm(),
        { Type: AvatarPartConfigurableJobInfoType.SpecificRole } jobs => jobs.TargetRoleType.ToTermText() + Term.Avatar.Designated.GetTerm(),
        { TargetJobs: [var only] } => only.JobName + Term.Avatar.Designated.GetTerm(),
        _ => Term.Avatar.HasJobRestriction.GetTerm(),
    };
}

/// <summary>The sign of a shop's currency.</summary>
public sealed class CurrencyIcon : ScriptComponent
{
    [Stored]
    public Sprite GilImage { get; set; } = null!;

    [Stored]
    public Sprite MedalImage { get; set; } = null!;

    [Stored]
    public Sprite GoisuImage { get; set; } = null!;

    [Stored]
    public Sprite JewelImage { get; set; } = null!;

    public void SetImage(ShopPaymentType paymentType) => this.Show((GetComponent<ImageElement>()!.Sprite = paymentType switch
    {
        ShopPaymentType.Gil => GilImage,
        ShopPaymentType.Medal => MedalImage,
        ShopPaymentType.GoisuPoint => GoisuImage,
        ShopPaymentType.Jewel or ShopPaymentType.PaidJewel => JewelImage,
        _ => null,
    }) is not null);
}
