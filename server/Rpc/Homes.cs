using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server.Rpc;

/// <summary>Tells callers apart by where they are, as long as nobody knows who they are.</summary>
internal static class Homes
{
    /// <summary>Providers give a home up to 256 networks of the newer addresses, which begin alike.</summary>
    private const int NetworkBytes = 7;

    /// <summary>What the addresses behind one router have in common.</summary>
    public static IPAddress Of(IPAddress address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => new([.. address.GetAddressBytes().Take(NetworkBytes), .. new byte[16 - NetworkBytes]]),
        _ => address,
    };

    /// <summary>
    /// Lets so many callers of one home through at a time. On the server's own machine, where the owner's game is, each connection counts as a
    /// home.
    /// </summary>
    public static PartitionedRateLimiter<ConnectionInfo> Limit(int width, int queue) => PartitionedRateLimiter.Create<ConnectionInfo, object>(caller =>
        RateLimitPartition.GetConcurrencyLimiter(OfStranger(caller.RemoteIpAddress, caller.LocalIpAddress) ?? (object)caller.Id, _ => new() { PermitLimit = width, QueueLimit = queue }));

    /// <summary>Lets a home have so many connections. The server's own machine may have any number.</summary>
    public static PartitionedRateLimiter<ConnectionContext> LimitConnections(int most) => PartitionedRateLimiter.Create<ConnectionContext, IPAddress>(connection =>
        OfStranger((connection.RemoteEndPoint as IPEndPoint)?.Address, (connection.LocalEndPoint as IPEndPoint)?.Address) is { } home
            ? RateLimitPartition.GetConcurrencyLimiter(home, _ => new() { PermitLimit = most })
            : RateLimitPartition.GetNoLimiter(IPAddress.Loopback));

    /// <summary>The home of one who may be a crowd, or mean harm. None: they are on the server's own machine.</summary>
    private static IPAddress? OfStranger(IPAddress? caller, IPAddress? server) => caller is null || IPAddress.IsLoopback(caller) || caller.Equals(server) ? null : Of(caller);
}
