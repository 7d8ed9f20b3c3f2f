/*
 * Keeps the battle's pause and speed in step with the server. The Switch and Resume methods send
 * the players' wishes, while the On methods apply what was decided. Before updates start,
 * OnBeforeUpdateStart fetches the figures of a battle already under way and ApplyJoinStatus puts
 * them in; without figures, or after a logged RpcException, the start goes on.
 */
using Grpc.Core;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

// The battle's time, as far as the players have a hand in it.
public partial class QuestBattleField
{
    private readonly ReactiveProperty<bool> isReserveSuspendTimer = new(false);
    private readonly ReactiveProperty<BattleSuspendTimerStatus> suspendTimerStatus = new(BattleSuspendTimerStatus.Off);

    /// <summary>The server is going to halt the battle as soon as no skill plays.</summary>
    public IReadOnlyReactiveProperty<bool> IsReserveSuspendTimer => isReserveSuspendTimer;

    public IReadOnlyReactiveProperty<BattleSuspendTimerStatus> SuspendTimerStatus => suspendTimerStatus;

    /// <summary>
    /// Asks for the opposite of the present state, but the server's answer decides. If the halt has
    /// begun before the answer comes, the reservation is used up and stays off.
    /// </summary>
    public IObservable<Unit> SwitchIsReserveSuspendTimer() => ServiceInvoker.SuspendTimer.ReserveSuspendTimer(!isReserveSuspendTimer.Value)
        .Do(isReserved => isReserveSuspendTimer.Value = isReserved && !suspendTimerStatus.Value.IsSuspend())
        .ToUnit()
        .HandleBattleError(this);

    public IObservable<Unit> ResumeSuspendTimer() => ServiceInvoker.SuspendTimer.ResumeTimer().HandleBattleError(this);

    /// <summary>
    /// Sends the wish without touching the speed here; OnBattleSpeedChanged does that. Once the
    /// outcome is fixed, nothing is sent.
    /// </summary>
    public IObservable<Unit> SwitchBattleSpeed() => IsClearOrGameOver.Value ? Observable.ReturnUnit() : Service.SwitchBattleSpeedAsync();

    /// <summary>The clock starts even if the server's figures don't come; its frames bring them too.</summary>
    protected override IObservable<Unit> OnBeforeUpdateStart() => Service.GetOnJoinStatusAsync()
        .Where(static status => status is not null)
        .Do(ApplyJoinStatus)
        .ToUnit()
        .HandleBattleError(this)
        .Catch(static (RpcException error) => Observable.ReturnUnit().Do(_ => logger.Warning(error)))
        .DefaultIfEmpty();

    /// <summary>
    /// The time limit comes in milliseconds: 90000 is a minute and a half.
    /// </summary>
    private void ApplyJoinStatus(QuestBattleOnJoinStatusResponse status)
    {
        CurrentPlayer.ResetReservedSkill(status.ReserveMemberSkillIds);
        ImmediateUpdate(status.PlayerBattleMemberParameterResponses);
        UpdateGoisuPointSum((uint)status.GoisuPoint);
        UpdateTimeLimit(TimeSpan.FromMilliseconds(status.TimeLimit));
    }

    private void OnUpdateSuspendTimerStatus(BattleSuspendTimerStatus status)
    {
        suspendTimerStatus.Value = status;
        IsServerPaused.Value = status.IsSuspend();
        if (status.IsSuspend())
        {
            // The halt that was reserved is here, so the reservation ends with it.
            isReserveSuspendTimer.Value = false;
            GlobalTimeCounter.Pause();
        }
        else
        {
            GlobalTimeCounter.Resume();
        }
    }

    private void OnBattleSpeedChanged(BattleSpeedType speed)
    {
        // In a wave that doesn't allow speeding up, the battle takes the speed but the user's
        // stored choice stays as it was.
        if (currentWave.Value.AllowSpeedUp)
        {
            QuestBattleUser.BattleSpeedType = speed;
        }

        UpdateBattleSpeedType(speed);
    }
}
