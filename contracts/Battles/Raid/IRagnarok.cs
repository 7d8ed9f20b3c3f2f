/*
 * Declares the raid battle's two unary calls, neither taking arguments; IRagnarokClient implements
 * them over gRPC.
 */
using System.Reactive;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Service.Api;

[AsyncInPath]
public interface IRagnarok : IRemoteService<IRagnarok>
{
    [OnlyAsks]
    UnaryResult<GuildBattleGuildEndPointResponse> GetCurrentRagnarokBattleAsync();

    UnaryResult<Unit> CreateRagnarokBattleAsync();
}
