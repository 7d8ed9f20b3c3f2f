namespace Solvane.Quorin.Areas.Gacha.Presenters;

/// <summary>The badge of a character's rank.</summary>
public sealed class GachaCharacterRankSpriteSelector : ScriptComponent
{
    [Stored]
    public ImageElement RankImage { get; set; } = null!;

    /// <summary>From the lowest rank up.</summary>
    [Stored]
    public Sprite[] Badges { get; set; } = [];

    public CharacterRank Rank
    {
        get;
        set => SetImage(field = value);
    } = CharacterRank.N;

    /// <summary>What is no rank leaves the badge as it is.</summary>
    public void SetImage(CharacterRank rank) =>
        RankImage.Sprite = Badges.ElementAtOrDefault(Array.IndexOf([CharacterRank.N, CharacterRank.R, CharacterRank.SR, CharacterRank.SSR], rank)) ?? RankImage.Sprite;
}
