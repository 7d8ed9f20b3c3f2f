using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shop.Scenes;
using Solvane.Quorin.Areas.Shop.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Shop.Presenters;

public sealed class ShopItemListPresenter : RecycledRowListPresenter<ShopItem, ShopItemPresenter>;

/// <summary>An offer with its price, and what limits it.</summary>
public sealed class ShopItemPresenter : RecycledRowPresenter<ShopItem>
{
    private readonly ReactiveProperty<ISolvaneObject?> iconModel = new();
    private AvatarPartConfigurableJobInfo? jobInfo;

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
    public ImagePanel SaleInfoPanel { get; set; } = null!;

    /// <summary>The time that is left.</summary>
    [Stored]
    public ImagePanel LimitInfoPanel { get; set; } = null!;

    /// <summary>The ground of these two for an offer on sale.</summary>
    [Stored]
    public Color SaleInfoPanelBase { get; set; }

    [Stored]
    public Color NormalInfoPanelBase { get; set; }

    /// <summary>For one that the player can't have yet.</summary>
    [Stored]
    public Color ConditionInfoPanelBase { get; set; }

    /// <summary>Whom it suits.</summary>
    [Stored]
    public ImagePanel SexInfoPanel { get; set; } = null!;

    /// <summary>Whose clothes or weapon it is.</summary>
    [Stored]
    public ImagePanel JobInfoPanel { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter JobInfoIcon { get; set; } = null!;

    /// <summary>Lists the jobs if they are many.</summary>
    [Stored]
    public Button JobInfoDetailButton { get; set; } = null!;

    [Stored]
    public UIElement TagImage { get; set; } = null!;

    [Stored]
    public CommandSkillProperRoleIconPresenter RoleIcons { get; set; } = null!;

    public override void ReplaceModel(ShopItem item)
    {
        base.ReplaceModel(item);
        var (offer, goods) = (item.Data, item.ItemObject);
        (iconModel.Value, NameText.Text) = (goods, item.Desc);
        PriceText.Text = Scripts.Shop.GetPriceText(item.RawPaymentType, offer.Price, offer.IsSaleItem ? SolvaneColor.UIFontColor.WarningForLight : SolvaneColor.UIFontColor.Purple);
        CurrencyIcon.SetImage(item.Shop.ShopData.PaymentType);
        HasNumText.Text = ShopTexts.GetHasNumText(goods);
        TagImage.Say(ShopTexts.TagFor(offer.IsSaleItem, offer.IsNew, offer.IsRestock != ShopRestockType.None));
        SaleInfoPanel.Say(goods is AvatarPartObject ? null
            : item.IsLocked ? Term.Shop.RequiredLevel.GetTermFormat(ShopTexts.Emphasize(offer.RequiredLevel!))
            : offer.CanBuyNum is { } rest ? Term.Shop.ItemSaleInfo.GetTermFormat(ShopTexts.Emphasize(rest))
            : null);
        LimitInfoPanel.Say(offer.ToDate is { } end && !item.IsLocked && goods is not AvatarPartObject ? Scripts.Shop.GetLimitText(end) : null);
        LimitInfoPanel.Source!.Color = offer.IsSaleItem ? SaleInfoPanelBase : NormalInfoPanelBase;
        SaleInfoPanel.Source!.Color = item.IsLocked ? ConditionInfoPanelBase : LimitInfoPanel.Source!.Color;
        SetCategoryUniqueInfo(goods);
        PurchaseButton.SetInteractableWithSwitchPattern(!item.IsShortage && !item.IsLocked);
        PurchaseButtonText.Text = (item.IsShortage ? Term.Shop.LabelShortage : Term.Shop.LabelPurchase).GetTerm();
        Bind(JobInfoDetailButton, () => NavigationService.Current.ShowPopupAsync(new AvatarPartConfigurableJobsPopupSceneArgs(jobInfo!)));
        Bind(PurchaseButton, () => NavigationService.Current.ShowPopupAsync(new ShopPurchaseConfirmSceneArgs(item)));
        goods.SubscribeNavigateToPopupInfoByLongTap(SceneShared.CanUserInput, Icon).AddTo(ModelDependentDisposables);
    }

    protected override void InitializeParts(ShopItem first)
    {
        Icon.Initialize(iconModel, SceneShared);
        RoleIcons.Initialize((CharacterRank.N, CharacterRoleTypes.All), SceneShared);
    }

    private void SetCategoryUniqueInfo(SolvaneObjectBase goods)
    {
        SetSexInfoText((goods as AvatarPartObject)?.Sex ?? (goods as VoiceObject)?.Sex);
        SetJobInfo(goods as AvatarPartObject);
        RoleIcons.Show(goods is CharacterObject);
        if (goods is CharacterObject && CharacterMasterCache.ByCharacterId[goods.ObjectId] is var master)
        {
            RoleIcons.Model.Value = (master.Rank, master.RoleTypes);
        }
    }

    /// <summary>Anybody can carry a weapon.</summary>
    private void SetSexInfoText(CharacterSex? sex)
    {
        SexInfoPanel.Say(iconModel.Value!.ObjectCategory == ObjectCategory.AvatarWeapon ? null : sex switch
        {
            null => null,
            CharacterSex.Male => Term.Avatar.ForMaleOnly.GetTerm(),
            CharacterSex.Female => Term.Avatar.ForFemaleOnly.GetTerm(),
            _ => Term.Avatar.ForUnisex.GetTerm(),
        });
        SexInfoPanel.Source!.Color = SolvaneColor.SexBackgroundColor.GetColor(sex ?? default);
    }

    /// <summary>Hair and faces go with every job.</summary>
    private void SetJobInfo(AvatarPartObject? part)
    {
        jobInfo = part?.ObjectCategory is ObjectCategory.Costume or ObjectCategory.AvatarWeapon ? part.GetConfigurableJobInfo() : null;
        var (text, color, ground) = jobInfo switch
        {
            null => (null, default, default),
            { Type: AvatarPartConfigurableJobInfoType.AllJobs } => (Term.Avatar.NoJobRestriction.GetTerm(), SolvaneColor.UIFontColor.Normal, Color.Black),
            { Type: AvatarPartConfigurableJobInfoType.SpecificRole, TargetRoleType: var only } =>
                (only.ToTermText() + Term.Avatar.Designated.GetTerm(), SolvaneColor.RoleColor.GetColor(only), Color.Black),
            { TargetJobs: [var only] } => (only.JobName + Term.Avatar.Designated.GetTerm(), SolvaneColor.UIFontColor.Normal, SolvaneColor.RoleTagColor.GetColor(only.RoleType)),
            _ => (Term.Avatar.HasJobRestriction.GetTerm(), SolvaneColor.UIFontColor.Normal, Color.Black),
        };
        JobInfoPanel.Say(text);
        (JobInfoPanel.Source!.Color, JobInfoPanel.GetComponentInChildren<Text>(true)!.Color) = (ground, color);
        JobInfoIcon.Show(text is not null);
        JobInfoIcon.RoleType = jobInfo?.TargetRoleType ?? RoleType.None;
        JobInfoDetailButton.Show(jobInfo is { Type: AvatarPartConfigurableJobInfoType.OtherJobs });
    }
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
