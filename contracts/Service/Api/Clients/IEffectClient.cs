using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IEffectClient : ServiceClient<IEffect>, IEffect
{
    public IEffectClient()
    {
    }

    public IEffectClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IEffect> Create() => new IEffectClient();
}
