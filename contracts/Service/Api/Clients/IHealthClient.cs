using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IHealthClient : ServiceClient<IHealth>, IHealth
{
    public IHealthClient()
    {
    }

    public IHealthClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IHealth> Create() => new IHealthClient();
}
