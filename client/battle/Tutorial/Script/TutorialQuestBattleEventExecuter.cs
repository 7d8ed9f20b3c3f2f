using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>Goes through a battle's script: each step waits for its trigger, and the next is tried as soon as it has ended.</summary>
public sealed class TutorialQuestBattleEventExecuter(IEnumerable<TutorialQuestEventMasterResponse> masterResponses, TutorialQuestBattleFieldMainLoop mainLoop)
{
    private readonly Queue<TutorialQuestBattleEvent> events = new(masterResponses.OrderBy(static step => step.Seq).Select(step => new TutorialQuestBattleEvent(step, mainLoop)));
    private readonly Queue<TutorialQuestBattleEventTriggerType> triggers = [];

    public TutorialQuestBattleEvent? CurrentEvent => events.TryPeek(out var step) ? step : null;

    public bool IsAllEventEnd => events.Count == 0;

    /// <summary>Tells of something that the player has done. It counts in the next step of the battle, and for one step of the script.</summary>
    public void InvokeTrigger(TutorialQuestBattleEventTriggerType triggerType) => triggers.Enqueue(triggerType);

    public void SetExecuteSkillInfo(int executerId, int skillId) => CurrentEvent?.SetExecuteSkillInfo(executerId, skillId);

    public void ExecuteEvent()
    {
        do
        {
            TutorialQuestBattleEventTriggerType? raised = triggers.TryDequeue(out var trigger) ? trigger : null;
            while (CurrentEvent?.Execute(raised) == true)
            {
                events.Dequeue();
                raised = null;
            }
        }
        while (triggers.Count > 0);
    }
}
