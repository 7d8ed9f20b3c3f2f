namespace Solvane.Quorin.Features.Effect;

public enum EffectState
{
    Play = 0,
    Pause = 1,
    Stop = 2,
}

/// <summary>What an effect does when it has ended.</summary>
public enum EffectEndActionType
{
    Destroy = 0,

    /// <summary>Switches its object off, until it is played again.</summary>
    Deactivate = 1,

    /// <summary>Begins again.</summary>
    Loop = 2,

    /// <summary>Only tells so. For things that stay, whose clips say when a movement is over.</summary>
    Stay = 3,
}

/// <summary>What decides how long an effect lives.</summary>
public enum EffectLifcycleType
{
    /// <summary>Its animators, or without any its particles.</summary>
    Auto = 0,
    ManagedByAnimator = 1,
    ManagedByParticleSystem = 2,

    /// <summary>A fixed time.</summary>
    Manual = 3,
}

public enum StateEventType
{
    EnterState = 0,
    ExitState = 1,
}
