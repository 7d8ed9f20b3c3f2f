using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>What every remote interface offers besides its own calls. Both give a copy and leave the client as it is.</summary>
public interface IRemoteService<out TService>
{
    TService WithHeaders(Metadata headers);

    TService WithCancellationToken(CancellationToken cancellationToken);
}
