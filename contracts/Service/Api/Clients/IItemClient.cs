using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IItemClient : ServiceClient<IItem>, IItem
{
    public IItemClient()
    {
    }

    public IItemClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    protected override ServiceClient<IItem> Create() => new IItemClient();
}
