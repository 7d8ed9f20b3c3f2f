/*
 * Names the character book steps that carry a reward, in two enums with the same members and
 * numbers, so a cast from one to the other keeps the step while the Term attributes give each its
 * own text.
 */
namespace Solvane.Share.Enums;

public enum AccessoryBookViewType
{
    Unrestricted = 0,
    OwnedOnly = 1,
}

public enum CharacterBookRewardCategory
{
    [Term(Term.Book.CharacterFirstGetReward)]
    FirstGet = 1,

    [Term(Term.Book.BreakNum0LevelMaxReward)]
    FirstLevelMax = 2,

    [Term(Term.Book.BreakNum1LevelMaxReward)]
    SecondLevelMax = 3,

    [Term(Term.Book.SkillLevelMaxReward)]
    SkillLevelMax = 4,
}

/// <summary>The same as <see cref="CharacterBookRewardCategory"/>, in whole sentences.</summary>
public enum CharacterBookRewardDescCategory
{
    [Term(Term.Book.CharacterFirstGetRewardDesc)]
    FirstGet = 1,

    [Term(Term.Book.BreakNum0LevelMaxRewardDesc)]
    FirstLevelMax = 2,

    [Term(Term.Book.BreakNum1LevelMaxRewardDesc)]
    SecondLevelMax = 3,

    [Term(Term.Book.SkillLevelMaxRewardDesc)]
    SkillLevelMax = 4,
}
