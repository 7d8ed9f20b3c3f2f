using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Quest.Scenes;

namespace Walkthrough;

internal sealed class QuestJourneys : Journeys
{
    [Journey]
    public void An_event_quest_is_played_from_home_and_back_to_its_list()
    {
        Tap("event");
        See("EventQuestSelection");
        Tap("banners/event");
        See("EventQuestDifficultySelection");
        Tap("quest");
        See("QuestSoloMultiSelectionPopup");
        Tap("solo");
        See("QuestContent");
        Tap("detail");
        See("QuestDetail");
        Escape();
        Reach("QuestContent");
        Tap("next");
        See("QuestRoleSelect");
        Tap("start");
        Reach("QuestBattle");
        WinQuest();
        Reach("QuestBattleResult");
        Film("result", 15, 0.7f);
    }
}
