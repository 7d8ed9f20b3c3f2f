using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Solvane.Server.Rpc;

/// <summary>Keeps one home from filling the server with connections. Who opens one too many loses the first, so that whoever comes back gets in.</summary>
internal sealed class ConnectionLimit
{
    /// <summary>A game has a dozen while it downloads, and several people may live behind one router.</summary>
    public const int MostPerHome = 256;

    private readonly Dictionary<IPAddress, List<ConnectionContext>> byHome = [];

    public ConnectionDelegate Guard(ConnectionDelegate next) => async connection =>
    {
        if (Homes.OfStranger((connection.RemoteEndPoint as IPEndPoint)?.Address, (connection.LocalEndPoint as IPEndPoint)?.Address) is not { } home)
        {
            await next(connection);
            return;
        }

        Enter(home, connection)?.Abort(new("Its home has opened too many."));
        try
        {
            await next(connection);
        }
        finally
        {
            Leave(home, connection);
        }
    };

    /// <returns>The connection that has to go.</returns>
    private ConnectionContext? Enter(IPAddress home, ConnectionContext connection)
    {
        lock (byHome)
        {
            var all = byHome.GetValueOrDefault(home) ?? (byHome[home] = []);
            all.Add(connection);
            if (all.Count <= MostPerHome)
            {
                return null;
            }

            var first = all[0];
            all.RemoveAt(0);
            return first;
        }
    }

    private void Leave(IPAddress home, ConnectionContext connection)
    {
        lock (byHome)
        {
            if (byHome.TryGetValue(home, out var all) && all.Remove(connection) && all.Count == 0)
            {
                byHome.Remove(home);
            }
        }
    }
}
