/*
 * Holds the colosseum's numeric codes for results, reward boxes, enemy battle flow, power limits,
 * effects and matching. MessagePack by default writes an enum as its number, so renumbering a
 * member changes what exchanged data means.
 */
namespace Solvane.Share.Enums;

public enum ColosseumBattleResultType
{
    [Label("未判定")]
    Undecided = 0,

    [Label("勝利")]
    Victory = 1,

    [Label("敗北")]
    Defeat = 2,
}

/// <summary>
/// No member is 0, so a default, unset value names no box.
/// </summary>
public enum ColosseumBattleRewardBoxType
{
    Purple = 400,
    Gold = 300,
    Silver = 200,
    Bronze = 100,
}

public enum ColosseumEnemyBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    BattleEnding = 3,
    Winning = 4,
    Losing = 5,
    FinishWait = 6,
    Finished = 7,
    WaitingForSync = 8,
}

public enum ColosseumEnemyBattleSyncType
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

public enum ColosseumPowerLimit
{
    [Label("2000制限")]
    Limit2000 = 2000,

    [Label("3000制限")]
    Limit3000 = 3000,

    [Label("4000制限")]
    Limit4000 = 4000,

    /// <summary>
    /// Equals int.MaxValue, so no int power exceeds it; default(ColosseumPowerLimit) is 0, not this
    /// member.
    /// </summary>
    [Label("無制限")]
    None = 2147483647,
}

public enum ColosseumSpecialEffectType
{
    Fire = 1,
    Thunder = 2,
    Water = 3,
    Light = 4,
    Dark = 5,
    Confusion = 6,
    Paralysis = 7,
    Sleep = 8,
    Blindness = 9,
    Curse = 10,
    Poison = 11,
}

public enum MatchingState
{
    NotEntered = 0,
    Entered = 1,
    Matched = 2,
    Error = 3,
    NotMatched = 4,
    NotEnterdOrMatched = 5,
    Canceled = 6,
    ConditionFailed = 99,
    AlreadyStarted = 100,
}
