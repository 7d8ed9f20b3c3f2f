/*
 * Sends the IRagnarok calls over gRPC: each method hands its static method descriptor and
 * EmptyBody to the inherited Call, whose type argument sets the reply type.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Service.Api;

public class IRagnarokClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IRagnarok>(callInvoker, resolver), IRagnarok
{
    /// <summary>
    /// The name is a string literal, so renaming the interface method does not update it.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetCurrentRagnarokBattleAsyncMethod = UnaryMethod("GetCurrentRagnarokBattleAsync");
    public static readonly Method<byte[], byte[]> CreateRagnarokBattleAsyncMethod = UnaryMethod("CreateRagnarokBattleAsync");

    public UnaryResult<GuildBattleGuildEndPointResponse> GetCurrentRagnarokBattleAsync() =>
        Call<GuildBattleGuildEndPointResponse>(GetCurrentRagnarokBattleAsyncMethod, EmptyBody);

    public UnaryResult<Unit> CreateRagnarokBattleAsync() =>
        Call<Unit>(CreateRagnarokBattleAsyncMethod, EmptyBody);
}
