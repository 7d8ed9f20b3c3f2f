/*
 * Carries a member's skills from the server's messages to the screen. A status message may start a
 * wait, which fills WaitingSkill and is given up after a time limit. An execution then builds a
 * timeline and hands it to the visuals, and only when that timeline starts are the subscribers
 * told, the support skills fired and the wait ended. An execution that isn't shown has to go
 * through DiscardCommand instead, or its skill would go on waiting until the limit. The streams
 * here only pass events on, while WaitingSkill and IsExecutingSkill hold the state between
 * messages.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

// The member's skills, from the server's word that one is coming to the start of its timeline.
public abstract partial class BattleMember
{
    /// <summary>How long after its wait a skill is given up if the server hasn't executed it.</summary>
    public const float ForceWaitCancelSeconds = 5;

    /// <summary>How long after its duration a timeline counts as over, whatever it says.</summary>
    private const double TimelineGraceSeconds = 3;

    /// <summary>
    /// Holds the time limit of the latest wait together with the call that ends it. Setting a new
    /// value disposes the old one, so no two limits run at once.
    /// </summary>
    private readonly SerialDisposable commandWait = new();
    /// <summary>
    /// True from the start of a timeline until its end, or until the end is overdue.
    /// </summary>
    private readonly ReactiveProperty<bool> isExecutingSkill = new(false);
    private readonly Subject<CommandSkillExecutionArgs> executions = new();
    /// <summary>
    /// Fed by each timeline that starts and by callers from outside, who may also pass null.
    /// </summary>
    private readonly Subject<CommandSkillExecutionArgs?> skillCountRequests = new();
    private readonly Subject<IEnumerable<BattleSupportSkill>> supportSkillExecutions = new();
    private readonly Subject<BattleActivityResponse> activities = new();

    public Dictionary<int, CommandSkill> CommandSkillByMemberSkillId { get; }

    public IEnumerable<CommandSkill> CommandSkills => CommandSkillByMemberSkillId.Values;

    public ModeSkill? ModeSkill { get; }

    public Dictionary<int, BattleSupportSkill> SupportSkillByTypeId { get; }

    public IEnumerable<BattleSupportSkill> SupportSkills => SupportSkillByTypeId.Values;

    /// <summary>The command skills, then the mode skill.</summary>
    public IEnumerable<IReservableSkill> ReservableSkills => ModeSkill is null ? CommandSkills : CommandSkills.Append<IReservableSkill>(ModeSkill);

    /// <summary>The skill that the member is winding up for.</summary>
    public ReactiveProperty<CommandSkill?> WaitingSkill { get; } = new((CommandSkill?)null);

    /// <summary>Whether the last change of any skill was the start of a wait.</summary>
    public IReadOnlyReactiveProperty<bool> HasWaitingSkill =>
        field ??= Latest(ReservableSkills.Select(static skill => skill.WaitingMode).Merge().Select(static mode => mode == WaitingMode.Waiting), false);

    public IReadOnlyReactiveProperty<bool> IsExecutingSkill => isExecutingSkill;

    /// <summary>A friend who has skills that always stun can use them now.</summary>
    public IReadOnlyReactiveProperty<bool> EnableStunSkill { get; }

    public IObservable<IEnumerable<BattleSupportSkill>> OnSupportSkillExecuted => supportSkillExecutions;

    public IObservable<CommandSkillExecutionArgs> OnCommandExecuted() => executions;

    public IObservable<CommandSkillExecutionArgs?> OnCommandSkillCountVisible() => skillCountRequests;

    public void OnCommandSkillCountVisibleNext(CommandSkillExecutionArgs? args) => skillCountRequests.OnNext(args);

    public IObservable<BattleActivityResponse> OnActivity() => activities;

    /// <summary>Any id that no command skill has means the mode skill.</summary>
    public IReservableSkill? FindSkill(int memberSkillId) => CommandSkillByMemberSkillId.GetValueOrDefault(memberSkillId) ?? (IReservableSkill?)ModeSkill;

    /// <summary>
    /// The mode skill is left out here.
    /// </summary>
    public void InitializeCommandSkill()
    {
        foreach (var skill in CommandSkills)
        {
            skill.Initialize();
        }
    }

    public virtual void OnCommandSkillStatusChanged(ExecutableSkillStatusResponse response)
    {
        // Null only for a member without a mode skill, since FindSkill falls back on that one.
        if (FindSkill(response.MemberSkillId) is not { } skill)
        {
            logger.ErrorFormat("MemeberSkillId={0} is not fround.", response.MemberSkillId);
            return;
        }

        // One message can carry several changes, and they are applied from here downwards. The
        // mode skill has no wait, so a wait time sent for it is passed over.
        if (response.WaitTime > 0 && skill is CommandSkill command)
        {
            StartCommandWait(command, response.WaitTime);
        }

        // Zero means that nothing is said about the recast. Clearing it takes the flag below,
        // which wins if both come together.
        if (response.ChargeTime > 0)
        {
            skill.SetChargeTime(response.ChargeTime);
        }

        if (response.Status.HasFlag(SkillStatus.Cancel))
        {
            skill.Cancel(WaitingSkill);
        }

        if (response.Status.HasFlag(SkillStatus.ClearChargeTime))
        {
            skill.ClearChargeTime();
        }

        // Comes after the wait may have been started above, so a message that brings both a wait
        // and InActive leaves no skill waiting. Other skills keep their reservations, and this one
        // loses its own just below.
        if (Has(CommandSkillStatusType.InActive) && skill == WaitingSkill.Value)
        {
            CancelWaitingSkill(cancelReserved: false, withRecast: true);
        }

        if (response.Failed || response.Status.HasFlag(SkillStatus.Executing)
            || Has(CommandSkillStatusType.CtReset) || Has(CommandSkillStatusType.StoneLock) || Has(CommandSkillStatusType.InActive))
        {
            skill.ReserveCancel();
        }

        if (response.FactorStatusEffectFeatureType != StatusEffectFeatureType.None)
        {
            skill.ApplyStatusEffect(response.FactorStatusEffectFeatureType);
        }

        // Only the key counts, whatever its value, and a message without the dictionary has no
        // status.
        bool Has(CommandSkillStatusType type) => response.CommandStatusByType?.ContainsKey(type) == true;
    }

    public void StartCommandWait(CommandSkill skill, int waitTime)
    {
        // Ends the former wait before the new one starts. If the same skill waits twice in a row,
        // replacing the old entry only further down would call EndWait on the wait just begun.
        commandWait.Disposable = null;
        skill.StartWait(waitTime);
        WaitingSkill.Value = skill;
        // A wait of 3 seconds is given up after 8. The interactive counter stands still during
        // pauses, so a paused battle doesn't use up the limit.
        var patience = BattleField.InteractiveTimeCounter.CreateTimeout(waitTime + ForceWaitCancelSeconds);
        commandWait.Disposable = new CompositeDisposable(
            patience.OnTimedOut().Subscribe(_ => WaitingSkill.Value = null), patience, Disposable.Create(skill.EndWait));
    }

    /// <param name="withRecast">The skill's recast runs on.</param>
    public void CancelWaitingSkill(bool cancelReserved, bool withRecast)
    {
        // The skill is cancelled while the property still holds it; once that is null, there is
        // nothing left to call.
        WaitingSkill.Value?.Cancel(withRecast);
        WaitingSkill.Value = null;
        foreach (var skill in cancelReserved ? ReservableSkills : [])
        {
            skill.ReserveCancel();
        }
    }

    public virtual void ExecuteCommand(long tick, CommandSkillExecutionResponse response)
    {
        if (!CommandSkillByMemberSkillId.TryGetValue(response.MemberSkillId, out var command))
        {
            return;
        }

        var timeline = EffectTimeline.Create(tick, command, response);
        // Once a command has had such an item, the flag stays false here, whatever later commands
        // contain.
        ShowCommonDeadAction &= !timeline.Items.Any(static item => item.TimelineType == TimelineType.SelfDestructPrep);
        // The server's value is taken over at once, not when the timeline starts.
        currentMp.Value = response.AfterMp;
        // Subscribed before the visuals get the timeline, so that even an immediate end is
        // noticed. A skill of 2 seconds is waited for 5; after that the timeout is logged and
        // turned into an ordinary value, so the flag falls all the same.
        Run(timeline.OnEndAsObservable()
            .Timeout(command.Duration.TotalSeconds + TimelineGraceSeconds)
            .Catch((TimeoutException late) => Observable.ReturnUnit().Do(_ => logger.Warning($"CommandSkillId: {response.CommandSkillId} {late.Message}")))
            .Do(_ => isExecutingSkill.Value = false));
        BattleField.OnBeforeExecuteCommandTimeline(command, response, timeline);
        BattleField.Visual.ExecuteTimeline(timeline);
        Run(timeline.OnStartAsObservable().Do(_ => OnAfterCommandTimelineStart(tick, response, command, timeline)));
    }

    public virtual void ExecuteModeSkill(ModeSkillExecutionResponse response)
    {
    }

    /// <summary>Stops waiting for an execution that won't be shown.</summary>
    public virtual void DiscardCommand(CommandSkillExecutionResponse response)
    {
        var isForced = response.ExecutableSkillType == ExecutableSkillType.ForceAction;
        if (!(isForced || response.ExecutableSkillType == ExecutableSkillType.CommandSkill)
            || !CommandSkillByMemberSkillId.TryGetValue(response.MemberSkillId, out var skill))
        {
            return;
        }

        skill.EndWait();
        // A forced action clears whatever skill is waiting. Otherwise the position must match:
        // discarding the skill at position 2 leaves a wait for the one at position 1 alone.
        if (isForced || WaitingSkill.Value?.Position == skill.Position)
        {
            WaitingSkill.Value = null;
        }
    }

    public virtual void ExecuteSupportSkills(IEnumerable<SupportSkillExecutionResponse>? skillResponses)
    {
        SupportSkillExecutionResponse[] fired = [.. skillResponses ?? []];
        // Types that the member doesn't have drop out, and the rest go out by ascending priority.
        // Subscribers get a list even if it is empty.
        supportSkillExecutions.OnNext(
            [.. fired.Select(record => SupportSkillByTypeId.GetValueOrDefault(record.SupportSkillTypeId)).OfType<BattleSupportSkill>().OrderBy(static skill => skill.Priority)]);
        // Taken from all the records, so the activities of a skill unknown to this member are
        // still carried out.
        ExecuteActivity(fired.SelectMany(static record => record.Activities ?? []));
    }

    public void ExecuteActivity(IEnumerable<BattleActivityResponse>? activities)
    {
        foreach (var activity in activities ?? [])
        {
            ExecuteActivity(activity);
        }
    }

    public virtual void ExecuteActivity(BattleActivityResponse activity)
    {
        // For a death, Value1 is the id of the one who caused it. Only a player of the other side
        // counts as the killer, and it is noted before the activity goes out, so that subscribers
        // already find it.
        if (activity.Type == BattleActivityType.Dead && BattleField.FindMember(activity.Value1) is Player killer && killer.IsFriendlyMember != IsFriendlyMember)
        {
            killer.AutoSerif.KillOpponent(killer.Id);
            BattleField.FriendSide.CurrentKiller = killer;
        }

        activities.OnNext(activity);
    }

    private void OnAfterCommandTimelineStart(long tick, CommandSkillExecutionResponse response, CommandSkill command, EffectTimeline timeline)
    {
        // Set before the events, so whoever handles them sees the member as executing.
        isExecutingSkill.Value = true;
        var args = new CommandSkillExecutionArgs(tick, command, response, timeline);
        executions.OnNext(args);
        skillCountRequests.OnNext(args);
        foreach (var support in response.SupportSkills ?? [])
        {
            // Support skills may belong to other members, so each is run by its owner, and an
            // owner who can't be found is skipped.
            BattleField.FindMember(support.MenberId)?.ExecuteSupportSkills(support.SupportSkills);
        }

        command.OnExecute();
        command.EndWait();
        // The timeline may start some time after the execution arrived, and another skill may be
        // waiting by then. That wait must survive.
        if (WaitingSkill.Value == command)
        {
            WaitingSkill.Value = null;
        }
    }
}
