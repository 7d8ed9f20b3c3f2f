using System.Reactive;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IPlayerOperationHub
{
    /// <summary>Sends whether the player fights automatically.</summary>
    UnaryResult<Unit> SetAutoAndReserveSkillAsync(bool isAuto, int[] reserveMemberSkillIds);

    /// <summary>Chooses the member with the given id as the player's target on the given side.</summary>
    UnaryResult<Unit> SetTargetAsync(SkillTargetSideType sideType, int id);

    /// <summary>Clears the player's chosen target on the given side.</summary>
    UnaryResult<Unit> RemoveTargetAsync(SkillTargetSideType sideType);

    /// <summary>Tries to break the stone lock of a member skill.</summary>
    UnaryResult<StoneLockReleaseLevelType?> TryBreakStoneLockAsync(int memberSkillId);
}
