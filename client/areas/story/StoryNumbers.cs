using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

public static class StoryNumbers
{
    /// <summary>Chapter and number of a story or movie.</summary>
    public static string Of(MainQuestGroup symbol, int questNo, QuestDifficulty difficulty) =>
        Term.Quest.StoryQuestIndex.GetTermFormat(symbol.ChapterNo, Count(symbol, questNo, difficulty));

    /// <summary>Stories and movies are numbered along the map of their area.</summary>
    private static int Count(MainQuestGroup symbol, int questNo, QuestDifficulty difficulty) =>
        (from other in MainQuestMasterCache.ByWorldIdAndAreaId[(symbol.WorldId, symbol.AreaId)]
         from quest in QuestGroupMasterCache.ByQuestGroupId[other.GroupId].Quests
         where quest.QuestType != QuestType.Battle && quest.Difficulty == difficulty && (other.SymbolNo, quest.QuestNo).CompareTo((symbol.SymbolNo, questNo)) <= 0
         select quest).Count();
}
