namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

/// <summary>What command and mode skills share: the recast, the place in the queue and the tap.</summary>
public abstract class ReservableSkill : BattleLogic, IReservableSkill
{
    private readonly ReactiveProperty<Timeout?> recast = new((Timeout?)null);
    private readonly Subject<WaitingMode> cancellations = new();
    private readonly Subject<CurrentPlayer> taps = new();

    protected ReservableSkill(BattleMember battleMember, int memberSkillId)
    {
        (BattleMember, MemberSkillId) = (battleMember, memberSkillId);
        IsCharging = Latest(recast.Select(static timeout => timeout?.IsTimedOut.Not() ?? Observable.Return(false)).Switch());
        On(taps.WithoutDoubles(), TakeTap);
    }

    public BattleMember BattleMember { get; }

    public int MemberSkillId { get; }

    public abstract string Identifier { get; }

    public abstract CommandSkillType CommandSkillType { get; }

    public ReactiveProperty<WaitingMode> WaitingMode { get; } = new(Skill.WaitingMode.None);

    public ReactiveProperty<int?> ReserveNo { get; } = new((int?)null);

    public IReadOnlyReactiveProperty<Timeout?> Recast => recast;

    public IReadOnlyReactiveProperty<bool> IsCharging { get; }

    public IReadOnlyReactiveProperty<bool> HasEnoughPoint { get; protected init; } = new ReactiveProperty<bool>(false);

    public IReadOnlyReactiveProperty<bool> CanReserve { get; protected init; } = new ReactiveProperty<bool>(false);

    /// <summary>A tap would start it at once.</summary>
    public IReadOnlyReactiveProperty<bool> IsExecutable { get; protected init; } = new ReactiveProperty<bool>(false);

    public IReadOnlyReactiveProperty<bool> IsWaitable => IsExecutable;

    /// <summary>In seconds: the charge at the start of a battle, the whole recast, and what was left of it when the user joined.</summary>
    protected abstract (int Initial, int Recast, float Left) ChargeTimes { get; }

    /// <summary>Whether a tap reserves nothing, though the skill may be shown as usable.</summary>
    protected virtual bool IsSealed => false;

    public IObservable<WaitingMode> OnReserveCanceled() => cancellations;

    /// <summary>The tap on the skill's button: reserves it, or takes it out of the queue again.</summary>
    public virtual void PrepareOrReserve(CurrentPlayer player) => taps.OnNext(player);

    public void OnBattleStart()
    {
        var (initial, whole, left) = ChargeTimes;
        if (BattleMember.BattleField.IsInitializeChargeTime)
        {
            if (initial > 0)
            {
                SetChargeTime(initial);
            }
        }
        else if (left > 0)
        {
            SetChargeTime(whole, left);
        }
    }

    /// <param name="left">In seconds.</param>
    public void TakeOverRecast(float left)
    {
        ClearChargeTime();
        if (left > 0)
        {
            SetChargeTime(ChargeTimes.Recast, left);
        }
    }

    public void SetChargeTime(float chargeTime, float? remainTime = null)
    {
        ClearChargeTime();
        var timeout = BattleMember.BattleField.InteractiveTimeCounter.CreateTimeout(chargeTime);
        if (remainTime is { } left)
        {
            timeout.ForceUpdateRemainTime(left);
        }

        recast.Value = timeout;
    }

    public void ClearChargeTime()
    {
        recast.Value?.Dispose();
        recast.Value = null;
    }

    public virtual void ApplyStatusEffect(StatusEffectFeatureType featureType)
    {
    }

    /// <summary>Charged, affordable, and its member can act.</summary>
    protected IObservable<bool> IsReady() => FlagStreams.All(IsCharging.Not(), HasEnoughPoint, BattleMember.IsDisableAction.Not());

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        recast.Value?.Dispose();
    }

    private void TakeTap(CurrentPlayer player)
    {
        var mode = WaitingMode.Value;
        if (mode.IsReserve())
        {
            this.ReserveCancel();
            cancellations.OnNext(mode);
        }
        else if (mode != Skill.WaitingMode.WaitingServer && !BattleMember.IsDead && BattleMember.BattleField.CanSkillReserve.Value && CanReserve.Value && !IsSealed)
        {
            player.PrepareOrReserveSkill(this);
        }
    }
}
