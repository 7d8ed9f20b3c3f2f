using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;

namespace Solvane.Server.Rpc;

/// <summary>Keeps one home from filling the server with calls that wait, and with replies that it never reads.</summary>
internal sealed class RequestLimit
{
    /// <summary>A game has some dozens open, nearly all of them streams, and several people may live behind one router.</summary>
    public const int MostPerHome = 2000;

    private readonly PartitionedRateLimiter<ConnectionInfo> byHome = Homes.Limit(MostPerHome, queue: 0);

    public async Task GuardAsync(HttpContext caller, RequestDelegate next)
    {
        using var place = byHome.AttemptAcquire(caller.Connection);
        if (!place.IsAcquired)
        {
            caller.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return;
        }

        await next(caller);
        if (caller.Response.BodyWriter is { CanGetUnflushedBytes: true, UnflushedBytes: > 0 } reply)
        {
            // Ends when the caller has taken all of it, or has gone.
            await reply.FlushAsync();
        }
    }
}
