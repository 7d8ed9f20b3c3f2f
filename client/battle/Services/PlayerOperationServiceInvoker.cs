using Solvane.ServiceDefinitions.Hubs.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

public interface IPlayerOperationService
{
    IObservable<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds);

    IObservable<Unit> SetTargetAsync(SkillTargetSideType sideType, int id);

    IObservable<Unit> RemoveTargetAsync(SkillTargetSideType sideType);

    IObservable<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId);
}

public sealed class PlayerOperationServiceInvoker(IReadOnlyReactiveProperty<IPlayerOperationHub?> client)
    : ServiceInvokerBase<IPlayerOperationHub>(client), IPlayerOperationService
{
    public IObservable<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds) =>
        InvokeUnary(hub => hub.SetAutoAndReserveSkillAsync(isAuto, reserveMemberSkillIds));

    public IObservable<Unit> SetTargetAsync(SkillTargetSideType sideType, int id) => InvokeUnary(hub => hub.SetTargetAsync(sideType, id));

    public IObservable<Unit> RemoveTargetAsync(SkillTargetSideType sideType) => InvokeUnary(hub => hub.RemoveTargetAsync(sideType));

    public IObservable<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId) =>
        InvokeUnary(hub => hub.TryBreakStoneLockAsync(memberSkillId));
}
