/*
 * Maps a skill's category to one of four stored sprites, without regard to rank or type.
 */
namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The icons of the kinds of skills.</summary>
public class SkillThumnailSkillCategoryIconSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite AttackSprite { get; set; } = null!;

    [Stored]
    public Sprite SupportSprite { get; set; } = null!;

    [Stored]
    public Sprite WeakeningkSprite { get; set; } = null!;

    [Stored]
    public Sprite HealSprite { get; set; } = null!;

    /// <summary>
    /// A category outside these four, such as None, gives null, so the caller must cope with having
    /// no icon to show.
    /// </summary>
    public Sprite? GetSprite(CommandSkillCategory category) => category switch
    {
        CommandSkillCategory.Attack => AttackSprite,
        CommandSkillCategory.Support => SupportSprite,
        CommandSkillCategory.Weakening => WeakeningkSprite,
        CommandSkillCategory.Heal => HealSprite,
        _ => null,
    };
}
