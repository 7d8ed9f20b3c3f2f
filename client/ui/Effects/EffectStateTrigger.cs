/*
 * Connects animator states with the controller around the animator: EffectStateTrigger passes on
 * an event, and the types derived from EndStateTriggerBase end the effect. Both receive entering
 * and leaving, and act only on the moment they are set to. The controller is then searched from
 * the animator's object upwards, and if there is none, a warning is logged and nothing else
 * happens.
 */
namespace Solvane.Quorin.Features.Effect;

/// <summary>What a state of an effect tells.</summary>
public sealed record EffectStateEvent(string ParameterName, StateEventType EventType);

/// <summary>Lets a state tell the effect around its animator that it was entered or left.</summary>
public sealed class EffectStateTrigger : StateBehaviour
{
    private static readonly Logger logger = new("EffectStateTrigger");

    public string parameterName = "";
    public StateEventType eventType;

    protected override void OnStateEnter(Animator animator, StateInfo state, int layer) => Tell(animator, StateEventType.EnterState);

    protected override void OnStateExit(Animator animator, StateInfo state, int layer) => Tell(animator, StateEventType.ExitState);

    private void Tell(Animator animator, StateEventType moment)
    {
        if (moment != eventType)
        {
            return;
        }

        if (animator.SceneObject.GetComponentInParent<EffectController>() is { } effect)
        {
            // Reaches listeners of StateEventAsObservable; the controller drops events as long as
            // nobody has called that method.
            effect.EffectStateEvent(new(parameterName, eventType));
        }
        else
        {
            logger.Warning($"There is no effect around '{animator.Name}' to hear of '{parameterName}'.");
        }
    }
}

/// <summary>
/// The controller's EndActionType decides what ending means, so with Loop the state starts the
/// effect over.
/// </summary>
public sealed class EffectEndStateTrigger : EndStateTriggerBase<EffectController>
{
    protected override void ForceEnd(EffectController effect) => effect.ForceEnd();
}

/// <summary>Ends the effect around its animator when the state is entered or left.</summary>
public abstract class EndStateTriggerBase<TController> : StateBehaviour
    where TController : Component
{
    private static readonly Logger logger = new("EffectEndStateTrigger");

    /// <summary>
    /// Compared with the moment in End; the other of the two callbacks is ignored.
    /// </summary>
    public TriggerType Triggeer;

    public enum TriggerType
    {
        EnterState = 0,
        ExitState = 1,
    }

    protected override void OnStateEnter(Animator animator, StateInfo state, int layer) => End(animator, TriggerType.EnterState);

    protected override void OnStateExit(Animator animator, StateInfo state, int layer) => End(animator, TriggerType.ExitState);

    /// <summary>
    /// Called only with a controller that was found, so an implementation needs no null check.
    /// Deriving with another controller type reuses the search and the warning.
    /// </summary>
    protected abstract void ForceEnd(TController effect);

    private void End(Animator animator, TriggerType moment)
    {
        if (moment != Triggeer)
        {
            return;
        }

        if (animator.SceneObject.GetComponentInParent<TController>() is { } effect)
        {
            ForceEnd(effect);
        }
        else
        {
            logger.Warning("Fail to force end because of EffectController is not found.");
        }
    }
}
