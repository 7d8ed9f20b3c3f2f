using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>A connection that fell silent, as behind a pulled cable, is as lost as one that was closed.</summary>
internal static class SilentConnection
{
    /// <summary>The HTTP/2 code with which the client gives up a connection whose pings nobody answers.</summary>
    private const long ProtocolError = 1;

    /// <summary>The one with which the server does, as while the client's computer sleeps.</summary>
    private const long InternalError = 2;

    /// <summary>The library takes silence for a fault of the server, which nobody would try again.</summary>
    public static async Task<T> OrUnavailable<T>(this Task<T> answer)
    {
        try
        {
            return await answer.ConfigureAwait(false);
        }
        catch (RpcException error) when (error.Status.DebugException?.GetBaseException() is HttpProtocolException { ErrorCode: ProtocolError or InternalError })
        {
            throw new RpcException(new(StatusCode.Unavailable, error.Status.Detail, error));
        }
    }
}
