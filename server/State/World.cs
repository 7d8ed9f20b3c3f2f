using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>
/// Gives out turns: one at a time works on the <see cref="Store"/>, on one thread and without waiting for anything. What a turn
/// changed is on the disk before anybody hears of it, and a turn that fails changes nothing. All in a turn happens at one moment, so
/// that no day ends halfway.
/// </summary>
internal sealed class World(Store store, TimeProvider time, ILogger<World> logger)
{
    private readonly SemaphoreSlim turn = new(1);
    private readonly List<Action> afterCommit = [];
    private bool isClosed;

    public bool IsInTurn => store.IsInTurn;

    /// <summary>Asked for within a turn, it begins after that one. Is cancelled when the server has closed.</summary>
    public async Task<T> TakeTurnAsync<T>(Func<T> work, CancellationToken cancellation = default)
    {
        await turn.WaitAsync(cancellation).ConfigureAwait(false);
        try
        {
            var result = isClosed ? throw new OperationCanceledException("The server has closed.") : Transact(work);
            afterCommit.ForEach(Run);
            return result;
        }
        finally
        {
            afterCommit.Clear();
            turn.Release();
        }
    }

    public Task TakeTurnAsync(Action work, CancellationToken cancellation = default) => TakeTurnAsync(
        () =>
        {
            work();
            return true;
        },
        cancellation);

    /// <summary>For what isn't stored and can't be put back: done when the running turn is saved, never if it fails, at once outside a turn.</summary>
    public void AfterCommit(Action action)
    {
        if (IsInTurn)
        {
            afterCommit.Add(action);
        }
        else
        {
            action();
        }
    }

    /// <summary>Lets the running turn end, and gives out no more.</summary>
    public async Task CloseAsync()
    {
        await turn.WaitAsync().ConfigureAwait(false);
        isClosed = true;
        turn.Release();
    }

    private T Transact<T>(Func<T> work)
    {
        using var moment = ServerClock.GoTo(time.GetUtcNow());
        return store.Transact(work);
    }

    private void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            logger.LogError(error, "Something failed after its turn was saved.");
        }
    }
}
