/*
 * Defines the states of a training battle field and the steps of its sync handshake.
 */
namespace Solvane.Share.Enums;

public enum TrainingBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    BattleEnding = 3,
    Winning = 4,
    Losing = 5,
    FinishWait = 6,
    Finished = 7,
    /// <summary>
    /// Numerically above Finished, so a test such as state &gt;= Finished would also match this
    /// state.
    /// </summary>
    WaitingForSync = 8,
}

public enum TrainingBattleSyncType
{
    None = 0,
    BattleStart = 1,
    BattleAfter = 2,
    Winning = 3,
    Won = 4,
    Losing = 5,
    Lost = 6,
    SpecialSkill = 9,
}
