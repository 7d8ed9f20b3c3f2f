/*
 * Fills in the Connect step of the base class by tying two ends together: the parent's end can
 * force the sub-effect's, and the sub-effect's end can fire a trigger on the parent.
 */
namespace Solvane.Quorin.Features.Effect;

public sealed class SubEffectLoader : SubEffectLoaderBase<EffectController>
{
    public bool EndOnParentEnd;

    protected override void Connect(EffectController parent, EffectController effect, Animator animator)
    {
        if (EndOnParentEnd)
        {
            parent.EndEffectAsObservable().TakeUntilDestroyed(effect).Subscribe(_ => effect.ForceEnd()).AddTo(parent);
        }

        if (SubEffectEndTriggerName.Length > 0)
        {
            effect.EndEffectAsObservable().Subscribe(_ => parent.SetParameters(new TriggerAnimatorParameter(SubEffectEndTriggerName))).AddTo(animator.SceneObject);
        }
    }
}
