/*
 * Provides a concrete client for IBattleDebugClientService that adds no calls of its own; one
 * constructor passes the invoker and resolver to the base class, and Create returns an instance
 * without them.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public class IBattleDebugClientServiceClient : ServiceClient<IBattleDebugClientService>, IBattleDebugClientService
{
    public IBattleDebugClientServiceClient()
    {
    }

    public IBattleDebugClientServiceClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IBattleDebugClientService> Create() => new IBattleDebugClientServiceClient();
}
