using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server.Battles;

/// <summary>A player's mode skill: for TP, a while of shorter waits and more MP.</summary>
internal sealed class Mode(BattlePlayer owner, int id, ModeSkillMasterResponse master)
{
    private int chargedAt = owner.Simulation.Now + (master.InitialChargeTime * 1000);
    private int endsAt;

    /// <summary>Among the ids of the owner's command skills.</summary>
    public int Id => id;

    /// <summary>Whole seconds, as last reported.</summary>
    public int SecondsLeft { get; private set; }

    public bool IsOn => SecondsLeft > 0;

    public bool IsAffordable => owner.Tp >= master.Cost;

    public bool IsUsable => Now >= chargedAt && IsAffordable;

    private int Now => owner.Simulation.Now;

    public void Begin()
    {
        var report = owner.Simulation.Report;
        var mp = SkillPace.ModeMpHeal(owner.Status.MaxMp);
        owner.Tp -= master.Cost;
        owner.Mp += mp;
        (chargedAt, endsAt) = (Now + (master.RecastTime * 1000), Now + (master.EffectTime * 1000));
        PassTime();
        report.Prepared.Add(new() { BattleMemberId = owner.Id, MemberSkillId = id, ChargeTime = master.RecastTime, Status = SkillStatus.Executing, MessageIds = [] });
        report.Modes.Add(new()
        {
            ExecutionId = owner.Simulation.NextExecutionId(),
            ExecutorId = owner.Id,
            IsSuccess = true,
            MemberActivities = [Activity.Hit(owner, Activity.MpHeal(mp))],
        });
    }

    public void End()
    {
        endsAt = Now;
        PassTime();
    }

    /// <summary>Clients don't count the seconds themselves.</summary>
    public void PassTime()
    {
        var (seconds, wasOn) = (Math.Max(0, endsAt - Now + 999) / 1000, IsOn);
        if (seconds == SecondsLeft)
        {
            return;
        }

        SecondsLeft = seconds;
        owner.MarkChanged();
        if (IsOn != wasOn)
        {
            owner.MarkPanelChanged();
        }
    }

    public ModeSkillResponse ToRecord() => new()
    {
        MemberSkillId = id,
        ModeSkillId = master.ModeSkillId,
        ModeSkillCost = master.Cost,
        ModeSkillInitialChargeTime = master.InitialChargeTime,
        ModeSkillRecastTime = master.RecastTime,
        CurrentChargeTimeSeconds = Math.Max(0, chargedAt - Now) / 1000f,
    };
}
