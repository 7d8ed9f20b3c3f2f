using System.Collections.Concurrent;
using Solvane.Share.Assets;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Core;

/// <summary>Fetches packed bundles and keeps them, unpacked and checked, in the temporary folder.</summary>
public sealed class BundleDownloads : IBundleSource
{
    private static readonly Logger logger = new(nameof(BundleDownloads));

    private readonly string root = Root;
    private readonly ConcurrentDictionary<string, bool> seen = new();
    private Dictionary<string, BundleInfo> listed = [];

    private static string Root => Path.Combine(Application.TemporaryFolder, "Bundles");

    /// <summary>Deletes all bundles from this machine; false if something still holds one of their files.</summary>
    public static bool TryDeleteAll() => TryDelete(Root);

    public IObservable<BundleCatalog> FetchCatalog(string address) => Web.GetBytes(address).Retry(2).Select(body =>
    {
        var bundles = StoredRecord.Read<BundleManifest>(body).Bundles;
        listed = bundles.ToDictionary(static bundle => bundle.Name);
        return new BundleCatalog([.. bundles.Where(static bundle => !bundle.IsOnDemand)
            .Select(static bundle => new BundleDescription(bundle.Name, Convert.ToHexString(bundle.Digest), bundle.Dependencies))]);
    });

    /// <summary>
    /// A bundle that arrives damaged or in part is fetched once more. Without room for them there would be no figures and pictures
    /// anywhere, so the player is told.
    /// </summary>
    public IObservable<string> Fetch(string name, string address, int version)
    {
        var versions = LocalPath.Below(root, Uri.EscapeDataString(name));
        var info = listed.GetValueOrDefault(name);

        // Nobody counts the versions of bundles that come on demand, but each state has its digest.
        var state = info is { IsOnDemand: true } ? Convert.ToHexString(info.Digest) : $"{version}";
        var folder = new BundleFolder(Path.Combine(versions, state), name, info?.Digest);
        return Observable.Using(InFlight.Track, _ => Observable.FromAsync(cancellation => Task.Run(() => FindStored(versions, folder), cancellation))
            .SelectMany(isThere => isThere ? Observable.ReturnUnit() : Web.Fetch(address, folder.UnpackAsync).Retry(2))
            .Select(_ => folder.Path)
            .ObserveOn(MainThread.EarlyScheduler)
            .Do(static _ => { }, static error =>
            {
                if (DownloadErrors.IsOfDisk(error))
                {
                    NavigationService.Current.ShowDownloadErrorAsync(error, UnknownErrorCode.AssetBundleLoadAsync).Subscribe();
                }
            }));
    }

    /// <summary>Before a bundle is first used, the versions that earlier runs have left are deleted.</summary>
    private bool FindStored(string versions, BundleFolder folder)
    {
        if (seen.TryAdd(versions, true) && Directory.Exists(versions))
        {
            foreach (var old in Directory.EnumerateDirectories(versions).Where(path => path != folder.Path).ToArray())
            {
                TryDelete(old);
            }
        }

        return folder.IsWhole();
    }

    private static bool TryDelete(string folder)
    {
        try
        {
            if (Directory.Exists(folder))
            {
                Directory.Delete(folder, recursive: true);
            }

            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            logger.Warning(fault);
            return false;
        }
    }
}
