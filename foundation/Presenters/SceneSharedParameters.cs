using Talmet.Quorin.Triggers;

namespace Solvane.Quorin.Core.Scene;

/// <summary>What a scene hands to all its presenters.</summary>
public class SceneSharedParameters(IReactiveProperty<bool> canAcceptUserInput, TriggerBroker triggerBroker)
{
    /// <summary>
    /// While it is false, taps are dropped. Whoever starts an action by a tap closes it until the action is over.
    /// </summary>
    public IReactiveProperty<bool> CanUserInput { get; } = canAcceptUserInput;

    public TriggerBroker TriggerBroker { get; } = triggerBroker;
}
