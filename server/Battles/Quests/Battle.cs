/*
 * Tells a client which quest battle it is in, hands over the result of a finished one, and shows a
 * sample result. The running battle is read from the player's saved record and not from a live
 * field, so it is reported even when no field exists for it.
 */
using Solvane.Share.Responses.Battle;

namespace Solvane.Server.Battles;

internal sealed class Battle(Session session, QuestResults results, UnfoughtBattles unfought, QuestBook quests, BattleFields fields, Hooks hooks, Random random) : IAnswers<IBattle>
{
    private const int TestRewards = 3;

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

        // Runs with or without a quest battle, since another mode may have one to report.
        return hooks.Fill(player, executing);
    }

    public BattleResultResponse CommitAndGetResultAsync() => results.HandOver(session.Player);

    /// <summary>What a victory at the last place that the player has cleared would look like, or at the first. It pays nothing.</summary>
    public BattleResultResponse GetTestResultAsync()
    {
        var player = session.Player;
        // Entries of the road for which FindBattle gives null drop out here. At least one battle
        // must remain, because road[0] is the fallback.
        var road = quests.Road(QuestDifficulty.Normal).Select(entry => quests.FindBattle(entry.Key)).OfType<BattleQuest>().ToArray();
        var quest = road.LastOrDefault(quest => player.HasCleared(quest.Key)) ?? road[0];
        var result = unfought.Win(player, quest);
        // Replaces the drops that Win has put in with three fresh rolls.
        result.DropRewards = [.. quest.Roll(random, TestRewards).Select(reward => QuestResults.ToRecord(new(reward, QuestBattleRewardCategory.Drop), quest))];
        return results.Complete(player, result);
    }
}
