/*
 * Defines the values that ClientLogRequest carries; an unset Event reads as StartLog.
 */
namespace Solvane.Share.HubRequests.Battle;

public enum ApplicationState
{
    Play = 0,
    Pause = 1,
}

public enum ClientLogEvent
{
    StartLog = 0,
    EndLog = 1,
    BattleFieldStateChanged = 2,
    IsJoinCompletedChanged = 3,
    IsServerPausedChanged = 4,
    IsClientPausedChanged = 5,
    ApplicationStateChanged = 6,
}
