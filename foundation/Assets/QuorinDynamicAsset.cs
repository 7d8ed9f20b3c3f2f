using System.Text.RegularExpressions;

namespace Talmet.Quorin.Asset;

/// <summary>Names assets that come from the server.</summary>
public static class QuorinDynamicAsset
{
    /// <summary>
    /// An asset of a bundle, by its path in the project. The bundle's folder knows it by the end of that path, whatever its ending:
    /// "Assets/ExternalResources/Textures/Tutorial/Quiz/bnr_quiz.tga" can be the file bnr_quiz.svg there, or Quiz/bnr_quiz.svg.
    /// </summary>
    public static QuorinDynamicAsset<T> InBundle<T>(string bundle, string path)
        where T : class => new()
        {
            AssetType = QuorinDynamicAssetType.AssetBundle,
            AssetBundleName = bundle,
            AssetName = Path.GetFileNameWithoutExtension(path),
            AssetPath = path,
        };
}

/// <summary>Names one asset and loads it, whether it ships with the game or comes from the server.</summary>
public partial class QuorinDynamicAsset<T> : IQuorinDynamicAsset
    where T : class
{
    public QuorinDynamicAssetType AssetType { get; init; }

    public string? AssetName { get; init; }

    public string? AssetBundleName { get; init; }

    public string AssetPath { get; init; } = "";

    public string ResourcePath => AssetType == QuorinDynamicAssetType.Resource ? BelowResources().Replace(AssetPath, "${relativePath}${filename}") : "";

    public QuorinDynamicAsset<TOther> Cast<TOther>()
        where TOther : class =>
        new() { AssetType = AssetType, AssetName = AssetName, AssetBundleName = AssetBundleName, AssetPath = AssetPath };

    /// <summary>The asset, or none if there is no such one.</summary>
    /// <param name="autoUnload">The result isn't kept for later calls.</param>
    public virtual IObservable<T?> LoadAsync(bool autoUnload = false) => AssetLoader.LoadAsync<T>(this, autoUnload);

    public override string ToString() => AssetType == QuorinDynamicAssetType.Resource
        ? $"Type={AssetType},Path={AssetPath}"
        : $"Type={AssetType},Path={AssetPath},AssetBundle={AssetBundleName},Name={AssetName}";

    [GeneratedRegex(@"^.*/Resources/(?<relativePath>.*/)(?:(?<filename>.*)\.(?<ext>.+)|(?<filename>[^.]+))$")]
    private static partial Regex BelowResources();
}
