using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>
/// Plays animations when its scene enters and leaves, others if the player goes back. Without a source it plays those of its own object.
/// </summary>
[Stylable]
public class SceneTriggerAggregateAnimation : TriggerableAnimationBase
{
    public SceneTriggerAggregateAnimation() => Triggers =
        [TalmetSceneBase.SceneBackEnter, TalmetSceneBase.SceneEnter, TalmetSceneBase.SceneBackLeave, TalmetSceneBase.SceneLeave];

    [Stored]
    public SceneObject? AnimationSourceEnter { get; set; }

    [Stored]
    public SceneObject? AnimationSourceLeave { get; set; }

    [Stored]
    public SceneObject? AnimationSourceBackEnter { get; set; }

    [Stored]
    public SceneObject? AnimationSourceBackLeave { get; set; }

    public override IObservable<Unit> Play() => throw new NotSupportedException("It plays only when its scene enters or leaves.");

    public CampAnimationBase[] GetEnterAnimations(bool isBack) => GetAnimations(isBack, AnimationSourceEnter, AnimationSourceBackEnter);

    public CampAnimationBase[] GetLeaveAnimations(bool isBack) => GetAnimations(isBack, AnimationSourceLeave, AnimationSourceBackLeave);

    protected override IObservable<Unit> CallPlay(string trigger)
    {
        var animations = trigger switch
        {
            TalmetSceneBase.SceneEnter or TalmetSceneBase.SceneBackEnter => GetEnterAnimations(trigger == TalmetSceneBase.SceneBackEnter),
            TalmetSceneBase.SceneLeave or TalmetSceneBase.SceneBackLeave => GetLeaveAnimations(trigger == TalmetSceneBase.SceneBackLeave),
            _ => [],
        };
        var target = GetComponent<UIElement>() ?? throw new ComponentMissingException<UIElement>();
        return Observable.WhenAll(animations.Select(animation => animation.Play(target)));
    }

    private CampAnimationBase[] GetAnimations(bool isBack, SceneObject? animationHolder, SceneObject? backAnimationHolder)
    {
        var source = animationHolder.Alive();
        if (isBack && source is not null)
        {
            source = source.GetComponent<BackwardAnimationSetting>()?.BackwardAnimationSource.Alive()?.SceneObject ?? backAnimationHolder.Alive() ?? source;
        }

        return (source ?? SceneObject).GetComponents<CampAnimationBase>();
    }
}
