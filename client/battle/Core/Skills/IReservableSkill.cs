namespace Solvane.Quorin.Areas.Battle.Scripts.Skill;

public enum WaitingMode
{
    None = 0,

    /// <summary>The server has accepted the skill, and the member is winding up.</summary>
    Waiting = 1,
    WaitingServer = 2,
    Reserved = 3,

    /// <summary>Reserved, but still charging, too dear, or its member can't act.</summary>
    TemporaryReserved = 4,
}

/// <summary>A skill that can stand in the user's queue.</summary>
public interface IReservableSkill
{
    string Identifier { get; }

    int MemberSkillId { get; }

    CommandSkillType CommandSkillType { get; }

    ReactiveProperty<WaitingMode> WaitingMode { get; }

    IReadOnlyReactiveProperty<bool> IsWaitable { get; }

    IReadOnlyReactiveProperty<bool> HasEnoughPoint { get; }

    /// <summary>Its place in the queue, from 1.</summary>
    ReactiveProperty<int?> ReserveNo { get; }

    IReadOnlyReactiveProperty<bool> IsCharging { get; }

    IReadOnlyReactiveProperty<bool> CanReserve { get; }

    /// <summary>The mode that a second tap has cancelled.</summary>
    IObservable<WaitingMode> OnReserveCanceled();

    void OnBattleStart();

    void SetChargeTime(float chargeTime, float? remainTime = null);

    void ClearChargeTime();

    /// <summary>Shows which status effect got in the skill's way.</summary>
    void ApplyStatusEffect(StatusEffectFeatureType featureType);
}

public static class WaitingModeExtensions
{
    public static bool IsReserve(this WaitingMode mode) => mode is WaitingMode.Reserved or WaitingMode.TemporaryReserved;

    public static bool IsTemporaryReserved(this WaitingMode mode) => mode == WaitingMode.TemporaryReserved;

    public static bool IsWaiting(this WaitingMode mode) => mode is WaitingMode.Waiting or WaitingMode.WaitingServer;
}

public static class ReservableSkillExtensions
{
    public static void ReserveCancel(this IReservableSkill source)
    {
        source.WaitingMode.Value = WaitingMode.None;
        source.ReserveNo.Value = null;
    }

    /// <summary>Ends the member's wait; the skill keeps its number.</summary>
    public static void Cancel(this IReservableSkill source, ReactiveProperty<CommandSkill?> waitingSkill)
    {
        source.WaitingMode.Value = WaitingMode.None;
        waitingSkill.Value = null;
    }

    public static bool IsExecutable(this IReservableSkill source, CurrentPlayer player) =>
        !player.Player.Value.IsDisableAction.Value && source.HasEnoughPoint.Value && !source.IsCharging.Value;

    public static WaitingMode GetReserveMode(this IReservableSkill source, CurrentPlayer player) =>
        source.IsExecutable(player) ? WaitingMode.Reserved : WaitingMode.TemporaryReserved;
}
