/*
 * Implements IInvitation by packing the guid string as the only argument and sending it through
 * Call with GetGuidMethod.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IInvitationClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IInvitation>(callInvoker, resolver), IInvitation
{
    public static readonly Method<byte[], byte[]> GetGuidMethod = UnaryMethod("GetGuid");

    public UnaryResult<string> GetGuidAsync(string guid) =>
        Call<string>(GetGuidMethod, Pack(guid));
}
