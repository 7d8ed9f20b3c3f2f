/*
 * Keeps a skill category and its picture in step, by drawing anew each time the property is set.
 */
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Shows what kind of thing a command skill does.</summary>
public sealed class CommandSkillCategoryIconSelector : TalmetBehaviour
{
    [Stored]
    private CommandSkillCategory commandSkillCategory = CommandSkillCategory.Attack;

    [Stored]
    public ImageElement CommandSkillCategoryImage { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector IconsAtlas { get; set; } = null!;

    public CommandSkillCategory CommandSkillCategory
    {
        get => commandSkillCategory;
        set
        {
            commandSkillCategory = value;
            CommandSkillCategoryImage.Sprite = IconsAtlas.GetSprite(value);
        }
    }

    /// <summary>
    /// Passes the stored field through the setter, because a value that was only stored has not
    /// been drawn yet.
    /// </summary>
    protected override void OnInitialize() => CommandSkillCategory = commandSkillCategory;
}
