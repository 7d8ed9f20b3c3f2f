using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Features.Spectacle.Control;

/// <summary>Takes parameters and can be ended like any effect on stage, but neither plays nor ends by itself.</summary>
public sealed class EmptyEffectController : SpectacleEffectController
{
    public override void SetRotation(Quaternion rotation)
    {
    }

    protected override void OnActivate()
    {
    }
}

public sealed class SpectacleEffectEndStateTrigger : EndStateTriggerBase<SpectacleEffectController>
{
    protected override void ForceEnd(SpectacleEffectController effect) => effect.ForceEnd();
}

public sealed class SpectacleSubEffectLoader : SubEffectLoaderBase<SpectacleEffectController>
{
    protected override void Connect(SpectacleEffectController parent, SpectacleEffectController effect, Animator animator)
    {
        if (SubEffectEndTriggerName.Length > 0)
        {
            effect.OnEndAsObservable().Subscribe(_ => parent.SetParameters(new TriggerAnimatorParameter(SubEffectEndTriggerName))).AddTo(animator.SceneObject);
        }
    }
}

/// <summary>Lets a clip fire a trigger on all effects below an object.</summary>
public sealed class EffectTriggerInvokeAnimationTrigger : ScriptComponent
{
    /// <summary>Its own object, unless it is set.</summary>
    [Stored]
    public SceneObject? TargetRoot { get; set; }

    public void SetTrigger(string triggerName)
    {
        foreach (var effect in (TargetRoot.Alive() ?? SceneObject).GetComponentsInChildren<SpectacleEffectController>())
        {
            effect.SetParameters(new TriggerAnimatorParameter(triggerName));
        }
    }
}

/// <summary>Lets a clip fire triggers on a magic circle that lies elsewhere.</summary>
public sealed class EffectMagicCircleController : TalmetBehaviour
{
    [Stored]
    public Animator? Instance { get; set; }

    public void SetMagicCircle(SceneObject instance) => Instance = instance.GetComponentInChildren<Animator>();

    public void SetTrigger(string trigger) => Instance.Alive()?.SetTrigger(trigger);
}
