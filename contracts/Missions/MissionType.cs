/*
 * Names the kinds of mission and converts a daily or weekly LimitedMissionType into them.
 */
namespace Solvane.Share.Enums;

public enum MissionType
{
    Normal = 1,
    Daily = 2,
    Weekly = 3,
    Panel = 4,
}

public static class MissionTypeExtentions
{
    /// <summary>
    /// Maps case by case because the numbers differ: Daily is 1 in LimitedMissionType but 2 in
    /// MissionType, so a cast would give Normal.
    /// </summary>
    public static MissionType ToMissionType(this LimitedMissionType self) => self switch
    {
        LimitedMissionType.Daily => MissionType.Daily,
        LimitedMissionType.Weekly => MissionType.Weekly,
        _ => throw new ArgumentOutOfRangeException(nameof(self), self, null),
    };
}
