namespace Solvane.Server;

public sealed class QuestProgress
{
    public required int QuestId { get; init; }

    public required QuestDifficulty Difficulty { get; init; }

    public required QuestState State { get; set; }

    /// <summary>The orders of the missions that are achieved.</summary>
    public List<int> Missions { get; set; } = [];

    public int Clears { get; set; }

    /// <summary>The map hasn't shown yet that it has opened.</summary>
    public bool IsUnseen { get; set; }

    public QuestKey Key => new(QuestId, Difficulty);

    public bool IsCleared => State >= QuestState.Clear;
}

internal sealed class QuestLog
{
    /// <summary>Those that are open to the player. A locked quest has no entry.</summary>
    public List<QuestProgress> Quests { get; set; } = [];
}

internal static class PlayerQuests
{
    extension(Player player)
    {
        public List<QuestProgress> Quests => player.Section<QuestLog>().Quests;

        public QuestProgress? ProgressOf(QuestKey quest) => player.Quests.Find(progress => progress.Key == quest);

        public bool HasCleared(QuestKey quest) => player.ProgressOf(quest) is { IsCleared: true };
    }
}
