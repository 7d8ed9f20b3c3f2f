namespace Solvane.Share.Enums;

public enum GuildUnionMissionStatus
{
    NotAchieved = 0,
    Achieved = 1,
    Received = 2,
}

public enum GuildUnionMissionTermCategory
{
    ShortTerm = 1,
    MediumTerm = 3,
    LongTerm = 7,
}
