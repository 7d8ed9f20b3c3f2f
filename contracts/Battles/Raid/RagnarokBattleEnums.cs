/*
 * Numbers the raid battle's field states, segments and sync types, which MessagePack sends as
 * integers.
 */
namespace Solvane.Share.Enums;

public enum RagnarokBattleFieldState
{
    Created = 0,
    WaitingForStart = 1,
    Battle = 2,
    WaveInterval = 3,
    Finishing = 4,
    Finished = 5,
    /// <summary>
    /// Also matched by a &gt;= Finished comparison.
    /// </summary>
    WaitingForSync = 6,
}

public enum RagnarokBattleSegment
{
    None = 0,
    First = 1,
    Last = 2,
}

public enum RagnarokBattleSyncType
{
    None = 0,
    SpecialSkill = 1,
}
