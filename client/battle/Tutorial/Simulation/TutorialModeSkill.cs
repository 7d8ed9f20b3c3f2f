/*
 * Lets a player trade TP for MP and a timed mode. The owner prepares the skill and later calls
 * Execute, which reports the outcome, pays the cost and starts both the mode and the recast on the
 * interactive clock. The owner's CheckLifetime then polls CheckAndUpdateTimeOut, which ends the
 * mode.
 */
using Solvane.Quorin.Data.Skill;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>For some TP, gives back half the MP and makes everything quicker for a while.</summary>
public sealed class TutorialModeSkill : ITutorialExecutableSkill
{
    private readonly TutorialPlayer owner;
    private Timeout? modeTimeout;

    public TutorialModeSkill(TutorialPlayer owner, int modeSkillId)
    {
        (this.owner, MemberSkillId, Master) = (owner, owner.GenerateMemberSkillId(), ModeSkillMasterCache.ByModeSkillId[modeSkillId]);
        // Clock reads through owner, so owner has to be assigned before this.
        RecastTimeout = Clock.Seconds(Master.InitialChargeTime);
    }

    public ModeSkillMasterResponse Master { get; }

    public int MemberSkillId { get; }

    public Timeout RecastTimeout { get; private set; }

    public int CommandSkillId => Master.ModeSkillId;

    public double Duration => 0;

    /// <summary>
    /// Stays true after the time has run out until CheckAndUpdateTimeOut clears the timeout.
    /// </summary>
    public bool IsMode => modeTimeout is not null;

    public bool IsAffordable => owner.CurrentTp >= Master.Cost;

    private TimeCounter Clock => owner.MainLoop.InteractiveTimeCounter;

    public void Execute(int executionId, TutorialBattleFrameResult frameResult)
    {
        var activity = new MemberActivityResponse { MemberId = owner.Id, IsHit = true, Activities = [] };
        // The report is filed even on failure, and IsSuccess is taken before ReduceTp lowers the
        // TP it depends on.
        frameResult.ModeSkill = new() { ExecutionId = executionId, ExecutorId = owner.Id, MemberActivities = [activity], IsSuccess = IsAffordable };
        // A failed use costs nothing and starts no recast, though ExecuteSkill has already dropped
        // the prepared skill.
        if (!IsAffordable)
        {
            return;
        }

        var heal = SkillPace.ModeMpHeal(owner.MaxMp);
        activity.Activities = [TutorialCommandSkillFeature.Number(BattleActivityType.HealMp, heal)];
        (modeTimeout, RecastTimeout) = (Clock.Seconds(Master.EffectTime), Clock.Seconds(Master.RecastTime));
        // A negative reduction gives MP back.
        owner.ReduceMp(-heal);
        owner.ReduceTp(Master.Cost);
        owner.OnExecuteSkill();
        frameResult.UpdateMembers.Add(owner);
    }

    /// <summary>True when the mode has just ended.</summary>
    public bool CheckAndUpdateTimeOut()
    {
        var hasEnded = modeTimeout is { IsTimedOut: true };
        modeTimeout = hasEnded ? null : modeTimeout;
        return hasEnded;
    }

    public ModeSkillResponse ToResponse() => new()
    {
        MemberSkillId = MemberSkillId,
        ModeSkillId = CommandSkillId,
        ModeSkillCost = Master.Cost,
        ModeSkillInitialChargeTime = Master.InitialChargeTime,
        ModeSkillRecastTime = Master.RecastTime,
    };
}
