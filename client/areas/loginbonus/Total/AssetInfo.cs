namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

/// <summary>Where an asset is found.</summary>
/// <param name="AssetPath">Below the folder of all downloaded assets.</param>
public sealed record AssetInfo(string AssetBundleName, string AssetName, string AssetPath);
