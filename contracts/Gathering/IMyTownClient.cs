/*
 * Sends the IMyTown call as a unary gRPC request: the flag is packed as the body, and the reply is
 * read as a MyTownStatusResponse, which includes the gathering state.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.MyTown;

namespace Solvane.Service.Api;

public class IMyTownClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IMyTown>(callInvoker, resolver), IMyTown
{
    public static readonly Method<byte[], byte[]> GetMyTownStatusMethod = UnaryMethod("GetMyTownStatus");

    public UnaryResult<MyTownStatusResponse> GetMyTownStatusAsync(bool withGetRewards) =>
        Call<MyTownStatusResponse>(GetMyTownStatusMethod, Pack(withGetRewards));
}
