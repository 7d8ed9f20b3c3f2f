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

    public static string Discount(int rate, Color color) => Term.Bazaar.DiscountRate.With($"{Bazaar.GetPercentFromRate(rate)}%".ToEnclosedInColorTag(color));

    /// <summary>In hours and minutes, such as 26:05.</summary>
    public static string TimeUntil(DateTime end) => $"{(int)LeftUntil(end).TotalHours}:{LeftUntil(end).Minutes:00}";

    public static string TimeInSecondsUntil(DateTime end) => $"{TimeUntil(end)}:{LeftUntil(end).Seconds:00}";

    /// <summary>How much of the player's stall is taken, for popups.</summary>
    public static string Listed(int count, int most) => Term.Bazaar.OnReleaseNumTop.With(count < most ? $"{count}/{most}" : $"{count}/{most}".InRed());

    private static TimeSpan LeftUntil(DateTime end) => end > SystemClock.Now ? end - SystemClock.Now : TimeSpan.Zero;
}
