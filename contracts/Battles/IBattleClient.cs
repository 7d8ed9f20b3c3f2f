using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Battle;

namespace Solvane.Service.Api;

public class IBattleClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IBattle>(callInvoker, resolver), IBattle
{
    public static readonly Method<byte[], byte[]> CommitAndGetResultMethod = UnaryMethod("CommitAndGetResult");
    public static readonly Method<byte[], byte[]> GetExecutingBattleMethod = UnaryMethod("GetExecutingBattle");
    public static readonly Method<byte[], byte[]> GetTestResultMethod = UnaryMethod("GetTestResult");

    public UnaryResult<BattleResultResponse> CommitAndGetResultAsync() =>
        Call<BattleResultResponse>(CommitAndGetResultMethod, EmptyBody);

    public UnaryResult<ExecutingBattleResponse> GetExecutingBattleAsync() =>
        Call<ExecutingBattleResponse>(GetExecutingBattleMethod, EmptyBody);

    public UnaryResult<BattleResultResponse> GetTestResultAsync() =>
        Call<BattleResultResponse>(GetTestResultMethod, EmptyBody);
}
