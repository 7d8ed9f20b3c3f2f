/*
 * Picks the colour in which a rank's name is written: R, SR and SSR each have their own, and
 * whatever other value comes in falls back to the dark font colour.
 */
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

public static class AccessoryRankExtentions
{
    /// <summary>For names on light paper.</summary>
    public static Color RankColor(this AccessoryRank rank) => rank switch
    {
        AccessoryRank.R => new Color32(0, 0, 255),
        AccessoryRank.SR => SolvaneColor.UIFontColor.OrangeForLight,
        AccessoryRank.SSR => new Color32(128, 0, 128),
        _ => SolvaneColor.UIFontColor.Dark,
    };
}
