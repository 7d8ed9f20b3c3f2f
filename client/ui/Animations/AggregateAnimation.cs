using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Plays all animations of one object together.</summary>
[Stylable]
public class AggregateAnimation : TriggerableAnimationBase
{
    /// <summary>Whose animations to play; its own if none is set.</summary>
    [Stored]
    public SceneObject? AnimationSource { get; set; }

    public CampAnimationBase[] GetAnimations() => (AnimationSource.Alive() ?? SceneObject).GetComponents<CampAnimationBase>();

    public override IObservable<Unit> Play() => Play(GetComponent<UIElement>() ?? throw new ComponentMissingException<UIElement>());

    public IObservable<Unit> Play(UIElement target) => Observable.WhenAll(GetAnimations().Select(animation => animation.Play(target)));
}

/// <summary>Names the animation that plays instead when the player returns to a scene.</summary>
public class BackwardAnimationSetting : ScriptComponent
{
    [Stored]
    public TriggerableAnimationBase? BackwardAnimationSource { get; set; }
}
