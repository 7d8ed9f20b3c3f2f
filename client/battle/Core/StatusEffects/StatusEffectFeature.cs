using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>A feature that shows an effect of its own on the field.</summary>
public interface IStatusEffectUniqueEffectRequest
{
    IObservable<object> OnRequestedPlay();

    IObservable<object> OnRequestedStop();
}

/// <summary>One of the things that a status effect does.</summary>
public class StatusEffectFeature(StatusEffect statusEffect, IStatusEffectFeatureResponse response) : DisposableLogicBase
{
    public StatusEffect StatusEffect => statusEffect;

    public StatusEffectFeatureType FeatureType => response.FeatureType;

    public virtual void OnAfterAdd()
    {
    }

    public virtual void OnExecute()
    {
    }
}

public static class StatusEffectFeatureFactory
{
    public static StatusEffectFeature Create(StatusEffect statusEffect, IStatusEffectFeatureResponse featureResponse) =>
        featureResponse is DamageLinkBuffFeatureResponse { FeatureType: StatusEffectFeatureType.DamageLinkChild } link
            ? new DamageLinkChild(statusEffect, link)
            : new StatusEffectFeature(statusEffect, featureResponse);
}
