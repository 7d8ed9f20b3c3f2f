namespace Engine;

/// <summary>
/// Something that belongs to states of a controller and acts as they are entered, played and left. Each animator has its own.
/// In a controller file it is an element inside the state, with its public fields as attributes.
/// </summary>
public abstract class StateBehaviour
{
    protected internal virtual void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
    }

    /// <summary>Every frame after the one in which the state was entered.</summary>
    protected internal virtual void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
    }

    protected internal virtual void OnStateExit(Animator animator, StateInfo state, int layer)
    {
    }

    /// <summary>A state inside the machine is about to be entered from outside.</summary>
    protected internal virtual void OnStateMachineEnter(Animator animator, int machinePathHash)
    {
    }

    /// <summary>The last state inside the machine was left.</summary>
    protected internal virtual void OnStateMachineExit(Animator animator, int machinePathHash)
    {
    }
}
