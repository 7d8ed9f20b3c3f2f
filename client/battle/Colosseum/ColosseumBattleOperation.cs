/*
 * Holds who plays one member and with which strategy, and gives the buttons for choosing another
 * strategy. The choice makes a round trip: a button sends it through the field, and only a later
 * call of Update writes it to the reactive properties. Buttons and readers share the one strategy
 * property, so they follow that write together.
 */
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum;

/// <summary>Who plays a member: the user, or the computer by a strategy. Only the field changes it.</summary>
public sealed class ColosseumBattleOperation : DisposableLogicBase
{
    private readonly ReactiveProperty<AutoOperationStrategyType> strategy;
    private readonly ReactiveProperty<bool> isOperated;

    public ColosseumBattleOperation(
        IColosseumBattleField field, int memberId, RoleType roleType, AvatarIconParameter avatarIcon, bool isPlayer, AutoOperationStrategyType operationType)
    {
        (MemberId, RoleType, AvatarIcon, strategy, isOperated) = (memberId, roleType, new ReactiveProperty<AvatarIconParameter?>(avatarIcon), new(operationType), new(isPlayer));
        // QuestDefault gets no button, so while it is the current strategy no button is checked.
        OperationButtons =
        [
            .. Enum.GetValues<AutoOperationStrategyType>()
                .Where(static type => type != AutoOperationStrategyType.QuestDefault)
                .Select(type => new ColosseumBattleOperationButton(field, memberId, type, strategy)),
        ];
    }

    public int MemberId { get; }

    public RoleType RoleType { get; }

    public IReadOnlyReactiveProperty<AvatarIconParameter?> AvatarIcon { get; }

    public IReadOnlyReactiveProperty<AutoOperationStrategyType> OperationType => strategy;

    public IReadOnlyReactiveProperty<bool> IsPlayer => isOperated;

    public ColosseumBattleOperationButton[] OperationButtons { get; }

    /// <summary>
    /// Values are written from left to right, so a subscriber to the strategy may still read the
    /// old IsPlayer.
    /// </summary>
    public void Update(AutoOperationStrategyType operationType, bool isPlayer) => (strategy.Value, isOperated.Value) = (operationType, isPlayer);
}

/// <summary>One strategy that a member can be given.</summary>
public sealed class ColosseumBattleOperationButton(
    IColosseumBattleField battle, int memberId, AutoOperationStrategyType autoOperationType, IObservable<AutoOperationStrategyType> currentOperation)
{
    public AutoOperationStrategyType AutoOperationStrategyType => autoOperationType;

    public IObservable<bool> IsCheck => currentOperation.Select(current => current == autoOperationType);

    /// <summary>
    /// Only sends the request; the check mark moves when Update is called on the operation.
    /// </summary>
    public IObservable<Unit> ChangeOperationType() => battle.UpdateAutoOperationStrategyType(memberId, autoOperationType);
}
