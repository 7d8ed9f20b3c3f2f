using System.Reactive.Linq;
using Talmet.Quorin.Asset;

namespace Gallery;

/// <summary>Gives assets of bundles without a server. It finds them as the game does, by the end of their paths.</summary>
internal sealed class ContentLoader : AssetLoaderHandler
{
    private readonly ContentFolder bundles = new(Path.Combine(Resources.ContentRoot, "bundles")) { Others = [Resources.Folder] };

    public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
        where T : class => info.AssetType == QuorinDynamicAssetType.Resource
        ? base.LoadAsync<T>(info, autoUnload)
        : Observable.Return(Find<T>(info.AssetBundleName!, Path.ChangeExtension(info.AssetPath, null)));

    private T? Find<T>(string bundle, string path)
        where T : class
    {
        var names = path.Split('/');
        return Enumerable.Range(0, names.Length).Select(depth => string.Join('/', names[depth..]))
            .Select(end => bundles.Load<T>($"{bundle}/{end}"))
            .FirstOrDefault(static found => found is not null);
    }
}
