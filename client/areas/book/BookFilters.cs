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
}

[Flags]
public enum ReceiveBookRewardType
{
    [Label("已取得")]
    Acquired = 1,

    [Label("未取得")]
    Unacquired = 2,
}

public static class BookEnumsExtensions
{
    /// <summary>Whether characters that have evolved so many times are shown.</summary>
    public static bool IsView(this EvolutionFilterType value, int evolutionCount) => evolutionCount switch
    {
        0 => value.HasFlag(EvolutionFilterType.Evolution0),
        1 => value.HasFlag(EvolutionFilterType.Evolution1),
        _ => throw new NotImplementedException($"定義されていないEvolutionCountです。EvolutionCount:{evolutionCount}"),
    };
}
