namespace Solvane.Quorin.Core.Enums;

/// <summary>The moments of a member that its views act out.</summary>
public enum BattleMemberEventType
{
    Dead = 0,
    Resurrect = 1,
    WaveStart = 2,
    DyingAction = 3,
    InModeInvocation = 4,
}
