using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server;

/// <summary>Lets few callers of one home wait for a turn at a time, so that a flood of calls holds up nobody but those who send it.</summary>
internal sealed class Turnstiles : IDisposable
{
    /// <summary>One has its turn, and another is ready.</summary>
    private const int Width = 2;

    private readonly PartitionedRateLimiter<ConnectionInfo> byHome = Homes.Limit(Width, queue: int.MaxValue);

    /// <summary>Whoever has passed makes room for the next by disposing the result.</summary>
    public ValueTask<RateLimitLease> PassAsync(HttpContext caller) => byHome.AcquireAsync(caller.Connection, cancellationToken: caller.RequestAborted);

    public void Dispose() => byHome.Dispose();
}
