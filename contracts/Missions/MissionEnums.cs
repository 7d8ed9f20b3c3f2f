/*
 * Defines mission periods, login-bonus slots and mission progress, where Opened means the reward
 * was received.
 */
namespace Solvane.Share.Enums;

public enum LimitedMissionType
{
    Daily = 1,
    Weekly = 2,
}

public enum LimitedTimeLoginBonusKind
{
    Morning = 0,
    Daytime = 1,
    Night = 2,
}

public enum MissionStatus
{
    NotAchieved = 0,
    Achieved = 1,
    Opened = 2,
}
