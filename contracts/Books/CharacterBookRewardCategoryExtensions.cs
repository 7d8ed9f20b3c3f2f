/*
 * Sorts reward steps into the two level-max ones and the skill-level-max one; FirstGet is false
 * for both tests.
 */
namespace Solvane.Share.Enums;

public static class CharacterBookRewardCategoryExtensions
{
    public static bool IsLevelMaxRewardCategory(this CharacterBookRewardCategory value) =>
        value is CharacterBookRewardCategory.FirstLevelMax or CharacterBookRewardCategory.SecondLevelMax;

    public static bool IsSkillLevelMaxRewardCategory(this CharacterBookRewardCategory value) => value == CharacterBookRewardCategory.SkillLevelMax;
}
