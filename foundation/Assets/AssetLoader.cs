namespace Talmet.Quorin.Asset;

/// <summary>The way that every asset takes into the game: through a chain of handlers, of which the last one loads.</summary>
public static class AssetLoader
{
    /// <summary>From the outermost inward.</summary>
    private static readonly List<AssetLoaderHandler> handlers = [];

    static AssetLoader()
    {
        AddHandler(new DefaultAssetLoaderHandler());
        AddHandler(new ErrorLoggingAssetLoaderHandler());
    }

    public static IReadOnlyList<AssetLoaderHandler> Handlers => handlers;

    public static IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload = false)
        where T : class => handlers[0].LoadAsync<T>(info, autoUnload);

    /// <summary>Loads all at the same time and gives them in the same order.</summary>
    public static IObservable<T?[]> LoadAsync<T>(IEnumerable<IQuorinDynamicAsset> infos, bool autoUnload = false)
        where T : class => Observable.WhenAll(infos.Select(info => LoadAsync<T>(info, autoUnload)));

    /// <summary>Makes it the outermost.</summary>
    public static void AddHandler(AssetLoaderHandler handler) => Insert(0, handler);

    /// <summary>Puts a handler directly inside another.</summary>
    public static void InsertHandlerBefore(AssetLoaderHandler newHandler, AssetLoaderHandler referenceHandler) =>
        Insert(handlers.IndexOf(referenceHandler) is >= 0 and var index ? index + 1 : -1, newHandler);

    /// <summary>Puts a handler directly outside another.</summary>
    public static void InsertHandlerAfter(AssetLoaderHandler newHandler, AssetLoaderHandler referenceHandler) =>
        Insert(handlers.IndexOf(referenceHandler), newHandler);

    public static void RemoveHandler(AssetLoaderHandler handler)
    {
        handlers.Remove(handler);
        Link();
    }

    private static void Insert(int index, AssetLoaderHandler handler)
    {
        ArgumentNullException.ThrowIfNull(handler);
        if (index >= 0)
        {
            handlers.Insert(index, handler);
            Link();
        }
    }

    private static void Link()
    {
        for (var i = 0; i < handlers.Count; i++)
        {
            handlers[i].InnerHandler = handlers.ElementAtOrDefault(i + 1);
        }
    }

    private sealed class DefaultAssetLoaderHandler : AssetLoaderHandler
    {
        public override IObservable<T?> LoadAsync<T>(IQuorinDynamicAsset info, bool autoUnload)
            where T : class => info.AssetType == QuorinDynamicAssetType.AssetBundle
                ? ObservableAssetBundle.LoadAsset<T>(info)
                : Observable.Return(Resources.Load<T>(info.ResourcePath));
    }
}
