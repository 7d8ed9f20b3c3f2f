/*
 * Turns the server's description of an asset into a loadable one, plain or cacheable, and loads
 * it. The shorter forms all build on ToQuorinDynamicAsset, so the mapping of fields stands in one
 * place.
 */
using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Core.Extensions;

/// <summary>Loads assets that the server names.</summary>
public static class AssetExtensions
{
    /// <summary>
    /// The response doesn't say what kind of asset it names; the caller chooses T. The type is
    /// always set to AssetBundle.
    /// </summary>
    public static QuorinDynamicAsset<T> ToQuorinDynamicAsset<T>(this QuorinAssetSourceResponse value)
        where T : class => new()
        {
            AssetType = QuorinDynamicAssetType.AssetBundle,
            AssetName = value.AssetName,
            AssetBundleName = value.AssetBundleName,
            AssetPath = value.AssetPath,
        };

    public static IObservable<T?> LoadAssetAsync<T>(this QuorinAssetSourceResponse value)
        where T : class => value.ToQuorinDynamicAsset<T>().LoadAsync();

    public static IObservable<Sprite?> LoadSpriteAsync(this QuorinAssetSourceResponse value) => value.LoadAssetAsync<Sprite>();

    public static CacheableQuorinDynamicAsset<T> ToCacheable<T>(this QuorinDynamicAsset<T> value)
        where T : class => new(value);

    public static CacheableQuorinDynamicAsset<T> ToCacheableQuorinDynamicAsset<T>(this QuorinAssetSourceResponse value)
        where T : class => new(value);

    /// <summary>Loads a template ahead of use; one instance made and thrown away warms up what its objects need.</summary>
    public static IObservable<Unit> FetchAsync(this CacheableQuorinDynamicAsset<SceneObject> asset, bool createInstance) =>
        asset.LoadAsync().Do(template =>
        {
            // The copy is made and destroyed before the Unit passes on, so whoever waits for it
            // finds the warm-up done. A load that gives null skips this but still reports.
            if (createInstance && template is not null)
            {
                EngineObject.Destroy(template.Copy());
            }
        }).ToUnit();
}
