/*
 * Keeps a person's streams from the hub and records what they bring, so that tests can look at it
 * afterwards. Derived clients call OpenAsync first and then Hear, whose messages and errors go
 * into one queue in order of arrival. Heard reads that queue by type and, if one is given, by
 * stream name.
 */
using System.Collections.Concurrent;
using System.Reactive;
using Solvane.Rpc;

namespace Server.Tests.Battles;

/// <summary>A person at a battle's hub, who hears its streams.</summary>
internal abstract class HubClient(GameClient game) : IDisposable
{
    private readonly ConcurrentQueue<(string Stream, object Message)> heard = [];
    private readonly List<IDisposable> streams = [];

    public GameClient Game => game;

    public T[] Heard<T>(string? stream = null) => [.. heard.Where(entry => stream is null || entry.Stream == stream).Select(static entry => entry.Message).OfType<T>()];

    /// <summary>Cuts the connection.</summary>
    public void Dispose()
    {
        streams.ForEach(static stream => stream.Dispose());
        streams.Clear();
    }

    /// <summary>Opens a new connection. What was heard before is forgotten.</summary>
    protected async Task OpenAsync()
    {
        Dispose();
        heard.Clear();
        game.ConnectionId = Guid.NewGuid().ToString();
        Assert.True(await game.ConnectAsync());
    }

    protected async Task Hear<T>(StreamingResult<T> stream, Action<T>? then = null, string name = "")
        where T : notnull
    {
        // Kept before the wait, so that Dispose also ends a stream that hasn't opened yet.
        streams.Add(stream);
        await stream.Opened;
        stream.Subscribe(
            message =>
            {
                heard.Enqueue((name, message));
                then?.Invoke(message);
            },
            error => heard.Enqueue((name, error)));
    }

    protected void Confirm(IObservable<Unit> answer) => answer.Subscribe(static _ => { }, error => heard.Enqueue((nameof(Confirm), error)));
}
