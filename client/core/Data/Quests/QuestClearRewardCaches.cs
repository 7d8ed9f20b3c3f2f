using Solvane.Share.Responses.Quest;
using Talmet.Core;

namespace Solvane.Quorin.Data.Quest;

/// <summary>Rewards for clearing a quest so many times, given once.</summary>
public static class QuestClearOnetimeRewardMasterCache
{
    internal static readonly MasterTable<(int, QuestDifficulty), QuestClearOnetimeRewardMasterResponse> Table =
        new(nameof(QuestClearOnetimeRewardMasterCache), data => data.QuestClearOnetimeRewardMasterResponses, reward => (reward.QuestId, reward.Difficulty));

    public static IReadOnlyList<QuestClearOnetimeRewardMasterResponse> All => Table.All;

    public static ILookup<(int QuestId, QuestDifficulty Difficulty), QuestClearOnetimeRewardMasterResponse> ByQuestIdAndDifficulty => Table.Groups;

    /// <summary>The one that started last; it has no end.</summary>
    public static QuestClearOnetimeRewardMasterResponse? GetLatestOnetimeMaster(int questId, QuestDifficulty difficulty)
    {
        var now = SystemClock.Now;
        return ByQuestIdAndDifficulty[(questId, difficulty)].Where(reward => reward.FromDateTime < now).MaxBy(reward => reward.FromDateTime);
    }
}

/// <summary>Rewards for clearing a quest so many times, again and again within a period.</summary>
public static class QuestClearLoopRewardMasterCache
{
    internal static readonly MasterTable<(int, QuestDifficulty), QuestClearLoopRewardMasterResponse> Table =
        new(nameof(QuestClearLoopRewardMasterCache), data => data.QuestClearLoopRewardMasterResponses, reward => (reward.QuestId, reward.Difficulty));

    public static IReadOnlyList<QuestClearLoopRewardMasterResponse> All => Table.All;

    public static ILookup<(int QuestId, QuestDifficulty Difficulty), QuestClearLoopRewardMasterResponse> ByQuestIdAndDifficulty => Table.Groups;

    /// <summary>Of those running now, the one that started last.</summary>
    public static QuestClearLoopRewardMasterResponse? GetLatestLoopMaster(int questId, QuestDifficulty difficulty)
    {
        var now = SystemClock.Now;
        return ByQuestIdAndDifficulty[(questId, difficulty)]
            .Where(reward => reward.FromDateTime <= now && now <= reward.ToDateTime)
            .MaxBy(reward => reward.FromDateTime);
    }
}

/// <summary>What the rewards of both kinds hold, step by step.</summary>
public static class QuestClearRewardItemMasterCache
{
    internal static readonly MasterTable<int, QuestClearRewardItemMasterResponse> Table =
        new(nameof(QuestClearRewardItemMasterCache), data => data.QuestClearRewardItemMasterResponses, item => item.QuestClearRewardItemId);

    public static IReadOnlyList<QuestClearRewardItemMasterResponse> All => Table.All;

    public static ILookup<int, QuestClearRewardItemMasterResponse> ByQuestClearRewardItemId => Table.Groups;
}
