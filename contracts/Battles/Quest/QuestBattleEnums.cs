/*
 * Fixes the numbers of the field states in QuestBattleFieldResponse and the handshake steps in
 * QuestBattleSyncRequest, since MessagePack writes enums as integers, not names.
 */
namespace Solvane.Share.Enums;

public enum QuestBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    WaveBeforeEpisode = 2,
    EnemyReady = 3,
    Battle = 4,
    WaveEnding = 5,
    WaveChanging = 6,
    WaveAfterEpisode = 7,
    Winning = 8,
    Losing = 9,
    FinishWait = 10,
    Finished = 11,
    /// <summary>
    /// Numbered above Finished, so a test such as State &gt;= Finished matches it too.
    /// </summary>
    WaitingForSync = 12,
}

public enum QuestBattleSyncType
{
    None = 0,
    WaveStart = 1,
    WaveAfter = 2,
    Winning = 3,
    Won = 4,
    Losing = 5,
    Lost = 6,
    FriendlyJoin = 7,
    FriendlyLeave = 8,
    SpecialSkill = 9,
    WaveBeforeEpisodeEnd = 10,
    WaveAfterEpisodeEnd = 11,
    EnemyReadyEnd = 12,
}
