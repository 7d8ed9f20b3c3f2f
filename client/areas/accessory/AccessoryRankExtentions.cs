namespace Solvane.Quorin.Areas.Accessory.Scripts;

public static class AccessoryRankExtentions
{
    public static Color RankColor(this AccessoryRank rank) => rank switch
    {
        AccessoryRank.R => new Color32(0, 0, 255),
        AccessoryRank.SR => new Color32(255, 208, 0),
        AccessoryRank.SSR => new Color32(128, 0, 128),
        _ => Color.White,
    };
}
