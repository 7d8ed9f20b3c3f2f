using System.Globalization;
using Grpc.Core;
using Grpc.Core.Interceptors;
using Solvane.Share.Enums;

namespace Solvane.Server;

/// <summary>Lets unary calls into the world one after another, and tells the client what time it is there.</summary>
internal sealed class CallTurns(World world, Maintenance maintenance, TimeProvider time) : Interceptor
{
    public override async Task<TResponse> UnaryServerHandler<TRequest, TResponse>(
        TRequest request, ServerCallContext context, UnaryServerMethod<TRequest, TResponse> continuation)
    {
        if (maintenance.IsOn)
        {
            throw new RpcException(new Status((StatusCode)SolvaneStatusCode.Maintenance, "The server is in maintenance."));
        }

        var reply = await world.TakeTurnAsync(() => continuation(request, context), context.CancellationToken);
        context.ResponseTrailers.Add("x-servertime", time.GetLocalNow().DateTime.ToBinary().ToString(CultureInfo.InvariantCulture));
        return reply;
    }
}
