using Solvane.Quorin.Features.Effect;
using Talmet.Collections;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>Makes effects by their assets. Each template is loaded once while it is among the last that were asked for.</summary>
public sealed class EffectAssetFactoryWithCache : IDisposable
{
    private const int CacheSize = 35;
    private const float DummyDuration = 0.1f;

    private static readonly Logger logger = new("EffectAssetFactoryWithCache");

    private readonly LruDictionary<string, LazyObservable<SceneObject?>> templates = new(CacheSize);

    /// <summary>Gives a new effect each time. One that is missing is invisible and soon over, so that nobody waits for it.</summary>
    public IObservable<EffectController> Factory(QuorinDynamicAsset<SceneObject> asset)
    {
        if (!templates.TryGetValue(asset.AssetPath, out var template))
        {
            templates.Set(asset.AssetPath, template = LazyObservable.Create(() => asset.LoadAsync()));
        }

        return template
            .Catch((Exception error) =>
            {
                logger.Exception(error);
                return Observable.Return<SceneObject?>(null);
            })
            .Select(loaded => loaded?.Copy().GetOrAddComponent<EffectController>() ?? CreateDummy(asset));
    }

    public void Dispose() => templates.Clear();

    private static EffectController CreateDummy(QuorinDynamicAsset<SceneObject> asset)
    {
        logger.ErrorFormat("{0}がない", asset.AssetPath);
        var effect = new SceneObject("DummyEffect").AddComponent<EffectController>();
        (effect.LifcycleType, effect.Duration) = (EffectLifcycleType.Manual, DummyDuration);
        return effect;
    }
}
