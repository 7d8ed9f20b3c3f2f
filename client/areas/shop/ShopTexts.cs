using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>How shops write prices and times.</summary>
public static class ShopTexts
{
    public static string Stress(object text) => Tint(text, SolvaneColor.UIFontColor.WarningForLight);

    public static string Tint(object text, Color color) => $"<color={color.ConvertColorCode()}>{text}</color>";

    public static string Change(object before, object after) => $"{before}{Term.Shared.RightArrow.GetTerm()}{after}";

    public static string GetTitle(ShopPaymentType type) => (type switch
    {
        ShopPaymentType.Gil => Term.SceneTitle.ShopGil,
        ShopPaymentType.Medal => Term.SceneTitle.ShopMedal,
        ShopPaymentType.GoisuPoint => Term.SceneTitle.ShopGoisu,
        ShopPaymentType.Jewel => Term.SceneTitle.ShopGem,
        ShopPaymentType.PaidJewel => Term.SceneTitle.ShopAvatar,
        _ => Term.SceneTitle.ShopTop,
    }).GetTerm();

    public static string NameOf(DefaultShopIds shop) => GetTitle(shop switch
    {
        DefaultShopIds.GilShop => ShopPaymentType.Gil,
        DefaultShopIds.MedalShop => ShopPaymentType.Medal,
        DefaultShopIds.GoisuShop => ShopPaymentType.GoisuPoint,
        DefaultShopIds.AvatarShop => ShopPaymentType.PaidJewel,
        _ => default,
    });

    /// <summary>Only the number takes the colour.</summary>
    public static string GetPriceText(ShopPaymentType type, long price, Color? textColor = null)
    {
        var number = textColor is { } color ? Tint($"{price:#,0}", color) : $"{price:#,0}";
        return type switch
        {
            ShopPaymentType.Gil => number + Term.Shared.UnitNameMoney.GetTerm(),
            ShopPaymentType.Medal => number + Term.Shared.UnitNameTicket.GetTerm(),
            ShopPaymentType.GoisuPoint => number + Term.Shared.CategoryGachaPointUnit.GetTerm(),
            ShopPaymentType.Jewel => Term.Shared.CategoryGem.GetTerm() + number + Term.Shared.CategoryGemUnit.GetTerm(),
            ShopPaymentType.PaidJewel => Term.Shared.CategoryPayGem.GetTerm() + number + Term.Shared.CategoryGemUnit.GetTerm(),
            _ => number,
        };
    }

    /// <summary>How much the player has of something, and would have after a purchase. Empty for what isn't counted.</summary>
    public static string GetHasNumText(SolvaneObjectBase goods, int added = 0)
    {
        if (goods.GetUserHasNum() is not (>= 0 and var held))
        {
            return "";
        }

        var (label, end) = goods.ObjectCategory == ObjectCategory.StaminaBoostCount
            ? (Term.Shop.LabelApBoostHasNum.GetTerm(), $"/{ApplicationContext.Current.User.ApBoostCount.MaxBoostCount}")
            : (Term.Shared.HasNum.GetTerm(), "");
        return $"{label} {(added == 0 ? $"{held}{end}" : Change($"{held}{end}", $"{held + added}{end}"))}";
    }

    /// <summary>Empty while a week or more is left.</summary>
    public static string GetLimitText(DateTime limitDate) => (limitDate - SystemClock.Now) switch
    {
        { TotalDays: >= 7 } => "",
        { TotalDays: >= 1 } rest => Term.Shop.ItemLimitInfoDate.GetTermFormat(rest.Days),
        { TotalHours: >= 1 } rest => Term.Shop.ItemLimitInfoHour.GetTermFormat(rest.Hours),
        var rest => Term.Shop.ItemLimitInfoMinute.GetTermFormat(Math.Max(1, (int)rest.TotalMinutes)),
    };

    /// <summary>Shows a tag if there is something to say.</summary>
    public static void Say(this UIElement tag, string? text)
    {
        tag.Show(!string.IsNullOrEmpty(text));
        tag.GetComponentInChildren<TextElement>(true)!.Text = text ?? "";
    }

    /// <summary>A sale outshines what is new, and that what is back.</summary>
    public static string? TagFor(bool isSale, bool isNew, bool isRestock) => isSale ? "特賣" : isNew ? "新品" : isRestock ? "進貨" : null;
}
