/*
 * Finds a skill's category icon in a sprite atlas by a name built from its type, rank and
 * category.
 */
using Solvane.Tools.PackedSprite;

namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>The icons of what skills do, framed by rank.</summary>
public class SkillCategoryAtlas : ScriptComponent
{
    [Stored]
    private SpriteAtlas? atlas;

    /// <summary>
    /// Rank 3 and category 2 of a Spectacle skill give "skillcategory_spectacle_3_2", so
    /// renumbering either enum breaks the lookup. The atlas found on the object is kept for later
    /// calls.
    /// </summary>
    public Sprite? GetSprite(CharacterRank rank, CommandSkillCategory category, CommandSkillType type) => category == CommandSkillCategory.None
        ? null
        : (atlas = atlas.Alive() ?? GetComponent<SpriteAtlas>()!).GetSprite($"skillcategory{(type == CommandSkillType.Spectacle ? "_spectacle" : "")}_{(int)rank}_{(int)category}");
}
