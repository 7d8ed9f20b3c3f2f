/*
 * Prepares the effects directly below one object for a figure and gives access to the animator on
 * that object. The constructor does all the work once, so effects added later are not set up.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Effects that only one kind of enemy has.</summary>
public sealed class UniqueEffect
{
    private readonly SceneObject? root;

    /// <param name="uniqueEffect">The object right above the effects, with their animator.</param>
    public UniqueEffect(IEffectInitializer effectInitializer, SceneObject? uniqueEffect, int actorSortingOrder, bool flip)
    {
        root = uniqueEffect.Alive();
        // A missing root gives an empty loop, and children without an EffectController are
        // skipped.
        foreach (var effect in root?.Children().Select(static child => child.GetComponent<EffectController>()).OfType<EffectController>() ?? [])
        {
            if (effect.GetComponent<ActorEffectSettings>() is { } settings)
            {
                effectInitializer.InitializeEffect(new(effect), settings, flip);
                Log.Info("<color=cyan>[UniqueEffect.Initialize]ActorEffectSettingsの設定を適用しました</color>");
            }
            else
            {
                // Without settings, the effect only takes its figure's sorting order; flip has no
                // influence here.
                effect.SortingOrderOffset = actorSortingOrder;
            }
        }
    }

    public Animator? GetUniqueEffectAnimator() => root?.GetComponent<Animator>();
}
