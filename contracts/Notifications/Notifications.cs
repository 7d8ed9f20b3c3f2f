using Solvane.Share.Notification;
using Solvane.Share.Responses.User;

namespace Solvane.Share.HubResponses.Notification;

[MessagePackObject]
public class GuildInvitationNotificationResponse : NotificationBase
{
    [Key(0)]
    public NotificationType Type => NotificationType.GuildInvitationResponse;

    /// <summary>Id of the inviting guild.</summary>
    [Key(1)]
    public long GuildId { get; set; }

    /// <summary>Name of the inviting guild.</summary>
    [Key(2)]
    public string GuildName { get; set; } = null!;

    /// <summary>The user who sent the invitation.</summary>
    [Key(3)]
    public UserInfoListItemResponse Sender { get; set; } = null!;
}

[MessagePackObject]
public class NewsReleaseNotificationResponse : NotificationBase
{
    /// <summary>Text of the banner.</summary>
    [Key(0)]
    public string Message { get; set; } = null!;

    /// <summary>When the banner is to be shown.</summary>
    [Key(1)]
    public DateTime ShowDate { get; set; }

    [IgnoreMember]
    public NotificationType Type => NotificationType.NewsReleaseNotification;
}
