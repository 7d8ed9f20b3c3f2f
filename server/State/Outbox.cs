using System.Threading.Channels;
using Grpc.Core;

namespace Solvane.Server;

/// <summary>
/// Pushes to players' open streams. What a turn posts leaves after its commit, in order, or not at all; outside a turn it leaves at
/// once. A message reaches the streams of its type and topic; nothing waits for a player who isn't listening.
/// </summary>
internal sealed class Outbox(World world)
{
    /// <summary>A reader that is so many messages behind is cut off, and reconnects.</summary>
    public const int Capacity = 256;

    /// <summary>Of one kind. Who opens more has forgotten the first.</summary>
    private const int MostStreams = 8;

    private readonly Dictionary<(Type Message, object? Topic), List<Listener>> listeners = [];

    /// <summary>Whether something is posted that hasn't left yet.</summary>
    public bool HasMail
    {
        get
        {
            lock (listeners)
            {
                return listeners.Values.Any(static all => all.Exists(static listener => listener.HasMail()));
            }
        }
    }

    /// <param name="uid">Who is to get it.</param>
    /// <param name="message">A record that nothing changes afterwards.</param>
    /// <param name="topic">Tells streams of one type apart, by equality.</param>
    public void Post<T>(uint uid, T message, object? topic = null) => Post(listener => listener == uid, message, topic);

    public void PostToAll<T>(T message, object? topic = null) => Post(static _ => true, message, topic);

    /// <summary>Listens from now on, not from the first reading.</summary>
    public IAsyncEnumerable<T> Listen<T>(uint uid, CancellationToken end, object? topic = null)
    {
        var queue = Channel.CreateBounded<T>(Capacity);
        var isSending = false;
        var listener = new Listener(uid, queue.Writer, () => queue.Reader.Count > 0 || Volatile.Read(ref isSending));
        var key = (typeof(T), topic);
        lock (listeners)
        {
            var others = listeners.GetValueOrDefault(key) ?? (listeners[key] = []);
            if (others.FindAll(other => other.Uid == uid) is { Count: >= MostStreams } own)
            {
                others.Remove(own[0]);
                ((ChannelWriter<T>)own[0].Queue).TryComplete();
            }

            others.Add(listener);
        }

        end.Register(() =>
        {
            Forget(key, listener);
            queue.Writer.TryComplete();
        });
        return SendAsync();

        async IAsyncEnumerable<T> SendAsync()
        {
            while (await queue.Reader.WaitToReadAsync(CancellationToken.None))
            {
                Volatile.Write(ref isSending, true);
                while (queue.Reader.TryRead(out var message))
                {
                    yield return message;
                }

                Volatile.Write(ref isSending, false);
            }
        }
    }

    /// <summary>The players who have such a stream open.</summary>
    public uint[] Listeners<T>(object? topic = null)
    {
        lock (listeners)
        {
            return [.. listeners.GetValueOrDefault((typeof(T), topic), []).Select(static listener => listener.Uid).Distinct()];
        }
    }

    private void Post<T>(Func<uint, bool> isMeant, T message, object? topic) => world.AfterCommit(() =>
    {
        var key = (typeof(T), topic);
        lock (listeners)
        {
            foreach (var listener in listeners.GetValueOrDefault(key, []).FindAll(listener => isMeant(listener.Uid)))
            {
                var queue = (ChannelWriter<T>)listener.Queue;
                if (!queue.TryWrite(message))
                {
                    Forget(key, listener);
                    queue.TryComplete(new RpcException(new Status(StatusCode.Unavailable, "The reader fell behind.")));
                }
            }
        }
    });

    private void Forget((Type, object?) key, Listener listener)
    {
        lock (listeners)
        {
            if (listeners.TryGetValue(key, out var others) && others.Remove(listener) && others.Count == 0)
            {
                listeners.Remove(key);
            }
        }
    }

    private sealed record Listener(uint Uid, object Queue, Func<bool> HasMail);
}
