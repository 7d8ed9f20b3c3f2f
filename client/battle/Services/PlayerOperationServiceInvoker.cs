/*
 * Sends the player's choices in battle, such as auto mode, reserved skills and targets, to
 * IPlayerOperationHub by way of ServiceInvokerBase.
 */
using Solvane.ServiceDefinitions.Hubs.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IPlayerOperationService
{
    IObservable<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds);

    IObservable<Unit> SetTargetAsync(SkillTargetSideType sideType, int id);

    IObservable<Unit> RemoveTargetAsync(SkillTargetSideType sideType);

    /// <summary>
    /// The answer can be null, so a caller must allow for that.
    /// </summary>
    IObservable<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId);
}

public sealed partial class PlayerOperationServiceInvoker(IReadOnlyReactiveProperty<IPlayerOperationHub?> client)
    : ServiceInvokerBase<IPlayerOperationHub>(client), IPlayerOperationService;
