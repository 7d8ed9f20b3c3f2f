namespace Solvane.Server;

/// <summary>The time by which the server works: that of the machine, but for work that should have been done earlier.</summary>
internal sealed class ServerClock(TimeProvider machine) : TimeProvider
{
    [ThreadStatic]
    private static DateTimeOffset? past;

    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;

    public override long TimestampFrequency => machine.TimestampFrequency;

    /// <summary>Until the end, whatever this thread does is done at that moment.</summary>
    public static IDisposable GoTo(DateTimeOffset moment)
    {
        past = moment;
        return new Return();
    }

    public override DateTimeOffset GetUtcNow() => past ?? machine.GetUtcNow();

    public override long GetTimestamp() => machine.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) => machine.CreateTimer(callback, state, dueTime, period);

    private sealed class Return : IDisposable
    {
        public void Dispose() => past = null;
    }
}
