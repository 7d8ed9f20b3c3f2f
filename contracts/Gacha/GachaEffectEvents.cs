/*
 * Chooses the name of the movie event for a gate step. In the StartChangeEnd group the name
 * depends on the step type, while the two loop groups ignore it.
 */
namespace Solvane.Share.Enums;

/// <summary>Events of the draw's movies, named as in the movies.</summary>
public enum GachaEffectGateStepEvent
{
    Stop = 0,
    Start = 1,
    Change = 2,
    End = 3,
    Loop = 4,
    EndLoop = 5,
    LoopEnd = 6,
}

public enum GachaEffectGateStepEventGroup
{
    StartChangeEnd = 10,
    Loop = 20,
    LoopEnd = 100,
}

public static class GachaEffectGateStepEventExtensions
{
    /// <summary>
    /// The identifier itself is the event name, so renaming a member breaks the match with the
    /// movies.
    /// </summary>
    public static string ToEventName(this GachaEffectGateStepEvent value) => value.ToString();
}

public static class GachaEffectGateStepEventGroupExtensions
{
    /// <summary>
    /// StartChangeEnd with SecondChange gives "Change", and with SuddenChange "End". A group
    /// without an arm throws.
    /// </summary>
    public static string ToMovieEventName(this GachaEffectGateStepEventGroup eventGroup, GachaEffectGateStepType stepType) => eventGroup switch
    {
        GachaEffectGateStepEventGroup.StartChangeEnd => stepType.ToGachaEffectGateStepStartEvent().ToEventName(),
        GachaEffectGateStepEventGroup.Loop => GachaEffectGateStepEvent.Loop.ToEventName(),
        GachaEffectGateStepEventGroup.LoopEnd => GachaEffectGateStepEvent.LoopEnd.ToEventName(),
        _ => throw new ArgumentOutOfRangeException(nameof(eventGroup), eventGroup, null),
    };
}
