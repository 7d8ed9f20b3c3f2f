namespace Tests;

/// <summary>A clock that stands still until a test moves it. Its timers ring on the thread that does.</summary>
public sealed class TestClock(DateTimeOffset start, TimeZoneInfo zone) : TimeProvider
{
    private readonly Lock gate = new();
    private readonly List<Alarm> alarms = [];
    private long ticks = start.UtcTicks;

    /// <summary>A Saturday evening in Taipei.</summary>
    public TestClock()
        : this(new(2026, 3, 14, 20, 0, 0, TimeSpan.FromHours(8)), TimeZoneInfo.CreateCustomTimeZone("Taipei", TimeSpan.FromHours(8), "Taipei", "Taipei"))
    {
    }

    /// <summary>Setting it is a jump, as after a machine's sleep: each timer that was missed rings once.</summary>
    public DateTimeOffset Now
    {
        get => GetLocalNow();
        set
        {
            Volatile.Write(ref ticks, value.UtcTicks);
            Advance(TimeSpan.Zero);
        }
    }

    public override TimeZoneInfo LocalTimeZone => zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => new(GetTimestamp(), TimeSpan.Zero);

    public override long GetTimestamp() => Volatile.Read(ref ticks);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        return alarm;
    }

    /// <summary>Puts the clock on the wall forward or back. Timers take no notice.</summary>
    public void Correct(TimeSpan difference)
    {
        lock (gate)
        {
            Volatile.Write(ref ticks, ticks + difference.Ticks);
            alarms.ForEach(alarm => alarm.Due += difference.Ticks);
        }
    }

    /// <summary>Lets time pass, with every timer at its moment, and tells whether one rang.</summary>
    public bool Advance(TimeSpan time)
    {
        var end = GetTimestamp() + time.Ticks;
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        try
        {
            var hasRung = false;
            for (; TakeNext(end) is { } alarm; hasRung = true)
            {
                alarm.Ring();
            }

            return hasRung;
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    private Alarm? TakeNext(long end)
    {
        lock (gate)
        {
            var next = alarms.Where(alarm => alarm.Due <= end).MinBy(static alarm => alarm.Due);
            Volatile.Write(ref ticks, Math.Max(ticks, next?.Due ?? end));
            if (next is { Period: > 0 })
            {
                next.Due = ticks + next.Period;
            }
            else if (next is not null)
            {
                alarms.Remove(next);
            }

            return next;
        }
    }

    private sealed class Alarm(TestClock clock, Action ring) : ITimer
    {
        public long Due { get; set; }

        public long Period { get; private set; }

        public void Ring() => ring();

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock.gate)
            {
                clock.alarms.Remove(this);
                if (dueTime != Timeout.InfiniteTimeSpan)
                {
                    (Due, Period) = (clock.ticks + dueTime.Ticks, period.Ticks);
                    clock.alarms.Add(this);
                }
            }

            return true;
        }

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, TimeSpan.Zero);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
