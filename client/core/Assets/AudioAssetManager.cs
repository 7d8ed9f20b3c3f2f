namespace Solvane.Quorin.Core;

/// <summary>Sounds that are fetched, and those that ship with the game.</summary>
public static class AudioAssetManager
{
    private static Uri ManifestUri => new(ApplicationContext.Current.EntryPointConfig!.AudioManifestURL);

    /// <summary>Where a sound is: fetched, or else among those that ship with the game.</summary>
    public static string GetAssetPath(string fileName) => IsManagedAsset(fileName) ? AssetManager.GetAssetPath(fileName) : GetBuiltinAssetPath(fileName);

    public static string GetBuiltinAssetPath(string fileName) => Path.Combine(Resources.Folder.Root, "Sounds", fileName);

    public static bool IsManagedAsset(string fileName) => AssetManager.IsManagedAsset(fileName);

    public static string[] GetAssetFileList() => AssetManager.GetAssetFileList(ManifestUri);

    public static IObservable<FetchResult> FetchManifestAsync() => AssetManager.FetchManifestAsync(ManifestUri, updateLocalManifest: true);

    public static void RemoveManifestAndAsset() => AssetManager.RemoveManifestAndAsset(ManifestUri);
}

/// <summary>Movies that are fetched. Others are known by the path that they have anyway.</summary>
public static class MovieAssetManager
{
    private static Uri ManifestUri => new(ApplicationContext.Current.EntryPointConfig!.MovieManifestURL);

    public static string GetAssetPath(string path) => AssetManager.IsManagedAsset(path) ? AssetManager.GetAssetPath(path) : path;

    public static string[] GetAssetFileList() => AssetManager.GetAssetFileList(ManifestUri);

    public static IObservable<FetchResult> FetchManifestAsync() => AssetManager.FetchManifestAsync(ManifestUri, updateLocalManifest: true);

    public static void RemoveManifestAndAsset() => AssetManager.RemoveManifestAndAsset(ManifestUri);
}
