/*
 * Sorts general notifications by subject, with None as the value of an unset field.
 */
namespace Solvane.Share.Enums;

public enum GeneralNotificationCategory
{
    None = 0,
    GuildBattle = 1,
    Quest = 2,
    News = 3,
}
