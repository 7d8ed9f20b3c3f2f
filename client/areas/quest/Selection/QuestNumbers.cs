using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

public static class QuestNumbers
{
    /// <summary>What stands above a battle's name: its place in the main quest, or the kind of quest that it is.</summary>
    public static string Of(IQuestMasterResponse quest, bool isTicketQuest) =>
        Find(quest) ?? (isTicketQuest ? Term.Quest.TicketQuestTitle : Term.Quest.EventQuestTitle).GetTerm();

    /// <summary>Its own header, or chapter, symbol and which battle of the symbol it is. None for other quests.</summary>
    public static string? Find(IQuestMasterResponse quest)
    {
        if (!string.IsNullOrEmpty(quest.Header))
        {
            return quest.Header;
        }

        return Find(quest, quest.Difficulty switch
        {
            QuestDifficulty.Normal => Term.Quest.NormalIndex,
            QuestDifficulty.Hard => Term.Quest.HardIndex,
            _ => Term.Quest.QuestIndex,
        });
    }

    /// <summary>Chapter, symbol and battle, for where the difficulty stands beside them. None for other quests.</summary>
    public static string? FindPlain(IQuestMasterResponse quest) => Find(quest, Term.Quest.QuestIndex);

    private static string? Find(IQuestMasterResponse quest, Term.Quest format)
    {
        if (!MainQuestMasterCache.ByGroupId.TryGetValue(quest.QuestGroupId, out var group))
        {
            return null;
        }

        var ordinal = QuestGroupMasterCache.ByQuestGroupId[group.GroupId].QuestsByDifficulty[quest.Difficulty]
            .Count(other => other.QuestType == QuestType.Battle && other.QuestNo <= quest.QuestNo);
        return format.GetTermFormat(group.ChapterNo, group.SymbolNo, ordinal);
    }
}
