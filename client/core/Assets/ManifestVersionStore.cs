using MessagePack;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Loading;

/// <summary>
/// Gives each bundle a version that goes up whenever its hash changes, and remembers both on this machine,
/// so that only changed bundles are fetched.
/// </summary>
[MessagePackObject]
public sealed class ManifestVersionStore
{
    private static readonly Logger logger = new("ManifestVersionStore");
    private static ManifestVersionStore? instance;

    public static string CachePath => Path.Combine(Application.TemporaryFolder, "manifestversions.bin");

    /// <summary>The first version of today, with room for 999 more.</summary>
    public static int BaseVersion
    {
        get
        {
            var today = TimeProvider.System.GetUtcNow();
            return ((today.Year - 2000) * 10_000_000) + (today.Month * 100_000) + (today.Day * 1_000);
        }
    }

    public static ManifestVersionStore Instance => instance ??= LoadOrCreate();

    [Key(0)]
    public Dictionary<string, HashVersionPair> Versions { get; set; } = [];

    /// <summary>Without a file that can be read, every bundle counts as new.</summary>
    public static ManifestVersionStore LoadOrCreate()
    {
        try
        {
            return File.Exists(CachePath) && StoredRecord.Read<ManifestVersionStore?>(File.ReadAllBytes(CachePath)) is { Versions: not null } stored
                ? stored
                : new();
        }
        catch (Exception fault) when (fault is IOException or MessagePackSerializationException or UnauthorizedAccessException)
        {
            logger.Exception(fault);
            return new();
        }
    }

    /// <summary>Takes back what was raised and never saved, because the bundles haven't come.</summary>
    public static void Revert() => instance = null;

    /// <summary>Makes every bundle count as changed.</summary>
    public void Clear()
    {
        foreach (var pair in Versions.Values)
        {
            pair.Hash = "";
        }

        Save();
    }

    public void Save() => AtomicFile.Write(CachePath, StoredRecord.Write(this));

    /// <summary>Raises the bundle's version if its hash is another one, and tells whether it did.</summary>
    public bool TryUpdateVersion(string assetBundleName, string hash)
    {
        if (!Versions.TryGetValue(assetBundleName, out var pair))
        {
            Versions[assetBundleName] = pair = new() { Hash = hash, Version = BaseVersion };
            logger.VerboseFormat("{0} is version {1} ({2})", assetBundleName, pair.Version, hash);
            return true;
        }

        if (pair.Hash == hash)
        {
            return false;
        }

        var former = pair.Hash;
        (pair.Hash, pair.Version) = (hash, Math.Max(BaseVersion, pair.Version + 1));
        logger.VerboseFormat("{0} is now version {1} ({2} -> {3})", assetBundleName, pair.Version, former, hash);
        return true;
    }

    /// <summary>Raises the versions of all bundles that changed and names them. Nothing is saved yet.</summary>
    public bool TryUpdateVersionsFromManifest(BundleCatalog manifest, out IReadOnlyList<string> updatedAssetBundleNames)
    {
        updatedAssetBundleNames = [.. manifest.Bundles.Where(bundle => TryUpdateVersion(bundle.Name, bundle.Hash)).Select(bundle => bundle.Name)];
        return updatedAssetBundleNames.Count > 0;
    }

    public bool CanUpdateVersionsFromManifest(BundleCatalog manifest) =>
        manifest.Bundles.Any(bundle => Versions.GetValueOrDefault(bundle.Name)?.Hash != bundle.Hash);

    [MessagePackObject]
    public sealed class HashVersionPair
    {
        [Key(0)]
        public string? Hash { get; set; }

        [Key(1)]
        public int Version { get; set; }
    }
}
