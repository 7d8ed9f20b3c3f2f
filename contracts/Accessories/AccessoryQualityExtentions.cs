/*
 * Gives a new accessory's luck from its quality by way of an enum whose numbers are the luck
 * itself; a quality outside the three listed throws NotSupportedException.
 */
namespace Solvane.Share.Enums;

/// <summary>The luck of a new accessory, by its quality.</summary>
public enum AccessoryDefaultLuckValue
{
    CQ = 1,
    HQ = 5,
    /// <summary>
    /// GetMaxLimitBreakMixLuck adds this to the ordinary cap, so rank N ends at 30 + 20 = 50.
    /// </summary>
    SHQ = 20,
}

public static class AccessoryQualityExtentions
{
    public static int GetDefaultLuckValue(this AccessoryQuality quality) => (int)(quality switch
    {
        AccessoryQuality.CQ => AccessoryDefaultLuckValue.CQ,
        AccessoryQuality.HQ => AccessoryDefaultLuckValue.HQ,
        AccessoryQuality.SHQ => AccessoryDefaultLuckValue.SHQ,
        _ => throw new NotSupportedException("存在しないQualityです"),
    });
}
