using System.Globalization;

namespace Talmet.Extensions;

/// <summary>The ways in which players see dates and times.</summary>
public static class DateTimeFormatExtension
{
    private const string MonthAndDay = "M/d";
    private const string FullDate = "yyyy/MM/dd";

    /// <summary>
    /// Traditional Chinese, with the days of the week in one character. What players have set for their
    /// computer, such as years of the Republic, doesn't count.
    /// </summary>
    public static CultureInfo FormatCulture { get; set; } = new("zh-TW", useUserOverride: false)
    {
        DateTimeFormat = { AbbreviatedDayNames = ["日", "一", "二", "三", "四", "五", "六"] },
    };

    public static string To月日(this DateTime value, bool withWeekday = false) => Format(value, MonthAndDay, withWeekday);

    public static string To年月日(this DateTime value, bool withWeekday = false) => Format(value, FullDate, withWeekday);

    public static string To年月日時分(this DateTime value, bool withWeekday = false) => Format(value, FullDate, withWeekday, " HH:mm");

    public static string To年月日時分秒(this DateTime value, bool withWeekday = false) => Format(value, FullDate, withWeekday, " HH:mm:ss");

    public static string To月日時分(this DateTime value, bool withWeekday = false) => Format(value, MonthAndDay, withWeekday, " HH:mm");

    public static string To時分秒(this DateTime value) => Format(value, "HH:mm:ss");

    public static string To時分(this DateTime value) => Format(value, "HH:mm");

    private static string Format(DateTime value, string date, bool withWeekday = false, string time = "") =>
        value.ToString($"{date}{(withWeekday ? "(ddd)" : "")}{time}", FormatCulture);
}
