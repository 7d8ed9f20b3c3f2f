/*
 * Finds, checks and removes the files that a manifest lists. The manifest entry decides the place:
 * built-in files come from the resource folder, others from a folder below the persistent one,
 * named after the category without its commas. Path lookup and verification both start from that
 * entry, so an unlisted name gets an empty path and fails verification without the disk being
 * read.
 */
using System.Security.Cryptography;

namespace Solvane.Quorin.Core;

/// <summary>Keeps the files of each category in a folder of its name. Names that lead out of it are refused.</summary>
public sealed class StandardAssetFileSystem : IAssetFileSystem
{
    public string GetAssetDirectory(string fileName, AssetManifest manifest) => IsBuiltinAssetFile(fileName, manifest)
        ? Resources.Folder.Root
        : LocalPath.Below(Application.PersistentFolder, (manifest.CategoryName ?? "").Replace(",", ""));

    public string GetAssetFilePath(string fileName, AssetManifest manifest) =>
        CheckManagedAssetFile(fileName, manifest) ? LocalPath.Below(GetAssetDirectory(fileName, manifest), fileName) : "";

    public bool CheckManagedAssetFile(string fileName, AssetManifest manifest) => manifest.FileInfoByFileName.ContainsKey(fileName);

    public bool IsBuiltinAssetFile(string fileName, AssetManifest manifest) => manifest.FileInfoByFileName.GetValueOrDefault(fileName)?.IsBuiltin ?? false;

    /// <summary>
    /// A listed file must exist on disk, since opening a missing one throws instead of giving
    /// false.
    /// </summary>
    public bool VerifyAsset(string fileName, AssetManifest manifest) =>
        manifest.FileInfoByFileName.GetValueOrDefault(fileName) is { } file && DigestOf(GetAssetFilePath(fileName, manifest)).AsSpan().SequenceEqual(file.Hash);

    public void RemoveAll(AssetManifest manifest)
    {
        // A name that the manifest doesn't list counts as not built in, so this leads to the
        // category's folder and not to the built-in resources.
        var folder = GetAssetDirectory("", manifest);
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    internal static byte[] DigestOf(string path)
    {
        // Size 0 turns off the stream's own buffer, as hashing already reads in blocks.
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, 0);
        return SHA1.HashData(stream);
    }
}
