using Solvane.Share.Responses.Battle;

namespace Solvane.Server.Battles;

internal sealed class Battle(Session session, QuestResults results, BattleFields fields, Hooks hooks) : IAnswers<IBattle>
{
    /// <summary>Other modes fill in theirs.</summary>
    public ExecutingBattleResponse GetExecutingBattleAsync()
    {
        var player = session.Player;
        var executing = new ExecutingBattleResponse();
        if (player.Battles.Running is { } battle)
        {
            executing.ExecutingQuest = new()
            {
                Uid = player.Uid,
                QuestId = battle.Quest.Id,
                Difficulty = battle.Quest.Difficulty,
                BattleFieldId = battle.Id,
                HostingEndPoint = fields.EndPoint,
                LobbyRoomid = battle.LobbyRoomId!,
            };
        }

        return hooks.Fill(player, executing);
    }

    public BattleResultResponse CommitAndGetResultAsync() => results.HandOver(session.Player);
}
