using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Notification;

namespace Solvane.Share.HubRequests.Notification;

[MessagePackObject]
public class GuildInvitationNotificationRequest : NotificationBase
{
    /// <summary>User id of the invited user.</summary>
    [Key(0)]
    public uint RecipientUid { get; set; }

    /// <summary>The notification that the user is to receive.</summary>
    [Key(1)]
    public GuildInvitationNotificationResponse Response { get; set; } = null!;

    [IgnoreMember]
    public NotificationType Type => NotificationType.GuildInvitationRequest;
}
