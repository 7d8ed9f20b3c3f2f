namespace Solvane.Quorin.Core;

/// <summary>Knows where the files of manifests lie on this machine.</summary>
public interface IAssetFileSystem
{
    /// <summary>The folder of a file; without a name, that of the category.</summary>
    string GetAssetDirectory(string fileName, AssetManifest manifest);

    /// <summary>Empty for a file that the manifest doesn't list.</summary>
    string GetAssetFilePath(string fileName, AssetManifest manifest);

    /// <summary>Whether the manifest lists the file.</summary>
    bool CheckManagedAssetFile(string fileName, AssetManifest manifest);

    /// <summary>Whether the file ships with the game.</summary>
    bool IsBuiltinAssetFile(string fileName, AssetManifest manifest);

    /// <summary>Whether the file on this machine is the one that the manifest means.</summary>
    bool VerifyAsset(string fileName, AssetManifest manifest);

    /// <summary>Deletes the category's folder.</summary>
    void RemoveAll(AssetManifest manifest);
}
