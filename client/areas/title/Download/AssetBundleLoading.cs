/*
 * Compares the server's manifests with what the device has, and fetches the difference.
 * IsUpdateRequiredAsync only answers whether there is one. An instance does the work in two steps
 * that must come in order: ResetAsync fills RequireDownload and the two lists of updates, then
 * LoadAsync fetches what they name and navigates back. Max and Progress carry the count of
 * finished pieces to whoever shows it, and EventSchedule is filled on the way for display during
 * the download.
 */
using System.Collections;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>Finds out which assets have to be fetched before the game goes on, and fetches them.</summary>
public sealed class AssetBundleLoading : DisposableLogicBase
{
    private const int BuildNumber = 30;

    private static readonly Logger logger = new("AssetBundleLoading");

    public AssetBundleLoading() =>
        ProgressText = Progress.CombineLatest(Max, static (progress, max) => $"{progress}/{max}").ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);

    /// <summary>Pieces of work: one for each bundle and for each part of a file.</summary>
    public ReactiveProperty<int> Max { get; } = new(0);

    public ReactiveProperty<int> Progress { get; } = new(0);

    /// <summary>
    /// Recomputed whenever either number changes, for example "3/10" after three of ten pieces.
    /// </summary>
    public IReadOnlyReactiveProperty<string> ProgressText { get; }

    public EventSchedule EventSchedule { get; } = new();

    public bool RequireDownload { get; private set; }

    /// <summary>Whether bundles that are there count too.</summary>
    public bool CountsAll { get; set; }

    /// <summary>
    /// Set by ResetCoreYield and read by FetchYield; empty until a reset has run.
    /// </summary>
    public string[] UpdatedAssetBundles { get; private set; } = [];

    public FetchResult[] UpdatableFetchResults { get; private set; } = [];

    /// <summary>Whether anything has to be fetched.</summary>
    public static IObservable<bool> IsUpdateRequiredAsync() => Observable.Defer(static () =>
    {
        // Being inside Defer, this is reported at each subscription and not when the method is
        // called.
        Report(TelemetryEventType.UpdateRequiredBegin);
        var files = FetchManifests().Do(static _ => Report(TelemetryEventType.AssetManagerFetchManifestEnd));
        var bundles = ObservableAssetBundle.UpdateBundleManifest(forceUpdate: true).Do(static _ => Report(TelemetryEventType.UpdateBundleManifestEnd));
        // Zip waits for both manifests, whichever comes first. The version store is only asked
        // here whether it could update; ResetCoreYield is what makes it do so.
        return files.Zip(bundles, static (files, bundles) => Judge(files, ManifestVersionStore.Instance.CanUpdateVersionsFromManifest(bundles)))
            .Do(static _ => Report(TelemetryEventType.UpdateRequiredEnd));
    });

    /// <summary>Finds out what there is to fetch.</summary>
    public IObservable<Unit> ResetAsync() => Observable.FromRoutine(ResetCoreYield);

    /// <summary>Fetches it and leads back. A failure is told, and the game starts over.</summary>
    public IObservable<Unit> LoadAsync() => Observable.FromRoutine(LoadCoreYield).Catch(static (Exception error) =>
    {
        logger.Exception(error);
        return NavigationService.Current.ShowDownloadErrorAsync(error, UnknownErrorCode.AssetBundleLoadAsync);
    });

    public IEnumerator ResetCoreYield()
    {
        var catalog = ObservableAssetBundle.UpdateBundleManifest(forceUpdate: true).ToWait();
        yield return catalog;
        var files = FetchManifests().ToWait();
        yield return files;
        UpdatableFetchResults = files.Result;
        var areBundlesNew = ManifestVersionStore.Instance.TryUpdateVersionsFromManifest(catalog.Result, out var names);
        // With CountsAll every bundle in the catalog is listed, but that alone doesn't make a
        // download necessary: RequireDownload still depends on new bundle versions or changed
        // files.
        UpdatedAssetBundles = CountsAll ? [.. catalog.Result.Bundles.Select(static bundle => bundle.Name)] : [.. names];
        RequireDownload = areBundlesNew || UpdatableFetchResults.Any(static result => result.NeedUpdate);
        // With nothing to fetch, neither the counters nor the event schedule are touched, and the
        // server isn't asked for events.
        if (!RequireDownload)
        {
            yield break;
        }

        (Max.Value, Progress.Value) = (0, 0);
        var events = new SolvaneClient().Loading.GetEventsAndPickupCharactersAsync().ToWait();
        yield return events;
        // Without an answer the schedule keeps its former content. The error is shown without
        // being waited for, so this routine still runs to its end.
        if (events.HasResult)
        {
            EventSchedule.Reset(events.Result.Events);
        }
        else
        {
            NavigationService.Current.ShowCriticalErrorAsync(UnknownErrorCode.AssetBundleResetCore).Subscribe();
        }
    }

    public IEnumerator LoadCoreYield()
    {
        yield return Observable.FromRoutine(FetchYield).ToWait();
        // The display goes up before the scene is left, so that it covers the change.
        // AssetBundleLoadingScene hides it again afterwards.
        yield return LoadingDisplay.GetSceneChange().Show().ToWait();
        yield return NavigationService.Current.NavigateBackAsync(Unit.Default).ToWait();
    }

    public IEnumerator FetchYield()
    {
        Progress.Value = 0;
        // Three bundles and two files divided into 2 and 5 units make a maximum of 3 + 2 + 5 = 10.
        Max.Value = UpdatedAssetBundles.Length
            + UpdatableFetchResults.Sum(static result => result.UpdatableAssetFiles.Sum(static file => file.DividedUnitCount));
        yield return FileSystemHelper.CheckFreeSpaceAsync().ToWait();
        yield return ObservableAssetBundle.UpdateAssetBundles(UpdatedAssetBundles, CountFrom(0)).ToWait();
        // Saved only after the bundle step, so that quitting halfway doesn't record versions here
        // whose bundles haven't come.
        ManifestVersionStore.Instance.Save();
        ObservableAssetBundle.UnloadAll();
        foreach (var result in UpdatableFetchResults)
        {
            // Each result reports its progress from zero, so its counter starts where the previous
            // step stopped: after three bundles, a report of 2 becomes 5.
            yield return AssetManager.UpdateAssetAsync(result, CountFrom(Progress.Value)).ToWait();
            // The manifests were fetched with updateLocalManifest off, so the local one is
            // replaced here, after the files it describes.
            AssetManager.UpdateManifestFromFetchResult(result);
        }
    }

    private static IObservable<FetchResult[]> FetchManifests()
    {
        var config = ApplicationContext.Current.EntryPointConfig!;
        // WhenAll yields once both have answered, with the results in the order of the addresses:
        // audio, then movies.
        return Observable.WhenAll(new[] { config.AudioManifestURL, config.MovieManifestURL }
            .Select(static address => AssetManager.FetchManifestAsync(new(address), updateLocalManifest: false)));
    }

    private static bool Judge(FetchResult[] files, bool areBundlesNew)
    {
        var areFilesNew = files.Any(static result => result.NeedUpdate);
        if (areBundlesNew || areFilesNew)
        {
            Tell(files, areBundlesNew, areFilesNew);
        }

        return areBundlesNew || areFilesNew;
    }

    /// <summary>Leaves word of what is missing and how much room there is for it.</summary>
    private static void Tell(FetchResult[] files, bool areBundlesNew, bool areFilesNew)
    {
        // Reading the free space touches the disk. A failure there is logged and swallowed,
        // because this record must not keep the player from the update.
        try
        {
            var attributes = new Dictionary<string, string>
            {
                ["UpdateAssetBundle"] = $"{areBundlesNew}",
                ["UpdateAsset"] = $"{areFilesNew}",
                ["ManifestVersionStore.Versions.Count"] = $"{ManifestVersionStore.Instance.Versions.Count}",
                ["CacheAvailableSpace"] = $"{FileSystemHelper.GetTotalFreeSpaceByDirectory(Application.TemporaryFolder)}",
                ["PersistentAvailableSpace"] = $"{FileSystemHelper.GetTotalFreeSpaceByDirectory(Application.PersistentFolder)}",
                ["Uid"] = $"{ApplicationContext.Current.Uid}",
                ["BuildNumber"] = $"{BuildNumber}",
                ["TemporaryCachePath"] = Application.TemporaryFolder,
                ["PersistentDataPath"] = Application.PersistentFolder,
            };
            // The indexer overwrites, so a manifest name that occurs twice keeps the last value
            // instead of throwing.
            Array.ForEach(files, result => attributes[result.ManifestFileName] = $"{result.NeedUpdate}");
            MonitoringAgent.RecordCustomEvent("AssetDownload", attributes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            logger.Exception(error);
        }
    }

    private static void Report(TelemetryEventType milestone) => TelemetryRecorder.Current.AddEvent(milestone, null);

    private Counter CountFrom(int start) => new(Progress, start);

    private sealed class Counter(ReactiveProperty<int> progress, int start) : IProgress<int>
    {
        /// <summary>
        /// Sets the total and doesn't add to it, so each report must be the count since this
        /// counter's start.
        /// </summary>
        public void Report(int value) => progress.Value = start + value;
    }
}
