/*
 * Shows the state of a stone lock through two images, the button's stone and the crack on it. The
 * button's sprite depends on the type of button and the crack's on the release level;
 * SetCrackImage also plays the sound of the level. A type without a sprite leaves the image as it
 * is.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Audio;

namespace Assets.Scripts.Areas.Battle.Components;

/// <summary>The stone over a skill's button, which cracks further with each tap.</summary>
public sealed class StoneLockEffect : TalmetBehaviour
{
    private static readonly Color unusable = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Null until the first call of SetCrackImage, so that the first level is shown whichever it
    /// is, the initial one included.
    /// </summary>
    private StoneLockReleaseLevelType? currentLevelType;

    [Stored]
    public Image CrackImage { get; set; } = null!;

    [Stored]
    public Image ButtonImage { get; set; } = null!;

    [Stored]
    public Sprite? CrackInitialSprite { get; set; }

    [Stored]
    public Sprite? CrackLevel1Sprite { get; set; }

    [Stored]
    public Sprite? CrackLevel2Sprite { get; set; }

    [Stored]
    public Sprite? CrackLevel3Sprite { get; set; }

    [Stored]
    public Sprite? NormalButtonSprite { get; set; }

    [Stored]
    public Sprite? SpecialButtonSprite { get; set; }

    [Stored]
    public Sprite? HexagonButtonSprite { get; set; }

    /// <summary>
    /// Empty for the initial level and for unknown ones, which SetCrackImage takes as silence.
    /// </summary>
    public static string GetLevelUpSe(StoneLockReleaseLevelType afterLevelType) => afterLevelType switch
    {
        StoneLockReleaseLevelType.Level1 => "SE_6709",
        StoneLockReleaseLevelType.Level2 => "SE_6710",
        StoneLockReleaseLevelType.Level3 => "SE_6711",
        _ => "",
    };

    public Sprite? GetStoneLockButtonSprite(SkillButtonType buttonType) => buttonType switch
    {
        SkillButtonType.Normal => NormalButtonSprite,
        SkillButtonType.Special => SpecialButtonSprite,
        SkillButtonType.Hexagon => HexagonButtonSprite,
        _ => null,
    };

    public Sprite? GetStoneLockCrackSprite(StoneLockReleaseLevelType levelType) => levelType switch
    {
        StoneLockReleaseLevelType.Initial => CrackInitialSprite,
        StoneLockReleaseLevelType.Level1 => CrackLevel1Sprite,
        StoneLockReleaseLevelType.Level2 => CrackLevel2Sprite,
        StoneLockReleaseLevelType.Level3 => CrackLevel3Sprite,
        _ => null,
    };

    /// <summary>
    /// A null from the lookup, for an unknown type or a sprite that is not assigned, keeps the
    /// present sprite instead of clearing the image.
    /// </summary>
    public void SetButtonSprite(SkillButtonType buttonType) => ButtonImage.Sprite = GetStoneLockButtonSprite(buttonType) ?? ButtonImage.Sprite;

    public void SetCrackImage(StoneLockReleaseLevelType levelType)
    {
        // Keeps a repeated level from sounding again: Level1 twice in a row plays SE_6709 once.
        if (currentLevelType == levelType)
        {
            return;
        }

        // Remembered before the sprite is looked up, so a level without a sprite counts as shown
        // too, and its sound is still played.
        currentLevelType = levelType;
        CrackImage.Sprite = GetStoneLockCrackSprite(levelType) ?? CrackImage.Sprite;
        if (GetLevelUpSe(levelType) is { Length: > 0 } cue)
        {
            SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition(cue);
        }
    }

    /// <summary>
    /// Changes the tint alone; whether the button takes taps is not touched here.
    /// </summary>
    public void SetStoneLockInteractive(bool isEnable) => ButtonImage.Color = isEnable ? Color.White : unusable;
}
