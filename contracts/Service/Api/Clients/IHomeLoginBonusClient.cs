using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Home;

namespace Solvane.Service.Api;

public class IHomeLoginBonusClient : ServiceClient<IHomeLoginBonus>, IHomeLoginBonus
{
    private static readonly Method<byte[], byte[]> GetAllBonusesMethod = UnaryMethod("IHomeLoginBonus", "GetAllBonuses");
    private static readonly Method<byte[], byte[]> SetBonusAlreadyReadMethod = UnaryMethod("IHomeLoginBonus", "SetBonusAlreadyRead");
    private static readonly Method<byte[], byte[]> ResetHomeLoginBonusMethod = UnaryMethod("IHomeLoginBonus", "ResetHomeLoginBonus");

    public IHomeLoginBonusClient()
    {
    }

    public IHomeLoginBonusClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<HomeLoginBonusResponse[]> GetAllBonusesAsync() =>
        Call<HomeLoginBonusResponse[]>(GetAllBonusesMethod, EmptyBody);

    public UnaryResult<Unit> SetBonusAlreadyReadAsync(string targetId) =>
        Call<Unit>(SetBonusAlreadyReadMethod, Pack(targetId));

    public UnaryResult<Unit> ResetHomeLoginBonusAsync() =>
        Call<Unit>(ResetHomeLoginBonusMethod, EmptyBody);

    protected override ServiceClient<IHomeLoginBonus> Create() => new IHomeLoginBonusClient();
}
