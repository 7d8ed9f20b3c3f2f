using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

public static class StoryNumbers
{
    /// <summary>Chapter and number of a story or movie, counted along the map of its area.</summary>
    public static string Of(MainQuestGroup symbol, int questNo, QuestDifficulty difficulty)
    {
        var told =
            from other in MainQuestMasterCache.ByWorldIdAndAreaId[(symbol.WorldId, symbol.AreaId)]
            from quest in QuestGroupMasterCache.ByQuestGroupId[other.GroupId].Quests
            where quest.QuestType != QuestType.Battle && quest.Difficulty == difficulty && (other.SymbolNo, quest.QuestNo).CompareTo((symbol.SymbolNo, questNo)) <= 0
            select quest;
        return Term.Quest.StoryQuestIndex.GetTermFormat(symbol.ChapterNo, told.Count());
    }
}
