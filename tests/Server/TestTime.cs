/*
 * Stands in for the system clock and its timers in tests. The wall clock and the timestamps both
 * come from ticks, the current time in UTC, so they move together. Setting Now stores the time and
 * then runs the callbacks of due alarms on the caller's thread, before the setter returns. The
 * alarms list holds the timers that wait and is also the lock for changing them.
 */
namespace Server.Tests;

/// <summary>A clock that stands still until a test moves it. Each timer that is then due rings once.</summary>
public sealed class TestTime : TimeProvider
{
    private readonly List<Alarm> alarms = [];
    private long ticks = new DateTimeOffset(2026, 3, 14, 20, 0, 0, TimeSpan.FromHours(8)).UtcTicks;

    public DateTimeOffset Now
    {
        get => GetLocalNow();
        set
        {
            Volatile.Write(ref ticks, value.UtcTicks);
            RingDue();
        }
    }

    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Taipei", TimeSpan.FromHours(8), "Taipei", "Taipei");

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => new(GetTimestamp(), TimeSpan.Zero);

    public override long GetTimestamp() => Volatile.Read(ref ticks);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        return alarm;
    }

    private void RingDue()
    {
        Alarm[] due;
        lock (alarms)
        {
            // Copied into an array because Rewind changes the list.
            due = [.. alarms.Where(alarm => alarm.Due <= ticks).OrderBy(static alarm => alarm.Due)];
            // The next wait counts from the new time: a timer of one minute, moved on by five,
            // rings once and is due again a minute later.
            Array.ForEach(due, static alarm => alarm.Rewind());
        }

        // Rings outside the lock, so a callback may wait for another thread that sets a timer.
        Array.ForEach(due, static alarm => alarm.Ring());
    }

    private sealed class Alarm(TestTime time, Action ring) : ITimer
    {
        private TimeSpan pause;

        public long Due { get; private set; }

        public Action Ring => ring;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (time.alarms)
            {
                // Taken out first, so an alarm is never listed twice. With an infinite time it
                // stays out, which is how Dispose stops it.
                time.alarms.Remove(this);
                (Due, pause) = (time.ticks + dueTime.Ticks, period);
                if (dueTime == TimeSpan.Zero)
                {
                    // Calls Change again with a positive or infinite wait, never zero, so this
                    // nests only once; the lock lets the same thread in again.
                    Rewind();
                    // Runs on the thread pool, so Change returns without waiting for the callback.
                    Task.Run(ring);
                }
                else if (dueTime != Timeout.InfiniteTimeSpan)
                {
                    time.alarms.Add(this);
                }
            }

            return true;
        }

        public void Rewind() => Change(pause > TimeSpan.Zero ? pause : Timeout.InfiniteTimeSpan, pause);

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
