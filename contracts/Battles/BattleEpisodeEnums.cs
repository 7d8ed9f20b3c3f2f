/*
 * Defines value sets for battle episodes; MessageConditionType has no member for 0.
 */
namespace Solvane.Share.Enums;

public enum BattleEpisodeCharacterPositionType
{
    Right = 0,
    Left = 1,
}

public enum BattleEpisodeMessageFrameType
{
    Normal = 0,
    Jagged = 1,
}

public enum MessageConditionType
{
    HpAtOrBelowPercent = 1,
    MpAtOrBelowPercent = 2,
}
