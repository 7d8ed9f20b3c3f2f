using System.Collections.Concurrent;
using System.Reactive.Concurrency;

namespace Engine;

/// <summary>
/// Runs scheduled work on the main thread, once a frame, by one of the engine's clocks. Any thread may schedule.
/// Work never runs inside the call that schedules it, and at the earliest in the next round;
/// only its own continuations, which operators hand to the scheduler they are given, may run in the same round.
/// </summary>
internal sealed class ClockScheduler : IScheduler, ISchedulerPeriodic, IServiceProvider
{
    private readonly ConcurrentQueue<ScheduledItem<long>> arrivals = new();
    private readonly SchedulerQueue<long> waiting = new();
    private readonly Func<long> clock;
    private readonly Continuations continuations;

    /// <param name="clock">What tells the time, in the unit in which time spans are measured.</param>
    public ClockScheduler(Func<long> clock)
    {
        this.clock = clock;
        continuations = new(this);
    }

    public DateTimeOffset Now => new(clock(), TimeSpan.Zero);

    /// <summary>Whether something has been scheduled since the last round.</summary>
    public bool HasArrivals => !arrivals.IsEmpty;

    public IDisposable Schedule<TState>(TState state, Func<IScheduler, TState, IDisposable> action) =>
        Schedule(state, TimeSpan.Zero, action);

    public IDisposable Schedule<TState>(TState state, DateTimeOffset dueTime, Func<IScheduler, TState, IDisposable> action) =>
        Schedule(state, dueTime - Now, action);

    public IDisposable Schedule<TState>(TState state, TimeSpan dueTime, Func<IScheduler, TState, IDisposable> action)
    {
        var item = Item(state, dueTime, action);
        arrivals.Enqueue(item);
        MainThread.NoteMail();
        return Disposable.Create(item, static item => item.Cancel());
    }

    /// <summary>Keeps to the beat of the period, but runs once a round at most.</summary>
    public IDisposable SchedulePeriodic<TState>(TState state, TimeSpan period, Func<TState, TState> action)
    {
        var next = clock() + period.Ticks;
        var turn = new SerialDisposable();
        turn.Disposable = Schedule(state, period, Run);
        return turn;

        IDisposable Run(IScheduler self, TState state)
        {
            var newState = action(state);
            next = Math.Max(next + period.Ticks, clock());
            turn.Disposable = Schedule(newState, TimeSpan.FromTicks(next - clock()), Run);
            return Disposable.Empty;
        }
    }

    public object? GetService(Type serviceType) => serviceType == typeof(ISchedulerPeriodic) ? this : null;

    /// <summary>Runs everything that is due.</summary>
    public void Run()
    {
        while (arrivals.TryDequeue(out var arrival))
        {
            waiting.Enqueue(arrival);
        }

        while (waiting.Count > 0 && waiting.Peek().DueTime <= clock())
        {
            var item = waiting.Dequeue();
            if (item.IsCanceled)
            {
                continue;
            }

            try
            {
                item.Invoke();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    private ScheduledItem<long, TState> Item<TState>(TState state, TimeSpan dueTime, Func<IScheduler, TState, IDisposable> action) =>
        new(continuations, state, action, clock() + Math.Max(dueTime.Ticks, 0));

    /// <summary>The scheduler that running work gets, for what it does next.</summary>
    private sealed class Continuations(ClockScheduler owner) : IScheduler
    {
        public DateTimeOffset Now => owner.Now;

        public IDisposable Schedule<TState>(TState state, Func<IScheduler, TState, IDisposable> action) =>
            Schedule(state, TimeSpan.Zero, action);

        public IDisposable Schedule<TState>(TState state, DateTimeOffset dueTime, Func<IScheduler, TState, IDisposable> action) =>
            Schedule(state, dueTime - Now, action);

        public IDisposable Schedule<TState>(TState state, TimeSpan dueTime, Func<IScheduler, TState, IDisposable> action)
        {
            if (!MainThread.IsCurrent)
            {
                return owner.Schedule(state, dueTime, action);
            }

            var item = owner.Item(state, dueTime, action);
            owner.waiting.Enqueue(item);
            return Disposable.Create(item, static item => item.Cancel());
        }
    }
}
