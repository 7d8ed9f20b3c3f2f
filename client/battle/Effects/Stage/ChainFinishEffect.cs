/*
 * Puts the sprite that stands for a count of players into both the number and the flash over it.
 */
namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The number of players who felled the last boss together.</summary>
public sealed class ChainFinishEffect : TalmetBehaviour
{
    [Stored]
    public Sprite NumberTwoSprite { get; set; } = null!;

    [Stored]
    public Sprite NumberThreeSprite { get; set; } = null!;

    [Stored]
    public Sprite NumberFourSprite { get; set; } = null!;

    [Stored]
    public SpriteRenderer NumberImage { get; set; } = null!;

    /// <summary>The flash over the number.</summary>
    [Stored]
    public SpriteRenderer NumberWhiteImage { get; set; } = null!;

    public void SwitchImage(int chainCount)
    {
        // A count of 1 or less leaves both renderers as they were.
        if (chainCount > 1)
        {
            // Both renderers get the same sprite, so that the flash keeps the outline of the
            // number. A count of 5 also shows the sprite for four.
            NumberImage.Sprite = NumberWhiteImage.Sprite = chainCount switch
            {
                2 => NumberTwoSprite,
                3 => NumberThreeSprite,
                _ => NumberFourSprite,
            };
        }
    }
}
