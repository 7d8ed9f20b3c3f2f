using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Shop.Scripts;

/// <summary>How shops put things.</summary>
public static class ShopTexts
{
    public static string Stress(object text) => Tint(text, SolvaneColor.UIFontColor.WarningForLight);

    /// <summary>For numbers on coloured ground.</summary>
    public static string Emphasize(object text) => Tint(text, SolvaneColor.UIFontColor.Emphasis1);

    public static string Tint(object text, Color color) => $"{text}".ToEnclosedInColorTag(color);

    public static string Change(object before, object after) => $"{before}{Term.Shared.RightArrow.GetTerm()}{after}";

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
        // A companion who is there already doesn't come twice, but learns.
        added = goods.ObjectCategory == ObjectCategory.Character && held > 0 ? 0 : added;
        return $"{label} {(added == 0 ? $"{held}{end}" : Change($"{held}{end}", $"{held + added}{end}"))}";
    }

    /// <summary>Shows a tag if there is something to say.</summary>
    public static void Say(this UIElement tag, string? text)
    {
        tag.Show(!string.IsNullOrEmpty(text));
        tag.GetComponentInChildren<TextElement>(true)!.Text = text ?? "";
    }

    /// <summary>A sale outshines what is new, and that what is back.</summary>
    public static string? TagFor(bool isSale, bool isNew, bool isRestock) => isSale ? "特賣" : isNew ? "新品" : isRestock ? "進貨" : null;
}
