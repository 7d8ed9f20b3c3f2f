namespace Talmet.Quorin.Asset;

/// <summary>Where an asset lives.</summary>
public enum QuorinDynamicAssetType
{
    /// <summary>It ships with the game.</summary>
    Resource,

    /// <summary>It comes from the server in a bundle.</summary>
    AssetBundle,
}

/// <summary>Says which asset is meant, whatever its type.</summary>
public interface IQuorinDynamicAsset
{
    QuorinDynamicAssetType AssetType { get; }

    string? AssetName { get; }

    /// <summary>The bundle that holds it.</summary>
    string? AssetBundleName { get; }

    /// <summary>Its path in the project.</summary>
    string AssetPath { get; }

    /// <summary>The path by which <see cref="Resources"/> know it; empty for assets of bundles.</summary>
    string ResourcePath { get; }
}
