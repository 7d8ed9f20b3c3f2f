namespace Solvane.Server.Battles;

/// <summary>One client's channel to the battle hubs. Its streams are open before there is a field, and it is lost with the last of them.</summary>
internal sealed class BattleConnection(uint uid, Outbox outbox)
{
    private int streams;

    /// <summary>Where the client has last created or joined.</summary>
    public Seat? Seat { get; set; }

    public void Send<T>(BattleStream<T> stream, T message) => outbox.Post(uid, message, (this, stream));

    public IAsyncEnumerable<T> Listen<T>(BattleStream<T> stream, CancellationToken end)
    {
        Interlocked.Increment(ref streams);
        return outbox.Listen<T>(uid, end, (this, stream), () =>
        {
            if (Interlocked.Decrement(ref streams) == 0)
            {
                Seat?.Field.Lose(this);
            }
        });
    }
}
