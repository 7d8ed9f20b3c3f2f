/*
 * Sends the IGeneral calls as unary gRPC requests whose request and reply types are raw byte
 * arrays. Each method hands a static Method descriptor and EmptyBody, as none of the four takes
 * arguments, to the inherited Call, whose type argument names the reply type. The constructor
 * passes the call invoker and the formatter resolver straight to the ServiceClient base.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.General;

namespace Solvane.Service.Api;

public class IGeneralClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IGeneral>(callInvoker, resolver), IGeneral
{
    /// <summary>
    /// These literals drop the Async suffix of the C# methods, so renaming a method leaves the name
    /// given to UnaryMethod unchanged.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetInitialUserDataMethod = UnaryMethod("GetInitialUserData");
    public static readonly Method<byte[], byte[]> GetInitialMasterDataMethod = UnaryMethod("GetInitialMasterData");
    public static readonly Method<byte[], byte[]> GetMasterInitialDataHashMethod = UnaryMethod("GetMasterInitialDataHash");
    public static readonly Method<byte[], byte[]> GetServerSendConfigMethod = UnaryMethod("GetServerSendConfig");

    public UnaryResult<InitialUserDataResponse> GetInitialUserDataAsync() =>
        Call<InitialUserDataResponse>(GetInitialUserDataMethod, EmptyBody);

    public UnaryResult<InitialDataWithHash> GetInitialMasterDataAsync() =>
        Call<InitialDataWithHash>(GetInitialMasterDataMethod, EmptyBody);

    public UnaryResult<string> GetMasterInitialDataHashAsync() =>
        Call<string>(GetMasterInitialDataHashMethod, EmptyBody);

    public UnaryResult<ServerSendConfigResponse> GetServerSendConfigAsync() =>
        Call<ServerSendConfigResponse>(GetServerSendConfigMethod, EmptyBody);
}
