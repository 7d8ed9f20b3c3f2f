using Grpc.Core;
using MessagePack;
using Solvane.Rpc;

namespace Solvane.Service.Api;

public class IInvitationClient : ServiceClient<IInvitation>, IInvitation
{
    private static readonly Method<byte[], byte[]> GetGuidMethod = UnaryMethod("IInvitation", "GetGuid");

    public IInvitationClient()
    {
    }

    public IInvitationClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<string> GetGuidAsync(string guid) =>
        Call<string>(GetGuidMethod, Pack(guid));

    protected override ServiceClient<IInvitation> Create() => new IInvitationClient();
}
