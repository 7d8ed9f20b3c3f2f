/*
 * Enums for the growth, rank and roles of characters.
 */
namespace Solvane.Share.Enums;

public enum CharacterGrowMaterialType
{
    ExperienceMaterial = 1,
    SkillLevelMaterial = 2,
}

public enum CharacterGrowRewardType
{
    MaxReward = 1,
    FullMaxReward = 2,
}

public enum CharacterRank
{
    Unspecified = 0,
    N = 100,
    R = 200,
    SR = 300,
    SSR = 400,
}

[Flags]
public enum CharacterRoleTypes
{
    None = 0,
    Fighter = 1,
    Sorcerer = 2,
    Supporter = 4,
    Healer = 8,
    /// <summary>
    /// Every role bit together: 1 + 2 + 4 + 8. A new role needs the next free bit and a larger All.
    /// </summary>
    All = 15,
}
