namespace Solvane.Quorin.Core;

/// <summary>A downloaded file that isn't the one that its manifest means.</summary>
public sealed class AssetFileBrokenException(string message) : Exception(message);
