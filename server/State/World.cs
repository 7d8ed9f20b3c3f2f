using Microsoft.Extensions.Logging;

namespace Solvane.Server;

/// <summary>
/// The state while the server runs. One call at a time works on it; what the call changed is on the disk before its reply leaves,
/// and a call that fails changes nothing.
/// </summary>
public sealed class World : IDisposable
{
    private readonly SemaphoreSlim turn = new(1);
    private readonly StateFile file;
    private byte[] saved;

    internal World(StateFile file)
    {
        this.file = file;
        State = file.TryRead(WorldState.Read, out var found) ? found : new();
        saved = State.Write();
    }

    public WorldState State { get; private set; }

    public async Task<T> TakeTurnAsync<T>(Func<Task<T>> call, CancellationToken cancellation)
    {
        await turn.WaitAsync(cancellation);
        try
        {
            var result = await call();
            Save();
            return result;
        }
        catch
        {
            State = WorldState.Read(saved);
            throw;
        }
        finally
        {
            turn.Release();
        }
    }

    public void Dispose() => turn.Dispose();

    private void Save()
    {
        var json = State.Write();
        if (!json.AsSpan().SequenceEqual(saved))
        {
            file.Write(json);
            saved = json;
        }
    }
}
