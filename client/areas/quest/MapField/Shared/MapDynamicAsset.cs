using System.Globalization;
using Solvane.Quorin.Areas.Quest.Components;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Finds a map's pictures and effects by the paths that the tables give. A map has a set of its own, and all have one in common.</summary>
/// <param name="bundles">How the names of its bundles begin.</param>
public abstract class MapDynamicAsset(string bundles, string spriteBasePath, string effectBasePath)
{
    private static readonly Logger logger = new(nameof(MapDynamicAsset));

    public IObservable<Sprite?> MapSpriteLoadAsync(int mapId, bool share, string fileName) => LoadOfSet<Sprite>(spriteBasePath, "texture", mapId, share, fileName);

    public IObservable<SceneObject?> MapEffectLoadAsync(int mapId, bool share, string fileName) => LoadOfSet<SceneObject>(effectBasePath, "effect", mapId, share, fileName);

    protected static string Format(string basePath, params object[] parts) => string.Format(CultureInfo.InvariantCulture, basePath, parts);

    /// <summary>What is missing is logged, and comes as none.</summary>
    protected static IObservable<T?> Load<T>(string path, string assetBundleName)
        where T : class => QuorinDynamicAsset.InBundle<T>(assetBundleName, path).LoadAsync().OrNone().Do(asset =>
        {
            if (asset is null)
            {
                logger.Error($"Assetの読み込みに失敗しました. \n{path}");
            }
        });

    private IObservable<T?> LoadOfSet<T>(string basePath, string kind, int mapId, bool share, string fileName)
        where T : class
    {
        var folder = share ? "Share" : $"{mapId}";
        return Load<T>(Format(basePath, folder, fileName), $"{bundles}_{kind}_{folder.ToLowerInvariant()}");
    }
}
