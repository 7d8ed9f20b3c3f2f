/*
 * Picks a character's rank badge and a rank's frame from sprites stored on the component. The
 * badge is looked up by character id, as it depends on evolution too, while the frame needs only
 * the rank.
 */
using Solvane.Quorin.Data.Character;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>The badge and the frame of each rank. Who has evolved has another badge.</summary>
public sealed class CharacterRaritySpriteSelector : TalmetBehaviour
{
    [Stored]
    public Sprite NSprite { get; set; } = null!;

    [Stored]
    public Sprite NEvolutionSprite { get; set; } = null!;

    [Stored]
    public Sprite RSprite { get; set; } = null!;

    [Stored]
    public Sprite REvolutionSprite { get; set; } = null!;

    [Stored]
    public Sprite SrSprite { get; set; } = null!;

    [Stored]
    public Sprite SrEvolutionSprite { get; set; } = null!;

    [Stored]
    public Sprite SsrSprite { get; set; } = null!;

    [Stored]
    public Sprite SsrEvolutionSprite { get; set; } = null!;

    /// <summary>From the lowest rank to the highest.</summary>
    [Stored]
    public Sprite[] Frames { get; set; } = [];

    public Sprite? GetSprite(int characterId)
    {
        var master = CharacterMasterCache.ByCharacterId[characterId];
        // A single evolution is enough, and further ones change nothing.
        var isEvolved = master.EvolutionCount >= 1;
        return master.Rank switch
        {
            CharacterRank.N => isEvolved ? NEvolutionSprite : NSprite,
            CharacterRank.R => isEvolved ? REvolutionSprite : RSprite,
            CharacterRank.SR => isEvolved ? SrEvolutionSprite : SrSprite,
            CharacterRank.SSR => isEvolved ? SsrEvolutionSprite : SsrSprite,
            _ => null,
        };
    }

    /// <summary>
    /// Ranks are numbered in hundreds: 100 gives index 0 and 300 gives index 2. A rank of 0 gives
    /// -1, for which ElementAtOrDefault returns null, as it does past the end.
    /// </summary>
    public Sprite? GetFrameSprite(CharacterRank rank) => Frames.ElementAtOrDefault(((int)rank / 100) - 1);
}
