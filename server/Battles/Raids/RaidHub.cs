using Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;
using Solvane.Share.HubRequests.Battle.Ragnarok;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Solvane.Server.Battles;

internal sealed partial class RaidHub(Session session, BattleConnections connections, BattleFields fields)
    : GuildHub<RaidField>(session, connections, fields), IAnswers<IRagnarokBattleFieldHub>
{
    public RagnarokBattleJoinResultResponse JoinAsync(string battleFieldId, RagnarokBattleJoinRequest joinRequest) =>
        Join(battleFieldId, joinRequest.IsAuto, static (field, seat) => field.Snapshot(seat)) is { } joined
            ? new() { IsJoinSuccess = true, JoinResponse = joined }
            : new() { ErrorMessage = NoSuchBattle };

    public RagnarokBattleOnJoinStatusResponse GetOnJoinStatusAsync() => Command(static (field, seat) => field.JoinStatus(seat));

    public void AwayRagnarokBattleAsync() => Command(static (field, seat) => field.Leave(seat));

    public void SyncAsync(RagnarokBattleSyncRequest request) => Command((field, seat) => field.Answer(seat, (int)request.SyncType, request.SyncId));
}
