using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>What a row in one of the market's lists says and does.</summary>
public sealed record BazaarRow(ISolvaneObject Item, string Name)
{
    /// <summary>Whether the picture tells how many it is.</summary>
    public bool HasCount { get; init; }

    /// <summary>Whether the picture tells an accessory's quality.</summary>
    public bool HasQuality { get; init; } = true;

    public string Price { get; init; } = "";

    public string Note { get; init; } = "";

    public string Time { get; init; } = "";

    public string Footnote { get; init; } = "";

    public int DiscountRate { get; init; }

    /// <summary>The sale behind the rate.</summary>
    public BazaarRecommendItemResponse? Discount { get; init; }

    /// <summary>An accessory whose skills are shown, with what it needs.</summary>
    public AccessoryDetailInfo? Accessory { get; init; }

    public bool IsShowBaseSkill { get; init; }

    /// <summary>Whether the luck bonuses of the accessory can be looked at.</summary>
    public bool HasLuck { get; init; }

    public bool IsDimmed { get; init; }

    public Func<IObservable<Unit>>? OnClickEvent { get; init; }

    public Func<IObservable<Unit>>? LongTapEvent { get; init; }

    public static BazaarRow Of(BazaarGoods goods) => new(goods.Item, goods.ObjectName)
    {
        HasCount = !goods.IsAccessory,
        Price = goods.DiscountRate > 0 ? goods.DiscountPrice.AsMoney().InRed() : goods.DiscountPrice.AsMoney(),
        Note = goods.IsAccessory ? "" : BazaarTexts.UnitPrice(goods.DiscountUnitPrice),
        DiscountRate = goods.DiscountRate,
        OnClickEvent = goods.OpenDetailAsync,
        LongTapEvent = goods.OpenDetailAsync,
    };

    public static BazaarRow OfListing(BazaarOnSaleItem listing, bool isShowBaseSkill) => Of(listing).WithSkills(listing, isShowBaseSkill) with
    {
        HasLuck = listing.IsAccessory,
        Discount = listing.IsDiscount ? listing.Discount : null,
        Time = BazaarTexts.TimeUntil(listing.CloseDateTime),
    };

    /// <summary>Past trades of tickets explain nothing.</summary>
    public static BazaarRow OfTrade(BazaarHistoryListItemBase trade, bool isShowBaseSkill)
    {
        var row = Of(trade).WithSkills(trade, isShowBaseSkill) with
        {
            Time = trade.GetSoldDateTimeText(),
            Footnote = $"{trade.SellerName.ToPlainText()}{Term.Shared.RightArrow.GetTerm()}{trade.BuyerName.ToPlainText()}",
        };
        return trade.BazaarType == BazaarType.Ticket
            ? row with { Note = $"{Term.Bazaar.UnitPrice.GetTerm()} {trade.UnitPrice}{Term.Shared.AbbrNameMoney.GetTerm()}", OnClickEvent = null, LongTapEvent = null }
            : row;
    }

    /// <param name="unit">The word for counting it, if it is said.</param>
    public BazaarRow WithCountBehindName(int num, string unit) =>
        this with { HasCount = false, Name = Name + $"{num.AsCount()}{unit}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Olive) };

    private BazaarRow WithSkills(BazaarGoods goods, bool isShowBaseSkill) =>
        goods.IsAccessory ? this with { Accessory = goods.Detail, IsShowBaseSkill = isShowBaseSkill } : WithCountBehindName(goods.Num, goods.Unit);
}

public sealed class BazaarRowPresenter : RecycledRowPresenter<BazaarRow>
{
    [Stored]
    public AccessoryItemPicture Icon { get; set; } = null!;

    /// <summary>On accessories.</summary>
    [Stored]
    public ImageElement Rank { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Price { get; set; } = null!;

    [Stored]
    public UIElement PriceTag { get; set; } = null!;

    [Stored]
    public TextElement Note { get; set; } = null!;

    [Stored]
    public TextElement Time { get; set; } = null!;

    [Stored]
    public TextElement Footnote { get; set; } = null!;

    [Stored]
    public UIElement AccessoryPanel { get; set; } = null!;

    [Stored]
    public TextElement SkillType { get; set; } = null!;

    [Stored]
    public SupportSkillIconPresenter[] SkillIcons { get; set; } = [];

    [Stored]
    public ObservableLongPointerDownTrigger OpenSkillDetail { get; set; } = null!;

    [Stored]
    public AccessoryRequireTotalLuckPresenter RequireTotalLuckPresenter { get; set; } = null!;

    [Stored]
    public Button Luck { get; set; } = null!;

    [Stored]
    public UIElement Sale { get; set; } = null!;

    [Stored]
    public TextElement SaleText { get; set; } = null!;

    public override void ReplaceModel(BazaarRow model)
    {
        base.ReplaceModel(model);
        Icon.ShowItem(model.Item, model.HasCount, hasQuality: model.HasQuality);
        Icon.IsDimmed = model.IsDimmed;
        Rank.ShowInPlace(model.Item is AccessoryObject);
        Rank.Sprite = Icon.SpriteSelector.GetRankSprite(AccessoryItemPicture.GetRank(model.Item));
        (Title.Text, Price.Text, Note.Text, Time.Text, Footnote.Text) = (model.Name, model.Price, model.Note, model.Time, model.Footnote);
        Array.ForEach([Note, Time, Footnote], static line => line.Show(line.Text.Length > 0));
        PriceTag.Show(model.Price.Length > 0);
        Sale.Show(model.DiscountRate > 0);
        SaleText.Text = BazaarTexts.Discount(model.DiscountRate, SolvaneColor.UIFontColor.Yellow);
        ShowAccessory(model.Accessory, model.IsShowBaseSkill);
        Luck.Show(model.HasLuck);
        Bind(Luck, () => AccessoryCommonInfo.GetInfo(model.Accessory!.Master.RecipeId)
            .SelectMany(static info => NavigationService.Current.ShowPopupAsync(new AccessoryDetailLuckBonusSceneArgs(info.BaseAccessoryId, info.LuckBonusResponses, null))));
        Bind(this.GetOrAddComponent<ObservableLongPointerDownTrigger>(), model.OnClickEvent ?? Observable.ReturnUnit);
        BindHold(this, model.LongTapEvent ?? Observable.ReturnUnit);
    }

    protected override void InitializeParts(BazaarRow first) => RequireTotalLuckPresenter.Initialize(Unit.Default, SceneShared);

    private void ShowAccessory(AccessoryDetailInfo? accessory, bool isShowBaseSkill)
    {
        AccessoryPanel.Show(accessory is not null);
        if (accessory is null)
        {
            return;
        }

        var skills = isShowBaseSkill ? accessory.BaseSkills : accessory.ExtraSkills;
        SkillType.Text = (isShowBaseSkill ? Term.Accessory.BaseEffect : Term.Accessory.ExtraEffect).GetTerm();
        RequireTotalLuckPresenter.UpdateDisp(accessory.Master);
        foreach (var (index, icon) in SkillIcons.Index())
        {
            icon.Show(index < skills.Length);
            icon.SetIcon(skills.ElementAtOrDefault(index));
        }

        BindTapOrHold(OpenSkillDetail, () => skills.Length == 0 ? Observable.ReturnUnit() : NavigationService.Current.ShowPopupAsync(new SupportSkillDetailPopUpSceneArgs(skills)));
    }
}
