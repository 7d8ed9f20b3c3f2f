using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.General;

namespace Solvane.Service.Api;

public class IGeneralClient : ServiceClient<IGeneral>, IGeneral
{
    private static readonly Method<byte[], byte[]> GetInitialUserDataMethod = UnaryMethod("IGeneral", "GetInitialUserData");
    private static readonly Method<byte[], byte[]> GetInitialMasterDataMethod = UnaryMethod("IGeneral", "GetInitialMasterData");
    private static readonly Method<byte[], byte[]> GetMasterInitialDataHashMethod = UnaryMethod("IGeneral", "GetMasterInitialDataHash");
    private static readonly Method<byte[], byte[]> GetServerSendConfigMethod = UnaryMethod("IGeneral", "GetServerSendConfig");

    public IGeneralClient()
    {
    }

    public IGeneralClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<InitialUserDataResponse> GetInitialUserDataAsync() =>
        Call<InitialUserDataResponse>(GetInitialUserDataMethod, EmptyBody);

    public UnaryResult<InitialDataWithHash> GetInitialMasterDataAsync() =>
        Call<InitialDataWithHash>(GetInitialMasterDataMethod, EmptyBody);

    public UnaryResult<string> GetMasterInitialDataHashAsync() =>
        Call<string>(GetMasterInitialDataHashMethod, EmptyBody);

    public UnaryResult<ServerSendConfigResponse> GetServerSendConfigAsync() =>
        Call<ServerSendConfigResponse>(GetServerSendConfigMethod, EmptyBody);

    protected override ServiceClient<IGeneral> Create() => new IGeneralClient();
}
