using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.MyTown;

namespace Solvane.Service.Api;

public class IMyTownClient : ServiceClient<IMyTown>, IMyTown
{
    private static readonly Method<byte[], byte[]> GetMyTownStatusMethod = UnaryMethod("IMyTown", "GetMyTownStatus");

    public IMyTownClient()
    {
    }

    public IMyTownClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<MyTownStatusResponse> GetMyTownStatusAsync(bool withGetRewards) =>
        Call<MyTownStatusResponse>(GetMyTownStatusMethod, Pack(withGetRewards));

    protected override ServiceClient<IMyTown> Create() => new IMyTownClient();
}
