/*
 * Lets MessagePack carry different notifications under one interface, with the union tag selecting
 * the concrete type.
 */
using Solvane.Share.HubRequests.Notification;
using Solvane.Share.HubResponses.Notification;

namespace Solvane.Share.Notification;

/// <summary>A notification pushed to the player.</summary>
[Union(0, typeof(GuildInvitationNotificationResponse))]
[Union(1, typeof(GuildInvitationNotificationRequest))]
[Union(2, typeof(NewsReleaseNotificationResponse))]
public interface NotificationBase
{
    /// <summary>
    /// Differs from the union tag: GuildInvitationNotificationResponse has tag 0 but Type 1, and
    /// the request has the reverse.
    /// </summary>
    NotificationType Type { get; }
}
