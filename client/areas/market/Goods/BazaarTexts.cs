using System.Globalization;
using Solvane.Quorin.Features.UI;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Bazaar.Scripts;

/// <summary>How the market writes prices, times and counts.</summary>
public static class BazaarTexts
{
    public static string With(this Term.Bazaar term, params object[] parts) => string.Format(CultureInfo.InvariantCulture, term.GetTerm(), parts);

    public static string InRed(this string text) => text.ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight);

    /// <summary>Cut to one decimal, which is left out if it is zero.</summary>
    public static string UnitPrice(double price) => $"{Term.Bazaar.UnitPrice.GetTerm()} {Math.Floor(price * 10) / 10:#,0.#}{Term.Shared.AbbrNameMoney.GetTerm()}";

    /// <summary>Says what is left to pay: a fifth less is 「8折」.</summary>
    public static string Discount(int rate) => Term.Bazaar.DiscountRate.With((100 - Bazaar.GetPercentFromRate(rate)) / 10m);

    public static string TimeUntil(DateTime end) => (end > SystemClock.Now ? end - SystemClock.Now : TimeSpan.Zero).ToMissionRemainingTime();

    /// <summary>How much of the player's stall is taken, for popups.</summary>
    public static string Listed(int count, int most) => Term.Bazaar.OnReleaseNumTop.With(count < most ? $"{count}/{most}" : $"{count}/{most}".InRed());
}
