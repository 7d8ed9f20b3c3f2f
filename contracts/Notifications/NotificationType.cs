/*
 * Tells notifications apart through NotificationBase.Type, numbered independently of the union
 * tags.
 */
namespace Solvane.Share.Notification;

public enum NotificationType
{
    GuildInvitationRequest = 0,
    GuildInvitationResponse = 1,
    NewsReleaseNotification = 2,
}
