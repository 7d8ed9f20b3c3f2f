/*
 * Groups the states of each battle mode's field into phases such as started or ended. Each mode
 * has its own state enum, so each gets its own methods, and the states that count as ended differ
 * between modes. The methods only test the value passed in and keep no state.
 */
namespace Solvane.Share.Enums;

// How far a battle field has come.

public static class QuestBattleFieldStateExtensions
{
    /// <summary>
    /// Works by exclusion: states other than these two count as started, including ended ones and
    /// any added later.
    /// </summary>
    public static bool IsBattleStarted(this QuestBattleFieldState value) =>
        value is not (QuestBattleFieldState.Created or QuestBattleFieldState.WaitingForStart);

    /// <summary>
    /// Already true at Winning or Losing, before Finished is reached.
    /// </summary>
    public static bool IsEnd(this QuestBattleFieldState value) =>
        value is QuestBattleFieldState.Winning or QuestBattleFieldState.Losing or QuestBattleFieldState.Finished;

    public static bool IsEpisodeTime(this QuestBattleFieldState value) =>
        value is QuestBattleFieldState.WaveBeforeEpisode or QuestBattleFieldState.WaveAfterEpisode;
}

public static class TrainingBattleFieldStateExtensions
{
    /// <summary>
    /// The waiting state before Finished already counts as the end, as it does for the colosseum
    /// enemy battle.
    /// </summary>
    public static bool IsEnd(this TrainingBattleFieldState value) =>
        value is TrainingBattleFieldState.FinishWait or TrainingBattleFieldState.Finished;
}

public static class GuildBattleEnumExtensions
{
    public static bool IsEnd(this GuildBattleFieldState value) => value is GuildBattleFieldState.Finishing or GuildBattleFieldState.Finished;
}

public static class RagnarokBattleEnumExtensions
{
    public static bool IsEnd(this RagnarokBattleFieldState value) =>
        value is RagnarokBattleFieldState.Finishing or RagnarokBattleFieldState.Finished;
}

public static class ColosseumEnemyBattleFieldStateExtensions
{
    public static bool IsBattleStarted(this ColosseumEnemyBattleFieldState value) =>
        value is not (ColosseumEnemyBattleFieldState.Created or ColosseumEnemyBattleFieldState.WaitingForStart);

    public static bool IsEnd(this ColosseumEnemyBattleFieldState value) =>
        value is ColosseumEnemyBattleFieldState.FinishWait or ColosseumEnemyBattleFieldState.Finished;
}
