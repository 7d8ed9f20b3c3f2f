/*
 * Represents one skill in the hands of one member, with its cost, its recast and its features.
 * Execute runs the features in order, takes the cost from the owner and then records the use in
 * the frame result. It checks neither IsAffordable nor RecastTimeout, and it doesn't begin the
 * recast, so those steps belong to its callers.
 */
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>What a member can prepare and use.</summary>
public interface ITutorialExecutableSkill
{
    int MemberSkillId { get; }

    int CommandSkillId { get; }

    /// <summary>How many milliseconds its user is busy.</summary>
    double Duration { get; }

    void Execute(int executionId, TutorialBattleFrameResult frameResult);
}

public sealed class TutorialCommandSkill : ITutorialExecutableSkill
{
    public TutorialCommandSkill(CommandSkillResponse response, TutorialBattleMember owner, IEnumerable<CommandSkillFeatureMasterResponse> features)
    {
        (SkillResponse, Owner, response.MemberSkillId) = (response, owner, owner.GenerateMemberSkillId());
        // Needs the assignment above, since CommandSkillId is read from SkillResponse, just as
        // Clock below is reached through Owner.
        Features = [.. features.Where(feature => feature.CommandSkillId == CommandSkillId).Select(feature => new TutorialCommandSkillFeature(feature, this))];
        RecastTimeout = Clock.Seconds(response.InitialChargeTime);
    }

    public TutorialBattleMember Owner { get; }

    public CommandSkillResponse SkillResponse { get; }

    public TutorialCommandSkillFeature[] Features { get; }

    public Timeout RecastTimeout { get; private set; }

    public int MemberSkillId => SkillResponse.MemberSkillId;

    public int CommandSkillId => SkillResponse.CommandSkillId;

    public double Duration => SkillResponse.Duration;

    public bool IsAffordable => SkillResponse.Cost <= (CostsTp ? Owner.CurrentTp : Owner.CurrentMp);

    public bool CostsTp => SkillResponse.CommandSkillType == CommandSkillType.Job;

    private TimeCounter Clock => Owner.MainLoop.InteractiveTimeCounter;

    public int GetWaitTime() => SkillPace.WaitTime(SkillResponse.WaitTime, Owner.EffectFeatures, Owner.IsInMode);

    public int GetRecastTime() => SkillPace.RecastTime(SkillResponse.RecastTime, Owner.IsInMode);

    public void BeginRecastWait() => RecastTimeout = Clock.Seconds(GetRecastTime());

    /// <summary>
    /// A limit of zero seconds is over at once, because a timeout counts as passed when the elapsed
    /// time equals its end.
    /// </summary>
    public void Charge() => RecastTimeout = Clock.Seconds(0);

    public void Execute(int executionId, TutorialBattleFrameResult frameResult)
    {
        List<FeatureExecutionResponse> results = [];
        // Each feature gets the results of those before it, so their order matters: MP drained by
        // damage is worked out from damage already recorded.
        Array.ForEach(Features, feature => results.AddRange(feature.Execute(frameResult, results)));
        Owner.OnExecuteSkill();
        // The cost is taken after the features, which therefore still see the owner's MP from
        // before the use.
        Owner.ReduceMp(CostsTp ? 0 : SkillResponse.Cost);
        // A job skill that costs 20 takes 20 TP and no MP. Any other skill that costs 20 takes 20
        // MP, and the negative value here adds the TP gained for it.
        Owner.ReduceTp(CostsTp ? SkillResponse.Cost : -SkillPace.TpGain(SkillResponse.Cost));
        frameResult.UpdateMembers.Add(Owner);
        // Built after the cost is paid, so that AfterMp shows what is left.
        frameResult.CommandSkills.Add(new()
        {
            ExecutionId = executionId,
            ExecutorId = Owner.Id,
            CommandSkillId = CommandSkillId,
            MemberSkillId = MemberSkillId,
            SupportSkills = [],
            Features = [.. results],
            ExecutableSkillType = ExecutableSkillType.CommandSkill,
            AfterMp = (int)Owner.CurrentMp,
            Children = [],
        });
        if (SkillResponse.IsSpecialEffect)
        {
            Owner.MainLoop.WaitStateChange(QuestBattleFieldState.Battle, QuestBattleSyncType.SpecialSkill, executionId, isNotifyClientState: false);
        }
    }

    public CommandSkillParameterResponse ToDisplayResponse() => new()
    {
        MemberSkillId = MemberSkillId,
        CommandSkillId = CommandSkillId,
        WaitTime = GetWaitTime(),
        RecastTime = GetRecastTime(),
        Cost = SkillResponse.Cost,
        CommandSkillStatusByType = [],
    };
}
