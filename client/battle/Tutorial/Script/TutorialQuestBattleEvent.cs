/*
 * Runs one step of a tutorial battle's script. Execute is meant to be called until it gives true:
 * it waits for the trigger, runs the event once and, for a WaitTime step, then waits for the
 * timeout. ExecuteEvent turns the event type into an action, and passes types it does not list to
 * Highlight. A member has two sides here: Member gives the main loop's own, Shown the field's, and
 * Change carries new values from the first to the second.
 */
using Solvane.Share.Responses.Quest;
using Trigger = Solvane.Share.Enums.TutorialQuestBattleEventTriggerType;
using static Solvane.Share.Enums.TutorialQuestBattleEventType;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>One step of a battle's script. Where it names no member, it means the user.</summary>
public sealed partial class TutorialQuestBattleEvent(TutorialQuestEventMasterResponse master, TutorialQuestBattleFieldMainLoop mainLoop)
{
    private static readonly Logger logger = new(nameof(TutorialQuestBattleEvent));

    private bool hasStarted;
    /// <summary>
    /// Set by SetExecuteSkillInfo and read by CheckTrigger, so a skill used between two calls of
    /// Execute still counts.
    /// </summary>
    private bool wasSkillExecuted;
    /// <summary>
    /// Only a WaitTime step sets it; null means that there is nothing to wait for.
    /// </summary>
    private Timeout? waitTimeout;

    public TutorialQuestEventMasterResponse Master => master;

    private TutorialQuestBattleField Field => mainLoop.BattleField;

    private int? Value1 => master.EventValue1;

    private int? Value2 => master.EventValue2;

    /// <summary>True when the step has ended. A broken one ends too, so that the lesson can go on.</summary>
    public bool Execute(Trigger? raised)
    {
        if (!hasStarted && (raised == master.TriggerType || CheckTrigger()))
        {
            // Set before the event runs, so that a step that throws is logged once and not tried
            // again.
            hasStarted = true;
            try
            {
                ExecuteEvent();
            }
            catch (Exception error) when (error is ArgumentException or InvalidOperationException)
            {
                logger.Error($"Step {master.Seq} of the tutorial's quest {master.TutorialQuestId} is broken: {error.Message}");
            }
        }

        return hasStarted && waitTimeout is not { IsTimedOut: false };
    }

    /// <summary>
    /// Without TriggerValue1 the user must be the one who acts; without TriggerValue2 the skill is
    /// compared with itself, so any skill will do. Once true, it stays true.
    /// </summary>
    public void SetExecuteSkillInfo(int executerId, int skillId) =>
        wasSkillExecuted |= executerId == ((int?)master.TriggerValue1 ?? mainLoop.Player.Id) && skillId == ((int?)master.TriggerValue2 ?? skillId);

    /// <summary>
    /// The triggers that give false here start the step only when Execute is called with them.
    /// Types not listed are fulfilled at once.
    /// </summary>
    private bool CheckTrigger() => master.TriggerType switch
    {
        Trigger.WaveChanged => mainLoop.CurrentWave.WaveId == (int?)master.TriggerValue1,
        Trigger.ExecuteCommandSkill => wasSkillExecuted,
        Trigger.ReadyModeSkill => mainLoop.Player.ModeSkill is { IsAffordable: true, RecastTimeout.IsTimedOut: true },
        Trigger.MessageClick or Trigger.PrepareCommandSkill or Trigger.PrepareModeSkill or Trigger.SelectTarget => false,
        _ => true,
    };

    /// <summary>The member is told of in the next frame.</summary>
    private TutorialBattleMember Member(int? id)
    {
        var member = mainLoop.Find(id ?? mainLoop.Player.Id) ?? throw new ArgumentException($"Member id is not found. id:{id}");
        mainLoop.UpdateMembersCache.Add(member);
        return member;
    }

    private BattleMember Shown(int? id) => Field.AllMembers().First(member => member.Id == (id ?? mainLoop.Player.Id));

