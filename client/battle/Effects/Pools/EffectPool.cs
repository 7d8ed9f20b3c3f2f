/*
 * Keeps one EffectPoolEntry for each asset path and lends effects from it. An entry has to be made
 * with GetOrAddEntry before Lease can give anything. Entries leave when their kind is purged, when
 * ReducePooledObject empties them, or through DisposeEntry. They all load through the one
 * assetFactory, which lives as long as the pool.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Cache;
using Solvane.Quorin.Features.Effect;
using Talmet.Collections;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts;

public enum BattleEffectPoolRequestType
{
    Preload = 0,
    Reduce = 1,
    Dispose = 2,
}

public sealed record EffectPoolRequestParameters(BattleEffectPoolRequestType RequestType, QuorinDynamicAsset<SceneObject> Asset, int Count);

/// <summary>The effects of a battle, kept for their next use. Kinds that haven't been asked for in a long time make room.</summary>
public sealed class EffectPool : TalmetBehaviour
{
    private const int KindsKept = 25;

    private static readonly Logger logger = new(nameof(EffectPool));

    private readonly EffectAssetFactoryWithCache assetFactory = new();
    /// <summary>
    /// An entry with effects on loan can't be purged, since disposing it would pull the pool away
    /// from under its borrowers.
    /// </summary>
    private readonly LruDictionary<string, EffectPoolEntry> pools =
        new(KindsKept, onPurge: static (_, entry) => entry.Dispose(), canPurge: static (_, entry) => !entry.HasLeasedObject);

    public EffectPoolEntry? GetEntry(QuorinDynamicAsset<SceneObject> asset) => pools.TryGetValue(asset.AssetPath, out var entry) ? entry : null;

    public EffectPoolEntry GetOrAddEntry(QuorinDynamicAsset<SceneObject> asset) =>
        GetEntry(asset) ?? (pools[asset.AssetPath] = new(Transform, asset, assetFactory));

    /// <summary>Gives none for an asset without an entry.</summary>
    public IObservable<PooledObject<EffectController>?> Lease(QuorinDynamicAsset<SceneObject> asset) =>
        GetEntry(asset)?.GetPooledObject() ?? Observable.Return<PooledObject<EffectController>?>(null);

    public void ReducePooledObject(QuorinDynamicAsset<SceneObject> asset, int decrement)
    {
        if (GetEntry(asset) is not { } entry)
        {
            return;
        }

        entry.ReducePoolSize(decrement);
        logger.Verbose($"Reduce effect pool {decrement} objects for {asset.AssetPath}");
        // An entry goes only when its size is down to 0 and nothing is on loan. With one effect
        // still out, it stays, and a later reduction or purge can remove it.
        if (entry is { PoolSize: <= 0, HasLeasedObject: false })
        {
            // The entry leaves the dictionary before it is disposed, so that no lookup can return
            // a disposed one.
            pools.Remove(asset.AssetPath);
            entry.Dispose();
            logger.Verbose($"Dispose effect pool entry by reduce for {asset.AssetPath}");
        }
    }

    /// <summary>
    /// Unlike ReducePooledObject, this doesn't ask whether effects are on loan.
    /// </summary>
    public void DisposeEntry(QuorinDynamicAsset<SceneObject> asset)
    {
        if (GetEntry(asset) is { } entry)
        {
            pools.Remove(asset.AssetPath);
            entry.Dispose();
            logger.Verbose($"Dispose effect pool entry for {asset.AssetPath}");
        }
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        assetFactory.Dispose();
        // The entries are copied first, because Clear empties the collection that Values reads.
        var entries = pools.Values.ToList();
        pools.Clear();
        entries.ForEach(static entry => entry.Dispose());
    }
}
