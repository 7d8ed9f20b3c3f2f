using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>
/// Turns the frames of a mode's hub into calls on members, counters and the visual: each frame and each execution once,
/// in the order of their ticks, and a skill's results not before the skill has been seen.
/// </summary>
public abstract partial class BattleField<TField, TFrameResponse> : BattleField
    where TField : BattleField<TField, TFrameResponse>
    where TFrameResponse : class, IBattleFrameResponse
{
    private readonly Subject<IBattleFrontEffectResponse> frontEffects = new();
    private long lastAppliedTick = -1;

    protected BattleField(IBattleFieldService battleFieldService)
        : base(battleFieldService) => On(IsClientPaused.Where(static isPaused => !isPaused), _ => ApplyPooledResponsesDuringPaused());

    /// <summary>The running battle, if it is of this mode.</summary>
    public static new TField? Current
    {
        get => BattleField.Current as TField;
        set => BattleField.Current = value;
    }

    public IObservable<IBattleFrontEffectResponse> OnNotifyFrontEffect => frontEffects;

    /// <summary>Frames that came during the client's pause or before the join was complete.</summary>
    protected Stack<TFrameResponse> ResponsesWhenPaused { get; } = [];

    /// <summary>By tick, the frames whose values wait for a timeline.</summary>
    protected Dictionary<long, TFrameResponse> ReservedParameters { get; } = [];

    public override void ApplyReservedParameters(long tick)
    {
        if (!IsDisposed && ReservedParameters.Remove(tick, out var response))
        {
            ApplyParamters(response, isForceApply: false);
        }
    }

    /// <summary>Shortens the recasts that a frame's skills changed by the time since it came, and hands them out.</summary>
    public void ApplySkillStatusChanged(TFrameResponse frameResponse)
    {
        var age = (int)(InteractiveTimeCounter.Elapsed.Value - frameResponse.ReceivedElapsed);
        foreach (var status in (FrameOf(frameResponse).Skills ?? []).SelectMany(static skill => skill.SkillStatusChanges ?? []))
        {
            status.ChargeTime = Math.Max(status.ChargeTime - age, 0);
            FindMember(status.BattleMemberId)?.OnCommandSkillStatusChanged(status);
        }
    }

    /// <summary>Takes a frame from the hub. None counts any more once the battle is decided.</summary>
    protected void OnBattleFrameProcessed(TFrameResponse response)
    {
        if (IsClearOrGameOver.Value)
        {
            return;
        }

        response.ReceivedElapsed = InteractiveTimeCounter.Elapsed.Value;
        if (!IsClientPaused.Value && IsJoinCompleted.Value)
        {
            ApplyCommandSkillDisplayParameter(response, resetChargeTime: SwitchOperationPlayer(response));
            ApplyFrameResponse(response);
            return;
        }

        if (ResponsesWhenPaused.TryPeek(out var covered))
        {
            DiscardFrameResult(covered);
        }

        ResponsesWhenPaused.Push(response);
    }

    /// <summary>Applies a frame whole, whatever its tick.</summary>
    protected virtual void OnBattleDebugFrameProcessed(TFrameResponse response)
    {
        response.ReceivedElapsed = InteractiveTimeCounter.Elapsed.Value;
        ApplyResults(response);
        ApplyParamters(response, isForceApply: true);
    }

    /// <summary>Gives each member its record of the frame, then calls <see cref="ApplySkillStatusChanged"/>.</summary>
    /// <param name="isForceApply">Also when the member has seen a newer tick.</param>
    protected abstract void ApplyParamters(TFrameResponse response, bool isForceApply);

    /// <summary>Applies what may not wait for a timeline.</summary>
    protected virtual void ImmediateApplyParameters(TFrameResponse response) => ImmediateUpdate(FrameOf(response).Players);

    /// <summary>Follows the server in who the user plays, and tells whether that has changed.</summary>
    protected virtual bool SwitchOperationPlayer(TFrameResponse response)
    {
        var operated = Array.Find(FrameOf(response).Players ?? [], player => player.OperationPlayerUid == CurrentPlayer.Uid);
        if (operated?.BattleMemberParameterResponse.MemberId is not { } id || id == CurrentPlayer.CurrentMemberId || FindMember(id) is not Player player)
        {
            return false;
        }

        CurrentPlayer.SwitchOperationPlayer(player);
        return true;
    }

    /// <summary><see cref="ApplyParamters"/> for a battle against enemies whom skills may drive away.</summary>
    protected void ApplyParameters(TFrameResponse response, EnemyBattleMemberParameterResponse[]? enemies, bool isForceApply, Action<int> removeEnemy)
    {
        var frame = FrameOf(response);
        ApplyPlayerParameters(frame.Players, frame.Tick, isForceApply);
        ApplyEnemyParameters(enemies, frame.Tick, isForceApply);
        ApplySkillStatusChanged(response);
        foreach (var leaving in (frame.Skills ?? []).SelectMany(static skill => skill.LeaveEnemies ?? []))
        {
            removeEnemy(leaving.Id);
        }
    }

    /// <summary>The players' share of <see cref="ApplyParamters"/>.</summary>
    protected void ApplyPlayerParameters(PlayerBattleMemberParameterResponse[]? records, long tick, bool isForceApply)
    {
        foreach (var record in records ?? [])
        {
            if (FindMember(record.BattleMemberParameterResponse.MemberId) is not Player player)
            {
                continue;
            }

            if (isForceApply)
            {
                player.ForceUpdate(record, updateBattleMemberParameters: true);
            }
            else
            {
                player.Update(record, tick, updateBattleMemberParameters: true);
            }
        }
    }

    /// <summary>The enemies' share of <see cref="ApplyParamters"/>.</summary>
    protected void ApplyEnemyParameters(EnemyBattleMemberParameterResponse[]? records, long tick, bool isForceApply)
    {
        foreach (var record in records ?? [])
        {
            if (FindMember(record.BattleMemberParameterResponse.MemberId) is not Enemy enemy)
            {
                continue;
            }

            if (isForceApply)
            {
                enemy.ForceUpdate(record);
            }
            else
            {
                enemy.Update(record, tick);
            }
        }
    }

    protected void ImmediateUpdate(PlayerBattleMemberParameterResponse[]? records)
    {
        foreach (var record in records ?? [])
        {
            FindMember(record.BattleMemberParameterResponse.MemberId)?.ImmediateUpdate(record.BattleMemberParameterResponse);
        }
    }

    protected void ApplyCommandSkillDisplayParameter(TFrameResponse response, bool resetChargeTime)
    {
        if (Array.Find(FrameOf(response).DisplayParameters ?? [], entry => entry.Uid == CurrentPlayer.Uid) is { } own)
        {
            CurrentPlayer.UpdateSelfParameter(own, resetChargeTime);
        }
    }

    protected void ApplyFrameResponse(TFrameResponse response)
    {
        var frame = FrameOf(response);
        if (frame.Tick <= lastAppliedTick)
        {
            ApplyParamters(response, isForceApply: false);
            DiscardFrameResult(response);
            return;
        }

        lastAppliedTick = frame.Tick;
        ImmediateApplyParameters(response);
        ApplyResults(response);

        // One of an unknown kind is null.
        foreach (var effect in (frame.FrontEffects ?? []).OfType<IBattleFrontEffectResponse>().OrderBy(static effect => effect.Priority))
        {
            frontEffects.OnNext(effect);
        }

        if (frame.Skills is null)
        {
            ApplyParamters(response, isForceApply: false);
        }
    }

    /// <summary>Plays the newest of the held frames; of the older ones only the values are left.</summary>
    protected void ApplyPooledResponsesDuringPaused()
    {
        var held = ResponsesWhenPaused.ToArray();
        ResponsesWhenPaused.Clear();
        foreach (var newest in held.Take(1))
        {
            ApplyFrameResponse(newest);
        }

        foreach (var older in held.Skip(1))
        {
            ApplyParamters(older, isForceApply: false);
        }
    }

    /// <summary>Lets the members stop waiting for skills that will never be shown.</summary>
    protected void DiscardFrameResult(TFrameResponse response)
    {
        if (!IsJoinCompleted.Value)
        {
            return;
        }

        foreach (var execution in FrameOf(response).Skills ?? [])
        {
            FindMember(execution.ExecutorId)?.DiscardCommand(execution);
        }
    }

    private static BattleFrameResponse FrameOf(TFrameResponse response) => response.BattleFrameResponse!;

    private void ApplyResults(TFrameResponse response)
    {
        var frame = FrameOf(response);
        foreach (var heal in frame.AutoHeals ?? [])
        {
            FindMember(heal.Id)?.UpdateAutoHeal(heal);
        }

        foreach (var flash in frame.FlashStatusEffects ?? [])
        {
            FindMember(flash.BattleMemberId)?.StatusEffect.UpdateFlashStatusEffect(flash.HistoryId, flash.IsFlash);
        }

        foreach (var effect in frame.Effects ?? [])
        {
            FindMember(effect.Target.MemberId)?.StatusEffect.ApplyStatusEffectIntervalExecuted(frame.Tick, effect);
        }

        ApplyModeResult(frame.ModeSkills ?? []);
        ApplyCharacterCommandResult(response);
        ApplySystemCommandResult(frame);
        foreach (var support in frame.SupportSkills ?? [])
        {
            FindMember(support.MenberId)?.ExecuteSupportSkills(support.SupportSkills);
        }

        ApplyFieldResult(frame.Field);
    }

    private void ApplyModeResult(ModeSkillExecutionResponse[] executions)
    {
        foreach (var execution in executions)
        {
            FindMember(execution.ExecutorId)?.ExecuteModeSkill(execution);
            foreach (var result in execution.MemberActivities ?? [])
            {
                FindMember(result.MemberId)?.ExecuteActivity(result.Activities);
            }
        }
    }

    private void ApplyCharacterCommandResult(TFrameResponse response)
    {
        if (FrameOf(response) is not { Skills: { } executions, Tick: var tick })
        {
            return;
        }

        ReservedParameters[tick] = response;
        foreach (var execution in executions.Where(execution => AppliedCommandExecutionIds.Add(execution.ExecutionId)))
        {
            FindMember(execution.ExecutorId)?.ExecuteCommand(tick, execution);
        }
    }

    private void ApplySystemCommandResult(BattleFrameResponse frame)
    {
        foreach (var execution in frame.SystemCommands ?? [])
        {
            if (AppliedSystemCommandExecutionIds.Add(execution.ExecutionId))
            {
                Visual.ExecuteTimeline(EffectTimeline.Create(frame.Tick, execution));
            }
        }
    }

    private void ApplyFieldResult(FieldResponse? field)
    {
        if (field is null)
        {
            return;
        }

        if (field.IsGlobalTimerRunning)
        {
            GlobalTimeCounter.Resume();
        }
        else
        {
            GlobalTimeCounter.Pause();
        }

        IsServerPaused.Value = !field.IsInteractiveTimerRunning;
        GlobalTimeCounter.ChangeRate(field.GlobalTimeCounterRate);
        InteractiveTimeCounter.ChangeRate(field.InteractiveTimeCounterRate);
        UpdateBattleSpeedType(field.BattleSpeedType);
        UpdateTimeLimit(TimeSpan.FromMilliseconds(field.RamainTimeLimitMilliseconds));
    }
}
