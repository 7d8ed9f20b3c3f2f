using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Core.Enums;

public static class GachaDrawDetailRankGroupExtensions
{
    public static Color ToColor(this GachaDrawDetailRankGroup value) => value switch
    {
        GachaDrawDetailRankGroup.Item => SolvaneColor.GachaItemRankColor.Item,
        GachaDrawDetailRankGroup.NormalCharacter => SolvaneColor.GachaItemRankColor.NormalCharacter,
        GachaDrawDetailRankGroup.RareCharacter => SolvaneColor.GachaItemRankColor.RareCharacter,
        GachaDrawDetailRankGroup.SRareCharacter => SolvaneColor.GachaItemRankColor.SRareCharacter,
        GachaDrawDetailRankGroup.SSRareCharacter => SolvaneColor.GachaItemRankColor.SSRareCharacter,
        _ => throw new ArgumentOutOfRangeException($"GachaDrawDetailRankGroup:{value}"),
    };
}
