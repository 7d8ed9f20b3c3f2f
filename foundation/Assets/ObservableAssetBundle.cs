using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Asset;

/// <summary>
/// Gets bundles from the server, ahead of use or when one of their assets is first asked for, and keeps them until
/// nobody holds them and <see cref="UnloadAll"/> is called.
/// </summary>
public static class ObservableAssetBundle
{
    private const string AssetBundlesPath = "/AssetBundle/";
    private const double TimeoutLimit = 180;

    private static readonly Logger logger = new("ObservableAssetBundle");
    private static readonly Dictionary<string, AssetBundleCacheEntry> cacheEntries = [];
    private static readonly int version = Random.Shared.Next(100_000_000);

    private static IBundleSource? source;
    private static LazyObservable<BundleCatalog>? manifestTask;

    public static string? AssetBundleBaseURL { get; set; }

    /// <summary>The version of a bundle, by its name. Without it, bundles are fetched anew in each run.</summary>
    public static Func<string, int>? AssetBundleVersionHandler { get; set; }

    /// <summary>Set once at start-up.</summary>
    public static IBundleSource Source
    {
        private get => source ?? throw new InvalidOperationException("Nothing is set that could fetch asset bundles.");
        set => source = value;
    }

    /// <summary>How many bundles an update fetches at once.</summary>
    public static int AssetBundleUpdatingMaxDegreeOfParallelism { get; set; } = 10;

    public static string GetPlatformFolderForAssetBundles() => Application.Platform switch
    {
        DevicePlatform.Windows => "Win",
        DevicePlatform.Apple => "iOS",
        DevicePlatform.Android => "Android",
        var other => throw new NotSupportedException($"アセットバンドルサポート対象外です:{other}"),
    };

    /// <summary>The address of a bundle. It changes every second, so that nothing on the way answers with an old copy.</summary>
    public static string BuildUrl(string assetBundlePath)
    {
        var path = string.Join('/', assetBundlePath.Split('/').Select(Uri.EscapeDataString));
        return $"{AssetBundleBaseURL}{AssetBundlesPath}{GetPlatformFolderForAssetBundles()}/{path}?unixtime={TimeProvider.System.GetUtcNow().ToUnixTimeSeconds()}";
    }

    public static int GetAssetBundleVersion(string assetBundleName) => AssetBundleVersionHandler?.Invoke(assetBundleName) ?? version;

    /// <summary>Gives one value as soon as there is a network.</summary>
    public static IObservable<Unit> ReadyForDownload() =>
        Observable.EveryChange(static () => Device.Reachability != NetworkReachability.None).WhenTrue();

    /// <summary>Starts to fetch the list of bundles, again only if forced to or if that failed before.</summary>
    public static IObservable<BundleCatalog> UpdateBundleManifest(bool forceUpdate)
    {
        if (forceUpdate || manifestTask is null)
        {
            manifestTask = LazyObservable.Create(() => ReadyForDownload()
                .SelectMany(_ => Source.FetchCatalog(BuildUrl(GetPlatformFolderForAssetBundles())))
                .Timeout(TimeoutLimit, ignoreTimeScale: true));
            manifestTask.Subscribe(static _ => { }, static _ => { });
        }

        return manifestTask;
    }

    /// <summary>
    /// Fetches bundles ahead of use and reports how many are there. Those that somebody holds stay as they are until
    /// they are let go.
    /// </summary>
    public static IObservable<Unit> UpdateAssetBundles(IReadOnlyCollection<string> assetBundleNames, IProgress<int>? progress = null) => Observable.Defer(() =>
    {
        var completed = 0;
        return assetBundleNames.Select(name => Observable.Defer(() => Fetch(name)))
            .Merge(AssetBundleUpdatingMaxDegreeOfParallelism)
            .Do(_ => progress?.Report(++completed))
            .IgnoreElements()
            .ToUnit()
            .Concat(Observable.Defer(() =>
            {
                UnloadAll();
                return Observable.ReturnUnit();
            }));
    });

    /// <summary>Loads a bundle and all that it depends on, and keeps them until the result is disposed.</summary>
    public static IDisposable ReserveAssetBundle(string assetBundleName)
    {
        var holds = new CompositeDisposable();
        holds.Add(Load(assetBundleName, holds).Subscribe(static _ => { }, error => logger.Exception(error)));
        return holds;
    }

    /// <summary>An asset of a bundle, at once if the bundle is there. None if there is no such asset.</summary>
    public static IObservable<T?> LoadAsset<T>(IQuorinDynamicAsset? info)
        where T : class
    {
        if (info is null || string.IsNullOrEmpty(info.AssetBundleName))
        {
            return Observable.Return<T?>(null);
        }

        return cacheEntries.GetValueOrDefault(info.AssetBundleName) is { IsReady: true } ready
            ? ready.ExtractAsync<T>(info.AssetPath)
            : Observable.Using(
                static () => new CompositeDisposable(),
                holds => Load(info.AssetBundleName, holds).SelectMany(entry => entry.ExtractAsync<T>(info.AssetPath)));
    }

    /// <summary>Forgets every bundle that nobody holds. Assets that were taken from them stay.</summary>
    public static void UnloadAll()
    {
        var free = cacheEntries.Where(entry => entry.Value.RefCount == 0).ToArray();
        foreach (var (name, entry) in free)
        {
            cacheEntries.Remove(name);
            entry.Unload();
        }

        logger.Verbose($"UnloadAll: {free.Length} entries are disposed. {cacheEntries.Count} entries are still using.");
    }

    /// <summary>Lets go of the assets of all bundles that nobody has asked for since the last call.</summary>
    public static void ReleaseUnused()
    {
        foreach (var entry in cacheEntries.Values)
        {
            entry.ReleaseUnused();
        }
    }

    private static IObservable<AssetBundleCacheEntry> Load(string name, CompositeDisposable holds) =>
        UpdateBundleManifest(false).SelectMany(catalog =>
        {
            var chain = catalog.GetAllDependencies(name).Prepend(name).Distinct().ToDictionary(static key => key, GetOrCreateEntry);
            foreach (var entry in chain.Values)
            {
                holds.Add(entry.Hold());
            }

            return Observable.WhenAll(chain.Values.Select(static entry => entry.LoadAsync())).Select(contents =>
            {
                var folders = chain.Keys.Zip(contents).ToDictionary(static pair => pair.First, static pair => pair.Second);
                foreach (var (key, entry) in chain)
                {
                    entry.NotifyForReady(catalog.GetAllDependencies(key).Select(other => folders[other]));
                }

                return chain[name];
            });
        });

    private static AssetBundleCacheEntry GetOrCreateEntry(string name) =>
        cacheEntries.GetOrAdd(name, static key => new(key, () => Fetch(key)));

    private static IObservable<string> Fetch(string name)
    {
        var url = BuildUrl(name);
        return Source.Fetch(name, url, GetAssetBundleVersion(name))
            .Timeout(TimeoutLimit, ignoreTimeScale: true)
            .Catch((Exception error) => Observable.Throw<string>(new InvalidOperationException($"Could not download AssetBundle '{url}'.", error)));
    }
}
