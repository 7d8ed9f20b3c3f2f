namespace Talmet.Core;

/// <summary>
/// What time it is for the server. Its replies set the clock, which then runs on by the engine's real time, and through the computer's sleep.
/// Until the first reply it is the device's own. Any thread may ask.
/// </summary>
public static class SystemClock
{
    private static readonly Lock gate = new();
    private static DateTime? serverTime;
    private static double serverTimeBase;

    public static DateTime Now
    {
        get
        {
            lock (gate)
            {
                return serverTime?.AddSeconds(Engine.Time.RealtimeSinceStartup + Engine.Time.SecondsMissed - serverTimeBase) ?? TimeProvider.System.GetLocalNow().LocalDateTime;
            }
        }
    }

    /// <summary>Records a server time and the engine's real time at which it was valid.</summary>
    public static void SetServerTime(DateTime serverTime, double realtimeSinceStartup)
    {
        lock (gate)
        {
            SystemClock.serverTime = serverTime;
            serverTimeBase = realtimeSinceStartup + Engine.Time.SecondsMissed;
        }
    }

    /// <summary>Returns to the device's clock.</summary>
    internal static void Reset()
    {
        lock (gate)
        {
            serverTime = null;
        }
    }
}
