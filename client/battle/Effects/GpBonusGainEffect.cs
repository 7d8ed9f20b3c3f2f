namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>Lets the clip of a bonus say when the bonus counts.</summary>
public class GpBonusGainEffectAnimationEvent : ScriptComponent
{
    /// <summary>Becomes true then. Whoever waits for it sets it before the clip plays.</summary>
    public ReactiveProperty<bool>? TriggerEvent { get; set; }

    public void Trigger() => TriggerEvent?.Value = true;
}

/// <summary>Marks what a bonus has put on the battlefield, so that it can be cleared away.</summary>
public class GpBonusGainEffectSweepMarker : ScriptComponent;
