namespace Solvane.Quorin.Areas.Guild.Scripts;

/// <summary>The emblems of the guild ranks, from the lowest to the highest.</summary>
public sealed class GuildRankIconSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite[] RankIcons { get; set; } = [];

    [Stored]
    public Sprite[] RankIconMasks { get; set; } = [];

    public Sprite? GetIconByRank(GuildRank rank) => Pick(RankIcons, rank);

    public Sprite? GetIconMaskByRank(GuildRank rank) => Pick(RankIconMasks, rank);

    private static Sprite? Pick(Sprite[] sprites, GuildRank rank) => sprites.ElementAtOrDefault(Array.IndexOf(Enum.GetValues<GuildRank>(), rank));
}
