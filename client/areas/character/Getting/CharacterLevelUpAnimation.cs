/*
 * Fills the panel for a character the player already had with the level and the skill level before
 * and after the gain. SetGachaCharacter does this and also sets the flags that the base class
 * reads through IsSkillLevelUp and IsSkillMax when it starts the effect. It must therefore run
 * before AppearAnimation, or the effect would play with the initial flags.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>For a character whom the player had already, and who grows by it.</summary>
public sealed class CharacterLevelUpAnimation : CharacterAnimationBase
{
    /// <summary>
    /// Skill levels arrive multiplied by this number. It is a float so that the division keeps
    /// fractions: 25000 becomes 2.5, not 2.
    /// </summary>
    private const float RawSkillLevel = 10000;

    private readonly ReactiveProperty<ICharacterGetResult?> character = new();
    private bool isSkillLevelUp = true;
    /// <summary>
    /// True when the skill was at its maximum already and this gain did not raise it.
    /// </summary>
    private bool isBeforeMaxSkillLevel;

    [Stored]
    public TextElement BeforeLevel { get; set; } = null!;

    [Stored]
    public TextElement AfterLevel { get; set; } = null!;

    /// <summary>Stands there instead of the highest level.</summary>
    [Stored]
    public TextElement MaxLevel { get; set; } = null!;

    /// <summary>Leads from the level before to the one after.</summary>
    [Stored]
    public UIElement BeforeLevelImage { get; set; } = null!;

    [Stored]
    public TextElement BeforeSkillLevel { get; set; } = null!;

    [Stored]
    public TextElement AfterSkillLevel { get; set; } = null!;

    [Stored]
    public TextElement MaxSkillLevel { get; set; } = null!;

    [Stored]
    public UIElement BeforeSkillLevelImage { get; set; } = null!;

    [Stored]
    public TextElement SkillName { get; set; } = null!;

    [Stored]
    public Gauge ExpGauge { get; set; } = null!;

    /// <summary>The element of the skill.</summary>
    [Stored]
    public ImageElement ElementIcon { get; set; } = null!;

    [Stored]
    public ElementIconSpriteSelector ElementIconSelector { get; set; } = null!;

    public IReadOnlyReactiveProperty<ICharacterGetResult?> Character => character;

    public override void SetGachaCharacter(ICharacterGetResult characterResult)
    {
        base.SetGachaCharacter(characterResult);
        // Set before the effect starts, since IsSkillMax looks at this value and answers false
        // while it is null.
        character.Value = characterResult;
        ShowLevel(characterResult);
        ShowSkill(characterResult);
    }

    protected override bool IsFirstGet() => false;

    protected override bool IsSkillLevelUp() => isSkillLevelUp;

    /// <summary>
    /// True only if this very gain reached the maximum. From 40000 to a highest 50000 it is true;
    /// from 50000 to 50000 it is false.
    /// </summary>
    protected override bool IsSkillMax() => character.Value is { IsSkillLevelMax: true } && !isBeforeMaxSkillLevel;

    private void ShowLevel(ICharacterGetResult result)
    {
        var master = CharacterMasterCache.ByCharacterId[result.SolvaneObject!.ObjectId];
        var own = ApplicationContext.Current.User.CharacterList.GetCharacterByGroupId(master.CharacterGroupId);
        // The player's own character may have another limit than the master data, so theirs comes
        // first and the master's serves only if none is found.
        var maxLevel = own?.CurrentMaxLevel ?? master.CurrentMaxLevel;
        // Growth is judged by experience, not by level: a gain that stays within level 12 still
        // shows 12 before and 12 after.
        var (isMax, hasGrown) = (result.AfterLevel == maxLevel, result.IsFirstGet || result.BeforeExp != result.AfterExp);
        (BeforeLevel.Text, AfterLevel.Text) = ($"{result.BeforeLevel}", $"{result.AfterLevel}");
        BeforeLevel.ShowInPlace(hasGrown);
        BeforeLevelImage.ShowInPlace(hasGrown);
        // Just one of MaxLevel and AfterLevel is visible. Going from 30 to 40 with a limit of 40
        // shows 30, the image and MaxLevel.
        MaxLevel.ShowInPlace(isMax);
        AfterLevel.ShowInPlace(!isMax);
        ExpGauge.Value.Value = ApplicationContext.Current.CharacterGrowLogics.GetExpGaugePercentage(master.Rank, result.AfterExp, maxLevel);
    }

    private void ShowSkill(ICharacterGetResult result)
    {
        // The skill is found in two steps, from the character's id to its CommandSkillId and from
        // there to the skill.
        var skill = CommandSkillMasterCache.ByCommandSkillId[CharacterMasterCache.ByCharacterId[result.SolvaneObject!.ObjectId].CommandSkillId];
        SkillName.Text = skill.Name;
        // If the selector has no sprite for the element, the icon keeps the one it has.
        ElementIcon.Sprite = ElementIconSelector.GetSprite(skill.Element) ?? ElementIcon.Sprite;
        isSkillLevelUp = result.AfterRawSkillLevel > result.BeforeRawSkillLevel;
        // Needs the isSkillLevelUp just computed, so these two lines must keep their order.
        isBeforeMaxSkillLevel = result.IsSkillLevelMax && !isSkillLevelUp;
        // The invariant culture gives a decimal point in every language, as in 2.5.
        BeforeSkillLevel.Text = (result.BeforeRawSkillLevel / RawSkillLevel).ToString(CultureInfo.InvariantCulture);
        AfterSkillLevel.Text = (result.AfterRawSkillLevel / RawSkillLevel).ToString(CultureInfo.InvariantCulture);
        // A skill that was perfect before has nothing to compare, so only MaxSkillLevel remains.
        BeforeSkillLevel.ShowInPlace(!isBeforeMaxSkillLevel);
        BeforeSkillLevelImage.ShowInPlace(!isBeforeMaxSkillLevel);
        AfterSkillLevel.ShowInPlace(!result.IsSkillLevelMax);
        MaxSkillLevel.ShowInPlace(result.IsSkillLevelMax);
    }
}
