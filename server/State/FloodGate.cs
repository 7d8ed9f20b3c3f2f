namespace Solvane.Server;

/// <summary>
/// Refuses a call of somebody who tells others of more than they can read, before a reader with a thin line falls behind and loses the
/// connection. Whatever a call tells others counts, and nothing of the one that is too much happens.
/// </summary>
internal sealed class FloodGate(Outbox outbox, TimeProvider time)
{
    private const int MostInSecond = 10;

    /// <summary>How often players have lately told others something.</summary>
    private readonly Dictionary<uint, (DateTimeOffset Since, int Count)> paces = [];

    /// <summary>Answers a call within its turn.</summary>
    public T Pass<T>(uint uid, Func<T> call)
    {
        T reply = default!;
        if (outbox.TellsOthers(uid, () => reply = call()))
        {
            var (now, pace) = (time.GetUtcNow(), paces.GetValueOrDefault(uid));
            paces[uid] = pace = (now - pace.Since).Duration() < 1.Seconds() ? pace with { Count = pace.Count + 1 } : (now, 1);
            Refusal.Unless(pace.Count <= MostInSecond, "動作太快了，請等一下再試。");
        }

        return reply;
    }
}
