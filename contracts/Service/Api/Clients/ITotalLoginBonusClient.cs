using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class ITotalLoginBonusClient : ServiceClient<ITotalLoginBonus>, ITotalLoginBonus
{
    public ITotalLoginBonusClient()
    {
    }

    public ITotalLoginBonusClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<ITotalLoginBonus> Create() => new ITotalLoginBonusClient();
}
