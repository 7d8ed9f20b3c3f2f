using Solvane.Quorin.Data.Quest;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Quest.Scripts.Selection;

/// <summary>A row of a list of quests. It is either a battle or a story.</summary>
public interface IQuestListElement
{
    QuestType QuestType { get; }

    IBattleQuest? BattleQuest { get; }

    StoryQuest? StoryQuest { get; }
}

public sealed class QuestListElement : IQuestListElement
{
    public QuestListElement(
        int questId,
        QuestDifficulty difficulty,
        IReadOnlyReactiveProperty<bool> isShowMission,
        bool isTicketQuest = false,
        bool isApFree = false,
        int? restCount = null,
        bool isRareMonster = false,
        bool isShowWarningText = false,
        DateTime? selectableFromDate = null)
    {
        var master = QuestMasterCache.ByQuestIdAndDifficulty[(questId, difficulty)];
        QuestType = master.QuestType;
        StoryQuest = master switch
        {
            StoryQuestMasterResponse story => new(story),
            MovieQuestMasterResponse movie => new(movie),
            _ => null,
        };
        BattleQuest = master is IBattleQuestMasterResponse battle
            ? new BattleQuest(battle, isShowMission, isTicketQuest, isApFree, restCount, isRareMonster, isShowWarningText, withOrderInitialization: true, selectableFromDate)
            : null;
    }

    public QuestType QuestType { get; }

    public IBattleQuest? BattleQuest { get; }

    public StoryQuest? StoryQuest { get; }
}
