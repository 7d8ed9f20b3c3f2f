namespace Solvane.Server;

/// <summary>Clients read times as the clock on the wall shows them here.</summary>
internal static class ServerTime
{
    public static DateTime ToLocal(this TimeProvider time, DateTimeOffset moment) =>
        TimeZoneInfo.ConvertTime(moment, time.LocalTimeZone).DateTime;

    public static DateTimeOffset FromLocal(this TimeProvider time, DateTime wallClock)
    {
        var unspecified = DateTime.SpecifyKind(wallClock, DateTimeKind.Unspecified);
        return new(unspecified, time.LocalTimeZone.GetUtcOffset(unspecified));
    }
}
