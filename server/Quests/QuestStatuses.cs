using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>Opens a player's first quests, and tells clients how far the player is.</summary>
internal sealed class QuestStatuses(QuestProgressTables tables, QuestBook book, QuestClears clears, Ranks ranks) : IEquipsPlayers, IGrowsPlayers, IFills<InitialUserDataResponse>
{
    /// <summary>Leaves a veteran the end of the last chapter.</summary>
    private const double StoryShare = 0.95;

    /// <summary>The tutorial leads through this symbol.</summary>
    private const int LastLessonGroupId = 1010103;

    public static UserQuestStatusResponse[] Of(Player player) => [.. player.Quests.Select(quest => new UserQuestStatusResponse
    {
        QuestId = quest.QuestId,
        Difficulty = quest.Difficulty,
        State = quest.State,
        AchievedMissionOrders = [.. quest.Missions],
    })];

    public void Equip(Player player) =>
        player.Quests.AddRange(tables.NewPlayerQuest.Select(static row => new QuestProgress { QuestId = row.QuestId, Difficulty = row.Difficulty, State = row.State, IsUnseen = true }));

    /// <summary>The story through the tutorial and as far as it was meant for lower ranks, and every event quest that the rank could try. Nothing is paid for it.</summary>
    public void Grow(Player player, Growth growth)
    {
        var rank = ranks.Of(player).Level;
        foreach (var quest in book.Road(QuestDifficulty.Normal).TakeWhile(quest => quest.GroupId <= LastLessonGroupId || RankOf(quest) < rank * StoryShare))
        {
            foreach (var next in book.After(quest).Prepend(quest))
            {
                clears.Open(player, next.Key);
                player.ProgressOf(next.Key)!.IsUnseen = false;
            }

            player.ProgressOf(quest.Key)!.State = QuestState.Clear;
        }

        foreach (var quest in book.Battles.Where(quest => book.SymbolOf(quest.Entry.GroupId) is null && quest.Terms.AppropriateRank < rank))
        {
            clears.Open(player, quest.Key);
        }
    }

    public void Fill(Player player, InitialUserDataResponse record) => record.UserQuestStatusResponse = Of(player);

    /// <summary>A story goes with the first battle of its symbol.</summary>
    private int RankOf(QuestEntry quest) => (book.FindBattle(quest.Key) ?? book.Battles.First(battle => battle.Entry.GroupId == quest.GroupId)).Terms.AppropriateRank;
}
