using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.LoginBonus;

namespace Solvane.Service.Api;

public class ILoginBonusClient : ServiceClient<ILoginBonus>, ILoginBonus
{
    private static readonly Method<byte[], byte[]> UnlockBonusesMethod = UnaryMethod("ILoginBonus", "UnlockBonuses");

    public ILoginBonusClient()
    {
    }

    public ILoginBonusClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<LoginBonusResponse> UnlockBonusesAsync() =>
        Call<LoginBonusResponse>(UnlockBonusesMethod, EmptyBody);

    protected override ServiceClient<ILoginBonus> Create() => new ILoginBonusClient();
}
