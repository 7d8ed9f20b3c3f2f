/*
 * Defines the flag enums behind the book filters, with the tests that apply two of them to
 * character entries. In these enums All is the union of the two single choices, 1 and 2, so
 * HasFlag succeeds on it for either one. The numbers matter: a new choice needs its own bit and a
 * larger All.
 */
using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;
using Solvane.Share;

namespace Solvane.Quorin.Core.Enums;

[Flags]
public enum EvolutionFilterType
{
    [Label("進化後")]
    Evolution1 = 1,

    [Label("進化前")]
    Evolution0 = 2,

    All = 3,
}

[Flags]
public enum CharacterBookRewardCategoryFilterType
{
    [Label("角色LvMAX")]
    LevelMax = 1,

    [Label("技能LvMAX")]
    SkillLevelMax = 2,

    All = 3,
}

[Flags]
public enum HasItemFilterType
{
    [Label("已取得")]
    HasItem = 1,

    [Label("未取得")]
    HasNotItem = 2,

    All = 3,
}

[Flags]
public enum ReceiveBookRewardType
{
    [Label("已取得")]
    Acquired = 1,

    [Label("未取得")]
    Unacquired = 2,

    All = 3,
}

/// <summary>
/// The reward test compares by equality, not by flag, so All and 0 let an entry through unexamined.
/// An unreceived FirstLevelMax reward maps to LevelMax, 1, and shows its entry under that choice,
/// but not by itself under SkillLevelMax, 2. Other reward categories map to 0, which matches
/// neither. An evolution count besides 0 and 1 throws.
/// </summary>
public static class BookEnumsExtensions
{
    /// <summary>With just one kind of reward chosen, only entries that still have one of that kind to give are shown.</summary>
    public static bool IsView(this CharacterBookRewardCategoryFilterType value, CharacterBookUnit entry) =>
        value is not (CharacterBookRewardCategoryFilterType.LevelMax or CharacterBookRewardCategoryFilterType.SkillLevelMax)
        || entry.Rewards.Any(reward => !reward.IsReceiveReward && value == reward.RewardCategory switch
        {
            CharacterBookRewardCategory.FirstLevelMax or CharacterBookRewardCategory.SecondLevelMax => CharacterBookRewardCategoryFilterType.LevelMax,
            CharacterBookRewardCategory.SkillLevelMax => CharacterBookRewardCategoryFilterType.SkillLevelMax,
            _ => 0,
        });

    /// <summary>Whether characters that have evolved so many times are shown.</summary>
    public static bool IsView(this EvolutionFilterType value, int evolutionCount) => evolutionCount switch
    {
        0 => value.HasFlag(EvolutionFilterType.Evolution0),
        1 => value.HasFlag(EvolutionFilterType.Evolution1),
        _ => throw new NotImplementedException($"定義されていないEvolutionCountです。EvolutionCount:{evolutionCount}"),
    };
}
