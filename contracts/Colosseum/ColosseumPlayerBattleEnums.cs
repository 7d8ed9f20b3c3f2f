/*
 * Holds the states, kinds and sync steps of a colosseum battle; the numbers are explicit because
 * field types travel in MessagePack messages.
 */
namespace Solvane.Shared.Enums;

public enum ColosseumPlayerBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    BattleEnding = 3,
    FinishWait = 4,
    Finished = 5,
    /// <summary>
    /// Numbered above Finished yet not an end state, so test with IsEnd, not by order.
    /// </summary>
    WaitingForSync = 6,
}

public enum ColosseumPlayerBattleFieldType
{
    None = 0,
    TutorialBattle = 1,
    FriendBattle = 2,
    RankingBattle = 3,
    RankingPracticeBattle = 4,
    RankingDailyRewardBattle = 5,
}

public enum ColosseumPlayerBattlePlayerStatus
{
    None = 0,
    Preparing = 1,
    Ready = 2,
    InBattle = 3,
}

public enum ColosseumPlayerBattleSyncType
{
    None = 0,
    BattleStart = 1,
    BattleAfter = 2,
    Ending = 3,
    End = 4,
    SpecialSkill = 9,
}
