namespace Talmet.Extensions;

/// <summary>Unix time, seconds, days, months and ranges.</summary>
public static class DateTimeExtensions
{
    /// <summary>Whole seconds since 1970, of the clock reading as it is, whatever its time zone.</summary>
    public static long ToUnixTime(this DateTime target) => (target - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static DateTime FromUnixTime(this long unixTime) => DateTime.UnixEpoch.AddTicks(unixTime * TimeSpan.TicksPerSecond);

    /// <summary>The start of its second, so that all who count by it change together.</summary>
    public static DateTime ToSecond(this DateTime target) => target.AddTicks(-(target.Ticks % TimeSpan.TicksPerSecond));

    public static DateTime StartOfDay(this DateTime dateTime) => dateTime.Date;

    public static DateTime StartDayOfMonth(this DateTime dateTime) => new(dateTime.Year, dateTime.Month, 1);

    [Obsolete("このメソッドで取得できるDateTimeの値は23:59:59.000になってしまい日の終わりとしての精度が低いため非推奨です。EndOfDayメソッドの使用を検討してください")]
    public static DateTime DayEnd(this DateTime dateTime) => dateTime.Date.Add(new(23, 59, 59));

    /// <summary>The last moment of the day.</summary>
    public static DateTime EndOfDay(this DateTime dateTime) => dateTime.Date.AddTicks(TimeSpan.TicksPerDay - 1);

    /// <summary>The start of the last day of the month.</summary>
    public static DateTime EndDayOfMonth(this DateTime dateTime) =>
        new(dateTime.Year, dateTime.Month, DateTime.DaysInMonth(dateTime.Year, dateTime.Month));

    /// <summary>The last moment of the month.</summary>
    public static DateTime EndOfMonth(this DateTime dateTime) => dateTime.EndDayOfMonth().EndOfDay();

    /// <summary>Whether it lies in the range, its ends included.</summary>
    public static bool InBetween(this DateTime target, DateTime from, DateTime to) => from <= target && target <= to;

    /// <inheritdoc cref="InBetween(DateTime, DateTime, DateTime)"/>
    public static bool InBetween(this TimeSpan target, TimeSpan from, TimeSpan to) => from <= target && target <= to;
}
