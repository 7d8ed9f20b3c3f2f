/*
 * Turns the rows of quest groups into QuestGroup objects and serves them by id, in a list and
 * through two shortcuts.
 */
using Solvane.Quorin.Areas.Quest.Scripts;

namespace Solvane.Quorin.Data.Quest;

/// <summary>Quest groups; registered after all quests.</summary>
public static class QuestGroupMasterCache
{
    internal static readonly MasterTable<int, QuestGroup> Table =
        new(nameof(QuestGroupMasterCache), data => data.QuestGroupMasterResponses.Select(row => new QuestGroup(row)), group => group.QuestGroupId);

    /// <summary>
    /// Walks the groups in table order and stops at the first match. Reference quests do not count,
    /// since their class does not derive from BattleQuestMasterResponse. Quests reads
    /// QuestMasterCache, so the quest tables must be filled before this is computed.
    /// </summary>
    private static readonly TableDigest<QuestGroup?> firstBattleQuest =
        Table.Digest(groups => groups.FirstOrDefault(group => group.Quests.Any(quest => quest is BattleQuestMasterResponse)));

    public static IReadOnlyList<QuestGroup> All => Table.All;

    public static IReadOnlyDictionary<int, QuestGroup> ByQuestGroupId => Table.Unique;

    /// <summary>
    /// Throws when there are no groups, while FirstBattleQuest gives null when none matches.
    /// </summary>
    public static QuestGroup FirstGroup => All[0];

    /// <summary>The first group with a battle quest.</summary>
    public static QuestGroup? FirstBattleQuest => firstBattleQuest.Value;
}
