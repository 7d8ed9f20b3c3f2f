namespace Solvane.Share.Responses.Asset;

/// <summary>A reference to one asset in an asset bundle.</summary>
[MessagePackObject]
public class QuorinAssetSourceResponse
{
    /// <summary>Name of the asset inside its bundle.</summary>
    [Key(0)]
    public string AssetName { get; set; } = null!;

    /// <summary>Name of the asset bundle that holds the asset.</summary>
    [Key(1)]
    public string AssetBundleName { get; set; } = null!;

    /// <summary>Path of the asset in the project's asset tree.</summary>
    [Key(2)]
    public string _assetPath { get; set; } = null!;

    /// <inheritdoc cref="_assetPath"/>
    [IgnoreMember]
    public string AssetPath
    {
        get => _assetPath;
        set => _assetPath = value;
    }
}
