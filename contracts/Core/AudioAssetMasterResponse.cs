namespace Solvane.Share.Responses.Audio;

[MessagePackObject]
public class AudioAssetMasterResponse
{
    [Key(0)]
    public int AudioAssetId { get; set; }

    [Key(1)]
    public string AudioName { get; set; } = null!;

    /// <summary>Asset bundle that holds it.</summary>
    [Key(2)]
    public string AssetBundleName { get; set; } = null!;

    /// <summary>Kind of audio.</summary>
    [Key(3)]
    public AudioCategory AudioCategory { get; set; }

    [Key(4)]
    public string AudioFilePath { get; set; } = null!;
}
