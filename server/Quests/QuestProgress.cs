namespace Solvane.Server;

public sealed class QuestProgress
{
    public required int QuestId { get; init; }

    public required QuestDifficulty Difficulty { get; init; }

    public required QuestState State { get; set; }
}

internal sealed class QuestLog
{
    /// <summary>Those that are open to the player.</summary>
    public List<QuestProgress> Quests { get; set; } = [];
}

internal static class PlayerQuests
{
    extension(Player player)
    {
        public List<QuestProgress> Quests => player.Section<QuestLog>().Quests;
    }
}
