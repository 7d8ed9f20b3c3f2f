namespace Solvane.Server;

/// <summary>Tells whoever runs the server who comes and who goes.</summary>
internal sealed class GuestBook(Players players, GameServerOptions options)
{
    /// <summary>How many connections each player has. One that comes back may have two for a moment.</summary>
    private readonly Dictionary<uint, int> present = [];

    /// <param name="end">When the connection ends.</param>
    public void Sign(uint uid, CancellationToken end)
    {
        if (options.Greet is not { } greet)
        {
            return;
        }

        var guest = $"{players.Peek(uid)?.Name} ({uid})";
        if (Count(uid, 1) == 1)
        {
            greet($"{guest} has come.");
        }

        end.Register(() =>
        {
            if (Count(uid, -1) == 0)
            {
                greet($"{guest} has gone.");
            }
        });
    }

    private int Count(uint uid, int change)
    {
        lock (present)
        {
            return present[uid] = present.GetValueOrDefault(uid) + change;
        }
    }
}
