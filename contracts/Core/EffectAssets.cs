using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Effect;

[MessagePackObject]
public class CameraEffectAssetMasterResponse
{
    [Key(0)]
    public int EffectId { get; set; }

    /// <summary>An animation clip for the camera, loaded from its bundle.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}

[MessagePackObject]
public class VisualEffectAssetMasterResponse
{
    [Key(0)]
    public int EffectId { get; set; }

    [Key(1)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}
