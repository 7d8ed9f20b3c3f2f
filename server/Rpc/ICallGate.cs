using Grpc.Core;

namespace Solvane.Server.Rpc;

/// <summary>Decides whether and when an answer runs. Of one that waits, or streams, it covers only the beginning.</summary>
internal interface ICallGate
{
    Task<T> PassAsync<T>(Answer answer, ServerCallContext context, Func<T> call);
}
