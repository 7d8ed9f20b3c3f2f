/*
 * Adds sharing to QuorinDynamicAsset: the constructors copy what identifies the asset, and
 * LoadAsync keeps one lazy load for its callers.
 */
using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Core;

/// <summary>An asset that is loaded once, when it is first needed, and then shared.</summary>
public class CacheableQuorinDynamicAsset<T> : QuorinDynamicAsset<T>
    where T : class
{
    /// <summary>
    /// Null until the first call of LoadAsync without autoUnload; later such calls get this same
    /// object.
    /// </summary>
    private LazyObservable<T?>? lazy;

    public CacheableQuorinDynamicAsset(IQuorinDynamicAsset asset) =>
        (AssetType, AssetName, AssetBundleName, AssetPath) = (asset.AssetType, asset.AssetName, asset.AssetBundleName, asset.AssetPath);

    public CacheableQuorinDynamicAsset(QuorinAssetSourceResponse source) =>
        (AssetType, AssetName, AssetBundleName, AssetPath) = (QuorinDynamicAssetType.AssetBundle, source.AssetName, source.AssetBundleName, source.AssetPath);

    /// <summary>
    /// With autoUnload the call goes past the shared load and neither uses nor fills it.
    /// </summary>
    public override IObservable<T?> LoadAsync(bool autoUnload = false) =>
        autoUnload ? base.LoadAsync(true) : lazy ??= LazyObservable.Create(() => base.LoadAsync());
}
