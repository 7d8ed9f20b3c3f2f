namespace Solvane.Server;

/// <summary>The time by which the server works: that of the machine, which stands still during a turn. Work that should have been done earlier is done then.</summary>
internal sealed class ServerClock(TimeProvider machine) : TimeProvider
{
    [ThreadStatic]
    private static DateTimeOffset? moment;

    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;

    public override long TimestampFrequency => machine.TimestampFrequency;

    /// <summary>Until the end, whatever this thread does is done at that moment.</summary>
    public static IDisposable GoTo(DateTimeOffset time)
    {
        var way = new Return(moment);
        moment = time.ToUniversalTime();
        return way;
    }

    public override DateTimeOffset GetUtcNow() => moment ?? machine.GetUtcNow();

    public override long GetTimestamp() => machine.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) => machine.CreateTimer(callback, state, dueTime, period);

    private sealed class Return(DateTimeOffset? former) : IDisposable
    {
        public void Dispose() => moment = former;
    }
}
