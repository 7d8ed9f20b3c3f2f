using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.EventSelection;

/// <summary>The choice among the events.</summary>
public static class EventQuestSelection
{
    private const int FirstWorldId = 101;
    private const int FirstAreaId = 10101;

    /// <summary>Whether quests with other players, and with them all events, are still closed: the first area isn't done.</summary>
    public static bool CheckIsNotReleasedMultiPlay()
    {
        var lastQuest = MainQuestMasterCache.ByWorldIdAndAreaId[(FirstWorldId, FirstAreaId)]
            .Where(static group => group.SymbolType == MainQuestAreaSymbolType.Public)
            .MaxBy(static group => group.SymbolNo)?
            .QuestGroup?.BattleQuests().Where(static quest => quest.Difficulty == QuestDifficulty.Normal)
            .MaxBy(static quest => quest.QuestNo);
        return lastQuest is null
            || !ApplicationContext.Current.User.QuestContext.GetUserQuestStatus(lastQuest.QuestId, lastQuest.Difficulty).IsCleared;
    }
}
