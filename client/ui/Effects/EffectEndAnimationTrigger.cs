using Solvane.Quorin.Features.Spectacle.Control;

namespace Solvane.Quorin.Features.Effect;

/// <summary>Lets a clip end the effect on stage that it belongs to.</summary>
public sealed class EffectEndAnimationTrigger : ScriptComponent
{
    private static readonly Logger logger = new("EffectEndAnimationTrigger");

    public void ForceEnd()
    {
        if (SceneObject.GetComponentInParent<SpectacleEffectController>() is { } effect)
        {
            effect.ForceEnd();
        }
        else
        {
            logger.Warning("Fail to force end because of EffectController is not found.", this);
        }
    }
}
