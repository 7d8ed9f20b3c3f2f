namespace Engine;

/// <summary>Tells of all states of an animator. Every animator with a controller has one, a new one with each controller.</summary>
public sealed class StateWatch : StateBehaviour
{
    public event Action<Animator, StateInfo, int>? Entered;

    public event Action<Animator, StateInfo, int>? Updated;

    public event Action<Animator, StateInfo, int>? Exited;

    /// <summary>Hands on the hash of the machine's path.</summary>
    public event Action<Animator, int>? MachineEntered;

    public event Action<Animator, int>? MachineExited;

    protected internal override void OnStateEnter(Animator animator, StateInfo state, int layer) => Entered?.Invoke(animator, state, layer);

    protected internal override void OnStateUpdate(Animator animator, StateInfo state, int layer) => Updated?.Invoke(animator, state, layer);

    protected internal override void OnStateExit(Animator animator, StateInfo state, int layer) => Exited?.Invoke(animator, state, layer);

    protected internal override void OnStateMachineEnter(Animator animator, int machinePathHash) => MachineEntered?.Invoke(animator, machinePathHash);

    protected internal override void OnStateMachineExit(Animator animator, int machinePathHash) => MachineExited?.Invoke(animator, machinePathHash);
}
