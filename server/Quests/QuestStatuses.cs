using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Opens a player's first quests, and tells clients how far the player is.</summary>
internal sealed class QuestStatuses(QuestProgressTables tables) : IEquipsPlayers, IFills<InitialUserDataResponse>
{
    public static UserQuestStatusResponse[] Of(Player player) => [.. player.Quests.Select(quest => new UserQuestStatusResponse
    {
        QuestId = quest.QuestId,
        Difficulty = quest.Difficulty,
        State = quest.State,
        AchievedMissionOrders = [],
    })];

    public void Equip(Player player) =>
        player.Quests.AddRange(tables.NewPlayerQuest.Select(static row => new QuestProgress { QuestId = row.QuestId, Difficulty = row.Difficulty, State = row.State }));

    public void Fill(Player player, InitialUserDataResponse record) => record.UserQuestStatusResponse = Of(player);
}
