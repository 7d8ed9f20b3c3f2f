using System.Threading.Channels;
using Grpc.Core;

namespace Solvane.Server;

/// <summary>
/// Pushes to players' open streams. What a turn posts leaves after its commit, in order, or not at all; outside a turn it leaves at
/// once. A message reaches the streams of its type and topic; nothing waits for a player who isn't listening.
/// </summary>
internal sealed class Outbox(World world)
{
    /// <summary>A reader that is so many messages behind loses the connection, and begins anew with another.</summary>
    public const int Capacity = 256;

    /// <summary>Of one player. Who opens more loses the first.</summary>
    public const int MostStreams = 300;

    /// <summary>Of one kind. Who opens more has forgotten the first.</summary>
    private const int MostAlike = 8;

    private readonly Dictionary<(Type Message, object? Topic), Dictionary<uint, List<Listener>>> byTopic = [];
    private readonly Dictionary<uint, List<Listener>> byPlayer = [];

    /// <summary>Whom the running turn tells something, whether they are listening or not.</summary>
    private readonly HashSet<uint> told = [];

    /// <summary>Whether something is posted that hasn't left yet.</summary>
    public bool HasMail
    {
        get
        {
            lock (byTopic)
            {
                return byPlayer.Values.Any(static all => all.Exists(static listener => listener.HasMail()));
            }
        }
    }

    /// <param name="uid">Who is to get it.</param>
    /// <param name="message">A record that nothing changes afterwards.</param>
    /// <param name="topic">Tells streams of one type apart, by equality.</param>
    public void Post<T>(uint uid, T message, object? topic = null)
    {
        if (world.IsInTurn)
        {
            told.Add(uid);
        }

        world.AfterCommit(() =>
        {
            lock (byTopic)
            {
                foreach (var listener in byTopic.GetValueOrDefault((typeof(T), topic))?.GetValueOrDefault(uid)?.ToArray() ?? [])
                {
                    var queue = (ChannelWriter<T>)listener.Queue;
                    if (!queue.TryWrite(message))
                    {
                        Forget(listener);
                        queue.TryComplete(new RpcException(new Status(StatusCode.Unavailable, "The reader fell behind.")));
                    }
                }
            }
        });
    }

    public void PostToAll<T>(T message, object? topic = null) => Array.ForEach(Listeners<T>(topic), uid => Post(uid, message, topic));

    /// <summary>Does a part of the running turn, and tells whether it has posted anything to others than the player.</summary>
    public bool TellsOthers(uint uid, Action work)
    {
        told.Clear();
        work();
        return told.Any(other => other != uid);
    }

    /// <summary>Listens from now on, not from the first reading. Afterwards <paramref name="ended"/> is called, also for a reader who was cut off.</summary>
    public IAsyncEnumerable<T> Listen<T>(uint uid, CancellationToken end, object? topic = null, Action? ended = null)
    {
        var queue = Channel.CreateBounded<T>(Capacity);
        var isSending = false;
        var listener = new Listener(uid, (typeof(T), topic), queue.Writer, () => queue.Reader.Count > 0 || Volatile.Read(ref isSending), () => queue.Writer.TryComplete());
        lock (byTopic)
        {
            MakeRoom(byTopic.GetValueOrDefault(listener.Key)?.GetValueOrDefault(uid), MostAlike);
            MakeRoom(byPlayer.GetValueOrDefault(uid), MostStreams);
            var all = byTopic.GetValueOrDefault(listener.Key) ?? (byTopic[listener.Key] = []);
            (all.GetValueOrDefault(uid) ?? (all[uid] = [])).Add(listener);
            (byPlayer.GetValueOrDefault(uid) ?? (byPlayer[uid] = [])).Add(listener);
        }

        end.Register(() =>
        {
            Forget(listener);
            listener.Close();
        });
        return SendAsync();

        async IAsyncEnumerable<T> SendAsync()
        {
            try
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
            finally
            {
                ended?.Invoke();
            }
        }
    }

    /// <summary>The players who have such a stream open.</summary>
    public uint[] Listeners<T>(object? topic = null)
    {
        lock (byTopic)
        {
            return [.. byTopic.GetValueOrDefault((typeof(T), topic), []).Keys];
        }
    }

    /// <summary>Whether a player has such a stream open.</summary>
    public bool IsHeardBy<T>(uint uid, object? topic = null)
    {
        lock (byTopic)
        {
            return byTopic.GetValueOrDefault((typeof(T), topic))?.ContainsKey(uid) == true;
        }
    }

    private void MakeRoom(List<Listener>? own, int most)
    {
        if (own?.Count >= most)
        {
            var first = own[0];
            Forget(first);
            first.Close();
        }
    }

    private void Forget(Listener listener)
    {
        lock (byTopic)
        {
            if (byTopic.TryGetValue(listener.Key, out var all) && Remove(all, listener) && all.Count == 0)
            {
                byTopic.Remove(listener.Key);
            }

            Remove(byPlayer, listener);
        }
    }

    private static bool Remove(Dictionary<uint, List<Listener>> all, Listener listener)
    {
        if (!all.TryGetValue(listener.Uid, out var own) || !own.Remove(listener))
        {
            return false;
        }

        return own.Count > 0 || all.Remove(listener.Uid);
    }

    private sealed record Listener(uint Uid, (Type Message, object? Topic) Key, object Queue, Func<bool> HasMail, Action Close);
}
