using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

/// <summary>The facts of a battle quest that stand above a screen about it.</summary>
public sealed class BattleQuestHeader
{
    /// <summary>None before the first reset.</summary>
    public ReactiveProperty<IBattleQuest?> Quest { get; } = new();

    public void Reset(IBattleQuestMasterResponse master, bool isApFree, bool isFromEventQuestList)
    {
        var key = (master.QuestId, master.Difficulty);
        var ofEvent = EventAndTicketQuestGroupCache.EventQuestAll
            .SelectMany(static group => group.Master.UnlockedQuests)
            .FirstOrDefault(quest => (quest.QuestId, quest.Difficulty) == key)?.ChallengableRestCount;
        var ofMonster = ofEvent is null ? RareMonsterGroupCache.ByQuestIdAndDifficulty.GetValueOrDefault(key)?.ChallengableRestCount : null;
        Quest.Value = new BattleQuest(
            master, new ReactiveProperty<bool>(), !isFromEventQuestList, isApFree, ofEvent ?? ofMonster, ofMonster is not null, isShowWarningText: false, withOrderInitialization: true, null);
    }
}
