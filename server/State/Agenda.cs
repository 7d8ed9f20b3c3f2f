using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using Grpc.Core;
using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>
/// Errands that are due later. They are stored, so they survive a restart, and run in the order of their times before any call
/// that comes after them.
/// </summary>
internal sealed class Agenda : IDisposable
{
    /// <summary>Timers stand still while a computer sleeps, so none is trusted for long.</summary>
    private static readonly TimeSpan longestWait = 30.Seconds();

    /// <summary>So long errands run before somebody else's turn comes, if they are due only just now.</summary>
    private static readonly TimeSpan longestRound = TimeSpan.FromMilliseconds(100);

    private static readonly TimeSpan justNow = 30.Seconds();
    private static readonly ConcurrentDictionary<string, Type> kinds = new(Discovery.ClassesOf<IErrand>().ToDictionary(static kind => kind.Name));
    private static readonly MethodInfo run = typeof(Agenda).GetMethod(nameof(Run), BindingFlags.NonPublic | BindingFlags.Instance)!;

    private readonly World world;
    private readonly Store store;
    private readonly Hooks hooks;
    private readonly TimeProvider time;
    private readonly ILogger logger;
    private readonly ITimer timer;
    private readonly SemaphoreSlim catchingUp = new(1);

    /// <summary>How often errands have begun to run.</summary>
    private int rounds;

    /// <summary>In ticks. Nothing is due before.</summary>
    private long earliest;
    private bool hasSaved = true;

    public Agenda(World world, Store store, Hooks hooks, TimeProvider time, ILogger<Agenda> logger)
    {
        (this.world, this.store, this.hooks, this.time, this.logger) = (world, store, hooks, time, logger);
        using (ExecutionContext.SuppressFlow())
        {
            timer = time.CreateTimer(_ => Task.Run(RingAsync), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        }
    }

    public bool MayBeDue => Volatile.Read(ref earliest) <= time.GetUtcNow().UtcTicks;

    public void In(TimeSpan wait, IErrand errand) => At(time.GetUtcNow() + wait, errand);

    /// <summary>Plans an errand once: one with the same values that is due sooner stays, and later ones go.</summary>
    public void NoLaterThan(TimeSpan wait, IErrand errand) => NoLaterThan(time.GetUtcNow() + wait, errand);

    /// <summary>The same for a time that the clock on the wall will show, whatever becomes of summer time until then.</summary>
    public void NoLaterThan(DateTime wallClock, IErrand errand) => NoLaterThan(time.FromLocal(wallClock), errand);

    /// <summary>Forgets every waiting errand with the same values.</summary>
    public void Cancel(IErrand errand)
    {
        foreach (var appointment in Find(errand))
        {
            store.Remove(appointment);
        }
    }

    /// <summary>Runs what is due by now.</summary>
    public Task CatchUpAsync() => RunAsync(makesWay: false);

    /// <summary>
    /// Runs what is due by now, for a call that comes after it. Where hundreds of errands are due at one moment, as at the end of the guilds'
    /// battles, the call waits only for the first, and the rest run between other calls.
    /// </summary>
    public Task MakeWayAsync() => RunAsync(makesWay: true);

    public void Dispose() => timer.Dispose();

    private async Task RunAsync(bool makesWay)
    {
        if (!MayBeDue)
        {
            return;
        }

        var seen = Volatile.Read(ref rounds);
        await catchingUp.WaitAsync().ConfigureAwait(false);
        try
        {
            // A round that has begun meanwhile has run for all who were waiting.
            if (!makesWay || rounds == seen)
            {
                rounds++;
                await RunDueAsync(makesWay).ConfigureAwait(false);
            }
        }
        finally
        {
            catchingUp.Release();
        }
    }

    private void NoLaterThan(DateTimeOffset due, IErrand errand)
    {
        if (!Find(errand).Any(appointment => appointment.Due <= due))
        {
            Cancel(errand);
            At(due, errand);
        }
    }

    private void At(DateTimeOffset due, IErrand errand)
    {
        kinds.TryAdd(errand.GetType().Name, errand.GetType());
        store.Add(new Appointment(store.NextId<Appointment>(), due, errand.GetType().Name, Write(errand)));
        world.AfterCommit(() => Expect(Math.Min(earliest, due.UtcTicks)));
    }

    private static string Write(IErrand errand) => Encoding.UTF8.GetString(StateJson.Write(errand));

    /// <param name="makesWay">Leaves a crowd for later, unless it is late.</param>
    private async Task RunDueAsync(bool makesWay)
    {
        Appointment? next = null;
        var begun = time.GetUtcNow();
        while (MayBeDue && (!makesWay || time.GetUtcNow() - begun < longestRound || time.GetUtcNow() - next?.Due > justNow))
        {
            next = null;
            try
            {
                await world.TakeTurnAsync(() => Keep(next = FindDue())).ConfigureAwait(false);
                hasSaved = true;
            }
            catch (NotSavedException error)
            {
                hasSaved = false;
                logger.LogWarning("{Errand} has to wait: {Reason}", next, error.Message);
                return;
            }
            catch (Exception error) when (next is not null)
            {
                // A resident is refused as people are, when things have changed meanwhile.
                logger.Log(error is RpcException ? LogLevel.Information : LogLevel.Error, error, "{Errand} failed and is dropped.", next);
                await world.TakeTurnAsync(() => store.Remove(next)).ConfigureAwait(false);
            }
        }
    }

    private IEnumerable<Appointment> Find(IErrand errand)
    {
        var (kind, values) = (errand.GetType().Name, Write(errand));
        return store.With<Appointment>((kind, values));
    }

    private Appointment? FindDue()
    {
        var first = store.All<Appointment>().MinBy(static appointment => appointment.Due);
        if (first?.Due <= time.GetUtcNow())
        {
            return first;
        }

        Expect(first?.Due.UtcTicks ?? long.MaxValue);
        return null;
    }

    private void Keep(Appointment? appointment)
    {
        if (appointment is null)
        {
            return;
        }

        store.Remove(appointment);
        var kind = kinds[appointment.Kind];
        var errand = StateJson.Read(Encoding.UTF8.GetBytes(appointment.Values), kind);
        using var past = errand is IRound ? null : ServerClock.GoTo(appointment.Due);
        run.MakeGenericMethod(kind).Invoke(this, BindingFlags.DoNotWrapExceptions, binder: null, [errand], culture: null);
    }

    private void Run<T>(T errand)
        where T : IErrand => hooks.Of<IRuns<T>>().Single().Run(errand);

    private void Expect(long ticks)
    {
        Volatile.Write(ref earliest, ticks);
        Wind(TimeSpan.Zero);
    }

    private void Wind(TimeSpan shortest) =>
        timer.Change(TimeSpan.FromTicks(Math.Clamp(earliest - time.GetUtcNow().UtcTicks, shortest.Ticks, longestWait.Ticks)), longestWait);

    private async Task RingAsync()
    {
        try
        {
            await MakeWayAsync();

            // A timer may ring early, and an errand that couldn't be saved is tried again after a pause.
            await world.TakeTurnAsync(() => Wind(hasSaved ? TimeSpan.FromMilliseconds(1) : longestWait));
        }
        catch (Exception error) when (error is not (OperationCanceledException or ObjectDisposedException))
        {
            logger.LogError(error, "The agenda failed.");
        }
    }

    private sealed record Appointment(long Id, DateTimeOffset Due, string Kind, string Values) : IIndexed
    {
        public IEnumerable<object> Keys => [(Kind, Values)];
    }
}
