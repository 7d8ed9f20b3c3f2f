using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Service.Api;

public class IRagnarokClient : ServiceClient<IRagnarok>, IRagnarok
{
    private static readonly Method<byte[], byte[]> GetCurrentRagnarokBattleAsyncMethod = UnaryMethod("IRagnarok", "GetCurrentRagnarokBattleAsync");
    private static readonly Method<byte[], byte[]> CreateRagnarokBattleAsyncMethod = UnaryMethod("IRagnarok", "CreateRagnarokBattleAsync");

    public IRagnarokClient()
    {
    }

    public IRagnarokClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    public UnaryResult<GuildBattleGuildEndPointResponse> GetCurrentRagnarokBattleAsync() =>
        Call<GuildBattleGuildEndPointResponse>(GetCurrentRagnarokBattleAsyncMethod, EmptyBody);

    public UnaryResult<Unit> CreateRagnarokBattleAsync() =>
        Call<Unit>(CreateRagnarokBattleAsyncMethod, EmptyBody);

    protected override ServiceClient<IRagnarok> Create() => new IRagnarokClient();
}
