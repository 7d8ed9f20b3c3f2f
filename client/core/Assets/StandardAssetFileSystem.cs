using System.Security.Cryptography;

namespace Solvane.Quorin.Core;

/// <summary>Where the files of manifests lie on this machine.</summary>
public static class StandardAssetFileSystem
{
    /// <summary>The category's folder.</summary>
    public static string GetAssetDirectory(AssetManifest manifest) =>
        LocalPath.Below(Application.PersistentFolder, (manifest.CategoryName ?? "").Replace(",", ""));

    /// <summary>The file's path, or the bare name of one that ships with the game. Empty for a file that the manifest doesn't list.</summary>
    public static string GetAssetFilePath(string fileName, AssetManifest manifest)
    {
        if (!manifest.FileInfoByFileName.TryGetValue(fileName, out var file))
        {
            return "";
        }

        return file.IsBuiltin ? fileName : LocalPath.Below(GetAssetDirectory(manifest), fileName);
    }

    /// <summary>Whether the file on this machine is the one that the manifest means.</summary>
    public static bool VerifyAsset(string fileName, AssetManifest manifest)
    {
        if (!manifest.FileInfoByFileName.TryGetValue(fileName, out var file))
        {
            return false;
        }

        using var stream = File.OpenRead(GetAssetFilePath(fileName, manifest));
        return SHA1.HashData(stream).AsSpan().SequenceEqual(file.Hash);
    }

    public static void RemoveAll(AssetManifest manifest)
    {
        var folder = GetAssetDirectory(manifest);
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
