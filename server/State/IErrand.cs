namespace Solvane.Server;

/// <summary>
/// Something to be done later, as a record of ids and numbers. The name of its class is part of the saved state. One that is late finds
/// the clock at its own time, so that all ends as if the server had run through.
/// </summary>
internal interface IErrand;

/// <summary>An errand that plans itself anew, to look after something. One that is late sees the true time, and makes up for nothing that it has missed.</summary>
internal interface IRound : IErrand;

/// <summary>Does an errand, in a turn of its own. Whatever the errand names may be gone by then.</summary>
internal interface IRuns<T> : IHook
    where T : IErrand
{
    void Run(T errand);
}

internal static class Durations
{
    public static TimeSpan Seconds(this int count) => TimeSpan.FromSeconds(count);

    public static TimeSpan Minutes(this int count) => TimeSpan.FromMinutes(count);

    public static TimeSpan Hours(this int count) => TimeSpan.FromHours(count);

    public static TimeSpan Days(this int count) => TimeSpan.FromDays(count);
}
