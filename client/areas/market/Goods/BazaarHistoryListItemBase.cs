using System.Globalization;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Skill;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>Goods that have changed hands.</summary>
public abstract class BazaarHistoryListItemBase(
    ObjectCategory objectCategory, int objectId, int num, int unitPrice, string sellerName, string buyerName, DateTime soldDateTime, int discountRate = 0)
    : BazaarGoods(objectCategory, objectId, num, unitPrice)
{
    public string SellerName => sellerName;

    public string BuyerName => buyerName;

    public DateTime SoldDateTime => soldDateTime;

    public override int DiscountRate => Math.Max(0, discountRate);

    public static BazaarHistoryListItemBase[] ListOf(
        BazaarAccessoryHistoryResponse[]? accessories = null, BazaarMaterialHistoryResponse[]? materials = null, BazaarTicketHistoryResponse[]? tickets = null) =>
    [
        .. (accessories ?? []).Select(static trade => new BazaarAccessoryHistoryListItem(trade)),
        .. (materials ?? []).Select(static trade => new BazaarMaterialHistoryListItem(trade)),
        .. (tickets ?? []).Select(static trade => new BazaarQuestTicketHistoryListItem(trade)),
    ];

    /// <summary>Today's trades go without their date.</summary>
    public string GetSoldDateTimeText() => soldDateTime.ToString(soldDateTime.Date == SystemClock.Now.Date ? "HH:mm" : "M/d HH:mm", CultureInfo.InvariantCulture);
}

public sealed class BazaarAccessoryHistoryListItem : BazaarHistoryListItemBase
{
    public BazaarAccessoryHistoryListItem(BazaarAccessoryHistoryResponse trade)
        : base(ObjectCategory.Accessory, trade.AccessoryId, 1, trade.Price, trade.SellerName, trade.BuyerName, trade.SoldDateTime, trade.DiscountRate) =>
        Detail = new(trade.AccessoryId, SkillsOf(trade.BaseSupportSkills), SkillsOf(trade.ExtraSupportSkills), trade.CrafterName);

    private static ISupportSkill[] SkillsOf(AccessorySupportSkillResponse[] skills) => [.. skills.Select(static skill => new AccessorySupportSkill(skill))];
}

public sealed class BazaarMaterialHistoryListItem(BazaarMaterialHistoryResponse trade) : BazaarHistoryListItemBase(
    ObjectCategory.AccessoryMaterial, trade.AccessoryMaterialId, trade.Num, trade.UnitPrice, trade.SellerName, trade.BuyerName, trade.SoldDateTime, trade.DiscountRate);

/// <summary>Quest tickets are never discounted.</summary>
public sealed class BazaarQuestTicketHistoryListItem(BazaarTicketHistoryResponse trade)
    : BazaarHistoryListItemBase(ObjectCategory.QuestTicket, trade.TicketId, trade.Num, trade.UnitPrice, trade.SellerName, trade.BuyerName, trade.SoldDateTime);
