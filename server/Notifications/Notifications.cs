using Solvane.Rpc;
using Solvane.ServiceDefinitions.Hubs;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.HubResponses.Notification;
using Solvane.Share.Notification;
using Solvane.Share.Responses.Chat;

namespace Solvane.Server;

/// <summary>The lines on which the hub hears of what others do.</summary>
internal sealed class Notifications(Session session, Outbox outbox, GuestBook guests) : IAnswers<INotificationClient>, IAnswers<IChatHubClient>
{
    /// <summary>A game listens from home on until it ends.</summary>
    public IAsyncEnumerable<byte[]> NotifyReceived(CancellationToken end) =>
        outbox.Listen<byte[]>(session.Uid, end, nameof(NotifyReceived), guests.Sign(session.Uid));

    public IAsyncEnumerable<byte[]> NotifyOverallReceived(CancellationToken end) => outbox.Listen<byte[]>(session.Uid, end, nameof(NotifyOverallReceived));

    public IAsyncEnumerable<StartedBattleNotificationResponse> OnStartedBattleReceivedAsync(CancellationToken end) =>
        outbox.Listen<StartedBattleNotificationResponse>(session.Uid, end);
}

internal static class NotificationPosts
{
    /// <summary>Whether the player's game runs and is connected, so that notices arrive.</summary>
    public static bool IsPlaying(this Outbox outbox, uint uid) => outbox.IsHeardBy<byte[]>(uid, nameof(Notifications.NotifyReceived));

    /// <summary>Posts a notice for the player's hub.</summary>
    public static void Notify(this Outbox outbox, uint uid, NotificationBase notice) =>
        outbox.Post(uid, Payload.Serialize(notice), nameof(Notifications.NotifyReceived));

    /// <summary>Shows a player a banner, whatever they are doing.</summary>
    public static void Announce(this Outbox outbox, uint uid, string message, DateTime now) =>
        outbox.Post(uid, Payload.Serialize<NotificationBase>(new NewsReleaseNotificationResponse { Message = message, ShowDate = now }), nameof(Notifications.NotifyOverallReceived));

    /// <summary>The players to whom banners can be shown.</summary>
    public static uint[] Audience(this Outbox outbox) => outbox.Listeners<byte[]>(nameof(Notifications.NotifyOverallReceived));
}
