namespace Solvane.Quorin.Core;

/// <summary>A manifest that was just fetched, and which of its files must follow.</summary>
/// <param name="ManifestFileName">The name under which the manifest is kept.</param>
public sealed record FetchResult(string ManifestFileName, AssetManifest FetchedManifest, AssetFileInfo[] UpdatableAssetFiles)
{
    public bool NeedUpdate => UpdatableAssetFiles.Length > 0;
}

/// <summary>
/// Keeps downloadable files up to date, by one manifest for each category, and finds them on this machine.
/// A manifest is kept only after its files have arrived, so that a broken update goes on where it stopped.
/// </summary>
public static class AssetManager
{
    private const int MaxDownloads = 10;

    private static readonly AssetManifestHolder Holder = new();
    private static readonly IAssetFileSystem FileSystem = new StandardAssetFileSystem();

    /// <param name="updateLocalManifest">Keeps the manifest at once, before its files are there.</param>
    public static IObservable<FetchResult> FetchManifestAsync(Uri manifestUri, bool updateLocalManifest) => CreateFetcher(manifestUri)
        .DoFetch(manifestUri)
        .Select(Read)
        .ObserveOnMainThread()
        .Select(manifest =>
        {
            var name = ManifestFileName(manifestUri);
            manifest.BaseUri = $"{manifestUri.Scheme}://{manifestUri.Authority}{manifestUri.AbsolutePath[..(manifestUri.AbsolutePath.LastIndexOf('/') + 1)]}";
            var result = new FetchResult(name, manifest, Holder.CheckNeedUpdateAssetFiles(name, manifest, FileSystem));
            if (updateLocalManifest)
            {
                UpdateManifestFromFetchResult(result);
            }

            return result;
        });

    /// <summary>
    /// Fetches the files that the manifest asks for, ten at a time, and reports how many pieces are there. The first
    /// failure ends it.
    /// </summary>
    /// <param name="requireUpdate">Leaves out files for which it answers false.</param>
    public static IObservable<Unit> UpdateAssetAsync(FetchResult fetchResult, IProgress<int>? progress = null, Func<AssetFileInfo, bool>? requireUpdate = null) =>
        Observable.Defer(() =>
        {
            var pieces = 0;
            return fetchResult.UpdatableAssetFiles.Where(requireUpdate ?? (static _ => true))
                .Select(file => file.IsBuiltin ? Observable.Return(new AssetDownloadResult(true)) : Download(file, fetchResult.FetchedManifest))
                .Merge(MaxDownloads)
                .ObserveOnMainThread()
                .Do(_ => progress?.Report(++pieces))
                .IgnoreElements()
                .ToUnit()
                .Concat(Observable.ReturnUnit());
        });

    public static void UpdateManifestFromFetchResult(FetchResult fetchResult) =>
        Holder.UpdateManifest(fetchResult.ManifestFileName, fetchResult.FetchedManifest);

    /// <summary>Fetches a file again, whatever state it is in.</summary>
    /// <param name="observeOnMain">Without it, the result may come on another thread.</param>
    public static IObservable<AssetDownloadResult> ForceAssetDownload(string fileName, bool observeOnMain = true)
    {
        var manifest = Holder.FindManifest(fileName, useCache: false)
            ?? throw new FileNotFoundException("対象のアセットファイルを含むマニフェストが見つかりません", fileName);
        var download = Download(manifest.FileInfoByFileName[fileName], manifest).LastAsync();
        return observeOnMain ? download.ObserveOnMainThread() : download;
    }

    /// <summary>Whether a file is listed and whole.</summary>
    public static bool VerifyAsset(string fileName) => FindManifest(fileName, manifest => FileSystem.VerifyAsset(fileName, manifest), static () => false, useCache: false);

    /// <summary>Where a file is; empty if no manifest lists it.</summary>
    public static string GetAssetPath(string fileName) => FindManifest(fileName, manifest => FileSystem.GetAssetFilePath(fileName, manifest), static () => "");

    public static bool IsManagedAsset(string fileName) => FindManifest(fileName, static _ => true, static () => false);

    public static bool IsBuiltinAsset(string fileName) => FindManifest(fileName, manifest => FileSystem.IsBuiltinAssetFile(fileName, manifest), static () => false);

    public static string[] GetAssetFileList(Uri manifestUri) =>
        Holder.GetManifest(ManifestFileName(manifestUri)) is { } manifest ? [.. manifest.FileInfoList.Select(file => file.FileName)] : [];

    /// <summary>Forgets a category with all its files.</summary>
    public static void RemoveManifestAndAsset(Uri manifestUri)
    {
        if (Holder.GetManifest(ManifestFileName(manifestUri)) is { } manifest)
        {
            FileSystem.RemoveAll(manifest);
            Holder.Remove(ManifestFileName(manifestUri));
        }
    }

    public static void RemoveManifestAndAssetAll()
    {
        foreach (var manifest in Holder.GetManifestAll(useCache: false))
        {
            FileSystem.RemoveAll(manifest);
        }

        Holder.RemoveAll();
    }

    public static IAssetManifestFetcher CreateFetcher(Uri manifestUri) => manifestUri.Scheme switch
    {
        "http" or "https" => new HttpAssetManifestFetcher(),
        "file" => new FileAssetManifestFetcher(),
        _ => throw new NotSupportedException("サポートされるスキームはHTTP、HTTPS、Fileのいずれかです"),
    };

    public static IAssetDownloader CreateDownloader(Uri baseUri) => baseUri.Scheme switch
    {
        "http" or "https" => new HttpAssetDownloader(),
        "file" => new FileAssetDownloader(),
        _ => throw new NotSupportedException("ダウンロード出来るスキームはHTTP、HTTPS、Fileのいずれかです。"),
    };

    /// <summary>Answers by the manifest that lists the file, or else for a file that none lists.</summary>
    public static T FindManifest<T>(string fileName, Func<AssetManifest, T> hit, Func<T> miss, bool useCache = true) =>
        Holder.FindManifest(fileName, useCache) is { } manifest ? hit(manifest) : miss();

    private static AssetManifest Read(Stream body)
    {
        using (body)
        {
            return StoredRecord.Read<AssetManifest>(body);
        }
    }

    private static IObservable<AssetDownloadResult> Download(AssetFileInfo file, AssetManifest manifest) =>
        new AssetFileLinker(file, manifest, CreateDownloader(new Uri(manifest.BaseUri!)), FileSystem).DoLink();

    private static string ManifestFileName(Uri manifestUri) => Path.GetFileName(manifestUri.LocalPath);
}
