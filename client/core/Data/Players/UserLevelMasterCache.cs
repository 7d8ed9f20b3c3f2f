/*
 * Answers which level an amount of experience gives and how much experience a level spans. The
 * rows are keyed by level for the spans and indexed by TotalExp for the way back from experience
 * to level.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Data.User;

/// <summary>The experience at which each level of the player begins.</summary>
public static class UserLevelMasterCache
{
    internal static readonly MasterTable<int, UserLevelMasterResponse> Table =
        new(nameof(UserLevelMasterCache), data => data.UserLevelMasterResponse, level => level.Level);

    /// <summary>
    /// Keyed by the total because a player's experience rarely equals a row's exactly;
    /// GetLevelByExp asks for the closest row below instead of an exact match.
    /// </summary>
    private static readonly TableIndex<long, UserLevelMasterResponse> byTotalExp = Table.By(level => level.TotalExp);

    public static IReadOnlyDictionary<int, UserLevelMasterResponse> ByLevel => Table.Unique;

    public static UserLevelMasterResponse GetLevelByExp(long exp) => byTotalExp.ClosestBelow(exp);

    /// <summary>Where the level begins.</summary>
    public static long GetNeedExpFrom(int currentLevel) => ByLevel[currentLevel].TotalExp;

    /// <summary>Where the next one begins.</summary>
    public static long GetNeedExpTo(int currentLevel) => ByLevel[currentLevel + 1].TotalExp;

    /// <summary>
    /// If level 5 begins at 400 and level 6 at 650, level 5 gives 650 - 400 = 250. The last level
    /// has no row after it, so there GetNeedExpTo throws, and this with it; check for the last
    /// level before calling.
    /// </summary>
    public static long GetTotalNeedExpByLevel(int currentLevel) => GetNeedExpTo(currentLevel) - GetNeedExpFrom(currentLevel);
}
