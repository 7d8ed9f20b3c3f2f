using System.Threading.Channels;
using Solvane.Rpc;

namespace Server.Tests;

internal static class Pushes
{
    /// <summary>Ends when the server listens.</summary>
    public static async Task<Pushes<T>> OpenAsync<T>(StreamingResult<T> stream)
    {
        await stream.Opened;
        return new(stream);
    }
}

/// <summary>What an open stream brings, one record after another.</summary>
internal sealed class Pushes<T> : IDisposable
{
    private readonly Channel<T> heard = Channel.CreateUnbounded<T>();
    private readonly StreamingResult<T> stream;

    public Pushes(StreamingResult<T> stream)
    {
        this.stream = stream;
        stream.Subscribe(record => heard.Writer.TryWrite(record), error => heard.Writer.TryComplete(error), () => heard.Writer.TryComplete());
    }

    /// <summary>The next record, or the next that fits.</summary>
    public Task<T> NextAsync(Func<T, bool>? fits = null) => heard.Reader.ReadAllAsync().FirstAsync(fits ?? (static _ => true)).AsTask().WaitAsync(ServerFolder.Patience);

    public void Dispose() => stream.Dispose();
}
