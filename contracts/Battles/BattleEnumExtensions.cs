/*
 * Answers yes-or-no questions about battle enums and steps through fixed sequences of their
 * values. The DeadType checks go through one bit test, while the switch-based methods throw on
 * values they do not list.
 */
namespace Solvane.Share.Enums;

public static class DeadTypeExtensions
{
    /// <summary>
    /// A combined flag needs all its bits set: 5 against 1 gives true, 1 against 5 gives false.
    /// With None the result is always true. Calls written as value.HasFlag(...) bind to the
    /// built-in Enum.HasFlag, so the methods below call this one in static form.
    /// </summary>
    public static bool HasFlag(this DeadType value, DeadType flag) => (value & flag) == flag;

    /// <summary>
    /// Other bits may be set too, unlike IsCompleteDead, which rejects Dead with ReserveDyingAction
    /// (1 + 4 = 5).
    /// </summary>
    public static bool IsDead(this DeadType value) => HasFlag(value, DeadType.Dead);

    /// <summary>Dead with nothing left to happen but a reserved resurrection.</summary>
    public static bool IsCompleteDead(this DeadType value) =>
        (value & ~(DeadType.ReserveResurrectAction | DeadType.ReserveResurrectIgnoreEffect)) == DeadType.Dead;

    public static bool IsDeadAndReserveDyingAction(this DeadType value) => HasFlag(value, DeadType.Dead | DeadType.ReserveDyingAction);

    public static bool IsDeadAndReserveResurrectIgnoreEffect(this DeadType value) =>
        HasFlag(value, DeadType.Dead | DeadType.ReserveResurrectIgnoreEffect);

    /// <summary>
    /// Does not ask for Dead, so 16 alone passes here but fails
    /// IsDeadAndReserveResurrectIgnoreEffect, which needs 17.
    /// </summary>
    public static bool IsReserveResurrectIgnoreEffect(this DeadType value) => HasFlag(value, DeadType.ReserveResurrectIgnoreEffect);
}

/// <summary>
/// QuestDefault is outside the cycle and throws.
/// </summary>
public static class AutoOperationStrategyTypeExtensions
{
    /// <summary>The colosseum's three strategies take turns.</summary>
    public static AutoOperationStrategyType NextColosseumStrategyType(this AutoOperationStrategyType type) => type switch
    {
        AutoOperationStrategyType.ColosseumDebuffFocused => AutoOperationStrategyType.ColosseumOffensive,
        AutoOperationStrategyType.ColosseumOffensive => AutoOperationStrategyType.ColosseumDefensive,
        AutoOperationStrategyType.ColosseumDefensive => AutoOperationStrategyType.ColosseumDebuffFocused,
        _ => throw new NotSupportedException($"サポート対象外のAutoOperationStrategyType:{type}"),
    };
}

/// <summary>
/// The excluded reasons 4 and 5 lie inside the range 1 to 8, so their arm must come first. Values
/// outside the range, such as 0 or 9, throw.
/// </summary>
public static class BattleLeaveReasonExtensions
{
    /// <summary>Whoever is thrown out gets no reward.</summary>
    public static bool HasReward(this BattleLeaveReason value) => value switch
    {
        BattleLeaveReason.KickedByOther or BattleLeaveReason.Disband => false,
        >= BattleLeaveReason.Retire and <= BattleLeaveReason.HostLeaveGameOver => true,
        _ => throw new ArgumentOutOfRangeException($"Unknown BattleLeaveReason {value}"),
    };
}

public static class BattleSuspendTimerStatusExtensions
{
    /// <summary>
    /// A suspension that timed out still counts as suspended.
    /// </summary>
    public static bool IsSuspend(this BattleSuspendTimerStatus value) => value is BattleSuspendTimerStatus.On or BattleSuspendTimerStatus.Timeout;
}

public static class EnemyTypeExtensions
{
    public static bool IsBoss(this EnemyType value) => value == EnemyType.Boss;
}

public static class PlayerPositionExtentions
{
    /// <summary>A new array each time.</summary>
    public static PlayerPosition[] OrderdPlayerPositions() => [PlayerPosition.One, PlayerPosition.Two, PlayerPosition.Three, PlayerPosition.Four];
}
