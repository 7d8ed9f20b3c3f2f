namespace Solvane.Quorin.Core.Extensions;

public static class CharacterRankExtentions
{
    /// <summary>What draws call characters of the rank.</summary>
    public static string ToRankGroupName(this CharacterRank rank) => rank switch
    {
        CharacterRank.N => Term.Gacha.NormalCharacterName.GetTerm(),
        CharacterRank.R => Term.Gacha.RareCharacterName.GetTerm(),
        CharacterRank.SR => Term.Gacha.SRareCharacterName.GetTerm(),
        CharacterRank.SSR => Term.Gacha.SSRareCharacterName.GetTerm(),
        _ => throw new ArgumentOutOfRangeException(nameof(rank), rank, null),
    };

    public static string ToRankName(this CharacterRank rank) =>
        rank is CharacterRank.N or CharacterRank.R or CharacterRank.SR or CharacterRank.SSR
            ? rank.ToString()
            : throw new ArgumentOutOfRangeException(nameof(rank), rank, null);
}
