namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>How far the player has come with a quest at one difficulty.</summary>
public sealed class UserQuestStatus(int questId, QuestDifficulty difficulty, QuestState state, IEnumerable<int>? achievedMissionOrders)
{
    private readonly HashSet<int> achievedMissionOrders = [.. achievedMissionOrders ?? []];

    public int QuestId => questId;

    public QuestDifficulty Difficulty => difficulty;

    public QuestState State => state;

    public bool IsCleared => State is QuestState.Clear or QuestState.Complete;

    public bool IsCompleteMission(int order) => achievedMissionOrders.Contains(order);
}
