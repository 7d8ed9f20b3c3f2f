using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Presenters;

/// <summary>What a row in one of the market's lists says and does.</summary>
public sealed record BazaarRow(ISolvaneObject Item, string Name)
{
    public string Price { get; init; } = "";

    public string Note { get; init; } = "";

    public string Time { get; init; } = "";

    public string Footnote { get; init; } = "";

    public int DiscountRate { get; init; }

    /// <summary>The sale behind the rate.</summary>
    public BazaarRecommendItemResponse? Discount { get; init; }

    /// <summary>They stand in place of the footnote, and a tap on them explains them.</summary>
    public ISupportSkill[]? Skills { get; init; }

    public bool IsDimmed { get; init; }

    public Func<IObservable<Unit>>? OnClickEvent { get; init; }

    public Func<IObservable<Unit>>? LongTapEvent { get; init; }

    public static BazaarRow Of(BazaarGoods goods, bool isShowBaseSkill = true) => new(goods.Item, goods.NameWithNum)
    {
        Price = goods.DiscountRate > 0 ? goods.DiscountPrice.AsMoney().InRed() : goods.DiscountPrice.AsMoney(),
        Note = goods.IsAccessory ? LuckFor(goods) : BazaarTexts.UnitPrice(goods.DiscountUnitPrice),
        DiscountRate = goods.DiscountRate,
        Skills = isShowBaseSkill ? goods.Detail?.BaseSkills : goods.Detail?.ExtraSkills,
        OnClickEvent = goods.OpenDetailAsync,
        LongTapEvent = goods.OpenDetailAsync,
    };

    public static BazaarRow OfListing(BazaarOnSaleItem listing, bool isShowBaseSkill = true) =>
        Of(listing, isShowBaseSkill) with { Discount = listing.IsDiscount ? listing.Discount : null, Time = BazaarTexts.TimeUntil(listing.CloseDateTime) };

    public static BazaarRow OfTrade(BazaarHistoryListItemBase trade, bool isShowBaseSkill = true)
    {
        var (row, parties) = (Of(trade, isShowBaseSkill) with { Time = trade.GetSoldDateTimeText() }, $"{trade.SellerName.ToPlainText()}{Term.Shared.RightArrow.GetTerm()}{trade.BuyerName.ToPlainText()}");
        return trade.BazaarType switch
        {
            BazaarType.Accessory => row with { Note = $"{row.Note}　{parties}".Trim() },
            BazaarType.Ticket => row with { Note = $"{Term.Bazaar.UnitPrice.GetTerm()} {trade.UnitPrice}{Term.Shared.AbbrNameMoney.GetTerm()}", Footnote = parties },
            _ => row with { Footnote = parties },
        };
    }

    /// <summary>In red while the player has less.</summary>
    private static string LuckFor(BazaarGoods accessory) => accessory.Detail?.Master.RequireTotalLuck is not (> 0 and var luck) ? ""
        : $"所需總幸運值 {(ApplicationContext.Current.User.AccessoryList.CurrentTotalLuck < luck ? $"{luck}".InRed() : luck)}";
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
    public Button OpenSkillDetail { get; set; } = null!;

    [Stored]
    public UIElement Sale { get; set; } = null!;

    [Stored]
    public TextElement SaleText { get; set; } = null!;

    public override void ReplaceModel(BazaarRow model)
    {
        base.ReplaceModel(model);
        Icon.ShowItem(model.Item, hasCount: false);
        Icon.IsDimmed = model.IsDimmed;
        Rank.ShowInPlace(model.Item is AccessoryObject);
        Rank.Sprite = Icon.SpriteSelector.GetRankSprite(AccessoryItemPicture.GetRank(model.Item));
        (Title.Text, Price.Text, Note.Text, Time.Text) = (model.Name, model.Price, model.Note, model.Time);
        Footnote.Text = model.Skills is null ? model.Footnote : model.Skills.Length == 0 ? "無" : string.Join("　", model.Skills.Select(static skill => $"{skill.ShortName} {skill.FormatRate()}"));
        Array.ForEach([Note, Time, Footnote], static line => line.Show(line.Text.Length > 0));
        PriceTag.Show(model.Price.Length > 0);
        Sale.Show(model.DiscountRate > 0);
        SaleText.Text = BazaarTexts.Discount(model.DiscountRate);
        OpenSkillDetail.Show(model.Skills is { Length: > 0 });
        Bind(OpenSkillDetail, () => NavigationService.Current.ShowPopupAsync(new SupportSkillDetailPopUpSceneArgs(model.Skills!)));
        Bind(this.GetOrAddComponent<ObservableLongPointerDownTrigger>(), model.OnClickEvent ?? Observable.ReturnUnit);
        BindHold(this, model.LongTapEvent ?? Observable.ReturnUnit);
    }
}
