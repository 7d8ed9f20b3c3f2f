/*
 * Groups battle field states and types with constant patterns, so a newly added enum member
 * answers false until it is listed here.
 */
namespace Solvane.Shared.Enums;

public static class ColosseumPlayerBattleEnumExtensions
{
    /// <summary>
    /// BattleEnding does not count as ended yet.
    /// </summary>
    public static bool IsEnd(this ColosseumPlayerBattleFieldState value) =>
        value is ColosseumPlayerBattleFieldState.FinishWait or ColosseumPlayerBattleFieldState.Finished;

    public static bool IsRankingBattle(this ColosseumPlayerBattleFieldType value) =>
        value is ColosseumPlayerBattleFieldType.RankingBattle
            or ColosseumPlayerBattleFieldType.RankingPracticeBattle
            or ColosseumPlayerBattleFieldType.RankingDailyRewardBattle;
}
