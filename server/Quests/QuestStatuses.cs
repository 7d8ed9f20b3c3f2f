using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Opens a player's first quests, and tells clients how far the player is.</summary>
internal sealed class QuestStatuses(QuestProgressTables tables, QuestBook book, QuestClears clears, Ranks ranks) : IEquipsPlayers, IGrowsPlayers, IFills<InitialUserDataResponse>
{
    /// <summary>Leaves a veteran the end of the last chapter.</summary>
    private const double StoryShare = 0.7;

    public static UserQuestStatusResponse[] Of(Player player) => [.. player.Quests.Select(quest => new UserQuestStatusResponse
    {
        QuestId = quest.QuestId,
        Difficulty = quest.Difficulty,
        State = quest.State,
        AchievedMissionOrders = [.. quest.Missions],
    })];

    public void Equip(Player player) =>
        player.Quests.AddRange(tables.NewPlayerQuest.Select(static row => new QuestProgress { QuestId = row.QuestId, Difficulty = row.Difficulty, State = row.State }));

    /// <summary>The story as far as it was meant for lower ranks, and every event quest that the rank could try. Nothing is paid for it.</summary>
    public void Grow(Player player, Growth growth)
    {
        var rank = ranks.Of(player).Level;
        foreach (var quest in book.Road(QuestDifficulty.Normal).TakeWhile(quest => book.FindBattle(quest.Key) is not { } battle || battle.Terms.AppropriateRank < rank * StoryShare))
        {
            foreach (var key in book.After(quest).Select(static next => next.Key).Prepend(quest.Key).Where(key => clears.Open(player, key)))
            {
                player.ProgressOf(key)!.IsUnseen = false;
            }

            player.ProgressOf(quest.Key)!.State = QuestState.Clear;
        }

        foreach (var quest in book.Battles.Where(quest => book.SymbolOf(quest.Entry.GroupId) is null && quest.Terms.AppropriateRank < rank))
        {
            clears.Open(player, quest.Key);
        }
    }

    public void Fill(Player player, InitialUserDataResponse record) => record.UserQuestStatusResponse = Of(player);
}
