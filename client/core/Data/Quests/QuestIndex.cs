/*
 * Builds four read-only views over the quests handed to the constructor, after which nothing
 * changes; QuestMasterCache makes a new index from its tables through digests.
 */
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>Quests of one kind or several, by themselves and by their groups. Of several kinds, the earlier ones come first.</summary>
internal sealed class QuestIndex<TQuest>
    where TQuest : IQuestMasterResponse
{
    /// <summary>
    /// The sequences are run through twice, so each must give the same quests again when enumerated
    /// a second time.
    /// </summary>
    public QuestIndex(params IEnumerable<TQuest>[] kinds)
    {
        TQuest[] quests = [.. kinds.SelectMany(kind => kind)];
        // Nothing is checked for duplicates here; two quests with the same id and difficulty are
        // left to SortedRows.
        ByQuestIdAndDifficulty = new SortedRows<(int, QuestDifficulty), TQuest>(quests, quest => (quest.QuestId, quest.Difficulty)).Unique;
        ByQuestId = new SortedRows<int, TQuest>(quests, quest => quest.QuestId).Groups;

        // Sorts inside each kind, not across them, so that kind still goes before difficulty. A
        // first kind with difficulties 3 and 1 and a second with 2 give 1, 3, 2.
        TQuest[] byDifficulty = [.. kinds.SelectMany(kind => kind.OrderBy(quest => quest.Difficulty))];
        ByQuestGroupId = new SortedRows<int, TQuest>(byDifficulty, quest => quest.QuestGroupId).Groups;
        ByQuestGroupIdAndDifficulty = new SortedRows<(int, QuestDifficulty), TQuest>(byDifficulty, quest => (quest.QuestGroupId, quest.Difficulty)).Groups;
    }

    public IReadOnlyDictionary<(int QuestId, QuestDifficulty Difficulty), TQuest> ByQuestIdAndDifficulty { get; }

    public ILookup<int, TQuest> ByQuestId { get; }

    public ILookup<int, TQuest> ByQuestGroupId { get; }

    public ILookup<(int QuestGroupId, QuestDifficulty Difficulty), TQuest> ByQuestGroupIdAndDifficulty { get; }
}
