/*
 * Connects to the battle server it is given and claims the guest's place by the battle's id alone,
 * as LobbyQuestCreateStarter sends each member's role and deck. An accepted join goes on to the
 * chat room through JoinedAsync.
 */
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.LoadBalancer;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>A guest of a lobby room takes the place that the host's battle has for them.</summary>
public sealed class LobbyQuestJoinStarter(string battleFieldId, PhotonEndPointInfo endPoint, LobbyRoomInfo roomInfo) : DialogQuestBattleStarterBase
{
    private static readonly Logger logger = new(nameof(LobbyQuestJoinStarter));

    protected override IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display) =>
        BattleEntrance.InTime(Open(ChannelTo(endPoint), roomInfo).ReJoinAsync(battleFieldId)).SelectMany(reply =>
        {
            if (reply.IsJoinSuccess)
            {
                return JoinedAsync(reply, reply.RequireJoinSync);
            }

            // The server's reason goes to the log only; the player sees a fixed text.
            logger.Error($"Fail to join by reason [{reply.ErrorMessage?.Message ?? "unknown"}]");
            var (title, body) = (Term.Battle.FailToConnectPopupTitle.GetTerm(), Term.Battle.FailToConnectPopupBody.GetTerm());
            return RefusedAsync(new() { Title = title, Message = body, RequireReturnToTitle = true }, display);
        });
}
