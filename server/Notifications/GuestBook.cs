namespace Solvane.Server;

/// <summary>Tells whoever runs the server who comes and who goes.</summary>
internal sealed class GuestBook(Players players, GameServerOptions options)
{
    /// <summary>How many connections each player has. One that comes back may have two for a moment.</summary>
    private readonly Dictionary<uint, int> present = [];

    /// <summary>Gives what is to be done when the connection ends.</summary>
    public Action? Sign(uint uid)
    {
        if (options.Greet is not { } greet)
        {
            return null;
        }

        var guest = $"{players.Peek(uid)?.Name} ({uid})";
        if (Count(uid, 1) == 1)
        {
            greet($"{guest} has come.");
        }

        return () =>
        {
            if (Count(uid, -1) == 0)
            {
                greet($"{guest} has gone.");
            }
        };
    }

    private int Count(uint uid, int change)
    {
        lock (present)
        {
            return present[uid] = present.GetValueOrDefault(uid) + change;
        }
    }
}
