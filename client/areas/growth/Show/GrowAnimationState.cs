namespace Solvane.Quorin.Areas.Character.Scripts;

public enum GrowAnimationState
{
    None,

    /// <summary>The server is asked and the lights fly; no input counts.</summary>
    ForcedProcess,

    /// <summary>The result is shown; a tap skips it.</summary>
    CancelableProcess,
}
