using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Menu;

namespace Solvane.Service.Api;

public class IMenuClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IMenu>(callInvoker, resolver), IMenu
{
    public static readonly Method<byte[], byte[]> GetCurrentStatusMethod = UnaryMethod("GetCurrentStatus");

    public UnaryResult<MenuResponse> GetCurrentStatusAsync() =>
        Call<MenuResponse>(GetCurrentStatusMethod, EmptyBody);
}
