using MessagePack;

namespace Solvane.Quorin.Core;

/// <summary>What became of a stored manifest.</summary>
public enum AssetManifestUpdateResult
{
    Updated = 0,
    NotUpdate = 1,
}

/// <summary>The manifests whose files are on this machine, each in a file of its own.</summary>
public sealed class AssetManifestHolder
{
    private static readonly Logger logger = new("AssetManifestHolder");

    private Dictionary<string, AssetManifest>? manifests;

    private static string ManifestCacheDirectoryPath => Path.Combine(Application.PersistentFolder, "AssetManifestCache2");

    /// <summary>By the name of the manifest's file.</summary>
    private Dictionary<string, AssetManifest> Manifests => manifests ??= ReadAll();

    public AssetManifest? GetManifest(string manifestFileName) => Manifests.GetValueOrDefault(manifestFileName);

    /// <param name="useCache">Without it, the files are read again.</param>
    public IReadOnlyCollection<AssetManifest> GetManifestAll(bool useCache)
    {
        if (!useCache)
        {
            PurgeCache();
        }

        return Manifests.Values;
    }

    /// <summary>Writes the file. What was read before stays in use until <see cref="PurgeCache"/>.</summary>
    public void SaveManifest(string manifestFileName, AssetManifest manifest) =>
        AtomicFile.Write(LocalPath.Below(ManifestCacheDirectoryPath, manifestFileName), StoredRecord.Write(manifest));

    /// <summary>Writes the file and lets it count at once.</summary>
    public AssetManifestUpdateResult UpdateManifest(string manifestFileName, AssetManifest manifest)
    {
        SaveManifest(manifestFileName, manifest);
        PurgeCache();
        return AssetManifestUpdateResult.Updated;
    }

    /// <summary>Forgets what was read; the files stay.</summary>
    public void PurgeCache() => manifests = null;

    /// <summary>The first manifest that lists the file.</summary>
    /// <inheritdoc cref="GetManifestAll"/>
    public AssetManifest? FindManifest(string fileName, bool useCache) =>
        GetManifestAll(useCache).FirstOrDefault(manifest => manifest.FileInfoByFileName.ContainsKey(fileName));

    /// <summary>The files that a newer manifest asks to fetch: new ones, changed ones, and those that are gone. At first, all of them.</summary>
    public AssetFileInfo[] CheckNeedUpdateAssetFiles(string manifestFileName, AssetManifest fetched, IAssetFileSystem fileSystem)
    {
        if (GetManifest(manifestFileName) is not { } known)
        {
            return [.. fetched.FileInfoList];
        }

        return [.. fetched.FileInfoList.Where(file => !file.IsBuiltin
            && !(known.FileInfoByFileName.TryGetValue(file.FileName, out var old)
                && File.Exists(fileSystem.GetAssetFilePath(file.FileName, fetched))
                && old.Hash.AsSpan().SequenceEqual(file.Hash)))];
    }

    public void Remove(string manifestFileName)
    {
        File.Delete(LocalPath.Below(ManifestCacheDirectoryPath, manifestFileName));
        PurgeCache();
    }

    public void RemoveAll()
    {
        if (Directory.Exists(ManifestCacheDirectoryPath))
        {
            Directory.Delete(ManifestCacheDirectoryPath, recursive: true);
        }

        PurgeCache();
    }

    private static Dictionary<string, AssetManifest> ReadAll()
    {
        var found = new Dictionary<string, AssetManifest>();
        foreach (var path in Directory.Exists(ManifestCacheDirectoryPath) ? Directory.GetFiles(ManifestCacheDirectoryPath) : [])
        {
            try
            {
                found.Add(Path.GetFileName(path), StoredRecord.Read<AssetManifest>(File.ReadAllBytes(path)));
            }
            catch (MessagePackSerializationException fault)
            {
                logger.Warning($"The stored manifest '{path}' is damaged; its files will be fetched anew: {fault.Message}");
                File.Delete(path);
            }
        }

        return found;
    }
}