    private void ExecuteEvent()
    {
        // For UpdateHp and UpdateMp, Value1 is the new amount and Value2 the member, the reverse
        // of the skill steps; UpdateTp takes the user. MP passes on a difference: from 100 to 30
        // it is 70. For TP the difference is cut at 0: from 20 to 50 it is -30, but from 80 to 50
        // it is 0, so a step cannot lower TP.
        Action action = master.EventType switch
        {
            ChangeBattleState => () => SetFieldInputPropertiesByBattleState((TutorialQuestBattleStatus)Value1!.Value),
            ShowMessage => () => Field.CurrentMessage.Value = TutorialQuestBattleEventMessageGetter.GetMessageById(Value1!.Value, Value2 ?? 0, mainLoop.Player.ModeSkill.Master.Cost),
            CloseMessage => Close,
            ShowImage => () => Field.CurrentSummaryPopupType.Value = TutorialQuestBattleEventMessageGetter.GetSummaryTypeById(Value1!.Value),
            SetMemberStatus => () => (Member(Value1) as TutorialEnemy)?.IsModeChanged = true,
            BattleForceEnd => mainLoop.ForceFinishBattle,
            WaitTime => () => waitTimeout = mainLoop.GlobalTimeCounter.Milliseconds(Value1!.Value),
            PrepareCommand => () => Member(Value1).ForcePrepareSkill(Value2!.Value, null),
            PrepareCommandImmediate => () => Member(Value1).ForcePrepareSkill(Value2!.Value, 1),
            CancelCommand => Cancel,
            SetTarget => () => Aim(Member(Value1), Member(Value2)),
            CommandForceCharge => Charge,
            UpdateHp => () => Change(Value2, member => member.UpdateHp(Value1!.Value)),
            UpdateMp => () => Change(Value2, member => member.ReduceMp(member.CurrentMp - Value1!.Value)),
            UpdateTp => () => Change(null, member => member.ReduceTp(Math.Min(0, member.CurrentTp - Value1!.Value))),
            StopExecuteSkill or StartExecuteSkill => () => Member(Value1).StopSkillExecute = master.EventType == StopExecuteSkill,
            SealedModeSkill or ReleaseModeSkill => () => Field.TutorialModeSkillSealed.Value = master.EventType == SealedModeSkill,
            ShowCommandMessage => () => Field.ShowUseCommandMessage.Value = Value1 > 0,
            _ => Highlight,
        };
        action();
    }

    /// <summary>
    /// Sides are relative: an enemy that aims at another enemy gets Friends, and one that aims at a
    /// player gets Enemies.
    /// </summary>
    private static void Aim(TutorialBattleMember member, TutorialBattleMember target) =>
        member.SetTarget(member is TutorialPlayer == target is TutorialPlayer ? SkillTargetSideType.Friends : SkillTargetSideType.Enemies, target.Id);

    /// <summary>The gauges follow at once, though the battle stands still.</summary>
    private void Change(int? id, Action<TutorialBattleMember> change)
    {
        // The main loop's member is changed first, because the shown one is updated from its
        // parameters.
        var member = Member(id);
        change(member);
        Shown(id).Update(member.ToParameterResponse(), isFirstUpdate: false);
    }

    private void SetFieldInputPropertiesByBattleState(TutorialQuestBattleStatus status)
    {
        mainLoop.ChangeBattleStatus(status);
        // Each status sets all three properties, so nothing lingers from an earlier step: the
        // awaited skill id goes back to null unless a command is awaited.
        Field.TutorialWaitInputSkillId.Value = status == TutorialQuestBattleStatus.WaitInputCommand ? Value2 : null;
        Field.TutorialModeSkillWaiting.Value = status == TutorialQuestBattleStatus.WaitInputMode;
        Field.CanSkillReserveInTutorial.Value = status is TutorialQuestBattleStatus.Free or TutorialQuestBattleStatus.WaitInputCommand or TutorialQuestBattleStatus.WaitInputMode;
    }

    private void Close()
    {
        Field.CurrentMessage.Value = null;
        Field.OnMarkerStateChange.OnNext(new(TutorialQuestEventMarkerTargetDetailCategory.none, null));
        Field.CurrentPlayer.ClearTryingSelectTarget();
    }

    private void Cancel()
    {
        // Clears the member's plans wherever they are held: in the shown skill, in the reserved
        // ids, which only a player has, and in the main loop's queue.
        Shown(Value1).CancelWaitingSkill(cancelReserved: true, withRecast: false);
        Member(Value1).Stun();
        (Member(Value1) as TutorialPlayer)?.ReserveMemberSkillIds.Clear();
        mainLoop.RemoveAllActionQueue();
    }

    private void Charge()
    {
        if (Member(Value1) is TutorialPlayer player)
        {
            // Charges the command skills of a player; an enemy is passed over. The shown skills
            // are cancelled only for the user, since the loop below gets an empty list for other
            // players.
            Array.ForEach(player.CommandSkills, static skill => skill.Charge());
            foreach (var skill in player.IsUser ? Field.CurrentPlayer.Player.Value.CommandSkills : [])
            {
                skill.Cancel(withRecast: false);
            }
        }
    }
}
