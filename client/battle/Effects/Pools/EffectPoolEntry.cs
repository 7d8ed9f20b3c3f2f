/*
 * Says how effects are treated while they wait in a pool. New and returned effects both pass
 * through Park, which hangs them below the holder object and wipes what the last use left behind.
 * EffectPoolEntry adds the holder, named after its asset, and the factory that loads the effects.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Cache;
using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>Effects of one kind, which wait hidden below one object.</summary>
public abstract class EffectPoolEntryBase<TKey>(TKey key, SceneObject holder, Func<TKey, IObservable<EffectController>> factory)
    : ObjectPoolEntry<TKey, EffectController>(key, 0, factory)
{
    protected override void OnAfterCreate(EffectController pooledObject)
    {
        pooledObject.EndActionType = EffectEndActionType.Deactivate;
        Park(pooledObject);
    }

    protected override void OnPooledObjectReturned(EffectController pooledObject) => Park(pooledObject);

    /// <summary>
    /// An effect may have been destroyed together with something it was attached to; such a one
    /// must not be lent again.
    /// </summary>
    protected override bool IsValidPooledObject(PooledObject<EffectController> pooledObject) => pooledObject.Value.IsAlive;

    protected override void DisposeObject(EffectController pooledObject)
    {
        if (pooledObject.IsAlive)
        {
            pooledObject.Transform.SetParent(null);
            pooledObject.Dispose();
        }
    }

    /// <summary>
    /// The holder may be gone already if its parent was destroyed first.
    /// </summary>
    protected override void DisposeCore() => EngineObject.Destroy(holder.Alive());

    private void Park(EffectController effect)
    {
        // While a battle is taken down, effects can come back after the holder or they themselves
        // are destroyed.
        if (!effect.IsAlive || !holder.IsAlive)
        {
            return;
        }

        effect.Transform.SetParent(holder.Transform, keepWorldPlace: false);
        effect.Transform.LocalPosition = Vector3.Zero;
        // A borrower that adds to the offset, as FieldVisualEffect does, would otherwise raise it
        // further with each loan.
        effect.SortingOrderOffset = 0;
        effect.ForceEnd();

        // Particles that were still flying must not turn up at the next borrower.
        effect.Stop(clear: true);
    }
}

/// <summary>The instances of one effect asset.</summary>
public sealed class EffectPoolEntry : EffectPoolEntryBase<QuorinDynamicAsset<SceneObject>>
{
    /// <summary>
    /// The holder is created within the call to the base constructor, so it exists before the first
    /// effect is parked.
    /// </summary>
    public EffectPoolEntry(Transform parent, QuorinDynamicAsset<SceneObject> asset, EffectAssetFactoryWithCache assetFactory)
        : base(asset, CreateHolder(parent, asset), assetFactory.Factory) => MaxPoolSize = 25;

    private static SceneObject CreateHolder(Transform parent, QuorinDynamicAsset<SceneObject> asset)
    {
        var holder = new SceneObject(asset.AssetName ?? asset.AssetPath);
        holder.Transform.SetParent(parent, keepWorldPlace: false);
        return holder;
    }
}
