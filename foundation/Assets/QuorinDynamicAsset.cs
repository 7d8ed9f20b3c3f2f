using System.Text.RegularExpressions;

namespace Talmet.Quorin.Asset;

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
