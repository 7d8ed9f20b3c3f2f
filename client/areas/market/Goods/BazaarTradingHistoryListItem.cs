using System.Globalization;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Skill;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>Goods that have changed hands.</summary>
public sealed class BazaarTradingHistoryListItem(
    ObjectCategory objectCategory, int objectId, int num, int unitPrice, string sellerName, string buyerName, DateTime soldDateTime, int discountRate = 0)
    : BazaarGoods(objectCategory, objectId, num, unitPrice)
{
    public string SellerName => sellerName;

    public string BuyerName => buyerName;

    public DateTime SoldDateTime => soldDateTime;

    public override int DiscountRate => Math.Max(0, discountRate);

    public static BazaarTradingHistoryListItem[] ListOf(
        BazaarAccessoryHistoryResponse[]? accessories = null, BazaarMaterialHistoryResponse[]? materials = null, BazaarTicketHistoryResponse[]? tickets = null) =>
    [
        .. (accessories ?? []).Select(static trade =>
            new BazaarTradingHistoryListItem(ObjectCategory.Accessory, trade.AccessoryId, 1, trade.Price, trade.SellerName, trade.BuyerName, trade.SoldDateTime, trade.DiscountRate)
            {
                Detail = new(trade.AccessoryId, SkillsOf(trade.BaseSupportSkills), SkillsOf(trade.ExtraSupportSkills), trade.CrafterName),
            }),
        .. (materials ?? []).Select(static trade => new BazaarTradingHistoryListItem(
            ObjectCategory.AccessoryMaterial, trade.AccessoryMaterialId, trade.Num, trade.UnitPrice, trade.SellerName, trade.BuyerName, trade.SoldDateTime, trade.DiscountRate)),
        .. (tickets ?? []).Select(static trade =>
            new BazaarTradingHistoryListItem(ObjectCategory.QuestTicket, trade.TicketId, trade.Num, trade.UnitPrice, trade.SellerName, trade.BuyerName, trade.SoldDateTime)),
    ];

    /// <summary>Today's trades go without their date.</summary>
    public string GetSoldDateTimeText() => soldDateTime.ToString(soldDateTime.Date == SystemClock.Now.Date ? "HH:mm" : "M/d HH:mm", CultureInfo.InvariantCulture);

    private static ISupportSkill[] SkillsOf(AccessorySupportSkillResponse[] skills) => [.. skills.Select(static skill => new AccessorySupportSkill(skill))];
}
