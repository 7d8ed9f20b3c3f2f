using Microsoft.AspNetCore.Routing;

namespace Solvane.Server.Rpc;

/// <summary>Where and how an <see cref="RpcHost"/> listens.</summary>
public sealed class RpcHostOptions
{
    /// <summary>
    /// Where other machines reach the host, calls and files at one port and both over TLS. A name, or the address of a router in front,
    /// makes it listen to all of this machine's addresses. None: it answers this machine alone.
    /// </summary>
    public Uri? PublicAddress { get; init; }

    /// <summary>0 takes any free one.</summary>
    public int Port { get; init; }

    /// <summary>The port of plain requests; 0 takes any free one.</summary>
    public int FilePort { get; init; }

    /// <summary>Adds what is answered to plain requests, such as files.</summary>
    public Action<IEndpointRouteBuilder>? MapFiles { get; init; }
}
