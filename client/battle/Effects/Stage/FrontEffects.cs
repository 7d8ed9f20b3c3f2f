using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>Effects that cover the whole field.</summary>
internal static class FrontEffects
{
    /// <summary>Loads an effect and puts a copy of it in front of everything. Nothing comes if the place is gone by then.</summary>
    public static IObservable<EffectController> PlaceAsync(this QuorinDynamicAsset<SceneObject> asset, TalmetBehaviour place) => asset.LoadAsync()
        .TakeUntilDestroyed(place)
        .Select(template =>
        {
            var effect = template!.Copy(place.Transform).GetComponent<EffectController>()!;
            effect.SortingOrderOffset = BattleOrderInLayers.FrontScreenEffects;
            effect.SetLayer(place.SceneObject.Layer);
            return effect;
        });
}
