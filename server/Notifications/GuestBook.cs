namespace Solvane.Server;

/// <summary>Tells whoever runs the server who comes and who goes.</summary>
internal sealed class GuestBook(Players players, GameServerOptions options, TimeProvider time)
{
    /// <summary>Whoever is back sooner hasn't been gone.</summary>
    private static readonly TimeSpan shortestAbsence = 1.Minutes();

    private readonly Dictionary<uint, Guest> present = [];

    /// <summary>Gives what is to be done when the connection ends.</summary>
    public Action? Sign(uint uid)
    {
        if (options.Greet is not { } greet)
        {
            return null;
        }

        var name = $"{players.Peek(uid)?.Name} ({uid})";
        lock (present)
        {
            if (!present.TryGetValue(uid, out var guest))
            {
                greet($"{name} has come.");
                present[uid] = guest = new(time.CreateTimer(_ => SayGoodbye(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan));
            }

            guest.Connections++;
            return () =>
            {
                lock (present)
                {
                    if (--guest.Connections == 0)
                    {
                        guest.Departure.Change(shortestAbsence, Timeout.InfiniteTimeSpan);
                    }
                }
            };
        }

        void SayGoodbye()
        {
            lock (present)
            {
                if (present.TryGetValue(uid, out var guest) && guest.Connections == 0)
                {
                    present.Remove(uid);
                    guest.Departure.Dispose();
                    greet($"{name} has gone.");
                }
            }
        }
    }

    private sealed class Guest(ITimer departure)
    {
        /// <summary>One that comes back may have two for a moment.</summary>
        public int Connections { get; set; }

        /// <summary>Rings when the last connection has ended some time ago, unless there is another by then.</summary>
        public ITimer Departure => departure;
    }
}
