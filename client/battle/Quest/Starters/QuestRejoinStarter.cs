/*
 * Connects again to a known battle by its endpoint text and id. It derives from the plain base, so
 * no dialog is added: a refusal is logged and gives an unsuccessful result, while an exception
 * isn't caught here.
 */
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>Returns to a battle that the player is in already, after a launch or a lost connection. Failures are the caller's to tell.</summary>
public sealed class QuestRejoinStarter(string battleFieldId, string exitingChannelEndpoint) : QuestBattleStarterBase
{
    private static readonly Logger logger = new("QuestRejoinArgs");

    public QuestRejoinStarter(ExecutingBattleQuestResponse executing)
        : this(executing.BattleFieldId, executing.HostingEndPoint.ToString())
    {
    }

    protected override IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display) =>
        BattleEntrance.InTime(Open(new BattleEngineChannel(exitingChannelEndpoint)).ReJoinAsync(battleFieldId)).SelectMany(reply =>
        {
            if (!reply.IsJoinSuccess)
            {
                logger.Warning($"Fail to rejoin by reason [{reply.ErrorMessage?.Message ?? "unknown"}]");
                return Observable.Return(new QuestBattleJoinResult());
            }

            // Open was called without a lobby room, since only the reply names it. It is set
            // before JoinedAsync, so the field has it when the start goes on.
            QuestBattleField.Current!.RoomInfo = LobbyRoomInfo.Of(reply.JoindLobbyRoomId);
            return JoinedAsync(reply, reply.RequireJoinSync);
        });
}
