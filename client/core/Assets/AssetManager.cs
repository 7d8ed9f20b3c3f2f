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

    /// <param name="updateLocalManifest">Keeps the manifest at once, before its files are there.</param>
    public static IObservable<FetchResult> FetchManifestAsync(Uri manifestUri, bool updateLocalManifest) => CreateDownloader(manifestUri)
        .Download(manifestUri, static async (source, cancellation) =>
        {
            var body = new MemoryStream();
            await source.CopyToAsync(body, cancellation).ConfigureAwait(false);
            return StoredRecord.Read<AssetManifest>(body.ToArray());
        })
        .ObserveOnMainThread()
        .Select(manifest =>
        {
            var name = ManifestFileName(manifestUri);
            manifest.BaseUri = $"{manifestUri.Scheme}://{manifestUri.Authority}{manifestUri.AbsolutePath[..(manifestUri.AbsolutePath.LastIndexOf('/') + 1)]}";
            var result = new FetchResult(name, manifest, Holder.CheckNeedUpdateAssetFiles(name, manifest));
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
                .Select(file => file.IsBuiltin ? Observable.ReturnUnit() : Download(file, fetchResult.FetchedManifest))
                .Merge(MaxDownloads)
                .ObserveOnMainThread()
                .Do(_ => progress?.Report(++pieces))
                .IgnoreElements()
                .Concat(Observable.ReturnUnit());
        });

    public static void UpdateManifestFromFetchResult(FetchResult fetchResult) =>
        Holder.SaveManifest(fetchResult.ManifestFileName, fetchResult.FetchedManifest);

    /// <summary>Fetches a file again, whatever state it is in.</summary>
    public static IObservable<Unit> ForceAssetDownload(string fileName) => Holder.FindManifest(fileName) is { } manifest
        ? Download(manifest.FileInfoByFileName[fileName], manifest).LastAsync().ObserveOnMainThread()
        : throw new FileNotFoundException("対象のアセットファイルを含むマニフェストが見つかりません", fileName);

    /// <summary>Whether a file is listed and whole.</summary>
    public static bool VerifyAsset(string fileName) =>
        Holder.FindManifest(fileName) is { } manifest && StandardAssetFileSystem.VerifyAsset(fileName, manifest);

    /// <summary>Where a file is; empty if no manifest lists it.</summary>
    public static string GetAssetPath(string fileName) =>
        Holder.FindManifest(fileName) is { } manifest ? StandardAssetFileSystem.GetAssetFilePath(fileName, manifest) : "";

    public static bool IsManagedAsset(string fileName) => Holder.FindManifest(fileName) is not null;

    public static bool IsBuiltinAsset(string fileName) => Holder.FindManifest(fileName)?.FileInfoByFileName[fileName].IsBuiltin ?? false;

    public static string[] GetAssetFileList(Uri manifestUri) =>
        Holder.GetManifest(ManifestFileName(manifestUri)) is { } manifest ? [.. manifest.FileInfoList.Select(file => file.FileName)] : [];

    /// <summary>Forgets a category with all its files.</summary>
    public static void RemoveManifestAndAsset(Uri manifestUri)
    {
        if (Holder.GetManifest(ManifestFileName(manifestUri)) is { } manifest)
        {
            StandardAssetFileSystem.RemoveAll(manifest);
            Holder.Remove(ManifestFileName(manifestUri));
        }
    }

    public static void RemoveManifestAndAssetAll()
    {
        foreach (var manifest in Holder.GetManifestAll())
        {
            StandardAssetFileSystem.RemoveAll(manifest);
        }

        Holder.RemoveAll();
    }

    private static IObservable<Unit> Download(AssetFileInfo file, AssetManifest manifest) =>
        new AssetFileLinker(file, manifest, CreateDownloader(new Uri(manifest.BaseUri!))).DoLink();

    private static string ManifestFileName(Uri manifestUri) => Path.GetFileName(manifestUri.LocalPath);

    private static IAssetDownloader CreateDownloader(Uri address) => address.Scheme switch
    {
        "http" or "https" => new HttpAssetDownloader(),
        "file" => new FileAssetDownloader(),
        _ => throw new NotSupportedException("ダウンロード出来るスキームはHTTP、HTTPS、Fileのいずれかです。"),
    };
}
