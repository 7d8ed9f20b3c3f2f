using System.Collections.Concurrent;
using Microsoft.Extensions.Logging;
using Solvane.Share.HubResponses.LoadBalancer;

namespace Solvane.Server.Battles;

/// <summary>The running fields of all modes. It steps each on the server's clock, outside the turn.</summary>
internal sealed class BattleFields(World world, HostAddresses addresses, TimeProvider time, ILogger<BattleFields> logger) : IDisposable
{
    private static readonly TimeSpan step = TimeSpan.FromMilliseconds(Simulation.StepMilliseconds);

    private readonly ConcurrentDictionary<string, (Field Field, ITimer Timer)> byId = [];
    private int turns;

    /// <summary>Where clients reach the fields while the server runs this time.</summary>
    public PhotonEndPointInfo EndPoint => new() { Address = addresses.Calls.Host, Port = addresses.Calls.Port, ApplicationName = "" };

    /// <summary>Whether a field waits for a turn.</summary>
    public bool AwaitTurn => Volatile.Read(ref turns) > 0;

    public static string NewId() => Guid.NewGuid().ToString("N");

    public IEnumerable<T> All<T>()
        where T : Field => byId.Values.Select(static entry => entry.Field).OfType<T>();

    public T? Find<T>(string? id)
        where T : Field => id is not null && byId.TryGetValue(id, out var entry) ? entry.Field as T : null;

    /// <summary>The field begins when the running turn is saved.</summary>
    public void Open(Field field) => world.AfterCommit(() =>
    {
        var timer = time.CreateTimer(_ => Step(field), null, Timeout.InfiniteTimeSpan, step);
        byId[field.Id] = (field, timer);
        timer.Change(step, step);
    });

    /// <summary>Closes those of a mode that a person fights alone, before they begin another.</summary>
    public void CloseOf<T>(uint uid)
        where T : Field
    {
        foreach (var field in All<T>().Where(field => field.Do(() => field.SeatOf(uid) is not null)))
        {
            field.Close();
        }
    }

    /// <summary>For a field's script to wait for. The work runs on another thread, so it must not touch the field.</summary>
    public async Task TakeTurnAsync(Action work)
    {
        Interlocked.Increment(ref turns);
        try
        {
            await Task.Run(() => world.TakeTurnAsync(work)).ConfigureAwait(false);
        }
        finally
        {
            Interlocked.Decrement(ref turns);
        }
    }

    public void Dispose()
    {
        foreach (var (_, timer) in byId.Values)
        {
            timer.Dispose();
        }
    }

    private void Step(Field field)
    {
        try
        {
            field.Step();
        }
        catch (OperationCanceledException)
        {
            // The server is closing.
            field.Close();
        }
        catch (Exception error)
        {
            logger.LogError(error, "The battle {Field} has failed.", field.Id);
            field.Fail();
        }

        if (field.IsClosed && byId.TryGetValue(field.Id, out var entry) && entry.Field == field && byId.TryRemove(field.Id, out _))
        {
            entry.Timer.Dispose();
        }
    }
}
