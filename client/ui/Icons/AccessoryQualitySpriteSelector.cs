namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The badges of an accessory's quality. One that is worn for its looks has its own.</summary>
public class AccessoryQualitySpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite IconQuality10 { get; set; } = null!;

    [Stored]
    public Sprite IconQuality20 { get; set; } = null!;

    [Stored]
    public Sprite IconQuality30 { get; set; } = null!;

    [Stored]
    public Sprite IconQualityAvatar { get; set; } = null!;

    public Sprite? GetSprite(AccessoryQuality quality, bool isFashionable) => quality switch
    {
        _ when isFashionable => IconQualityAvatar,
        AccessoryQuality.CQ => IconQuality10,
        AccessoryQuality.HQ => IconQuality20,
        AccessoryQuality.SHQ => IconQuality30,
        _ => null,
    };
}
