/*
 * Sorts matching statuses into yes-or-no groups by listing members, so a status added to the enum
 * answers false until it is listed here.
 */
namespace Solvane.Share.Enums;

public static class GUildBattleMatchingStatusExtentions
{
    /// <summary>
    /// NoMatching (70) counts as matched while InPreparation (30) and Finished (60) do not, so a
    /// numeric range cannot replace the list.
    /// </summary>
    public static bool IsMatched(this GuildBattleMatchingStatus value) => value
        is GuildBattleMatchingStatus.Matching
        or GuildBattleMatchingStatus.WaitingStart
        or GuildBattleMatchingStatus.Opening
        or GuildBattleMatchingStatus.TounamentBattleCommit
        or GuildBattleMatchingStatus.Interlude
        or GuildBattleMatchingStatus.WaitingRestart
        or GuildBattleMatchingStatus.NoMatching;

    /// <summary>
    /// Holds from 45 to 55 only; Finished (60) gives false.
    /// </summary>
    public static bool IsFirstHalfEnded(this GuildBattleMatchingStatus value) => value
        is GuildBattleMatchingStatus.TounamentBattleCommit
        or GuildBattleMatchingStatus.Interlude
        or GuildBattleMatchingStatus.WaitingRestart;

    public static bool IsFieldCreatable(this GuildBattleMatchingStatus value) => value
        is GuildBattleMatchingStatus.WaitingStart
        or GuildBattleMatchingStatus.Opening
        or GuildBattleMatchingStatus.WaitingRestart;
}
