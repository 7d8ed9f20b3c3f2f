namespace Talmet.Quorin.Asset;

/// <summary>A link in the chain that loads assets. It asks the next one inward, and may do something before or after.</summary>
public abstract class AssetLoaderHandler
{
    public AssetLoaderHandler? InnerHandler { get; set; }

    public virtual IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
        where T : class => InnerHandler!.LoadAsync<T>(info, autoUnload);
}

/// <summary>Reports assets that can't be loaded or aren't there.</summary>
public class ErrorLoggingAssetLoaderHandler : AssetLoaderHandler
{
    private static readonly Logger logger = new("AssetLoader");

    public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
        where T : class
    {
        var name = $"Can't load a resource: AssetBundle={info.AssetBundleName}; AssetPath={info.AssetPath}";
        return base.LoadAsync<T>(info, autoUnload).Do(
            asset =>
            {
                if (asset is null or EngineObject { IsAlive: false })
                {
                    logger.Error(name);
                }
            },
            error => logger.Error($"{name}; Exception={error.Message} {error.InnerException?.Message}"));
    }
}
