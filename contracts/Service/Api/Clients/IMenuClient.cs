using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Menu;

namespace Solvane.Service.Api;

public class IMenuClient : ServiceClient<IMenu>, IMenu
{
    private static readonly Method<byte[], byte[]> GetCurrentStatusMethod = UnaryMethod("IMenu", "GetCurrentStatus");

    public IMenuClient()
    {
    }

    public IMenuClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<MenuResponse> GetCurrentStatusAsync() =>
        Call<MenuResponse>(GetCurrentStatusMethod, EmptyBody);

    protected override ServiceClient<IMenu> Create() => new IMenuClient();
}
