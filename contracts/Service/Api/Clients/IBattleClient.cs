/*
 * Calls the IBattle service. None of its calls takes arguments, so each sends EmptyBody, and the
 * static descriptor alone tells which one is meant.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Battle;

namespace Solvane.Service.Api;

public class IBattleClient : ServiceClient<IBattle>, IBattle
{
    private static readonly Method<byte[], byte[]> CommitAndGetResultMethod = UnaryMethod("IBattle", "CommitAndGetResult");
    private static readonly Method<byte[], byte[]> GetExecutingBattleMethod = UnaryMethod("IBattle", "GetExecutingBattle");
    private static readonly Method<byte[], byte[]> GetTestResultMethod = UnaryMethod("IBattle", "GetTestResult");

    public IBattleClient()
    {
    }

    public IBattleClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Shares its body and answer type with GetTestResultAsync, so the compiler would not notice if
    /// the two descriptors were mixed up.
    /// </summary>
    public UnaryResult<BattleResultResponse> CommitAndGetResultAsync() =>
        Call<BattleResultResponse>(CommitAndGetResultMethod, EmptyBody);

    public UnaryResult<ExecutingBattleResponse> GetExecutingBattleAsync() =>
        Call<ExecutingBattleResponse>(GetExecutingBattleMethod, EmptyBody);

    public UnaryResult<BattleResultResponse> GetTestResultAsync() =>
        Call<BattleResultResponse>(GetTestResultMethod, EmptyBody);

    /// <summary>
    /// Uses the constructor without arguments, so the new client gets no invoker or resolver here.
    /// </summary>
    protected override ServiceClient<IBattle> Create() => new IBattleClient();
}
